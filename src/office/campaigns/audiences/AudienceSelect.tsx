/*
 * Lets a campaign or product point to an audience. The choice goes into the model's `audienceId`,
 * and the `audience` it already holds is handed along so that it stays on offer if the company's
 * list lacks it. The editor for a new audience is imported on demand.
 */
import type { Model } from "@trevon/core";
import { lazyPiece } from "draft";
import { observer } from "mobx-react-lite";
import { audiencesStore, type CampaignRecord } from "stores";
import { RecordSelect } from "../common/RecordSelect";

const AudienceEditor = lazyPiece(() => import("./AudienceEditor"));

/** A campaign, or one of its products. */
type Host = Pick<Model<Pick<CampaignRecord, "audienceId" | "audience">>, "attributes" | "set">;

export const AudienceSelect = observer(function AudienceSelect({ model }: { model: Host }) {
  return (
    <RecordSelect
      label="Selecione audiência"
      store={audiencesStore}
      ofCompany
      value={model.attributes.audienceId}
      held={model.attributes.audience}
      onChange={(audienceId) => model.set({ audienceId })}
      creation={{ label: " Criar nova audiência", editor: (onSave) => <AudienceEditor onSave={onSave} /> }}
    />
  );
});
