/*
 * Shows the personal data of the user beside the switches for their access. Clicking an editable
 * line stores its field in state, which opens the edit dialog for it. The switches and the phone
 * confirmation save straight to the user through one helper. What can be edited depends on the
 * viewer's role and on the kind of login.
 */
import Unverified from "@mui/icons-material/ErrorOutlineOutlined";
import Verified from "@mui/icons-material/VerifiedOutlined";
import { Button, Grid } from "@mui/material";
import { CpfFormatter, UserStore } from "@trevon/core";
import { DetailLine, DetailLines, FormSection } from "components";
import { Switch } from "draft";
import { UserNotificationDialog } from "office/communication/notifications/create/UserNotificationDialog";
import { useState } from "react";
import { isMaster, managesUsers } from "shared/roles";
import { usersStore } from "stores";
import { useSavedSwitches } from "../useSavedSwitches";
import { ContactEditDialog } from "./ContactEditDialog";
import { type ContactField, contactFields } from "./contactFields";
import { ofShownUser } from "./ofShownUser";

/**
 * Turns 11987654321 into (11) 98765-4321 and 1133334444 into (11) 3333-4444. Text of any other
 * shape comes back unchanged.
 */
const resolvePhone = (phone: string) => String(phone).replace(/^(\d{2})(\d{4,5})(\d{4})$/, "($1) $2-$3");

export const UserContactPanel = ofShownUser(function UserContactPanel({ user }) {
  const [edited, setEdited] = useState<ContactField | null>(null);
  const { saved, dialogs } = useSavedSwitches(usersStore, String(user.id));
  const { name, cpf, email, mobile, userDetail, account, isManager, invalid } = user.attributes;
  // Editing needs the master role and a login that is not an admin login.
  const mayEdit = isMaster() && !UserStore.adminLogin;
  // Gives false instead of a handler when editing is not allowed, so the line gets no click
  // action.
  const edit = (field: ContactField) => mayEdit && (() => setEdited(field));
  // Binds a switch to the user's field of the same name: the current value goes in, and a change
  // saves that one field.
  const flag = (field: "enabled" | "isOfficeUser" | "mobileVerified") =>
    saved(field, user.g(field), (on) => user.save({ [field]: on }));
  // Used as a mark and a button instead of a switch: checked picks what to draw, and the button
  // can only turn the flag on.
  const verified = flag("mobileVerified");

  // Three cases: a verified phone gets the check mark, an unverified one gets a confirm button for
  // those who may edit, and everyone else sees the warning icon.
  const phoneMark = verified.checked ? (
    <Verified color="secondary" fontSize="small" titleAccess="Telefone verificado" />
  ) : mayEdit ? (
    <Button size="small" variant="outlined" onClick={() => verified.onChange(true)}>
      Confirmar
    </Button>
  ) : (
    <Unverified color="error" fontSize="small" titleAccess="Telefone não verificado" />
  );

  // A CPF can be entered only while there is none, whereas the other contact lines stay editable.
  // The phone mark is left out when an editor sees no phone, as there would be nothing to confirm.
  // The key on the notification dialog gives each user a fresh one.
  return (
    <FormSection title={name} rightTitle={<UserNotificationDialog key={user.id} userId={user.id} />}>
      <Grid container spacing={2}>
        <Grid size={{ xs: 12, md: 8 }}>
          <DetailLines>
            <DetailLine
              label="CPF:"
              value={cpf && CpfFormatter(String(cpf).slice(0, 11))}
              empty={mayEdit ? "CPF não cadastrado" : "Cpf não cadastrado"}
              onClick={!cpf && edit(contactFields.cpf)}
            />
            <DetailLine
              label="E-mail:"
              value={email}
              empty="E-mail não cadastrado"
              onClick={edit(contactFields.email)}
            />
            <DetailLine
              label="Tel:"
              value={mobile && resolvePhone(mobile)}
              empty="Telefone não cadastrado"
              onClick={edit(contactFields.mobile)}
            >
              {(mobile || !mayEdit) && phoneMark}
            </DetailLine>
            <DetailLine
              label="Nome Mãe:"
              value={userDetail?.motherName}
              empty="Nome não cadastrado"
              onClick={edit(contactFields.motherName)}
            />
            <DetailLine label="Pontos disponíveis:" value={account?.currentBalance} />
          </DetailLines>
        </Grid>
        <Grid size={{ xs: 12, md: 4 }}>
          <Switch label="Acesso habilitado" {...flag("enabled")} />
          {managesUsers() && <Switch label="Acesso administrativo" {...flag("isOfficeUser")} />}
          <Switch label="Gerente" checked={Boolean(isManager)} disabled />
          <Switch label="Informações validadas" checked={!invalid} disabled />
        </Grid>
      </Grid>
      {edited && <ContactEditDialog user={user} field={edited} onClose={() => setEdited(null)} />}
      {dialogs}
    </FormSection>
  );
});
