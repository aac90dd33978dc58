import { RealmStore, RouterStore, UserStore, useRouter } from "@trevon/core";
import { useAction } from "draft";
import { type AwardRecord, awardUsersStore, enabledAwardGroupsStore } from "stores";
import { pageBeforeAward } from "./registration";

const told = (message: string) => ({ title: "Atenção!", message });

/** What a tap on an award does, wherever it stands: it leads to a page, or tells why the award stays closed. */
export function awardTap({ id, paused }: AwardRecord) {
  const { cpf, email } = UserStore.logged ?? {};
  if (RealmStore.currentRealm.useFixAward) return { path: "/award-list" };
  if (paused) return { notice: told("Prêmio temporariamente indisponível, tente novamente mais tarde.") };
  if (!cpf || !email) {
    return {
      notice: {
        ...told("Seu CPF ou e-mail ainda não foram cadastrados."),
        okButtonMessage: "Cadastrar",
        onConfirm: () => RouterStore.push("/my-account/my-data"),
      },
    };
  }
  return { path: pageBeforeAward() ?? `/award-list/${id}` };
}

/** For the awards of a list. */
export function useAwardTap() {
  const router = useRouter();
  const { tell, dialogs } = useAction();
  const handleClickItem = (award: AwardRecord) => {
    const { path, notice } = awardTap(award);
    if (notice) tell(notice);
    else router.push(path);
    // The next try finds whether it still is, also among the favourites.
    if (award.paused)
      Promise.all([enabledAwardGroupsStore.available(), awardUsersStore.my()]).catch(() => {});
  };
  return { handleClickItem, dialogs };
}
