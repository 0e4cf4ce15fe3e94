import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

// A failure is ignored: the first screen renders with or without the splash.
const ignore = () => undefined;

/** Keeps the splash screen up until it is hidden. Only a call before the first render is in time. */
export const keepSplash = (): void => void preventAutoHideAsync().catch(ignore);
export const hideSplash = (): void => void hideAsync().catch(ignore);
