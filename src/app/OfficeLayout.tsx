import { findSection, UserStore, WebLayout } from "@trevon/core";
import { MultListSelect } from "components";
import { lazyPiece } from "draft";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { merchantsStore, vendorsStore } from "stores";
import { chooseCompany, pickCompany, shareCompany } from "./company";
import { sections } from "./sections";

const UserAccessPanel = lazyPiece(() => import("office/registry/users/UserAccessPanel"));

// The section that the address names loads while the frame is drawn.
findSection(sections, window.location.pathname)
  ?.section.component?.preload?.()
  .catch(() => {});

/** The back-office, with the company selector for users who work for more than one. */
export default observer(function OfficeLayout() {
  const { vendors, merchants } = UserStore.logged!;
  const companies = [...(vendors ?? []), ...(merchants ?? [])];
  const current = vendorsStore.currentVendor ?? merchantsStore.currentMerchant;
  // Administrators can take a company away from themselves.
  const isRevoked = current && !companies.some(({ companyId }) => companyId === current.companyId);
  useEffect(() => {
    if (isRevoked) chooseCompany(vendors?.[0] ?? null, merchants?.[0] ?? null);
  }, [isRevoked, vendors, merchants]);
  useEffect(() => {
    const leaving = new AbortController();
    // Any press may open a link in a new tab; that of a keyboard is a click only. The way back wakes a page up.
    for (const event of ["pointerdown", "click", "pageshow"])
      window.addEventListener(event, shareCompany, { capture: true, signal: leaving.signal });
    return () => leaving.abort();
  }, []);

  const selector = companies.length > 1 && current && (
    <MultListSelect
      options={{ Fornecedor: vendors, Varejo: merchants }}
      accessPanel={<UserAccessPanel />}
      onChange={(_event, company) => pickCompany(company)}
    />
  );
  return <WebLayout title={selector || false} groups={sections} />;
});
