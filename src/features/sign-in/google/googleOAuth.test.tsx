/*
 * Checks for which platforms and client ids Google is offered, and what the resulting request asks
 * for. Each case sets the platform and the ids, builds the config, and reads either its absence or
 * the parameters of the prepared address.
 */
import { Platform } from 'react-native';
import { googleClientIds } from '@/core/settings';
import { fakeDevice } from '@/platform/device.fake';
import { getGoogleAuthRequestConfig } from './googleOAuth';
import { prepareGoogleRequest } from './googleRequest';
import { getGoogleAuthSetupHint } from './googleSetup';

/**
 * The spaces around the web id and the capitals in the iOS id are deliberate: the expected values
 * below show the first trimmed and the second's ending removed regardless of case.
 */
const ALL = {
  webClientId: ' 1-web ',
  androidClientId: '1-android',
  iosClientId: '1-ios.Apps.GoogleUserContent.com',
  fallbackClientId: '1-other.apps.googleusercontent.com',
};
const NO_IOS = { iosClientId: '', fallbackClientId: '' };

/**
 * Writes into the shared settings object that the code under test reads. ALL comes first and sets
 * all four ids, so no override survives from an earlier case.
 */
function build(system: typeof Platform.OS, over: Partial<typeof ALL> = {}) {
  jest.replaceProperty(Platform, 'OS', system);
  Object.assign(googleClientIds, ALL, over);
  return getGoogleAuthRequestConfig();
}

// Puts the platform and the device back; the ids need no reset, because build writes them anew.
afterEach(() => {
  jest.restoreAllMocks();
  fakeDevice.reset();
});

// An id of spaces counts as missing. Android needs the web id too, and iOS needs either its own id
// or the fallback.
test.each([
  ['android', { androidClientId: ' ' }],
  ['android', { webClientId: '' }],
  ['ios', NO_IOS],
] as const)('on %s with %j Google is not offered', (system, over) => {
  expect(build(system, over)).toBeUndefined();
});

test('nor is it in the development client, and the hint says why', () => {
  fakeDevice.developmentClient = true;
  expect(build('android')).toBeUndefined();
  expect(getGoogleAuthSetupHint()).toMatch(/version de développement/);
});

// Without iOS ids, Android and the web still work. With an empty iOS id, the fallback supplies
// both the client and the return scheme.
test.each([
  ['android', {}, '1-android', 'app.korvel.mobile:/oauthredirect', 'code'],
  ['android', NO_IOS, '1-android', 'app.korvel.mobile:/oauthredirect', 'code'],
  ['ios', {}, ALL.iosClientId, 'com.googleusercontent.apps.1-ios:/oauthredirect', 'code'],
  ['ios', { iosClientId: '' }, ALL.fallbackClientId, 'com.googleusercontent.apps.1-other:/oauthredirect', 'code'],
  ['web', NO_IOS, '1-web', 'korvel://oauthredirect', 'id_token'],
] as const)('%s with %j asks Google as %s', async (system, over, client_id, redirect_uri, response_type) => {
  const config = build(system, over);
  if (!config) throw new Error('Google is not offered');
  const { origin, pathname, searchParams } = new URL((await prepareGoogleRequest(config)).url);
  expect(origin + pathname).toBe('https://accounts.google.com/o/oauth2/v2/auth');
  expect(Object.fromEntries(searchParams)).toMatchObject({ client_id, redirect_uri, response_type });
});
