/** The global `expo`, with stand-ins for Expo's native modules where the bundle needs an answer. */
import { randomUUID } from 'node:crypto';
import type { Network } from './network';
import { EventEmitter, emptyFunction, withFallback } from './standIns';

/** Optional modules that a release build doesn't have. */
export const ABSENT_EXPO_MODULES = ['EXDevLauncher', 'ExpoAppMetrics', 'ExpoGo', 'ExpoObserve', 'ExpoUpdates'];

/**
 * Serves both the questions about a permission and the requests for it, so the bundle's paths for
 * a refusal don't run on this phone.
 */
const granted = async () => ({ granted: true, status: 'granted' });

/** One calendar, which takes every event and remembers none. */
const calendar = {
  ExpoCalendar: class {
    async createEvent() {
      return { id: randomUUID() };
    }
  },
  requestCalendarPermissions: granted,
  // The same id as the single entry of `getCalendars`, so the default calendar is also found among
  // those that allow modifications.
  getDefaultCalendarSync: () => ({ id: 'own' }),
  getCalendars: async () => [{ id: 'own', allowsModifications: true }],
  getCalendarById: async (id: string) => ({ id }),
  // Rejects even for an id that `createEvent` has just returned, since no event is kept. Code that
  // updates an event meets the case of one that has vanished.
  getEventById: async () => {
    throw new Error('No such event');
  },
};

function knownModules(network: Network): Record<string, object> {
  // Created per call, so each phone starts without fonts. `loadAsync` adds to the very array that
  // `getLoadedFonts` returns, and a loaded font is therefore listed from then on.
  const fonts: string[] = [];
  return {
    CalendarNext: calendar,
    ExpoApplication: { applicationId: 'app.korvel.mobile' },
    ExpoAsset: { downloadAsync: async (url: string) => url },
    ExpoFetchModule: network.fetchModule(),
    ExpoFontLoader: { getLoadedFonts: () => fonts, loadAsync: async (name: string) => fonts.push(name) },
    ExpoLocation: {
      requestForegroundPermissionsAsync: granted,
      getCurrentPositionAsync: async () => ({ coords: { latitude: 45.7, longitude: 4.8, accuracy: 20 } }),
    },
    ExponentConstants: { manifest: { name: 'Korvel' }, executionEnvironment: 'bare' },
    ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'device-token' },
    NotificationsServerRegistrationModule: { getInstallationIdAsync: async () => 'installation' },
    ExpoNetwork: { getNetworkStateAsync: async () => ({ isConnected: true, isInternetReachable: true }) },
    ExpoNotificationPermissionsModule: { getPermissionsAsync: granted, requestPermissionsAsync: granted },
  };
}

/**
 * Builds the object for one phone. A module name is first checked against the absent ones, then
 * looked up among the known answers. Members without an answer come from `member`, and `called`
 * gathers the unanswered calls that the phone prints when a step fails.
 */
export function expoGlobal(network: Network, called: Set<string>) {
  const known = knownModules(network);
  // A capitalised member is a class, which packages extend as they load.
  const member = (module: string, name: string) =>
    /^[A-Z]/.test(name) ? class extends EventEmitter {} : emptyFunction(module, name, called);
  return {
    EventEmitter,
    NativeModule: EventEmitter,
    SharedObject: EventEmitter,
    SharedRef: EventEmitter,
    uuidv4: randomUUID,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    modules: withFallback({}, module =>
      ABSENT_EXPO_MODULES.includes(module)
        ? undefined
        : withFallback(Object.assign(new EventEmitter(), known[module]), name => member(module, name)),
    ),
  };
}
