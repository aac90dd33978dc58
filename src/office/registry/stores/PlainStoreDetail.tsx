/*
 * Shows the id and creation date of one plain store, with nothing to edit. RecordPage takes the id
 * from the route and hands the record to the function that draws the two lines.
 */
import type { ScreenProps } from "@trevon/core";
import { Center, DetailLine, DetailLines, FormSection, RecordPage } from "components";
import { plainStoresStore } from "stores";

export function PlainStoreDetail({ match }: ScreenProps) {
  return (
    <RecordPage store={plainStoresStore} id={match.params.id}>
      {(store) => (
        <Center>
          <FormSection>
            <DetailLines>
              <DetailLine label="Id" value={store.id} />
              <DetailLine label="Data de Criação" value={store.g("created")} />
            </DetailLines>
          </FormSection>
        </Center>
      )}
    </RecordPage>
  );
}
