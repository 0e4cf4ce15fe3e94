/*
 * Runs the whole app against a fake backend, device store and platform, and checks what appears on
 * the screen and what is left in the store. A test usually prepares a person or a record through
 * the kit, draws `App`, waits for a text that marks the expected screen, and only then acts.
 * Records changed while the app is open show that it follows them without a restart. The error
 * boundary is drawn on its own, around a component that fails on demand.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { KNOWN_PLAYER } from '@tests/player';
import { Text } from 'react-native';
import { fakeBackButton } from '@/platform/backButton.fake';
import { fakeFonts } from '@/platform/fonts.fake';
import { fakeLinks } from '@/platform/links.fake';
import { fakeSplash } from '@/platform/splash.fake';
import type { PlainRecord } from '../../backend/server/documents/records.ts';
import { App } from './App';
import { AppErrorBoundary } from './AppErrorBoundary';

const kit = startKit();
// Undoes the spies on the console and the store, which would otherwise reach into later tests.
afterEach(() => jest.restoreAllMocks());

const LINE = 'korvel_product_line';
const heading = (name: string | RegExp) => screen.findByRole('header', { name });
/**
 * The text that marks a player's home screen; waiting for it proves that the start is over.
 */
const footballHub = () => screen.findByText('Match day');
const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
/**
 * Lays the fields over the stored record and keeps the others. The merge is shallow: a nested map
 * is replaced whole. A record that doesn't exist yet starts with these fields alone.
 */
const change = (path: string, fields: PlainRecord) =>
  kit.backend.records.set(path, { ...kit.backend.records.get(path), ...fields });

test('the splash screen stays until the fonts are there or have failed; links are read meanwhile', async () => {
  // Holds the promise's `reject`, so the test itself decides when the fonts fail. Until then they
  // stay pending.
  let fail = () => {};
  fakeFonts.load = () =>
    new Promise((_, reject) => {
      fail = reject;
    });
  // Set before drawing, because the app asks for the opening link as it mounts.
  fakeLinks.openingLink = 'korvel://?ref=abc-123';
  render(<App />);
  // The code is stored in capitals without its hyphen: 'abc-123' becomes 'ABC123'.
  await waitFor(() => expect(kit.store.texts.get('@korvel/pending_referral_code')).toBe('ABC123'));
  fakeLinks.arrive('korvel://?referral=xyz789');
  // Carries no code, and must not replace or clear the one that came just before it.
  fakeLinks.arrive('korvel://shop?status=paid');
  await waitFor(() => expect(kit.store.texts.get('@korvel/pending_referral_code')).toBe('XYZ789'));
  // Both links were handled although nothing has been drawn yet.
  expect([screen.toJSON(), fakeSplash.visible]).toEqual([null, true]);

  // Failed fonts count as settled, so the welcome page appears all the same.
  await act(async () => fail());
  await heading(/^L'application tout-en-un/);
  expect(fakeSplash.visible).toBe(false);
});

/**
 * Kept outside the component so that the test can mend it between two attempts.
 */
let isBroken = true;
function Fragile() {
  if (isBroken) throw new Error('Ballon crevé');
  return <Text>Réparé</Text>;
}

test('a failure while drawing offers to start again', () => {
  // React reports a caught failure on the console as well; this keeps the expected one out of the
  // test output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  render(
    <AppErrorBoundary>
      <Fragile />
    </AppErrorBoundary>,
  );
  expect(screen.getByText('Ballon crevé')).toBeTruthy();
  // Must come before the press: starting again while the component is still broken would only
  // bring the error back.
  isBroken = false;
  fireEvent.press(screen.getByText('Réessayer'));
  expect(screen.getByText('Réparé')).toBeTruthy();
});

test.each(['before', 'after'])('a professional who signs in %s the start ends in his own line', async when => {
  const person = await kit.person('player', { product_line: 'pro_player', profile: KNOWN_PLAYER });
  if (when === 'before') await kit.signIn(person);
  render(<App />);
  // Waiting for the welcome page makes sure that the app has started without a session before the
  // person signs in.
  if (when === 'after') await heading(/^L'application tout-en-un/).then(() => kit.signIn(person));
  await footballHub();
  await waitFor(() => expect(kit.store.texts.get(LINE)).toBe('pro_player'));
});

test('the line follows the record, and a role that it no longer admits ends the session', async () => {
  const { uid } = await kit.signIn('player', { profile: KNOWN_PLAYER });
  render(<App />);
  await footballHub();
  // Only the role changes here, and the open app moves to the coach's tabs by itself.
  change(`users/${uid}`, { role: 'coach' });
  await screen.findByTestId('shell-tab-equipe');
  // A retired role gets a screen of its own, while the next change, to 'agent' in 'pro_staff',
  // leads back to the sign-in button.
  change(`users/${uid}`, { role: 'physio' });
  await heading('Rôle retiré');
  change(`users/${uid}`, { role: 'agent', product_line: 'pro_staff' });
  await screen.findByRole('button', { name: 'Déjà un compte ? Se connecter' });
});

test('a deactivated account is out at once, and hears why', async () => {
  const { uid } = await kit.signIn('player', { profile: KNOWN_PLAYER });
  render(<App />);
  await footballHub();
  change(`users/${uid}`, { is_active: false });
  await screen.findByRole('button', { name: 'Déjà un compte ? Se connecter' });
  // Matching against an array also checks its length, so exactly one dialog may have been shown.
  await waitFor(() => expect(kit.dialogs.shown).toMatchObject([{ message: 'Ce compte est désactivé.' }]));
});

test('a switch of tabs is felt, and the back button leads home and then out', async () => {
  await kit.signIn('player', { profile: KNOWN_PLAYER });
  render(<App />);
  await footballHub();
  fireEvent.press(screen.getByTestId('main-tab-matchs'));
  await heading('Toute la saison, un seul agenda.');
  expect(kit.haptics.played).toContain('light');
  // True means that the app used the press itself. On the home tab it returns false, which leaves
  // the press to the system.
  act(() => expect(fakeBackButton.press()).toBe(true));
  await footballHub();
  act(() => expect(fakeBackButton.press()).toBe(false));
});

test('an operator previews the president’s pole during maintenance, and comes back to the console', async () => {
  // Set before the start, so the console must open for an operator in spite of maintenance.
  change('platform_config/main', { maintenance_mode: true });
  await kit.person('club', { display_name: 'Hélène Marchand' });
  await kit.signIn('admin');
  render(<App />);
  await heading(/^Bonjour/);
  await press('Menu');
  await press(/^Utilisateurs/);
  await press(/^Hélène Marchand/);
  fireEvent.press(await screen.findByRole('radio', { name: 'Président' }));
  await press('Ouvrir pôle Président');
  act(() => kit.dialogs.press('Confirmer'));
  await screen.findByText('État du club, priorités et finances — en un regard.');
  await press(/Mode prévisualisation/);
  // Back in the record where the preview was opened.
  await heading('Hélène Marchand');
  // The preview must not leave its own mode behind in the store.
  await waitFor(() => expect(kit.store.texts.get('korvel_club_shell_mode')).toBe('club'));
});

test('closing the supporters’ pole sends a visiting parent home for good', async () => {
  // Stands for an earlier visit: the line is the parent's, and the guest flag makes the app open
  // in the supporters' pole.
  kit.store.texts.set(LINE, 'parent').set('korvel_parent_guest_supporter', '1');
  await kit.signIn('parent');
  render(<App />);
  await heading('12e Homme');
  change('platform_config/main', { feature_flags: { supporter: false } });
  await screen.findByText('Aucun enfant lié');
  // The flag itself has to go, or the next start would find the visit still on.
  await waitFor(() => expect(kit.store.texts.has('korvel_parent_guest_supporter')).toBe(false));
});

// Each row gives a profile, the space stored in the account, the space expected in the device
// store, and a text on the final screen. Undefined means that no space may be written.
test.each([
  ['a woman', { ...KNOWN_PLAYER, gender: 'women' }, 'men', 'women', 'Match day'],
  ['a man', KNOWN_PLAYER, 'girls', 'men', 'Match day'],
  [
    'a minor whose youth space the line would refuse',
    { gender: 'minor', age: 15 },
    'girls',
    undefined,
    'Choisis ton profil',
  ],
])('the space of %s comes to rest', async (_, profile, app_space, corrected, title) => {
  await kit.signIn('player', { profile, app_space });
  // Spied on after the sign-in and before drawing, so only the app's own writes count.
  const write = jest.spyOn(kit.store.texts, 'set');
  render(<App />);
  await screen.findByText(title);
  // Collects every write of the space in order. Comparing the whole list catches a space that
  // flips: 'men' corrected to 'women' must be one write, not several.
  const spaces = () => write.mock.calls.filter(([key]) => key === 'korvel_app_space').map(([, space]) => space);
  await waitFor(() => expect(spaces()).toEqual(corrected ? [corrected] : []));
});
