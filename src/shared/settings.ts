// The settings of the build; .env.example explains each.
const settings = import.meta.env;

/**
 * With no host set this is "/api/", which the browser resolves against the page's own origin; a
 * host is given without a closing slash, because one follows here.
 */
export const api = `${settings.VITE_API_HOST ?? ""}/api/`;

/**
 * The key alone decides: without it the whole configuration is undefined, even if other fields are
 * set.
 */
export const cloudConfig = settings.VITE_CLOUD_API_KEY
  ? {
      apiKey: settings.VITE_CLOUD_API_KEY,
      authDomain: settings.VITE_CLOUD_AUTH_DOMAIN,
      databaseURL: settings.VITE_CLOUD_DATABASE_URL,
      projectId: settings.VITE_CLOUD_PROJECT_ID,
      storageBucket: settings.VITE_CLOUD_STORAGE_BUCKET,
      messagingSenderId: settings.VITE_CLOUD_SENDER_ID,
      appId: settings.VITE_CLOUD_APP_ID,
      measurementId: settings.VITE_CLOUD_MEASUREMENT_ID,
    }
  : undefined;

/**
 * Variables arrive as text, so only the exact word counts: "1" or "TRUE" leaves this false.
 */
export const withSandbox = settings.VITE_SANDBOX === "true";
export const errorReportingAddress = settings.VITE_SENTRY_DSN;
export const { VITE_APP_URL: appUrl, VITE_APP_EMAIL: appEmail, VITE_PRIVACY_URL: privacyUrl } = settings;

/**
 * An empty text counts as unset here, which `??` would let through. With the sandbox on and no
 * address, the next line gives "/sandbox/hc/pt-br"; with neither, both stay undefined.
 */
const helpDeskUrl = settings.VITE_HELP_DESK_URL || (withSandbox ? "/sandbox" : undefined);
export const helpCentreUrl = helpDeskUrl && `${helpDeskUrl}/hc/pt-br`;
export const whatsAppUrl = settings.VITE_WHATSAPP_URL || "https://wa.me/";
export const ratingFieldIds: string = settings.VITE_RATING_FIELD_IDS || "360016833452,360032282072";
export const voucherEmail = settings.VITE_VOUCHER_EMAIL || appEmail;
export const auctionImagesEmail = settings.VITE_AUCTION_IMAGES_EMAIL || appEmail;

export const contentHost = settings.VITE_CONTENT_HOST || window.location.origin;
export const facebookShareUrl = settings.VITE_FACEBOOK_SHARE_URL || "https://www.facebook.com/sharer.php";
export const linkedInShareUrl = settings.VITE_LINKEDIN_SHARE_URL || "https://www.linkedin.com/shareArticle";
export const videoEmbedUrl = settings.VITE_VIDEO_EMBED_URL || "https://www.youtube.com/embed/";

export const legacySite: Record<"address" | "userId" | "profileId", string | undefined> = {
  address: settings.VITE_LEGACY_SITE_URL,
  userId: settings.VITE_LEGACY_USER_ID,
  profileId: settings.VITE_LEGACY_PROFILE_ID,
};
