/*
 * Lists the registration steps a realm asks for, with those done ticked and the others leading to
 * where they are completed. Opening it reads the logged user again, and a registration that is or
 * becomes complete is sent on to the award list. The rows are built from the user's fields and the
 * realm's flags, and drawn by GateRow. Leaving without filling anything in is allowed.
 */
import AssignmentInd from "@mui/icons-material/AssignmentIndOutlined";
import Badge from "@mui/icons-material/BadgeOutlined";
import CheckCircle from "@mui/icons-material/CheckCircle";
import Email from "@mui/icons-material/EmailOutlined";
import Home from "@mui/icons-material/HomeOutlined";
import MarkEmailRead from "@mui/icons-material/MarkEmailReadOutlined";
import RadioButtonUnchecked from "@mui/icons-material/RadioButtonUnchecked";
import Smartphone from "@mui/icons-material/Smartphone";
import { Avatar, List, ListItem, ListItemButton, ListItemText, Typography } from "@mui/material";
import { RealmStore, UserStore, useLoad, useRouter } from "@trevon/core";
import { FooterBar, LoadFailures, useAction } from "draft";
import { observer } from "mobx-react-lite";
import type { ComponentType } from "react";
import { registrationComplete } from "shared/rewards/registrationComplete";
import { Sheet } from "../Sheet";
import { useRedirect } from "../useRedirect";

/**
 * `done` takes the user's field as it is, be it a text, an object or a flag; only whether it is
 * truthy counts.
 */
interface Item {
  title: string;
  icon: ComponentType;
  done: unknown;
  hint: string;
  action: () => void;
}

/** Lists what a registration lacks for a redemption, and leads to where it is filled in. */
export const RegistrationGateScreen = observer(function RegistrationGateScreen() {
  const router = useRouter();
  const { run, dialogs } = useAction();
  // The user held in the client may be out of date. When the fresh one arrives, the observer draws
  // again and the redirect below can take effect.
  useLoad(UserStore.current, []);
  // useRedirect is a hook, so it is called on each render, with false while something is lacking.
  // No hook may follow this line, as the early return would skip it.
  if (useRedirect(registrationComplete() && "/award-list")) return null;

  // The empty object covers the time without a logged user: every field is then undefined and the
  // rows show as pending.
  const { mobile, email, emailVerified, contactData, userDetail, cpfVerified } = UserStore.logged ?? {};
  const { requireAddress, requirePis, canInputCpf } = RealmStore.customFlags;
  // Returns a handler and does not navigate itself, so it can be called while the rows are being
  // built.
  const fillIn = (page: string) => () => router.push(`/my-account/${page}`);
  // An e-mail is confirmed through a link in the mailbox, so there is no page to go to. A press
  // reads the user again to find out whether that has happened, and after success clears
  // dismissEmailVerified.
  const handleCurrentUser = () =>
    run({
      send: UserStore.current,
      onSuccess: () => UserStore.assign({ dismissEmailVerified: false }),
    });
  // Three rows are always asked for; the rest depend on the realm. `!!` turns a missing flag into
  // false, which the list below draws as nothing. With only requireAddress set there are four
  // rows, the last being the address.
  const items: (Item | false)[] = [
    {
      title: "Celular",
      icon: Smartphone,
      done: mobile,
      hint: "Clique aqui para cadastrar seu celular",
      action: fillIn("my-data"),
    },
    {
      title: "E-mail",
      icon: Email,
      done: email,
      hint: "Clique aqui para cadastrar seu e-mail",
      action: fillIn("my-data"),
    },
    {
      title: "Confirmação de e-mail",
      icon: MarkEmailRead,
      done: emailVerified,
      hint: "Verifque a caixa de entrada de seu e-mail e clique no link de confirmação",
      action: handleCurrentUser,
    },
    !!requireAddress && {
      title: "Endereço",
      icon: Home,
      done: contactData,
      hint: "Clique aqui para cadastrar seu endereço",
      action: fillIn("my-address"),
    },
    !!requirePis && {
      title: "PIS",
      icon: AssignmentInd,
      done: userDetail?.pis,
      hint: "Clique aqui para cadastrar seu PIS",
      action: fillIn("pis"),
    },
    !!canInputCpf && {
      title: "Confirmação de CPF",
      icon: Badge,
      done: cpfVerified,
      hint: "Clique aqui para cadastrar o seu CPF",
      action: fillIn("my-data"),
    },
  ];
  return (
    <Sheet>
      <LoadFailures />
      <div>
        <Typography component="h2" variant="h6">
          Complete seu cadastro
        </Typography>
        <Typography color="textSecondary">
          Para ter acesso a lista de prêmios você precisa completar as informações abaixo:
        </Typography>
      </div>
      <List disablePadding>{items.map((item) => item && <GateRow key={item.title} {...item} />)}</List>
      <FooterBar
        noPrimaryAction
        typeButton="button"
        label="Preencher depois"
        onClick={() => router.push("/award-list")}
      />
      {dialogs}
    </Sheet>
  );
});

/**
 * Goes on the list item when the row is done and on the button inside it when it is pending, so a
 * row keeps its height and spacing when it changes.
 */
const row = { gap: 2, minHeight: 72, px: 0, py: 1 };

/**
 * Draws the same content either way, but only a pending row is wrapped in a button and shows its
 * hint; a done one has nothing to press.
 */
function GateRow({ title, icon: Icon, done, hint, action }: Item) {
  const content = (
    <>
      <Avatar sx={done ? { bgcolor: "secondary.main" } : undefined}>
        <Icon />
      </Avatar>
      <ListItemText primary={title} secondary={done ? null : hint} />
      {done ? (
        <CheckCircle color="secondary" titleAccess="Concluído" />
      ) : (
        <RadioButtonUnchecked color="disabled" titleAccess="Pendente" />
      )}
    </>
  );
  return (
    <ListItem divider disablePadding sx={done ? row : undefined}>
      {done ? (
        content
      ) : (
        <ListItemButton sx={row} onClick={action}>
          {content}
        </ListItemButton>
      )}
    </ListItem>
  );
}
