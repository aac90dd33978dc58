// Nothing heavy is imported here: this runs, and asks the backend, while the rest is still on its way.
import "./global.css";
import { withSandbox } from "shared/settings";
import { chooseRoot } from "./chooseRoot";
import { headStart } from "./headStart";
import { chooseSandboxRealm } from "./sandboxRealm";

if (withSandbox) chooseSandboxRealm();

const { isMain, load } = chooseRoot(window.location.pathname);
const root = load();
if (isMain) headStart();
Promise.all([import("./start"), root]).then(([{ start }, Root]) => start(Root, isMain), tellOfFailure);

/** Without the scripts there is no error page to draw. */
function tellOfFailure() {
  const message = document.createElement("p");
  message.style.cssText = "margin: auto; padding: 24px; font-family: sans-serif; text-align: center";
  message.textContent = "Não foi possível carregar esta tela. Verifique sua internet e recarregue a página.";
  document.getElementById("root")!.append(message);
}
