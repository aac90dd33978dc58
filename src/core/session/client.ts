import { version } from "../../../package.json";
import { detectDevice } from "./device";

const device = detectDevice();

/** What this page runs on, and how it presents itself to the backend. */
export const client = { device, version, platform: device.isMobile ? "mobile-web" : "web" };

export const TOKEN_KEY = "token";

/** The login of this tab, else that of the device. */
export const storedToken = () => sessionStorage.getItem(TOKEN_KEY) ?? localStorage.getItem(TOKEN_KEY);

/** A link that opens a login of its own, whoever is logged in on this device. */
export const isLoginLink = (pathname: string) => /^\/(password|master-login)\/./.test(pathname);
