/*
 * Builds the menu entries from the stores on each call, so the flags of the user and of the realm
 * decide what is in the list at that moment. The frame calls this while it renders and uses the
 * result twice: it hands the list to the drawer, and it looks up the current pathname in it. That
 * lookup gives the title and chooses between the menu side of the bar and the back arrow.
 */
import CampaignOutlined from "@mui/icons-material/CampaignOutlined";
import CardGiftcard from "@mui/icons-material/CardGiftcard";
import Checklist from "@mui/icons-material/Checklist";
import HeadsetMicOutlined from "@mui/icons-material/HeadsetMicOutlined";
import History from "@mui/icons-material/History";
import NewspaperOutlined from "@mui/icons-material/NewspaperOutlined";
import PersonOutlined from "@mui/icons-material/PersonOutlined";
import Pix from "@mui/icons-material/Pix";
import TrendingUp from "@mui/icons-material/TrendingUp";
import { RealmStore, UserStore } from "@trevon/core";
import type { ComponentType } from "react";
import { checklistsStore, salesStore, ticketsStore } from "stores";

export interface MenuEntry {
  path: string;
  label: string;
  icon: ComponentType;
  /**
   * Left out or undefined means shown. That is why `usePix` goes through `Boolean`: a missing flag
   * would otherwise put Pix into the menu.
   */
  visible?: boolean;
  /**
   * A disabled entry stays in the list, so its path still counts as a main page.
   */
  disabled?: boolean;
  badgeValue?: number | null;
}

/** What the participant can open: the pages of the menu are the main pages, all others lie below them. */
export function mainMenu() {
  const { logged, customFlags, adminLogin } = UserStore;
  const entries: MenuEntry[] = [
    { path: "/", label: "Campanhas", icon: CampaignOutlined, visible: !customFlags?.onlyAwards },
    { path: "/checklist", label: "Checklist", icon: Checklist, visible: checklistsStore.checklistEnabled },
    { path: "/award-list", label: "Prêmios", icon: CardGiftcard },
    { path: "/pix", label: "Pix", icon: Pix, visible: Boolean(RealmStore.customFlags.usePix) },
    {
      path: "/commission",
      label: "RVV",
      icon: TrendingUp,
      visible: logged?.realm === "tarvel" && Boolean(customFlags?.visibleRVV),
    },
    { path: "/history", label: "Histórico", icon: History, badgeValue: salesStore.countValidatingResult },
    {
      path: "/contact",
      label: "Fale Conosco",
      icon: HeadsetMicOutlined,
      badgeValue: ticketsStore.pendingResult,
      disabled: adminLogin,
    },
    { path: "/news", label: "Comunicação", icon: NewspaperOutlined },
    { path: "/my-account", label: "Perfil", icon: PersonOutlined, disabled: adminLogin },
  ];
  // The default stands in for undefined only, and a plain false drops the entry. With `onlyAwards`
  // set, "/" is not in the list, and a frame at that path shows the app name and the back arrow.
  return entries.filter(({ visible = true }) => visible);
}
