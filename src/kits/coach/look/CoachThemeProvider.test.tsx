/*
 * Runs the coach theme against the test kit: a coach, a club and teams are stored, the hook is
 * rendered inside the provider, and the resulting teams, colours and stored texts are checked. The
 * session is a mutable variable behind a mocked hook, so a change of account or club shows only
 * after a rerender. The usual way of opening waits for a club name, so tests that start without a
 * club or with a held answer render directly. The last test reads the pending count from the team
 * chrome hook instead.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { clubsService } from '@/core/clubs/clubsService';
import type { User } from '@/core/records/user';
import { paletteColourOf } from '@/design/colour';
import { inClub, storeClub, storeTeam } from '../../../../tests/clubs';
import { actorOf, inMinutes, storeEvent } from '../../../../tests/events';
import { startKit } from '../../../../tests/kit';
import { useCoachTeamChrome } from '../chrome/useCoachTeamChrome';
import { CoachThemeProvider } from './CoachThemeProvider';
import { useCoachTheme } from './useCoachTheme';

/**
 * Jest hoists the mock factories above this line and lets them use outer variables only when the
 * name starts with "mock". The arrow function reads the value at each call, not when the module is
 * mocked.
 */
let mockUser: User | undefined;
jest.mock('@/core/session/useSessionProfile', () => ({ useSessionProfile: () => mockUser }));
jest.mock('@/i18n/LocaleProvider', () => ({ useTranslation: () => ({ t: (key: string) => key }) }));

const kit = startKit();
afterEach(() => jest.restoreAllMocks());

async function signInCoach(clubId = 'lyon'): Promise<string> {
  mockUser = actorOf(kit, await kit.signIn('coach', inClub(clubId))).user;
  return mockUser.uid;
}

const open = () => renderHook(useCoachTheme, { wrapper: CoachThemeProvider });

async function opened() {
  const shell = open();
  await waitFor(() => expect(shell.result.current.teamName).not.toBe(''));
  return shell;
}

// A remembered team counts only while the coach still coaches it: the third row stores t1 but
// opens t2. In the last row no team lists the coach, and neither the stored t1 nor the default t4
// steps in.
test.each([
  { coached: ['t2', 't3'], stored: undefined, listed: ['t2', 't3'], active: 't2' },
  { coached: ['t2', 't3'], stored: 't3', listed: ['t2', 't3'], active: 't3' },
  { coached: ['t2', 't3'], stored: 't1', listed: ['t2', 't3'], active: 't2' },
  { coached: [''], stored: 't1', listed: [], active: undefined },
])('the coach of $coached with $stored stored starts on $active', async ({ coached, stored, listed, active }) => {
  const uid = await signInCoach();
  storeClub(kit, 'lyon');
  for (const id of ['t1', 't2', 't3', 't4'])
    storeTeam(kit, id, 'lyon', { is_default: id === 't4', coach_uids: coached.includes(id) ? [uid] : [] });
  const key = `@korvel/coach_active_team:${uid}`;
  if (stored) kit.store.texts.set(key, stored);

  const { result } = await opened();
  // No row has this user coaching t1, so the choice must change neither the active team nor the
  // stored text.
  await act(async () => result.current.setActiveTeamId('t1'));
  expect(result.current.coachTeams.map(team => team.id)).toEqual(listed);
  expect(result.current).toMatchObject({
    teamId: active,
    hasNoTeam: !active,
    tokens: { accent: paletteColourOf(active ?? 'FC lyon') },
  });
  expect(kit.store.texts.get(key)).toBe(stored);
});

// The stored 123abc is only normalized for teamAccent, but it is too dark for the dark look's
// controls, so the fill becomes the lighter #3868FF.
test.each([
  [{}, paletteColourOf('FC lyon'), paletteColourOf('FC lyon')],
  [{ primary_color: '123abc' }, '#123ABC', '#3868FF'],
])('a club without teams lends its name, and with %j the accent %s, shown as %s', async (club, teamAccent, accent) => {
  await signInCoach();
  storeClub(kit, 'lyon', club);
  const { result } = await opened();
  expect(result.current).toMatchObject({
    teamId: undefined,
    teamName: 'FC lyon',
    teamAccent,
    tokens: { accent },
  });
});

test('choices outlive the shell, and the next account on the phone has none of them', async () => {
  const uid = await signInCoach();
  storeClub(kit, 'lyon');
  const first = await opened();
  await act(async () => {
    first.result.current.setVariant('clear');
    first.result.current.setAccentOverride('0054f0');
    // This is no colour, so the earlier #0054F0 must stay both in force and in the store.
    first.result.current.setAccentOverride('bleu');
  });
  expect(kit.store.texts.get(`@korvel/coach_shell_accent:${uid}`)).toBe('{"mode":"manual","color":"#0054F0"}');
  first.unmount();

  const { result, rerender } = await opened();
  // #0054F0 comes back unchanged because the clear look has light controls; on the solid look the
  // same blue is lightened to #1A6AFF.
  expect(result.current).toMatchObject({ variant: 'clear', accentMode: 'manual', tokens: { accent: '#0054F0' } });

  await signInCoach('');
  // The new uid changes the key inside the provider, which remounts the state and so drops the
  // previous account's choices.
  await act(async () => rerender({}));
  expect(result.current).toMatchObject({ variant: 'solid', teamName: '', tokens: { accent: '#C5A059' } });
});

test.each(['{"mode":"manual"}', '{"mode":"auto","color":"#0054F0"}', 'null', '{'])(
  '%s reads as the defaults',
  async text => {
    const uid = await signInCoach();
    storeClub(kit, 'lyon');
    kit.store.texts.set(`@korvel/coach_shell_accent:${uid}`, text).set(`@korvel/coach_shell_variant:${uid}`, text);
    expect((await opened()).result.current).toMatchObject({ variant: 'solid', accentMode: 'auto', accentOverride: '' });
  },
);

test('a choice made before the device has answered stays', async () => {
  await signInCoach('');
  const { result } = open();
  await act(async () => result.current.setVariant('clear'));
  expect(result.current.variant).toBe('clear');
});

test('the late answer for a club that was left is dropped, and a failed read leaves no club', async () => {
  await signInCoach('lyon');
  for (const id of ['lyon', 'metz']) storeClub(kit, id);
  // Read before the spy is set, since afterwards this call would use up the one held answer. The
  // later read for metz passes through the spy to the real service.
  const lyon = await clubsService.getById('lyon');
  let answer = () => {};
  const reading = jest.spyOn(clubsService, 'getById').mockReturnValueOnce(
    new Promise(resolve => {
      answer = () => resolve(lyon);
    }),
  );
  const { result, rerender } = open();
  const moveTo = (club_id: string) => {
    // The uid stays the same, so nothing remounts and the effect's cleanup alone must discard the
    // late answer.
    mockUser = mockUser && { ...mockUser, profile: { ...mockUser.profile, club_id } };
    rerender({});
  };

  moveTo('metz');
  await waitFor(() => expect(result.current.teamName).toBe('FC metz'));
  await act(async () => answer());
  expect(result.current.teamName).toBe('FC metz');

  reading.mockRejectedValue(new Error('Pas de réseau.'));
  moveTo('lyon');
  await waitFor(() => expect(result.current.teamName).toBe(''));
});

test('only coming events that wait for the coach’s own answer are counted', async () => {
  const uid = await signInCoach();
  const invited = (rsvps: Record<string, string>) => ({ invitee_uids: [uid], rsvps });
  // Only this one counts: the second has just someone else's pending answer, the third no entry
  // for the coach, and the fourth began 200 minutes ago.
  storeEvent(kit, 'waiting', invited({ [uid]: 'pending' }));
  storeEvent(kit, 'answered', invited({ [uid]: 'yes', other: 'pending' }));
  storeEvent(kit, 'no-entry', invited({}));
  storeEvent(kit, 'over', { ...invited({ [uid]: 'pending' }), starts_at: inMinutes(-200) });
  const { result } = renderHook(useCoachTeamChrome);
  await waitFor(() => expect(result.current.pendingNotifs).toBe(1));
});
