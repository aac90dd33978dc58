/*
 * Manages who may read one custom report: it lists the links between the view and its users, adds
 * a user after a question and removes one after another. Both changes run through one helper that
 * asks, sends and then reloads the links. The view's options arrive only with those links, so the
 * dialog remembers the first link it has seen and grants new readers from that copy. All controls
 * are locked for administrative logins and while an action runs.
 */
import DeleteIcon from "@mui/icons-material/DeleteOutlined";
import PersonIcon from "@mui/icons-material/Person";
import {
  Alert,
  Avatar,
  DialogContentText,
  IconButton,
  List,
  ListItem,
  ListItemAvatar,
  ListItemText,
} from "@mui/material";
import { UserStore, useLoad } from "@trevon/core";
import { InfoBox, SpanProgress } from "components";
import { Autocomplete2, ConfirmDialog, Dialog, Loaded, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { adminUsersStore, type ReportLink, type ReportView, reportsStore, type UserRecord } from "stores";

/**
 * Shared by the questions and the notice about a user who is linked already, so their buttons read
 * the same.
 */
const BUTTONS = { agreeButtonMessage: "Ok", disagreeButtonMessage: "Cancelar" };

// The backend keeps the columns of a view with its readers only.
const LAST =
  "É o último usuário deste relatório. Sem nenhum, as colunas se perdem, e quem for vinculado depois verá o relatório em branco.";
/**
 * Shown before a grant when neither the list entry nor a link has told the view's options.
 */
const BLANK = "As colunas deste relatório não são conhecidas: o usuário verá o relatório em branco.";

interface Props {
  /** The view as the list of all views names it. */
  listed: ReportView;
  onClose: () => void;
}

/** Who may open one custom report. */
export const ViewAccessDialog = observer(function ViewAccessDialog({ listed, onClose }: Props) {
  const { run, busy, dialogs } = useAction();
  // Opens the notice that the chosen user is linked already.
  const [isLinked, setIsLinked] = useState(false);
  // Keyed on the object itself, so the parent must pass the same one on each render; it does so by
  // keeping it in state.
  const links = useLoad(() => reportsStore.linksOf(listed), [listed]);
  const isLocked = UserStore.adminLogin || busy;

  // Only the links tell the options of a view, and those must outlast the removal of the last one.
  const [view, setView] = useState(listed);
  // Undefined while the links load and when the view has no readers. In both cases the view
  // remembered so far stays.
  const first = links.answer?.[0];
  // Setting state while rendering makes React render again at once, before the children see the
  // old view. The comparison ends the loop: on the next pass both are the same object.
  if (first && first !== view) setView(first);

  /** Nobody is chosen or deleted again before the list shows the change. */
  const change = (question: { message?: string; children?: ReactNode }, send: () => Promise<unknown>) =>
    run({
      question: { title: "Confirmação", ...BUTTONS, ...question },
      asksAgain: true,
      // The reload is chained to the request, so the action's promise covers both and busy lasts
      // until the reload's promise settles.
      send: () => send().then(links.reload),
    });

  // Takes a choice from the search field: a linked user gets only a notice, anyone else a question
  // and then the grant.
  function handleChoice(user?: UserRecord) {
    // The field can report that nothing is selected, which must not open a question.
    if (!user) return;
    // Compares user ids, not link ids. This relies on the list being current, which is why changes
    // wait for the reload.
    if (links.answer?.some((link) => link.user?.id === user.id)) return setIsLinked(true);
    // False when the options are known, which makes the question leave out its alert.
    const warning = !view.options && BLANK;
    change({ children: <InsertQuestion user={user} warning={warning} /> }, () =>
      reportsStore.grant(view, user.id),
    );
  }
  // Deletes by the link's id, not the user's. With exactly one link left the question adds the
  // warning about the lost columns. A link without a user is still deletable; its name is left
  // empty in the question.
  const handleDelete = ({ id, user }: ReportLink) =>
    change(
      {
        message: `Deseja deletar o usuário ${user?.name ?? ""}?${links.answer?.length === 1 ? `\n\n${LAST}` : ""}`,
      },
      () => reportsStore.rpcDelete(id),
    );

  // The title comes from the remembered view, so it still has a name after the last link is gone.
  // The list and the search field appear only once the links have an answer.
  return (
    <Dialog open fullWidth title={`Gerenciar: ${view.name}`} onClose={onClose}>
      <Loaded load={links} placeholder={<SpanProgress />}>
        {(answer) => (
          <>
            <Autocomplete2
              label="Consultar usuário"
              Store={adminUsersStore}
              searchField={["username", "realm", "name"]}
              value={null}
              // The choice asks at once; leaving the field must not.
              clearOnBlur
              onBlur={undefined}
              disabled={isLocked}
              onSelectItem={(user) => handleChoice(user as UserRecord | undefined)}
            />
            <List dense>
              {answer.length === 0 && (
                <ListItem disableGutters>
                  <ListItemText primary="Nenhum usuário vinculado" />
                </ListItem>
              )}
              {answer.map((link) => (
                <ListItem key={link.id} disableGutters>
                  <ListItemAvatar>
                    <Avatar>
                      <PersonIcon />
                    </Avatar>
                  </ListItemAvatar>
                  <ListItemText primary={link.user?.name} />
                  <IconButton
                    aria-label={`Deletar ${link.user?.name ?? "usuário"}`}
                    disabled={isLocked}
                    onClick={() => handleDelete(link)}
                  >
                    <DeleteIcon />
                  </IconButton>
                </ListItem>
              ))}
            </List>
          </>
        )}
      </Loaded>
      <ConfirmDialog
        {...BUTTONS}
        open={isLinked}
        title="Usuário já existe"
        message="O usuário selecionado já existe no relatório"
        onConfirm={() => setIsLinked(false)}
        onClose={() => setIsLinked(false)}
      />
      {dialogs}
    </Dialog>
  );
});

/**
 * Shows who is about to be added, so that people of the same name can be told apart by realm, CPF,
 * email and store.
 */
function InsertQuestion({ user, warning }: { user: UserRecord; warning: string | false }) {
  const { realm, name, cpf, email, seller } = user;
  // A user who is no seller, or a seller without a store, gets no store box.
  const store = seller?.store;
  return (
    <>
      <DialogContentText sx={{ mb: 2 }}>Deseja inserir o usuário ?</DialogContentText>
      {warning && (
        <Alert severity="warning" sx={{ mb: 2 }}>
          {warning}
        </Alert>
      )}
      <InfoBox title="Realm" value={realm} />
      <InfoBox title="Nome" value={name} />
      <InfoBox title="CPF" value={cpf} />
      <InfoBox title="Email" value={email} />
      {store && (
        <InfoBox
          title="Loja"
          value={`${store.name}\tCnpj: ${store.cnpj}\n${store.merchant?.shortName ?? ""}`}
        />
      )}
    </>
  );
}
