/*
 * Opens a WorkplaceVisit and then shows either the question for the role or one of the two
 * registration screens. The visit is made once and handed to whichever of them is showing. While
 * editingRoleDetail is set the role is asked first, because the role helps to decide whether one
 * store or several can be registered.
 */
import { RealmStore, UserStore, useLoad } from "@trevon/core";
import { Alert, Loaded } from "draft";
import { observer } from "mobx-react-lite";
import { awaitsRole } from "participant/home/dataBanner";
import { useState } from "react";
import { realmRoleDetailsStore, storesStore } from "stores";
import { AccountPage } from "../frame/AccountPage";
import { RoleChoice } from "./RoleChoice";
import { WorkplaceMultiStore } from "./WorkplaceMultiStore";
import { WorkplaceSingleStore } from "./WorkplaceSingleStore";
import { WorkplaceVisit } from "./WorkplaceVisit";

export const WorkplaceScreen = observer(function WorkplaceScreen() {
  const [visit] = useState(() => new WorkplaceVisit());
  const load = useLoad(visit.open, [], visit.leave, { isEdited: true });
  const { logged } = UserStore;
  const { useRoleInput } = RealmStore.currentRealm;
  const { current, editingRoleDetail } = realmRoleDetailsStore;
  // Several stores need both useRoleInput and a current role with isMultipleStore; with no current
  // role it is the single store. When the variant changes, React unmounts the former one and its
  // state goes with it.
  const Variant = useRoleInput && current?.g("isMultipleStore") ? WorkplaceMultiStore : WorkplaceSingleStore;
  return (
    <Loaded load={load}>
      {logged && awaitsRole(logged, RealmStore) && !storesStore.editingStore && (
        <AccountPage sx={{ pb: 0 }}>
          <Alert severity="warning" icon>
            Você possui uma solicitação para alteração de local de trabalho em andamento. Aguarde a análise de
            seu gestor.
          </Alert>
        </AccountPage>
      )}
      {editingRoleDetail ? (
        <RoleChoice onChoice={(key) => visit.chooseRole(key)} />
      ) : (
        <Variant visit={visit} />
      )}
    </Loaded>
  );
});
