import { type Route, Router, type ScreenProps } from "@trevon/core";
import { useMemo, useState } from "react";
import { activationIntegrationsStore } from "stores";
import { ActivationConfirmScreen } from "./ActivationConfirmScreen";
import { ActivationDoneScreen } from "./ActivationDoneScreen";
import { ActivationFrame } from "./ActivationFrame";
import { ActivationPaymentScreen } from "./ActivationPaymentScreen";
import { ActivationPrizeScreen } from "./ActivationPrizeScreen";
import { FromLink, UnknownLink } from "./FromLink";
import { VisitContext } from "./visit";

/** The customer's pages. `logo` is the address of the platform's. */
export function ActivationRoutes({ logo }: { logo: string }) {
  const routes = useMemo(
    (): Route[] => [
      { path: "prize/:uuid", component: () => <ActivationPrizeScreen logo={logo} /> },
      { path: ":activationId", component: Activation },
      { path: "/", component: UnknownLink },
    ],
    [logo],
  );
  return (
    <ActivationFrame>
      <Router routes={routes} />
    </ActivationFrame>
  );
}

/** Loads the activation once for all its pages, whichever of them is opened first. */
function Activation({ match: { params, url }, location }: ScreenProps) {
  const id = decode(params.activationId);
  // The way back from the last page must not offer to pay once more.
  const [isPaid, setPaid] = useState(false);
  if (!isPaid && location.pathname.startsWith(`${url}/finalization`)) setPaid(true);
  return (
    <FromLink request={() => (id ? activationIntegrationsStore.getForCustomer(id) : undefined)}>
      {(activation) =>
        activation.act ? (
          <VisitContext value={{ ...activation, id, path: url }}>
            {isPaid ? <ActivationDoneScreen /> : <Router routes={pages} />}
          </VisitContext>
        ) : (
          <UnknownLink />
        )
      }
    </FromLink>
  );
}

const pages: Route[] = [
  { path: "payment", exact: true, component: ActivationPaymentScreen },
  { path: "/", component: ActivationConfirmScreen },
];

/** Empty for what is no base64. The router has undone the encoding of the address. */
function decode(text = "") {
  try {
    return atob(text);
  } catch {
    return "";
  }
}
