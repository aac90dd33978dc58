/*
 * Shows the id of one block and its `created` value, with the record found by the id in the path.
 */
import type { ScreenProps } from "@trevon/core";
import { Center, FormSection, RecordPage } from "components";
import { awardFiltersStore } from "stores";

export const AwardFilterDetailStub = ({ match }: ScreenProps) => (
  <RecordPage store={awardFiltersStore} id={match.params.id}>
    {(block) => (
      <Center>
        <FormSection title={block.id} subtitle={block.g("created")} />
      </Center>
    )}
  </RecordPage>
);
