import { SwipeableDrawer } from "@mui/material";
import { RealmStore, ScreenBoundary, UserStore, useLoad, useRouter } from "@trevon/core";
import lazyPiece from "draft/molecules/lazyPiece";
import User from "draft/organisms/User";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { useCover } from "shared/hooks/useCover";
import { storesStore, userScoresStore } from "stores";
import { DrawerMenuItem } from "./DrawerMenuItem";
import type { MenuEntry } from "./mainMenu";

// Few participants manage a store.
const MyStore = lazyPiece(() => import("draft/organisms/MyStore"), null);

interface Props {
  menu: MenuEntry[];
  /** Beside the page; on a phone it opens over it. */
  permanent: boolean;
  open: boolean;
  onOpen: () => void;
  onClose: () => void;
  className: string;
}

export default function Drawer({ menu, permanent, className, ...state }: Props) {
  useCover(state.open && !permanent, state.onClose);
  return (
    <SwipeableDrawer
      {...state}
      variant={permanent ? "permanent" : "temporary"}
      slotProps={{ paper: { className } }}
    >
      <DrawerContent menu={menu} open={permanent || state.open} onClose={state.onClose} />
    </SwipeableDrawer>
  );
}

/** Who is at work here, with how many points, and where they can go. */
const DrawerContent = observer(function DrawerContent({
  menu,
  open,
  onClose,
}: Pick<Props, "menu" | "open" | "onClose">) {
  const router = useRouter();
  const { customFlags, loggedInstance } = UserStore;
  const logged = UserStore.logged!;
  useEffect(() => {
    if (open && !storesStore.called) storesStore.current().catch(() => {});
  }, [open]);
  // Where the drawer is always in sight, each page brings the balance up to date.
  useLoad(
    () => (open && logged.account ? loggedInstance?.account.fetch() : undefined),
    [open, router.pathname],
  );

  const leave = (path: string) => {
    onClose();
    router.push(path);
  };
  return (
    <>
      <User
        user={logged}
        store={ownStore()}
        companyPicture={logged.picture}
        countStores={logged.countStores}
        banner={RealmStore.customFlags.banner}
        prefix={RealmStore.customFlags.loginPrefixDrawer}
        // Empty rings keep the place of those that are still loading.
        userScore={RealmStore.useScore && (userScoresStore.workingModel?.attributes ?? {})}
        points={customFlags?.onlyAwards ? null : loggedInstance!.account.g("currentBalance")}
        scheduledPix={logged.scheduledPix}
        onWithDraw={() => leave("/award-list")}
      />
      {!!customFlags?.manageStore && logged.storeManager && (
        <ScreenBoundary>
          <MyStore storeManager={logged.storeManager} />
        </ScreenBoundary>
      )}
      <nav aria-label="Menu principal">
        {menu.map((entry) => (
          <DrawerMenuItem
            key={entry.path}
            {...entry}
            isCurrent={router.pathname === entry.path}
            onClick={() => leave(entry.path)}
          />
        ))}
      </nav>
    </>
  );
});

/** The store as the client knows it, if it has a name of its own there. */
function ownStore() {
  const { seller, isManager, store: managed } = UserStore.logged!;
  const store = storesStore.sellerStore ?? seller?.store;
  if (!store) return isManager ? managed : null;
  const { customStore } = store;
  return { name: customStore?.name || store.name, key: customStore?.key, cnpj: store.cnpj };
}
