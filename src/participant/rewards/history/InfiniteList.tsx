/*
 * Draws a list backed by a paginated store, with skeletons for the first page and a message when
 * the store is empty. The first page is loaded here; later ones are asked for by NextPage, a box
 * below the rows that is watched by an IntersectionObserver. The caller renders the rows from the
 * same store that it passes in, because that store decides on emptiness and on the last page.
 */
import { Box, CircularProgress, Skeleton } from "@mui/material";
import { useLoad } from "@trevon/core";
import type { PeriodFilter } from "components/molecules/DateFilter";
import { EmptyMessage, Loaded, RetryAlert } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useEffectEvent, useRef } from "react";
import { useRequest } from "shared/hooks/useRequest";
import type { PaginatedCollection } from "stores";

const PAGE_SIZE = 50;

interface Props extends PeriodFilter {
  store: PaginatedCollection;
  emptyMessage: ReactNode;
  /** The rows of the store. */
  children: ReactNode;
}

const list = { display: "grid", gridTemplateColumns: "100%", gap: 1, m: 0, p: 2, listStyle: "none" };

/**
 * As tall as the 84px that the row styles reserve for a card not yet laid out, so the page moves
 * little when the rows arrive.
 */
export const RowSkeletons = () => (
  <Box role="progressbar" aria-label="Carregando..." sx={list}>
    {[0, 1, 2, 3, 4].map((row) => (
      <Skeleton key={row} variant="rounded" height={84} />
    ))}
  </Box>
);

/** A list that asks for its next page when its end comes into view. */
export const InfiniteList = observer(function InfiniteList({
  store,
  order,
  dateFilter,
  emptyMessage,
  children,
}: Props) {
  // The dependencies are the whole query: a new order or period starts again from the first page
  // instead of adding to the old rows.
  const load = useLoad(
    () => store.limit(PAGE_SIZE).order(order).all({ dateFilter }),
    [store, order, dateFilter],
    () => store.clean(),
  );
  return (
    <Loaded load={load} placeholder={<RowSkeletons />}>
      {store.isEmpty ? (
        <EmptyMessage content={emptyMessage} />
      ) : (
        <>
          <Box component="ul" sx={list}>
            {children}
          </Box>
          {!store.lastPage && <NextPage store={store} />}
        </>
      )}
    </Loaded>
  );
});

const NextPage = observer(function NextPage({ store }: Pick<Props, "store">) {
  const sentinel = useRef<HTMLDivElement>(null);
  const { busy, errorMessage, send } = useRequest();
  const loadPage = () => send(() => store.paginate());
  // Lets the observer call the latest loadPage without making it a dependency, which would rebuild
  // the observer on each render.
  const handleVisible = useEffectEvent(loadPage);

  // A page that failed waits for a press: its end is still in view, and would ask without pause.
  const isWatching = !busy && !store.busy() && !errorMessage;
  // Runs again whenever a page has finished. A new observer reports its target's state at once, so
  // if a short page leaves the end in view, the next page is requested without any scrolling.
  useEffect(() => {
    if (!isWatching || !sentinel.current) return;
    // Entries come in order of time, so the last one tells where the box is now.
    const watch = new IntersectionObserver((entries) => entries.at(-1)?.isIntersecting && handleVisible());
    watch.observe(sentinel.current);
    return () => watch.disconnect();
  }, [isWatching]);

  return (
    <Box ref={sentinel} sx={{ display: "grid", minHeight: 48, mx: 2, mb: 2 }}>
      {errorMessage && <RetryAlert message={errorMessage} onRetry={loadPage} />}
      {store.loadingPage && <CircularProgress size={32} aria-label="Carregando..." sx={{ m: "auto" }} />}
    </Box>
  );
});
