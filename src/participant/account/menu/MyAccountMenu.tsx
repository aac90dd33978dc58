/*
 * Builds the account menu from a table of groups and entries. Flags of the realm and of the user
 * decide which rows appear, and small helpers give a row its behaviour: open a subpage, open an
 * outside address or carry a switch. The preference switches save by themselves, while the one for
 * the administrative login lives in this device's local storage. Being an observer, the menu is
 * drawn anew when the store values it reads change.
 */
import AccountBalance from "@mui/icons-material/AccountBalanceOutlined";
import Admin from "@mui/icons-material/AdminPanelSettingsOutlined";
import Article from "@mui/icons-material/ArticleOutlined";
import Badge from "@mui/icons-material/BadgeOutlined";
import ChevronRight from "@mui/icons-material/ChevronRight";
import ContactMail from "@mui/icons-material/ContactMailOutlined";
import Event from "@mui/icons-material/EventOutlined";
import Help from "@mui/icons-material/HelpOutlineOutlined";
import Home from "@mui/icons-material/HomeOutlined";
import Lock from "@mui/icons-material/LockOutlined";
import Logout from "@mui/icons-material/Logout";
import Mail from "@mui/icons-material/MailOutlined";
import Notifications from "@mui/icons-material/NotificationsOutlined";
import OpenInNew from "@mui/icons-material/OpenInNew";
import Person from "@mui/icons-material/PersonOutlined";
import Pin from "@mui/icons-material/PinOutlined";
import Privacy from "@mui/icons-material/PrivacyTipOutlined";
import Schedule from "@mui/icons-material/Schedule";
import Share from "@mui/icons-material/ShareOutlined";
import Sms from "@mui/icons-material/SmsOutlined";
import Storefront from "@mui/icons-material/StorefrontOutlined";
import Work from "@mui/icons-material/WorkOutlineOutlined";
import { AppStore, openOutside, PageLoading, RealmStore, UserStore, useRouter } from "@trevon/core";
import { Subheader } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { AccountPage, Card } from "../frame/AccountPage";
import { RowList } from "../frame/RowList";
import { AccountMenuItem, type Props as ItemProps } from "./AccountMenuItem";
import { MenuSwitch, type Preference, PreferenceSwitch } from "./switches";

/**
 * Leaving out `shown` differs from passing undefined: a tuple of three is always shown, while one
 * of four needs a truthy last item. An entry with `termsOfUse` as its condition therefore
 * disappears when the realm has no such address.
 */
type Entry = [label: string, icon: ItemProps["icon"], behaviour: Partial<ItemProps>, shown?: unknown];

/** Makes the login page offer the administrative login on this device. */
const ADMIN_LOGIN = "adminLogin";
const arrow = <ChevronRight color="action" />;

export const MyAccountMenu = observer(function MyAccountMenu() {
  const router = useRouter();
  // Storage holds text, and "false" would be truthy, so it is compared with "true". A key that was
  // never written gives null and leaves the switch off.
  const [offersAdminLogin, setOffersAdminLogin] = useState(localStorage.getItem(ADMIN_LOGIN) === "true");
  const { logged } = UserStore;
  // Must stay below the hooks, which have to run in the same order on each render, and above the
  // reads of `logged` that need a user.
  if (UserStore.busy() || !logged) return <PageLoading />;

  // The segment is a subpage of the current route, not a full path.
  const page = (segment: string) => ({ secondary: arrow, onClick: () => router.pushSubpage(segment) });
  // The rows that use this are shown only if their address is set, so the default merely satisfies
  // the type.
  const outside = (address = "") => ({
    secondary: <OpenInNew color="action" fontSize="small" />,
    onClick: () => openOutside(address),
  });
  // With `button` false and something at its end, AccountMenuItem renders the row as a label
  // element, so that a press on the text turns the switch too.
  const toggle = (secondary: ReactNode) => ({ button: false, secondary });
  const preference = (field: Preference) => toggle(<PreferenceSwitch field={field} />);
  // Both writes are needed: React does not notice a change in storage, and the state alone would
  // be lost with the page.
  const handleAdminLogin = (on: boolean) => {
    localStorage.setItem(ADMIN_LOGIN, String(on));
    setOffersAdminLogin(on);
  };

  const { faqUrl, termsOfUse, privacyUrl, currentRealm, customFlags: flags } = RealmStore;
  // Two sources can hide the workplace: `onlyAwards` comes from the user's flags and `hideStore`
  // from the realm's. Either one is enough.
  const hasWorkplace = !UserStore.customFlags?.onlyAwards && !flags.hideStore;
  // The order here is the order on the page. A group that is false vanishes together with its
  // heading, whereas a condition on an entry removes just that row. Titles and labels also serve
  // as React keys, so a label must be unique within its group; "Dados pessoais" may be both a
  // group and an entry of another one.
  const groups: Record<string, Entry[] | false> = {
    Suporte: Boolean(faqUrl) && [["FAQ", Help, outside(faqUrl)]],
    "Dados pessoais": [
      ["Dados de contato", ContactMail, page("my-data")],
      [flags.storeOwner ? "Minha empresa" : "Onde trabalho", Storefront, page("work-place"), hasWorkplace],
      ["Alterar senha", Lock, page("change-password")],
      ["Minha conta bancária", AccountBalance, page("my-bank-account"), RealmStore.useBankAccount],
      ["Endereço", Home, page("my-address"), !currentRealm.disableAddressInput],
      ["Pis", Pin, page("pis"), flags.showPisField],
      ["Data de Admissão", Event, page("admission-date"), flags.showAdmissionDateField],
      ["Carga horária de trabalho", Schedule, page("working-hour"), flags.showWorkingHoursField],
      ["Notificações", Notifications, preference("allowSendPush")],
      ["E-mails", Mail, preference("allowSendEmail")],
      ["SMS", Sms, preference("allowSendSms"), RealmStore.useSmsContact],
    ],
    "Dados complementares": Boolean(flags.useComplementaryData) && [
      ["Dados pessoais", Person, page("personal-data")],
      ["Informações de trabalho", Work, page("work-data")],
      ["Documentos", Badge, page("documents")],
    ],
    Segurança: [
      ["Compartilhamento de dados", Share, page("consent"), RealmStore.useConsent],
      ["Termos de uso", Article, outside(termsOfUse), termsOfUse],
      ["Termo de privacidade de dados", Privacy, outside(privacyUrl), privacyUrl],
    ],
    Aplicativo: [
      ["Versão:", undefined, { subLabel: AppStore.version, button: false }],
      [
        "Login administrativo",
        Admin,
        toggle(<MenuSwitch checked={offersAdminLogin} onChange={handleAdminLogin} />),
        logged.isOfficeUser,
      ],
      ["Desconectar da conta", Logout, { secondary: arrow, onClick: UserStore.logout }],
    ],
  };
  // `behaviour` is spread over the row's other properties, which is how the version row gets its
  // `subLabel` and stops being a button.
  return (
    <AccountPage>
      <Card>
        {Object.entries(groups).map(
          ([title, entries]) =>
            entries && (
              <section key={title}>
                <Subheader title={title} />
                <RowList>
                  {entries.filter(isShown).map(([label, icon, behaviour]) => (
                    <AccountMenuItem key={label} label={label} icon={icon} {...behaviour} />
                  ))}
                </RowList>
              </section>
            ),
        )}
      </Card>
    </AccountPage>
  );
});

/** An entry that names no condition is always there. */
const isShown = (entry: Entry) => entry.length < 4 || Boolean(entry[3]);
