import type { ConfigContext, ExpoConfig } from 'expo/config';

/** What app.json can't know: the keys of this build. */
export default ({ config }: ConfigContext): ExpoConfig => ({
  ...config,
  name: config.name ?? 'Korvel',
  slug: config.slug ?? 'korvel',
  plugins: [
    ...(config.plugins ?? []),
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.EXPO_PUBLIC_ANDROID_MAPS_KEY }],
  ],
});
