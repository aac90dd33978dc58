import { Listener } from "@trevon/core";
import { observer } from "mobx-react-lite";
import type { ComponentType } from "react";
import type { NewsAudience, Vendor } from "stores";
import { AudienceSection } from "../AudienceSection";
import { mayNameUsers } from "../vendorRules";
import { newsAudiencePickers, type PickerProps } from "./newsAudiencePickers";

const { Users, Cities, Categories, Merchants, Campaigns } = newsAudiencePickers;

const audiences: { key: NewsAudience["key"]; label: string; Picker?: ComponentType<PickerProps> }[] = [
  { key: "ALL", label: "Enviar para todos os usuários" },
  { key: "USER", label: "Enviar usuários específicos", Picker: Users },
  { key: "UF", label: "Enviar para usuários de um estado", Picker: Cities },
  { key: "CATEGORY", label: "Enviar para usuários de uma regional", Picker: Categories },
  { key: "MERCHANT", label: "Enviar para usuários de uma rede", Picker: Merchants },
  {
    key: "CAMPAIGN",
    label: "Enviar para usuários participantes de uma campanha específica",
    Picker: Campaigns,
  },
];

const audiencesOf = (vendor: Vendor) => audiences.filter(({ key }) => key !== "USER" || mayNameUsers(vendor));

/** None when the kind was chosen for another vendor, and this one may not use it. */
export const shownAudience = ({ post, vendor }: PickerProps) =>
  audiencesOf(vendor).find(({ key }) => key === post.g("audience.key"));

/** Users are offered by app and campaigns by company: with another one, what was ticked has no row left. */
const ownerOfRows = (key: NewsAudience["key"] | undefined, { realm, companyId }: Vendor) =>
  key === "USER" ? realm : key === "CAMPAIGN" && companyId;

/** The kind of audience is chosen once; its members can be changed later. */
export const NewsAudienceFields = observer(function NewsAudienceFields(
  props: PickerProps & { isNew: boolean },
) {
  const { post, vendor, isNew } = props;
  const Picker = shownAudience(props)?.Picker;
  const key = post.g("audience.key");
  return (
    <>
      {isNew && (
        <>
          <Listener value={ownerOfRows(key, vendor)} onChange={() => post.s("audience.value", [])} />
          <AudienceSection
            choices={audiencesOf(vendor)}
            value={key}
            onChange={(key) => post.set({ audience: { key, value: [] } })}
          />
        </>
      )}
      {Picker && <Picker post={post} vendor={vendor} />}
    </>
  );
});
