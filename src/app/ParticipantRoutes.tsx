/*
 * Maps addresses to the participant's screens and draws the matching one inside the app bar.
 * Nearly all screens load on demand; the home screen comes with this module. On mounting, the
 * layout first lets useFirstScreen decide whether the user is being sent elsewhere, and only
 * otherwise draws the router. Once the app state is no longer busy, the screens that are likely to
 * be opened next are fetched ahead.
 */
import { lazyScreen, type Route, Router, ScrollToTop, UnknownPage } from "@trevon/core";
import { AppBar } from "draft";
import { when } from "mobx";
import { observer } from "mobx-react-lite";
import { ParticipantHomeScreen } from "participant/home/ParticipantHomeScreen";
import { useEffect } from "react";
import { whenQuiet } from "shared/hooks/whenQuiet";
import { appStateStore } from "stores";
import { useFirstScreen } from "./useFirstScreen";

/**
 * Has a name of its own, like the next two, because both the route table and preloadLikely need
 * the same lazy screen.
 */
const CampaignAcceptanceScreen = lazyScreen(() => import("participant/home/CampaignAcceptanceScreen"));

const SaleRegisterScreen = lazyScreen(() => import("participant/campaign/register/SaleRegisterScreen"));
/**
 * Its path "campaign/:id" would also match "campaign/7/product/3", so its route stands after the
 * three longer campaign paths.
 */
const CampaignDetailScreen = lazyScreen(() => import("participant/campaign/detail/CampaignDetailScreen"));
/**
 * Shared by two routes, one for a custom value and one for a listed option. The custom one goes
 * first, since ":awardOptionId" would otherwise take the word "custom" for an id.
 */
const RedemptionConfirmScreen = lazyScreen(
  () => import("participant/rewards/confirm/RedemptionConfirmScreen"),
);

/**
 * The six migration steps live in one module, and each route names the export that it wants. It
 * stays a function so that nothing is fetched before a step is needed.
 */
const migration = () => import("participant/migration/steps");

/** The first match wins: what is more special goes before what would match it too. */
const routes: Route[] = [
  {
    path: "terms/banner/:id",
    component: lazyScreen(() => import("participant/home/BannerAcceptanceScreen")),
  },
  { path: "terms/:id", component: CampaignAcceptanceScreen },
  { path: "campaign/:id/sale-register/:type?", component: SaleRegisterScreen },
  {
    path: "campaign/:campaignId/product/:productId",
    component: lazyScreen(() => import("participant/campaign/sales/CampaignProductDetailScreen")),
  },
  {
    path: "campaign/:campaignId/store/:storeId",
    component: lazyScreen(() => import("participant/campaign/sales/CampaignStoreDetailScreen")),
  },
  { path: "campaign/:id", component: CampaignDetailScreen },
  {
    path: "checklist/:id/:configId",
    component: lazyScreen(() => import("participant/campaign/checklist/ChecklistEvaluationScreen")),
  },
  {
    path: "checklist",
    component: lazyScreen(() => import("participant/campaign/checklist/ChecklistStoresScreen")),
  },
  { path: "migration-products/:id", component: lazyScreen(migration, "MigrationProductsStep") },
  { path: "migration-details", component: lazyScreen(migration, "MigrationConsumerStep") },
  { path: "migration-user-data", component: lazyScreen(migration, "MigrationIdentityStep") },
  { path: "migration-user-address", component: lazyScreen(migration, "MigrationAddressStep") },
  { path: "migration-user-payment", component: lazyScreen(migration, "MigrationPaymentStep") },
  { path: "migration-confirmation", component: lazyScreen(migration, "MigrationConfirmationStep") },
  {
    path: "quiz/:id",
    component: lazyScreen(() => import("participant/campaign/quiz/QuizScreen")),
  },
  {
    path: "search/:id",
    component: lazyScreen(() => import("participant/campaign/survey/ProductSurveyScreen")),
  },
  { path: "news/:id", component: lazyScreen(() => import("participant/news/NewsDetailScreen")) },
  { path: "news", component: lazyScreen(() => import("participant/news/NewsFeedScreen")) },
  { path: "award-list/:awardId/option/custom/:value", component: RedemptionConfirmScreen },
  { path: "award-list/:awardId/option/:awardOptionId", component: RedemptionConfirmScreen },
  {
    path: "award-list/:id",
    component: lazyScreen(() => import("participant/rewards/option/AwardOptionScreen")),
  },
  {
    path: "award-list",
    component: lazyScreen(() => import("participant/rewards/catalogue/AwardListScreen")),
  },
  {
    path: "award-confirmation",
    component: lazyScreen(() => import("participant/rewards/confirm/RedemptionSuccessScreen")),
  },
  {
    path: "info-confirmation",
    component: lazyScreen(() => import("participant/rewards/catalogue/RegistrationGateScreen")),
  },
  { path: "history", component: lazyScreen(() => import("participant/rewards/history/HistoryScreen")) },
  { path: "my-account", component: lazyScreen(() => import("participant/account/MyAccountRoutes")) },
  { path: "contact", component: lazyScreen(() => import("participant/account/ContactRoutes")) },
  { path: "pix", component: lazyScreen(() => import("participant/rewards/pix/PixScreen")) },
  {
    path: "commission",
    exact: true,
    component: lazyScreen(() => import("participant/home/CommissionScreen")),
  },
  // Loads with the layout: most visits begin here.
  { path: "/", exact: true, component: ParticipantHomeScreen },
];

/** A card can be tapped as soon as it is drawn; the others wait until the line is free. */
function preloadLikely() {
  // Fetching ahead is only a head start, so a failure here is dropped and does not surface as an
  // unhandled rejection.
  const preload = (screen: { preload: () => Promise<void> }) => screen.preload().catch(() => {});
  // An animation frame callback runs before the browser paints. The timeout inside it puts the
  // fetch behind that frame, so it does not delay the drawing of the cards.
  requestAnimationFrame(() => setTimeout(() => preload(CampaignDetailScreen)));
  whenQuiet(() => [SaleRegisterScreen, CampaignAcceptanceScreen].map(preload));
}

/** The layout of participants, and of office users on a phone. */
export default observer(function ParticipantRoutes() {
  // While this is true the router is left out, so no screen mounts for an address that the user is
  // just leaving. The app bar stays in place.
  const isRedirected = useFirstScreen();
  // Runs the preload once, at once if the store is already idle. The effect returns the disposer
  // of when, so leaving the layout earlier cancels the wait.
  useEffect(() => when(() => !appStateStore.busy, preloadLikely), []);
  // The last route repeats "/" without exact, so it takes every address that no route before it
  // matched. It has to stay at the end, or it would hide the others.
  return (
    <AppBar>
      {!isRedirected && (
        <ScrollToTop>
          <Router routes={[...routes, { path: "/", component: UnknownPage }]} />
        </ScrollToTop>
      )}
    </AppBar>
  );
});
