/*
 * Shows at most one banner asking the participant to complete or confirm data, and leads to the
 * screen where that is done. The choice of the banner is made elsewhere from the user, the realm
 * and the company's address message; here its kind is mapped to an action. Some actions only
 * navigate, others first send a request and navigate when it succeeds. Progress replaces the label
 * of the button, and a failure opens a dialog.
 */
import { CircularProgress } from "@mui/material";
import { Failure, RealmStore, UserStore, useRouter } from "@trevon/core";
import { AlertDialog, SnackbarContent } from "draft";
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { useRequest } from "shared/hooks/useRequest";
import { customStoresStore, managersStore, realmRoleDetailsStore, storesStore, vendorsStore } from "stores";
import { chooseDataBanner, type DataBanner } from "./dataBanner";

/** Asks for the data without which the participant would miss rewards. */
export const HomeDataBanner = observer(function HomeDataBanner() {
  const router = useRouter();
  const { busy, send, failure } = useRequest();
  const { requireAddressMessage } = vendorsStore.currentVendor?.company?.companyConfig ?? {};
  const banner = chooseDataBanner(UserStore.logged!, RealmStore, requireAddressMessage);
  // Comes after the hooks, which must run in the same order whether or not there is a banner.
  if (!banner) return null;

  // The record type demands an action for each kind, so a new kind of banner does not compile
  // until it has one here.
  const actions: Record<DataBanner["kind"], () => void> = {
    cpf: () =>
      send(UserStore.current, () => {
        // Read after the user was fetched again: if the data is by now confirmed and verified,
        // there is nothing to do on the other screen and the participant stays here.
        if (!UserStore.dataConfirmed || !UserStore.logged?.cpfVerified) router.push("/my-account/my-data");
      }),
    address: () => router.push("/my-account/my-address"),
    complement: () => send(UserStore.current, () => router.push("/my-account/info-steps")),
    hierarchy: () =>
      send(loadNextManagers, () => {
        // Set before the navigation, so that the work-place screen already finds them when it
        // opens.
        runInAction(() => Object.assign(storesStore, { changeOnlyHierarchy: true, editingStore: true }));
        router.push("/my-account/work-place");
      }),
    confirmation: () => router.push("/info-confirmation"),
  };
  // The kind and the label are taken out, and what is left goes to the snackbar as its content.
  const { kind, actionLabel, ...content } = banner;
  return (
    <>
      <SnackbarContent
        {...content}
        role="region"
        aria-label="Seus dados"
        actionLabel={
          busy ? <CircularProgress size={20} color="inherit" aria-label="Carregando..." /> : actionLabel
        }
        onClickAction={actions[kind]}
      />
      <AlertDialog {...failure} />
    </>
  );
});

/** The work-place screen lets the participant choose among the managers one level above. */
async function loadNextManagers() {
  const { seller } = UserStore.logged!;
  // Awaited first, because the search for the level above works on the roles of this store.
  await realmRoleDetailsStore.ofCurrentRealm();
  const own = seller?.realmRoleDetail;
  const next = realmRoleDetailsStore.above(own ? realmRoleDetailsStore.build(own) : null);
  const storeId = seller?.store?.customStore?.id;
  // Both the next role and the store are needed to ask for managers. Throwing here keeps the
  // success step, and with it the navigation, from running.
  if (!next || !storeId) {
    throw new Failure({
      message: "Não encontramos os gestores da sua loja. Fale com o suporte.",
      statusCode: 0,
    });
  }
  const managers = await customStoresStore.managers(storeId, next.g("level"));
  managersStore.reset(managers.map((manager) => managersStore.build(manager)));
  // After an await the code is outside any MobX action, so the change needs its own. The next role
  // is set last: if the request for the managers fails, it keeps its former value.
  runInAction(() => {
    realmRoleDetailsStore.next = next;
  });
}
