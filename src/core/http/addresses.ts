/** The service's API for readers, for requests where the host names no other. */
export const APP_API = "https://appapi.velt.example";
export const CONFIG_API = "https://config.velt.example/";
/** Where the service's pictures lie. */
export const IMAGE_CLOUD = "img.velt.example";
/** Where the app uploads what readers post, and where the same pictures come in any size. */
export const COMMUNITY_UPLOADS = "community-upload.velt.example";
export const COMMUNITY_IMAGES = "community-img.velt.example";
/** The product on the web, for what readers share; the second is for phones. */
export const WEB_SITE = "https://www.velt.example";
export const MOBILE_SITE = "https://m.kostra.example";
export const HELP_CENTER = "https://help.velt.example";

/** Whatever lies below these is the service's own. */
export const OWN_DOMAINS = ["velt.example", "kostra.example"];

/** In an API host's name the first of these is replaced by the second to get the configuration's host beside it. */
export const API_LABEL = "appapi.velt";
export const CONFIG_LABEL = "config.velt";

/**
 * The service's own hosts, and the only ones that get the reader's cookies: the maker's sites and the API's hosts for
 * development, test, pre-release and readers.
 */
export const domains = [
  "https://www.kostra.example",
  MOBILE_SITE,
  WEB_SITE,
  "https://devappapi.velt.example",
  "https://oaappapi.velt.example",
  "https://oa2appapi.velt.example",
  "https://oa3appapi.velt.example",
  "https://oa4appapi.velt.example",
  "https://preappapi.velt.example",
  APP_API,
];

/** Where readers tell the makers what they think, each product on a board of its own, some with a key. */
export const FEEDBACK_SITE = "https://feedback.velt.example";
export const FEEDBACK_KEYS: Readonly<Record<string, string>> = { 34758: "kPtD5820" };
/** Where readers become authors. */
export const AUTHOR_SITE = "https://author.velt.example";
/** The maker's own site of accounts, with what readers agree to, and the host of the one that keeps accounts safe. */
export const ACCOUNT_SITE = "https://account.kostra.example";
export const SECURITY_CENTER = "safe.kostra.example";
/** Activities of the community: the site for readers, and the one that belongs to the test API. */
export const ACTIVITY_SITE = "https://activity.velt.example";
export const TEST_ACTIVITY_SITE = "https://oaactivity.velt.example";
/** Where readers of iPhones rate the app. */
export const APP_STORE = "https://apps.velt.example/app/id1000000001";
