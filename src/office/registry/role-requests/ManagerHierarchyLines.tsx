/*
 * Writes one line per requested manager: the level's name, then the CPF or user id, then the
 * manager's name or why there is none.
 */
import type { RealmRoleDetail, UserSellerManager } from "stores";

interface Props {
  userSellerManagers?: UserSellerManager[] | null;
  /** They name the levels; an entry of another level is left out. */
  realmRoleDetails?: RealmRoleDetail[];
}

/**
 * A name wins if it is not empty. Otherwise "NOT_FOUND" in either field means that the manager was
 * looked for in vain.
 */
const resolveName = ({ managerName, userId, detail }: UserSellerManager) =>
  managerName || ([userId, detail].includes("NOT_FOUND") ? "Não encontrado" : "Minha loja não possui");

export function ManagerHierarchyLines({ userSellerManagers, realmRoleDetails }: Props) {
  return userSellerManagers?.map((manager, position) => {
    const level = realmRoleDetails?.find(({ id }) => id === manager.realmRoleDetailId);
    return (
      level && (
        <div key={position} style={{ whiteSpace: "normal" }}>
          <b>{level.name}</b>: {manager.managerCpf || manager.userId} - {resolveName(manager)}
        </div>
      )
    );
  });
}
