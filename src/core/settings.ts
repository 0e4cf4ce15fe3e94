/**
 * Everything that is fixed when the application is built. Each value comes from the variable of the same name in
 * `.env` (see `.env.example`); the bundler replaces only names that are written out, so none may be computed.
 */

/** What the hosted backend's console shows as its web configuration. */
export const firebaseConfig = {
  apiKey: process.env.EXPO_PUBLIC_FIREBASE_API_KEY ?? '',
  authDomain: process.env.EXPO_PUBLIC_FIREBASE_AUTH_DOMAIN ?? '',
  databaseURL: process.env.EXPO_PUBLIC_FIREBASE_DATABASE_URL ?? '',
  projectId: process.env.EXPO_PUBLIC_FIREBASE_PROJECT_ID ?? '',
  storageBucket: process.env.EXPO_PUBLIC_FIREBASE_STORAGE_BUCKET ?? '',
  messagingSenderId: process.env.EXPO_PUBLIC_FIREBASE_MESSAGING_SENDER_ID ?? '',
  appId: process.env.EXPO_PUBLIC_FIREBASE_APP_ID ?? '',
  measurementId: process.env.EXPO_PUBLIC_FIREBASE_MEASUREMENT_ID ?? '',
};
export type FirebaseConfig = typeof firebaseConfig;

/** The application's OAuth clients at Google. They are no secrets. */
export const googleClientIds = {
  webClientId: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID ?? '',
  androidClientId: process.env.EXPO_PUBLIC_GOOGLE_ANDROID_CLIENT_ID ?? '',
  iosClientId: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID ?? '',
  fallbackClientId: process.env.EXPO_PUBLIC_GOOGLE_FALLBACK_CLIENT_ID ?? '',
};

export const settings = {
  /** The host for large uploads, which bypass the storage client. */
  storageHost: process.env.EXPO_PUBLIC_FIREBASE_STORAGE_HOST || 'firebasestorage.googleapis.com',
  /** Identifies the application to the push service. */
  pushProjectId: process.env.EXPO_PUBLIC_PUSH_PROJECT_ID ?? '',
  /** The support address. */
  contactEmail: process.env.EXPO_PUBLIC_CONTACT_EMAIL ?? '',
  /** The product's web site, without a slash at the end: invitations lead there, and it holds the legal pages. */
  siteUrl: (process.env.EXPO_PUBLIC_SITE_URL ?? '').trim().replace(/\/$/, ''),
  /** Sent with a sponsor's lead, so that the web site can tell the application from a stranger. It is no secret. */
  mobileClientKey: (process.env.EXPO_PUBLIC_MOBILE_CLIENT_KEY ?? '').trim(),
  /** The outside service whose public pages take bookings with health practitioners, as `url`/username. */
  bookingService: {
    url: (process.env.EXPO_PUBLIC_BOOKING_SERVICE_URL || 'https://cal.com').trim().replace(/\/$/, ''),
    name: process.env.EXPO_PUBLIC_BOOKING_SERVICE_NAME || 'Cal.com',
  },
  /** The key for Android's native maps; without it the application draws plain ones. */
  androidMapsKey: process.env.EXPO_PUBLIC_ANDROID_MAPS_KEY ?? '',
  /** The pictures that a plain map draws its streets from, as https://HOST/{z}/{x}/{y}.png; no streets without it. */
  mapTilesUrl: (process.env.EXPO_PUBLIC_MAP_TILES_URL ?? '').trim(),
  /** The web calendar's page that adds an event. */
  calendarTemplateUrl: process.env.EXPO_PUBLIC_CALENDAR_TEMPLATE_URL || 'https://calendar.google.com/calendar/render',
  /** The product's web domain, which sets the ids of exported events apart from everybody else's. */
  calendarUidDomain: process.env.EXPO_PUBLIC_CALENDAR_UID_DOMAIN || 'korvel',
  /** Where starts of the application are counted, when not by the backend's own function. */
  trafficVisitUrl: process.env.EXPO_PUBLIC_TRAFFIC_VISIT_URL ?? '',
  /** Two lists of addresses, separated by commas. Whoever has the application can read them. */
  platformAdminEmails: process.env.EXPO_PUBLIC_PLATFORM_ADMIN_EMAILS ?? '',
  partnerPoleEmails: process.env.EXPO_PUBLIC_PARTNER_POLE_TEST_EMAILS ?? '',
  /** What the console shows to which operator, as "address=super, address=finance". It grants no right. */
  adminUiRoles: process.env.EXPO_PUBLIC_ADMIN_UI_ROLES ?? '',
  /** Markers that identify the accounts made for demonstrations and measurements, as JSON. */
  syntheticUserMarkers: process.env.EXPO_PUBLIC_SYNTHETIC_USER_MARKERS ?? '',
};
