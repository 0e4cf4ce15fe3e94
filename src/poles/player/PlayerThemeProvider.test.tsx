/*
 * Tests the theme provider with its real holder and services against the kit's fake backend. A
 * stored preference and a stored club go in, and the accent, club name and readiness come out
 * through the hooks that screens use. Where the order of answers matters, a test replaces one
 * reading with a promise that it settles itself.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { clubsService } from '@/core/clubs/clubsService';
import { type Club, clubFromFirestore } from '@/core/records/club';
import type { PlayerThemePrefs } from '@/core/records/playerThemePrefs';
import type { User } from '@/core/records/user';
import { useJoueurTheme } from '@/design/joueurSession';
import { usePlayerTheme } from '@/design/playerTheme';
import { playerThemePrefsService } from '@/services/playerThemePrefsService';
import { PlayerThemeProvider } from './PlayerThemeProvider';

/**
 * The mocked hook reads this at each call, so a new value shows at the next render.
 */
let mockUser: User | undefined;
jest.mock('@/core/session/useSessionProfile', () => ({ useSessionProfile: () => mockUser }));

const kit = startKit();
afterEach(() => jest.restoreAllMocks());

/**
 * The accent expected whenever neither an own colour nor a club's applies.
 */
const MINT = '#00E676';
const BLUE: PlayerThemePrefs = { mode: 'custom', custom: { accent: '#006CFC' } };

/**
 * Stores the preferences for a coach too, so that a test can show that they are left unread. The
 * spaces around the club's name are there to be trimmed.
 */
async function signIn(role: 'player' | 'coach', prefs: PlayerThemePrefs): Promise<User> {
  const { uid } = await kit.signIn(role, inClub('lyon'));
  storeClub(kit, 'lyon', { name: ' FC Lyon ', primary_color: '#E53935' });
  kit.backend.records.set(`users/${uid}/v3_prefs/theme`, {
    mode: prefs.mode,
    ...(prefs.custom && { custom: { ...prefs.custom } }),
  });
  return { ...userOf(role, inClub('lyon')), uid };
}

/**
 * The wrapper gets no user as a prop, so `mockUser` must be set before the first render, and
 * `become` has to rerender after changing it.
 */
function mount(user: User) {
  mockUser = user;
  const { result, rerender } = renderHook(() => ({ ...usePlayerTheme(), accent: useJoueurTheme().accent }), {
    wrapper: PlayerThemeProvider,
  });
  const become = (next?: User) => {
    mockUser = next;
    rerender(undefined);
  };
  return { result, become, loaded: () => waitFor(() => expect(result.current.ready).toBe(true)) };
}

const movedTo = (user: User, club_id?: string): User => ({ ...user, profile: { ...user.profile, club_id } });

test('a player in the club’s colours follows the club, and leaves nothing to the next person', async () => {
  const player = await signIn('player', { mode: 'club' });
  const { result, become, loaded } = mount(player);
  expect(result.current).toMatchObject({ ready: false, accent: MINT, hasClub: true });
  await loaded();
  expect(result.current).toMatchObject({ accent: '#E53935', clubName: 'FC Lyon' });

  // No club is stored under this id. `hasClub` follows the id in the profile and stays true, while
  // the name and colours are missing and the accent falls back.
  become(movedTo(player, 'dissolved'));
  await loaded();
  expect(result.current).toMatchObject({ accent: MINT, prefs: { mode: 'club' }, hasClub: true, clubName: undefined });

  become(player);
  await loaded();
  // Signed out, the state is ready at once, with nothing to load.
  become(undefined);
  expect(result.current).toMatchObject({ ready: true, accent: MINT, prefs: { mode: 'default' }, clubName: undefined });
});

test('only a player’s theme is read', async () => {
  const read = jest.spyOn(playerThemePrefsService, 'get');
  const { result } = mount(await signIn('coach', BLUE));
  // Even an explicit refresh must not read a coach's theme.
  await act(result.current.refresh);
  expect(result.current).toMatchObject({ ready: true, accent: MINT, clubColors: undefined });
  expect(read).not.toHaveBeenCalled();
});

test('a club that cannot be read holds nothing else back', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Only the club's reading fails, so the player's own blue must still arrive.
  jest.spyOn(clubsService, 'getById').mockRejectedValue(new Error('unavailable'));
  const { result, loaded } = mount(await signIn('player', BLUE));
  await loaded();
  expect(result.current).toMatchObject({ accent: '#006CFC', clubColors: undefined });
});

test('a choice shows at once, wins over a reading under way, and stays when the device cannot keep it', async () => {
  let answer = (_prefs: PlayerThemePrefs) => {};
  // The promise's executor runs at once, so `answer` is the real resolver from here on.
  const read = jest.spyOn(playerThemePrefsService, 'get').mockReturnValue(new Promise(resolve => (answer = resolve)));
  const { result, loaded } = mount(await signIn('player', { mode: 'club' }));
  await waitFor(() => expect(read).toHaveBeenCalled());
  // The choice can't be stored: `setPrefs` rejects, so the caller learns of it, but the blue stays
  // on the screen.
  kit.store.broken = true;
  await act(() => expect(result.current.setPrefs(BLUE)).rejects.toThrow('broken'));
  expect(result.current.accent).toBe('#006CFC');

  // The older reading answers after the choice. Its mode must not replace the blue, although the
  // club's name from the same load is still taken.
  answer({ mode: 'club' });
  await loaded();
  expect(result.current).toMatchObject({ accent: '#006CFC', clubName: 'FC Lyon' });
});

test('a late answer about the former club is dropped', async () => {
  let answer = (_club: Club) => {};
  // Only the first reading waits; the one for `lyon` goes to the real service.
  const read = jest.spyOn(clubsService, 'getById').mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
  const player = await signIn('player', { mode: 'club' });
  const { result, become, loaded } = mount(movedTo(player, 'former'));
  await waitFor(() => expect(read).toHaveBeenCalled());
  // The uid is unchanged, so the holder is the same one and must itself tell the newer load from
  // the older.
  become(player);
  await loaded();
  // Answers after the newer club is already shown, and must change nothing.
  await act(async () => answer(clubFromFirestore('former', { name: 'AS Avant' })));
  expect(result.current.clubName).toBe('FC Lyon');
});
