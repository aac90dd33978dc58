import { createContext, type ElementType, useContext } from "react";
import type { CloudConfig } from "../session/AppStore";
import type { Texts } from "./texts";

/** The primitives from which the frame draws its own forms. */
export type FormRenderer = Record<"Form" | "TextField" | "MaskedInput" | "Button" | "Label", ElementType>;

/** What the application tells its frame. Pictures are addresses. */
export interface AppSettings {
  /** "cpf"; any other kind of login name is typed freely. */
  loginType: string;
  loginLabel?: string;
  /** One pattern per typed character. */
  loginMask?: RegExp[];
  /** Behind the login pages: on a phone, on a desktop. */
  background: [string, string];
  menuBackground: string;
  logos: { full: string; sidebar: string; bottom: string };
  /** The host name of the page chooses the realm. */
  multitenant: boolean;
  /** A first access confirms the mobile number; else, or without one, the e-mail address. */
  useMobileVerification: boolean;
  appName: string;
  appUrl?: string;
  appEmail?: string;
  privacyUrl?: string;
  acceptMessage: string;
  wellcomeMessage: string;
  /** Texts of the realm, in place of those in `pt`. */
  messages?: Partial<Texts>;
  renderer: FormRenderer;
  api: string;
  pt: Texts;
  primaryColor: string;
  secondaryColor: string;
  menuFixed: boolean;
  cloudConfig?: CloudConfig;
  /** Called each time a logged user becomes available. */
  onLogin: () => void;
  onLogout?: () => void;
  onPushNotificationReceived: (payload: unknown) => void;
}

const SettingsContext = createContext<AppSettings | null>(null);

export const SettingsProvider = SettingsContext.Provider;
export const useSettings = () => useContext(SettingsContext)!;

export function useTexts(): Texts {
  const { pt, messages } = useSettings();
  return { ...pt, ...messages };
}
