/*
 * Finds a store by SAP, CNPJ or name and makes it the store of the user being edited. Typing puts
 * a `search` into state, `useLoad` asks for it, and the answer is shown as `found`; the button
 * then writes it to the working model's seller. The panel beside it reads the store back from that
 * model, so it follows the change.
 */
import { Stack, Typography } from "@mui/material";
import { type Collection, useLoad } from "@trevon/core";
import { FormSection } from "components";
import { Button, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { StoreInfoBlock } from "office/registry/stores/StoreInfoBlock";
import { useState } from "react";
import { MaskCnpjCode } from "shared/format/masks";
import { type Seller, storesStore, type UserModel } from "stores";

interface Props {
  model: Collection<UserModel>;
  /** The user is being created. */
  newInstance?: boolean;
}

const SEARCHES = [
  { method: "SAP", label: "SAP", placeholder: "Informe SAP utilizado para busca" },
  { method: "CNPJ", label: "CNPJ", placeholder: "Informe o CNPJ utilizado para busca", mask: MaskCnpjCode },
  { method: "NAME", label: "Nome PDV", placeholder: "Informe o nome da loja utilizado para busca" },
];
/**
 * Four characters send nothing; the fifth starts the search.
 */
const SHORTEST_SEARCH = 5;

export const UserStoreSearchSection = observer(function UserStoreSearchSection({
  model,
  newInstance,
}: Props) {
  const [texts, setTexts] = useState<Record<string, string>>({});
  // Kept apart from `texts`, so that shortening a text below the limit leaves the last search and
  // its result in place.
  const [search, setSearch] = useState<{ method: string; text: string }>();
  // For a new user the current store stays hidden until one has been defined here.
  const [showsCurrent, setShowsCurrent] = useState(!newInstance);
  // Loads again whenever `search` is a new object, which each long enough change of a text makes
  // it. Before the first search the loader returns undefined and calls nothing.
  const { answer, outdated, errorMessage } = useLoad(
    () => search && storesStore.customFind(search.text, search.method),
    [search],
  );
  // An answer to an earlier search, or one without `contactData`, does not count as found;
  // otherwise the button could define a store that no longer matches the text.
  const found = !outdated && answer?.contactData ? answer : undefined;
  const current = model.workingModel?.g("seller.store");

  const handleText = (method: string) => (text: string) => {
    setTexts({ ...texts, [method]: text });
    // The newest text wins whichever field it was typed in; the three fields are not combined.
    if (text.length >= SHORTEST_SEARCH) setSearch({ method, text });
  };
  const handleDefine = () => {
    if (!found) return;
    // The seller is replaced by one that holds just the store, hence the cast.
    model.workingModel?.set({ seller: { store: found } as Seller });
    setShowsCurrent(true);
  };

  return (
    <>
      <FormSection title="Buscar Loja" subtitle="Consulte abaixo a loja do usuário" md={8} span>
        <Stack direction="row" spacing={2} sx={{ "& > *": { flex: 1 } }}>
          <Stack spacing={2}>
            {SEARCHES.map(({ method, ...captions }) => (
              <TextField key={method} {...captions} value={texts[method]} onChange={handleText(method)} />
            ))}
          </Stack>
          {found && <StoreInfoBlock title="Resultado da busca" detail={found} />}
          {errorMessage && <Typography role="alert">{errorMessage}</Typography>}
        </Stack>
        <Button fullWidth onClick={handleDefine}>
          Definir PDV consultado
        </Button>
      </FormSection>
      <FormSection title="Loja atual" subtitle="Loja atualmente ativa para o usuário" md={4} span>
        {showsCurrent && current && <StoreInfoBlock title="PDV atualmente definido" detail={current} />}
      </FormSection>
    </>
  );
});
