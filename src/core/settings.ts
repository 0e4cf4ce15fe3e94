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

export const settings = {
  /** Where large files are sent, past the file storage's client. */
  storageHost: process.env.EXPO_PUBLIC_FIREBASE_STORAGE_HOST || 'firebasestorage.googleapis.com',
  /** Identifies the application to the push service. */
  pushProjectId: process.env.EXPO_PUBLIC_PUSH_PROJECT_ID ?? '',
  /** Where people write to when nothing else helps. */
  contactEmail: process.env.EXPO_PUBLIC_CONTACT_EMAIL ?? '',
  /** Opens Android's own maps; without it the application draws plain ones. */
  androidMapsKey: process.env.EXPO_PUBLIC_ANDROID_MAPS_KEY ?? '',
  /** Where starts of the application are counted, when not by the backend's own function. */
  trafficVisitUrl: process.env.EXPO_PUBLIC_TRAFFIC_VISIT_URL ?? '',
  /** Two lists of addresses, separated by commas. Whoever has the application can read them. */
  platformAdminEmails: process.env.EXPO_PUBLIC_PLATFORM_ADMIN_EMAILS ?? '',
  partnerPoleEmails: process.env.EXPO_PUBLIC_PARTNER_POLE_TEST_EMAILS ?? '',
  /** What gives away the accounts made for demonstrations and measurements, as JSON. */
  syntheticUserMarkers: process.env.EXPO_PUBLIC_SYNTHETIC_USER_MARKERS ?? '',
};
