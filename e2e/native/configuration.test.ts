/** What the stores and the systems read about the application, as Expo's plugins generate it. */
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { SUPPORTED_LOCALES } from '../../src/i18n/locales';

/** Packages add permissions by themselves. List a new one with its use, or block it in app.json. */
const ANDROID_PERMISSIONS = {
  'the backend, and whether it can be reached': ['INTERNET', 'ACCESS_NETWORK_STATE', 'ACCESS_WIFI_STATE'],
  'notifications, and reminders after a restart': ['POST_NOTIFICATIONS', 'RECEIVE_BOOT_COMPLETED'],
  haptics: ['VIBRATE'],
  'photos and videos': ['CAMERA', 'READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'],
  'voice notes and sounds': ['RECORD_AUDIO', 'MODIFY_AUDIO_SETTINGS'],
  'nearby matches and carpools': ['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION'],
  'the calendar sync': ['READ_CALENDAR', 'WRITE_CALENDAR'],
  'sign-in without a password': ['USE_BIOMETRIC', 'USE_FINGERPRINT'],
  recovery: ['health.READ_STEPS', 'health.READ_SLEEP', 'health.READ_RESTING_HEART_RATE'],
};
/**
 * Named like the keys of Info.plist without their common prefix and suffix: `Camera` stands for
 * `NSCameraUsageDescription`.
 */
const IOS_PERMISSIONS = {
  'photos and videos': ['Camera', 'PhotoLibrary'],
  'voice notes': ['Microphone'],
  'nearby matches and carpools': ['LocationWhenInUse'],
  'the calendar sync': ['Calendars', 'CalendarsFullAccess'],
  'sign-in without a password': ['FaceID'],
  recovery: ['HealthShare'],
  'never asked for, but the App Store wants a text for every linked framework': ['Motion', 'HealthUpdate'],
  'development builds only': ['LocalNetwork'],
};

/**
 * An XML element as parsed to JSON: `$` holds its attributes under their prefixed names, such as
 * `android:name`.
 */
type Element = { $: Record<string, string> };
/**
 * Only the parts that the tests read. The type is put on parsed JSON, so nothing checks it at run
 * time.
 */
interface Generated {
  ios: { infoPlist: Record<string, unknown> & { CFBundleURLTypes: { CFBundleURLSchemes: string[] }[] } };
  android: {
    manifest: {
      manifest: {
        'uses-permission': Element[];
        application: { activity: { 'intent-filter'?: { data?: Element[] }[] }[] }[];
      };
    };
  };
}

const project = join(__dirname, '../..');
/**
 * Filled by `beforeAll`, so this and `manifest` may be read only inside tests or in functions that
 * tests call, not while the file loads.
 */
let infoPlist: Generated['ios']['infoPlist'];
let manifest: Generated['android']['manifest']['manifest'];

beforeAll(() => {
  const expo = join(project, 'node_modules/expo/bin/cli');
  // Introspection evaluates the plugins without writing native projects. The variables keep local
  // .env files and the network out of the result. A failing command throws here, which fails every
  // test of the file.
  const output = execFileSync(process.execPath, [expo, 'config', '--type', 'introspect', '--json'], {
    cwd: project,
    encoding: 'utf8',
    env: { ...process.env, EXPO_NO_DOTENV: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
  });
  const { ios, android }: Generated = JSON.parse(output)._internal.modResults;
  infoPlist = ios.infoPlist;
  manifest = android.manifest.manifest;
});

/**
 * Sorted, because the tests compare whole arrays. A permission listed under two uses would appear
 * twice and fail the comparison, so give each one a single place.
 */
const listed = (permissions: Record<string, string[]>) => Object.values(permissions).flat().sort();
const usageTexts = () => Object.entries(infoPlist).filter(([key]) => key.endsWith('UsageDescription'));

/** The Android build merges these into the application's own manifest. */
function permissionsOfPackages(): string[] {
  // The keys of `packages` are folders relative to the project, so nested copies of a package are
  // covered too. Packages that aren't installed, or that have no Android manifest at this path,
  // drop out at the `existsSync` filter.
  const { packages } = JSON.parse(readFileSync(join(project, 'package-lock.json'), 'utf8'));
  return Object.keys(packages)
    .map(folder => join(project, folder, 'android/src/main/AndroidManifest.xml'))
    .filter(file => existsSync(file))
    .flatMap(file => [...readFileSync(file, 'utf8').matchAll(/<uses-permission[^>]*?android:name="([^"]+)"/g)])
    .map(([, name = '']) => name);
}

test('iOS knows every language of the application, and falls back to French', () => {
  expect(infoPlist.CFBundleDevelopmentRegion).toBe('fr');
  // The order counts as well: the languages must come out as `SUPPORTED_LOCALES` lists them.
  expect(infoPlist.CFBundleLocalizations).toEqual(SUPPORTED_LOCALES.map(({ code }) => code));
});

test('iOS has a text for the permissions that we use, and for no other', () => {
  // The `g` flag lets one call strip both ends: `NSPhotoLibraryUsageDescription` becomes
  // `PhotoLibrary`.
  const names = usageTexts().map(([key]) => key.replace(/^NS|UsageDescription$/g, ''));
  expect(names.sort()).toEqual(listed(IOS_PERMISSIONS));
  // A missing key counts as no background mode. Adding a mode has to be a deliberate change here.
  expect(infoPlist.UIBackgroundModes ?? []).toEqual([]);
});

test('every one of these texts is a French sentence', () => {
  // A plugin without a text of ours writes "Allow $(PRODUCT_NAME) to access your camera".
  const isFrench = (text: string) => /\b(vous|votre|vos)\b.*\.$/.test(text) && !/\b(you|your|the|to)\b/i.test(text);
  // Comparing the offenders with an empty list, rather than testing each text, makes a failure
  // print the key and the wording.
  expect(usageTexts().filter(([, text]) => !isFrench(String(text)))).toEqual([]);
});

test('Android asks for the permissions that we use, and for no other', () => {
  // A blocked permission still has an element in the application's manifest, marked
  // `tools:node="remove"`, so presence alone doesn't mean that it is asked for.
  const own = manifest['uses-permission'].map(({ $ }) => ({
    name: $['android:name'],
    isBlocked: $['tools:node'] === 'remove',
  }));
  // The union comes first and the removals after it, because a block must also cancel what a
  // package asks for. The set merges a permission that several packages declare.
  const asked = new Set([...own.map(({ name }) => name), ...permissionsOfPackages()]);
  for (const { name, isBlocked } of own) if (isBlocked) asked.delete(name);
  // Only Android's own prefix is cut: `android.permission.health.READ_STEPS` becomes
  // `health.READ_STEPS`. A permission from another namespace keeps its full name and has to be
  // listed that way.
  expect([...asked].map(name => name?.replace('android.permission.', '')).sort()).toEqual(listed(ANDROID_PERMISSIONS));
});

test('both systems open our links, and the address to which the sign-in with Google returns', () => {
  // `arrayContaining` accepts further schemes, which packages may add, but requires both of these
  // on each system.
  const schemes = expect.arrayContaining(['korvel', 'app.korvel.mobile']);
  expect(infoPlist.CFBundleURLTypes.flatMap(type => type.CFBundleURLSchemes)).toEqual(schemes);
  // Activities without intent filters, and filters without `data`, contribute nothing instead of
  // failing.
  const filters = manifest.application[0]?.activity.flatMap(activity => activity['intent-filter'] ?? []);
  expect(filters?.flatMap(({ data = [] }) => data.map(({ $ }) => $['android:scheme']))).toEqual(schemes);
});
