/*
 * Offers the pickers for a campaign's type, registration input and rule, each reading from and
 * writing to the campaign it is given. The first two are coupled: a type whose key is in
 * FIXED_INPUT_IDS sets the input and locks its picker, while other types leave the choice open.
 */
import { observer } from "mobx-react-lite";
import {
  type CampaignModel,
  type CampaignType,
  campaignInputsStore,
  campaignTypesStore,
  FIXED_INPUT_IDS,
  rulesStore,
} from "stores";
import { RecordSelect } from "../common/RecordSelect";

interface Props {
  campaign: CampaignModel;
}

/**
 * Goes by the key of the held campaignType record and not by campaignTypeId, so the two must be
 * set together.
 */
const hasFixedInput = (campaign: CampaignModel) => campaign.g("campaignType.key") in FIXED_INPUT_IDS;

export const CampaignTypeSelect = observer(function CampaignTypeSelect({ campaign }: Props) {
  const handleChange = (campaignTypeId: number | null, campaignType?: CampaignType) => {
    const fixedInputId = campaignType && FIXED_INPUT_IDS[campaignType.key];
    // hasFixedInput still sees the former type here, as the new one is not set yet. Choosing Quiz
    // sets input 6; going on to Ranking, which fixes none, resets it to null. Between two types
    // without a fixed input nothing is spread, and the chosen input stays.
    campaign.set({
      campaignTypeId,
      campaignType,
      // That of a type that was a mistake would ask the sellers for another proof.
      ...((fixedInputId || hasFixedInput(campaign)) && { campaignInputId: fixedInputId ?? null }),
    });
  };
  return (
    <RecordSelect
      label="Tipo de campanha"
      store={campaignTypesStore}
      value={campaign.g("campaignTypeId")}
      held={campaign.g("campaignType")}
      onChange={handleChange}
    />
  );
});

export const CampaignInputSelect = observer(function CampaignInputSelect({ campaign }: Props) {
  return (
    <RecordSelect
      label="Input para registro"
      store={campaignInputsStore}
      value={campaign.g("campaignInputId")}
      held={campaign.g("campaignInput")}
      disabled={hasFixedInput(campaign)}
      onChange={(campaignInputId) => campaign.set({ campaignInputId })}
    />
  );
});

export const CampaignRuleSelect = observer(function CampaignRuleSelect({ campaign }: Props) {
  return (
    <RecordSelect
      label="Selecione o regulamento"
      store={rulesStore}
      ofCompany
      value={campaign.g("ruleId")}
      held={campaign.g("rule")}
      onChange={(ruleId) => campaign.set({ ruleId })}
    />
  );
});
