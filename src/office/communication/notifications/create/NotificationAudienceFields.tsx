/*
 * Lets the user choose who gets a notification and shows the picker that belongs to the choice.
 * The draft holds the request, the vendor and the realm; choices go back through chooseAudience
 * and chooseRealm, and nothing is kept here. Which choices appear depends on the vendor, and only
 * the platform also chooses an app.
 */
import { RealmSelect } from "components";
import { observer } from "mobx-react-lite";
import { AudienceSection } from "office/communication/AudienceSection";
import { isPlatform, mayNameUsers } from "office/communication/vendorRules";
import type { ComponentType } from "react";
import type { NotificationRequest } from "stores";
import { AudienceFileSection } from "./AudienceFileSection";
import { notificationAudiencePickers, type PickerProps } from "./notificationAudiencePickers";

const { Users, Cities, Merchants, Campaigns, Managers, Categories } = notificationAudiencePickers;

/**
 * An audience without a Picker needs no further input, as with sendToAll. Those marked namesUsers
 * point at individual people and are left out unless mayNameUsers allows them for the vendor.
 */
interface Audience {
  key: NotificationRequest["audience"];
  label: string;
  Picker?: ComponentType<PickerProps>;
  namesUsers?: boolean;
}

/**
 * The two campaign audiences share one picker; the key on the rendered Picker makes a switch
 * between them mount it anew.
 */
const audiences: Audience[] = [
  { key: "sendToAll", label: "Enviar para todos os usuários" },
  { key: "sendToUsers", label: "Enviar para usuários específicos", Picker: Users, namesUsers: true },
  { key: "sendToManagers", label: "Enviar para gerentes", Picker: Managers },
  { key: "sendUf", label: "Enviar para usuários de um estado", Picker: Cities },
  { key: "sendCategory", label: "Enviar para usuários de uma regional", Picker: Categories },
  { key: "sendNetwork", label: "Enviar para usuários de uma rede", Picker: Merchants },
  {
    key: "sendCampaign",
    label: "Enviar para usuários participantes de uma campanha específica",
    Picker: Campaigns,
  },
  {
    key: "sendCampaignUserNotParticipant",
    label: "Enviar para usuários que NÃO participam de uma campanha específica, mas estão aptos à participar",
    Picker: Campaigns,
  },
  { key: "sendFile", label: "Carga de arquivo", Picker: AudienceFileSection, namesUsers: true },
];

/** What the backend gets for the empty choice. */
const NO_APP = "0";

export const NotificationAudienceFields = observer(function NotificationAudienceFields({
  draft,
}: PickerProps) {
  const audience = draft.request.g("audience");
  const choices = audiences.filter(({ namesUsers }) => !namesUsers || mayNameUsers(draft.vendor));
  // Searches the offered choices and not the whole table: if the request still says sendFile under
  // a vendor that may not name users, no upload field appears.
  const Picker = choices.find(({ key }) => key === audience)?.Picker;
  return (
    <>
      <AudienceSection choices={choices} value={audience} onChange={(key) => draft.chooseAudience(key)}>
        {isPlatform(draft.vendor) && (
          <RealmSelect
            emptyLabel=""
            value={draft.realm}
            onChange={(realm) => draft.chooseRealm(realm || NO_APP)}
            sx={{ maxWidth: 320 }}
          />
        )}
      </AudienceSection>
      {Picker && <Picker key={audience} draft={draft} />}
    </>
  );
});
