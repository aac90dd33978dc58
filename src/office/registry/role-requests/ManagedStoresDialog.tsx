/*
 * Lists stores by their ids in a dialog. The inner component loads them and adds rows as the user
 * scrolls, so a long list is not rendered at once. The small button at the end is what grid cells
 * show in place of such a list.
 */
import { Button, List, Skeleton } from "@mui/material";
import { useLoad } from "@trevon/core";
import { Dialog, Loaded } from "draft";
import { useScrolledPart } from "shared/hooks/useScrolledPart";
import { storesStore } from "stores";
import { StoreHierarchyListItem } from "../stores/StoreHierarchyListItem";

interface Props {
  open: boolean;
  /** Their ids. */
  stores: number[];
  title: string;
  isRequested?: boolean;
  onClose: () => void;
}

export function ManagedStoresDialog({ open, stores, title, isRequested, onClose }: Props) {
  return (
    <Dialog
      open={open}
      title={title}
      fullWidth
      actions={<Button onClick={onClose}>Fechar</Button>}
      onClose={onClose}
    >
      <Stores ids={stores} isRequested={isRequested} />
    </Dialog>
  );
}

/**
 * The ids are compared as joined text: a new array [4, 7] is still "4,7" and loads nothing, but
 * another order does.
 */
function Stores({ ids, isRequested }: { ids: number[]; isRequested?: boolean }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a list is compared by its content
  const found = useLoad(() => storesStore.withIds(ids), [ids.join()]);
  // Works on an empty list until the answer is there. The second value is rendered after the last
  // row, inside the list.
  const [part, end] = useScrolledPart(found.answer ?? [], 100);
  // The placeholder reserves 50 pixels per id, so 6 stores keep 300 and the dialog jumps less when
  // they arrive.
  return (
    <Loaded load={found} placeholder={<Skeleton variant="rounded" height={50 * ids.length} />}>
      <List component="nav" disablePadding>
        {part.map((store) => (
          <StoreHierarchyListItem
            key={store.id}
            store={store}
            isManagerRole
            isRequested={isRequested}
            divider
          />
        ))}
        {end}
      </List>
    </Loaded>
  );
}

/** Stands in a cell for more stores than fit there. */
export const SeeStoresButton = (props: { count: number; kind: string; onClick: () => void }) => (
  <Button color="primary" size="small" onClick={props.onClick}>
    {`Ver ${props.count} ${props.kind}`}
  </Button>
);
