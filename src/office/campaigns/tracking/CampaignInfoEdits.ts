import { action, observableRef } from "mobx";
import type { CampaignModel, CampaignRecord, Rule } from "stores";
import { saveCampaign } from "./saveCampaign";

/** As the fields give them: the dates are "YYYY-MM-DD". A field that was emptied changes nothing. */
interface Edits {
  name?: string;
  campaignStart?: string | null;
  campaignEnd?: string | null;
  determinationDate?: string | null;
  validationPeriod?: string | null;
  enabled?: boolean;
  rule?: Rule;
}

type TypedField = Exclude<keyof Edits, "enabled" | "rule">;

/** The corrections to the general data of a campaign, which reach the record only when they are saved. */
export class CampaignInfoEdits {
  @observableRef accessor edited: Edits = {};

  constructor(readonly campaign: CampaignModel) {}

  get disabledButton() {
    return Object.keys(this.edited).length === 0;
  }

  get effective() {
    return this.#with(this.edited);
  }

  /** The record's values with these edits over them, as they would be saved. */
  #with(edited: Edits) {
    const stored = this.campaign.attributes;
    const at = (day: string | null | undefined, time: string) => day && `${day}T${time}Z`;
    return {
      name: edited.name?.trim() || stored.name,
      campaignStart: at(edited.campaignStart, "00:00:00") || stored.campaignStart,
      campaignEnd: at(edited.campaignEnd, "23:59:59") || stored.campaignEnd,
      ...(stored.determinationDate && {
        determinationDate: at(edited.determinationDate, "00:00:00") || stored.determinationDate,
      }),
      enabled: edited.enabled ?? Boolean(stored.enabled),
      ruleId: edited.rule?.id ?? stored.ruleId,
      rule: edited.rule ?? this.campaign.get("rule"),
      validationPeriod: Math.floor(Math.abs(Number(edited.validationPeriod))) || stored.validationPeriod,
    } satisfies Partial<CampaignRecord>;
  }

  /** Ties an input to a field; what was emptied stays empty while it is typed. */
  field = (name: TypedField) => ({
    value: name in this.edited ? this.edited[name] : String(this.campaign.g(name) ?? ""),
    onChange: (value: string | null) => this.handleChange({ [name]: value }),
  });

  @action handleChange = (edits: Edits) => {
    this.edited = { ...this.edited, ...edits };
  };
  @action handleUndo = () => {
    this.edited = {};
  };

  /** When it is refused, the record has its earlier values again. */
  handleSubmit = async () => {
    const { edited } = this;
    await saveCampaign(this.campaign, () => this.#with(edited));
    if (this.edited === edited) this.handleUndo();
  };
}
