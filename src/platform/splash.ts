import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

// The first screen comes with or without it.
const ignore = () => undefined;

/** Keeps the splash screen up until it is hidden. Only a call before the first render is in time. */
export const keepSplash = (): void => void preventAutoHideAsync().catch(ignore);
export const hideSplash = (): void => void hideAsync().catch(ignore);
