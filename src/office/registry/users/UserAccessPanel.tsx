/*
 * Lets an administrator set the access profile of the shown user and grant or withdraw companies.
 * Each change goes through one shared action, which supplies the busy state and the dialogs, and
 * the chips and the select are drawn from the user record. A role change asks for confirmation
 * first and lists the screens that the role opens. Grants come from the company dialog and
 * removals from the chips, and both end in the same handler.
 */
import Cancel from "@mui/icons-material/Cancel";
import { Avatar, Chip, Grid, MenuItem, Stack, Typography } from "@mui/material";
import { UserStore, useLoad } from "@trevon/core";
import { FormSection } from "components";
import { Button, Loaded, Select, useAction } from "draft";
import { useState } from "react";
import { type AccessRoute, type Role, rolesStore, usersStore } from "stores";
import { CompanyAccessDialog } from "./CompanyAccessDialog";
import { ofShownUser } from "./ofShownUser";

const ROLE_LABEL = "Selecione o Perfil de Acesso";

/** The access profile of an office user, and the companies that they may work for. */
export const UserAccessPanel = ofShownUser(function UserAccessPanel({ user }) {
  const action = useAction();
  // The panel also opens above the list of roles, whose rows must stay.
  const roles = useLoad(() => rolesStore.scope().rows(), []);
  const [adding, setAdding] = useState(false);
  // An admin login may look but not change: the add button and the select are disabled, and the
  // chips lose their delete icon.
  const disabled = UserStore.adminLogin;
  // The company selector shows the panel too, outside the user's page.
  const busy = action.busy || user.isWriting;

  // Either relation may be absent and then counts as empty. One vendor and two merchants give
  // three links, marked FO, RE and RE, in that order.
  const { vendors, merchants } = user.attributes;
  const links = [
    ...(vendors ?? []).map(({ companyId, company }) => ({ companyId, name: company?.name, kind: "FO" })),
    ...(merchants ?? []).map(({ companyId, company }) => ({ companyId, name: company?.name, kind: "RE" })),
  ];

  // Called by a click on an option, so it also runs for the role that the user already has.
  // Nothing is sent until the question is confirmed; a role without routes shows an empty list of
  // screens there.
  const handleRole = (role: Role) =>
    action.run({
      question: {
        title: "Deseja confirmar a alteração de Perfil de Acesso?",
        children: <GrantedScreens routes={role.accessRoutes ?? []} />,
      },
      asksAgain: true,
      send: () => user.changeRole(role),
    });

  // Serves both directions: the dialog passes true to grant a company, a chip passes false to
  // remove it.
  const handleToggle = (companyId: number, allowed: boolean) =>
    action.run({
      send: async () => {
        // Must be awaited before the rest: if the write fails, the dialog stays open for another
        // try and the logged user is not read again.
        await usersStore.asOneWrite(String(user.id), () => user.allowCompany(companyId, allowed));
        setAdding(false);
        // The change stands, also when the own companies cannot be read again.
        if (user.id === UserStore.logged?.id) await UserStore.current().catch(() => {});
      },
    });

  // The select shows the first of the user's roles and stays empty without one. The dialog
  // receives the company ids of vendors and merchants together as already granted.
  return (
    <FormSection title="Dados do Administrador">
      <Grid container spacing={3}>
        <Grid size={{ xs: 12, lg: "auto" }}>
          <Button disabled={disabled} onClick={() => setAdding(true)}>
            Adicionar Fornecedor
          </Button>
        </Grid>
        <Grid size={{ xs: 12, sm: "grow" }}>
          <Caption>
            O Perfil de Acesso de um usuário tem relação direta com quais telas do Dashboard são visíveis a
            ele.
          </Caption>
          <Loaded load={roles} placeholder={<Select label={ROLE_LABEL} disabled />}>
            {(offered) => (
              <Select label={ROLE_LABEL} value={user.g("roles")?.[0]?.id} disabled={disabled || busy}>
                {/* Unlike the select, its options also report a choice of the current one. */}
                {offered.map((role) => (
                  <MenuItem key={role.id} value={role.id} onClick={() => handleRole(role)}>
                    {role.name}
                  </MenuItem>
                ))}
              </Select>
            )}
          </Loaded>
        </Grid>
        <Grid size={{ xs: 12, sm: "grow" }}>
          <Caption>O usuário possui acesso aos seguintes fornecedores:</Caption>
          <Stack direction="row" sx={{ flexWrap: "wrap", gap: 1 }}>
            {links.map(({ companyId, name, kind }) => (
              <Chip
                key={companyId}
                avatar={<Avatar>{kind}</Avatar>}
                label={name}
                deleteIcon={<Cancel titleAccess={`Remover ${name}`} />}
                disabled={busy}
                onDelete={disabled ? undefined : () => handleToggle(companyId, false)}
              />
            ))}
          </Stack>
        </Grid>
      </Grid>
      <CompanyAccessDialog
        open={adding}
        granted={links.map(({ companyId }) => companyId)}
        busy={busy}
        onGrant={(companyId) => handleToggle(companyId, true)}
        onClose={() => setAdding(false)}
      />
      {action.dialogs}
    </FormSection>
  );
});

const Caption = ({ children }: { children: string }) => (
  <Typography variant="caption" component="p" color="textSecondary" sx={{ mb: 2 }}>
    {children}
  </Typography>
);

/**
 * Draws the routes of a role as groups with their screens, two levels deep. Given { id: 1,
 * accessRouteId: null } and { id: 5, accessRouteId: 1 }, route 1 becomes a heading and route 5 an
 * item under it.
 */
function GrantedScreens({ routes }: { routes: AccessRoute[] }) {
  // An undefined or 0 parent is turned into null, so that the strict comparison counts such a
  // route as a top-level group.
  const below = (parentId: number | null) =>
    routes.filter(({ accessRouteId }) => (accessRouteId || null) === parentId);
  return (
    <>
      <Caption>O usuário terá acesso as seguintes telas:</Caption>
      <Typography component="nav" variant="body2" sx={{ lineHeight: 1.8, "& ul": { m: 0, pl: 3 } }}>
        {below(null).map((group) => (
          <div key={group.id}>
            <b>{group.label}</b>
            <ul>
              {below(group.id).map(({ id, label }) => (
                <li key={id}>{label}</li>
              ))}
            </ul>
          </div>
        ))}
      </Typography>
    </>
  );
}
