/*
 * Runs the quick sign-in hook against fake storage, secrets and biometrics, and checks what stays
 * stored as well as what the hook returns. Opening the hook again plays a later visit: the fakes
 * keep their contents within a test, while each opened hook starts with its own state. The last
 * two tables try the parsing and masking helpers alone.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { fakeBiometrics } from '@/platform/biometrics.fake';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { resetDevice } from '@/platform/fakes';
import { fakeSecrets } from '@/platform/secureStore.fake';
import { maskEmail, parseSavedCredentials } from './savedAuth';
import { type AuthQuickLogin, useAuthQuickLogin } from './useAuthQuickLogin';

/**
 * The password begins and ends with a space, so an exact comparison shows that it is kept
 * untrimmed.
 */
const LEA = { email: 'lea@korvel.test', password: ' mot de passe ' };
const KEYS = ['korvel:auth-remember-email', 'korvel:auth-biometric-enabled'];

/**
 * Gives three values in a fixed order: the remembered address, the biometric flag and the vault's
 * text. An undefined marks an empty place.
 */
const kept = () => [...KEYS.map(key => fakeDeviceStore.texts.get(key)), fakeSecrets.texts.get('korvel:auth-vault')];

/**
 * Waits for hydrated because the first render holds defaults. A choice made earlier could be
 * overwritten when the device read ends.
 */
async function open() {
  const { result } = renderHook(useAuthQuickLogin);
  await waitFor(() => expect(result.current.hydrated).toBe(true));
  return result;
}

/** The screen of a later day, on a phone where Léa has asked for the quick sign-in. */
async function openAfterLea() {
  const first = await open();
  await act(() => first.current.setBiometricEnabled(true));
  // Switching on only records the wish, so all three places are still empty here.
  expect(kept()).toEqual([undefined, undefined, undefined]);
  await act(() => first.current.persistAfterLogin(LEA.email, LEA.password));
  return open();
}

beforeEach(resetDevice);
afterEach(() => jest.restoreAllMocks());

test('unless asked to, a phone keeps nothing', async () => {
  const quick = await open();
  await act(() => quick.current.persistAfterLogin(LEA.email, LEA.password));
  expect([quick.current.rememberMe, ...kept()]).toEqual([false, undefined, undefined, undefined]);
});

test('the password lies in the vault alone, which is opened only when the button is pressed', async () => {
  fakeBiometrics.device.kinds = ['fingerprint', 'face'];
  await openAfterLea();
  const read = jest.spyOn(fakeSecrets.texts, 'get');
  const { current } = await open();
  // This has to come before kept(), which reads the vault through the same spied get.
  expect(read).not.toHaveBeenCalled();
  expect(kept()).toEqual([LEA.email, '1', JSON.stringify(LEA)]);
  expect(current).toMatchObject({ canQuickLogin: true, rememberMe: true, biometricLabel: 'Reconnaissance faciale' });
  expect(await current.performBiometricLogin()).toEqual(LEA);
});

// The last column is the address that should remain: forgetting the account drops it, while
// switching the finger off keeps it.
test.each<[string, (quick: AuthQuickLogin) => Promise<void>, string | undefined]>([
  ['remembering', quick => quick.setRememberMe(false), undefined],
  ['the finger', quick => quick.setBiometricEnabled(false), LEA.email],
])('switching %s off removes the password at once', async (_, switchOff, address) => {
  const quick = await openAfterLea();
  await act(() => switchOff(quick.current));
  expect(kept()).toEqual([address, undefined, undefined]);
  expect(quick.current).toMatchObject({ canQuickLogin: false, biometricEnabled: false, savedEmail: address });
});

test.each([
  ['vault', () => Object.assign(fakeSecrets, { available: false })],
  ['device store', () => Object.assign(fakeDeviceStore, { broken: true })],
])('a %s that can’t be written is logged, and leaves nobody’s password behind', async (_, breakIt) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const quick = await openAfterLea();
  // Broken only once Léa's sign-in is stored, so the failing write is Tom's and her older vault is
  // what has to go.
  breakIt();
  await act(() => quick.current.persistAfterLogin('tom@korvel.test', 'le-sien'));
  expect(fakeSecrets.texts.size).toBe(0);
  expect(quick.current).toMatchObject({ canQuickLogin: false, biometricEnabled: false });
  expect(warn).toHaveBeenCalled();
  expect(JSON.stringify(warn.mock.calls)).not.toContain('le-sien');
});

test('without an enrolled finger there is neither a button nor a chip', async () => {
  await openAfterLea();
  // The flag and the vault are still in place. The missing enrolment alone hides both the button
  // and the chip.
  fakeBiometrics.device.enrolled = false;
  expect((await open()).current).toMatchObject({ canQuickLogin: false, biometricAvailable: false });
});

// The first three end in the catch, 'null' because it parses but can't be destructured. The others
// parse and then fail the check for two non-empty strings.
test.each(['', 'null', '{', '{"email":" ","password":"x"}', '{"email":"a@b.fr","password":""}', '{"email":1}'])(
  'a vault that holds %j is empty',
  text => expect(parseSavedCredentials(text)).toBeUndefined(),
);

// Masking needs an @ at index 3 or later: joe has it at 3, jo at 2, and a text without one gives
// -1.
test.each([
  ['jo@club.fr', 'jo@club.fr'],
  [' joe@club.fr ', 'jo•••@club.fr'],
  [' personne ', 'personne'],
])('"%s" is shown as "%s"', (email, shown) => expect(maskEmail(email)).toBe(shown));
