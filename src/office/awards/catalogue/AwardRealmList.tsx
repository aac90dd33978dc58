/*
 * Lists the award offers of the current vendor's realm in a grid and lets two flags of each offer
 * be switched in place. `VendorOnly` supplies the realm, which becomes the grid's filter, and the
 * grid hands each row's model to the switch renderers. A switch saves through that model under the
 * one `action` that the rows share, whose dialogs are drawn once below the grid.
 */
import { Switch } from "@mui/material";
import { DataGridColumn, DataGridFetch, type Model, ResourceLoader, UserStore } from "@trevon/core";
import { Span, VendorOnly } from "components";
import { StdPicture, useAction } from "draft";
import { type AwardRealm, awardRealmsStore } from "stores";

/**
 * Each pair holds the field that a switch reads and saves, and the title used for both its column
 * and its accessible name. `as const` keeps the field names as literals. A further pair would
 * become a further switch column.
 */
const FLAGS = [
  ["enabled", "Liberar no aplicativo"],
  ["secure", "Padrão (em varejos não gerenciados)"],
] as const;

/** Which awards the app of the current vendor offers. Each switch saves its row at once. */
export function AwardRealmList() {
  const action = useAction();
  // The switch shows the stored value and holds no state of its own, so a refused save leaves it
  // where it was. It is disabled while its own row is being written, and for an admin login. The
  // catalogue test expects the save to go out as a PUT and finds the switch by the label made
  // here, such as "Liberar no aplicativo: Vale Livros".
  return (
    <VendorOnly>
      {({ realm }) => (
        <Span>
          <DataGridFetch
            store={awardRealmsStore}
            filter={{ realm: { name: realm } }}
            orderBy="awardId"
            searchableFields={["award.internalName", "award.name", "award.id"]}
          >
            <DataGridColumn title="Id" field="award.id" width={40} />
            <DataGridColumn
              title="Imagem"
              field="award.picture"
              width={40}
              render={(picture) => <StdPicture src={ResourceLoader.load(picture)} />}
            />
            <DataGridColumn title="Nome interno" field="award.internalName" />
            <DataGridColumn title="Prêmio" field="award.name" />
            <DataGridColumn title="Categoria" field="award.awardGroup.name" />
            {FLAGS.map(([flag, title]) => (
              <DataGridColumn
                key={flag}
                title={title}
                field={flag}
                width={100}
                pinned="right"
                render={(isOn, _, offer: Model<AwardRealm>) => (
                  <Switch
                    checked={Boolean(isOn)}
                    disabled={offer.isWriting || UserStore.adminLogin}
                    onChange={(_, on) => action.watch(offer.save({ [flag]: on }, { patch: false }))}
                    slotProps={{
                      input: { role: "switch", "aria-label": `${title}: ${offer.g("award.name")}` },
                    }}
                  />
                )}
              />
            ))}
          </DataGridFetch>
          {action.dialogs}
        </Span>
      )}
    </VendorOnly>
  );
}
