/*
 * Lists the participant's consents, each with its title and whether it is permitted, and opens the
 * detail page on a click. Loading and display are separate: the load decides between placeholder
 * and card, while the rows are read from userConsentsStore. As an observer, the component renders
 * again when the observable data it read changes.
 */
import ChevronRight from "@mui/icons-material/ChevronRight";
import { ListItemButton, ListItemText } from "@mui/material";
import { useLoad, useRouter } from "@trevon/core";
import { EmptyMessage, Loaded } from "draft";
import { observer } from "mobx-react-lite";
import { userConsentsStore } from "stores";
import { AccountPage, Card, CardPlaceholder } from "../frame/AccountPage";
import { RowList } from "../frame/RowList";
import { consentTitle } from "./consentTitle";

export const ConsentListScreen = observer(function ConsentListScreen() {
  const router = useRouter();
  // The empty dependency list ties the request to the opening of the page, so consents are asked
  // for again when the participant returns after a change.
  const load = useLoad(() => userConsentsStore.mine(), []);
  return (
    <AccountPage
      title="Compartilhamento de dados pessoais"
      intro="Gerencie as permissões de compartilhamento dos seus dados pessoais com as empresas. O consentimento de compartilhamento de dados pessoais é obrigatório para recebimento de prêmios"
    >
      <Loaded load={load} placeholder={<CardPlaceholder rows={1} />}>
        <Card>
          {userConsentsStore.isEmpty && <EmptyMessage content="Não há permissões para gerenciamento" />}
          <RowList>
            {userConsentsStore.map((consent) => (
              <li key={consent.id}>
                <ListItemButton onClick={() => router.pushSubpage(consent.id)}>
                  <ListItemText
                    primary={consentTitle(consent)}
                    secondary={consent.g("enabled") ? "Permitido" : "Não permitido"}
                  />
                  <ChevronRight color="action" />
                </ListItemButton>
              </li>
            ))}
          </RowList>
        </Card>
      </Loaded>
    </AccountPage>
  );
});
