import type { ConfigContext, ExpoConfig } from 'expo/config';

/** Adds to app.json what differs from one deployment to the next. `docs/phones.md` explains both. */
export default ({ config }: ConfigContext): ExpoConfig => ({
  ...config,
  name: config.name ?? 'Korvel',
  slug: config.slug ?? 'korvel',
  // Without this file Android gets no push token.
  android: { ...config.android, googleServicesFile: process.env.GOOGLE_SERVICES_JSON || undefined },
  plugins: [
    ...(config.plugins ?? []),
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.EXPO_PUBLIC_ANDROID_MAPS_KEY }],
  ],
});
