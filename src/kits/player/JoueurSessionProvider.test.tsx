/*
 * Runs the player's session against the kit's backend, clock and device store, and reads it
 * through its hook as a screen would. Each test signs a player in, mounts the provider and waits
 * for the session to show what is expected. Many then look at the two places where an answer is
 * kept: the profile in the backend and the gate in the device's store. The clock starts one day
 * before the birthday that the tests share, so ages and transitions follow from it.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { profileService } from '@/core/accounts/profileService';
import type { User } from '@/core/records/user';
import { useJoueurSession } from '@/design/joueurSession';
import type { PlainRecord } from '../../../backend/server/documents/records.ts';
import * as gateRules from './identity/gateRules';
import { clearJoueurGate, readJoueurGate, writeJoueurGate } from './identity/joueurGateStorage';
import { JoueurSessionProvider } from './JoueurSessionProvider';

// The wrapper hands back its children as they are, so the session mounts without the real one.
jest.mock('@/navigation/WithTexts', () => ({ WithTexts: ({ children }: { children: unknown }) => children }));

const kit = startKit();
beforeEach(() => kit.setTime(new Date(2026, 5, 1, 12)));
afterEach(() => jest.restoreAllMocks());

/**
 * The clock is set to noon on 1 June 2026 (months count from 0), so this player is 12 and turns 13
 * the next day.
 */
const BORN = '2013-06-02';
const ANSWER = { gender: 'women', ageGroup: 'youth', age: 12, birthDate: BORN } as const;

/**
 * The user takes the uid that the backend gave, so that the profile and the device's key are
 * looked up for the same person.
 */
async function signIn(profile: PlainRecord): Promise<User> {
  const stored = { profile, parental_settings: { is_minor: true } };
  return { ...userOf('player', stored), uid: (await kit.signIn('player', stored)).uid };
}
/**
 * Reads what the backend holds, not the user object that the provider was given.
 */
const profileOf = ({ uid }: User) => kit.backend.records.get(`users/${uid}`)?.profile;

/**
 * The wrapper reads the variable on each render, so become swaps the person under a provider that
 * stays mounted.
 */
function mount(first: User) {
  let user: User | undefined = first;
  const { result, rerender } = renderHook(useJoueurSession, {
    wrapper: ({ children }) => <JoueurSessionProvider profile={user}>{children}</JoueurSessionProvider>,
  });
  const become = (next?: User) => {
    user = next;
    rerender(undefined);
  };
  const shows = (session: object) => waitFor(() => expect(result.current).toMatchObject(session));
  return { result, become, shows };
}

test('a profile that knows the answer asks nothing, and has its age put right', async () => {
  // The stored age of 11 contradicts the birth date, which gives 12 on the test's day.
  const player = await signIn({ gender: 'women', birth_date: BORN, age: 11 });
  const { shows } = mount(player);
  await shows({ ready: true, needsGate: false, ageYears: 12, gender: 'female', gate: ANSWER });
  await waitFor(() => expect(profileOf(player)).toEqual({ gender: 'women', birth_date: BORN, age: 12 }));
  expect(JSON.parse(kit.store.texts.get(`korvel_joueur_gate_v1:${player.uid}`) ?? '')).toMatchObject(ANSWER);
});

test('the device’s answer is read before anything is written', async () => {
  const player = await signIn({ birth_date: BORN, age: 12 });
  await writeJoueurGate(player.uid, ANSWER);
  await mount(player).shows({ ready: true, needsGate: false, gender: 'female' });
  expect(await readJoueurGate(player.uid)).toMatchObject(ANSWER);
});

test('without a gender the question stays, until its answer reaches the profile', async () => {
  // Without a gender nothing may be stored on the device, though the age is known.
  const player = await signIn({ age: 11 });
  const { result, shows } = mount(player);
  await shows({ needsGate: true, ageYears: 11, gender: 'neutral' });
  expect([...kit.store.texts.keys()].filter(key => key.includes('gate'))).toEqual([]);

  // The answer is first written to the device and then handed to the session, which passes it on
  // to the profile.
  const gate = await writeJoueurGate(player.uid, ANSWER);
  act(() => result.current?.completeGate(gate));
  await shows({ needsGate: false, ageGroup: 'youth', nextTransitionAt: new Date(2026, 5, 2) });
  await waitFor(() => expect(profileOf(player)).toEqual({ gender: 'women', birth_date: BORN, age: 12 }));

  // The user in the provider still has no gender, though the backend's profile has one by now, so
  // an emptied device brings the question back.
  await clearJoueurGate(player.uid);
  await act(async () => result.current?.refreshGate());
  await shows({ needsGate: true });
});

test('a player changes universe on the birthday, without touching the phone', async () => {
  const player = await signIn({ gender: 'women', birth_date: BORN, age: 12 });
  // A wait of 200 ms stands in for the computed one, so the recheck falls within the time that the
  // test waits.
  const planning = jest.spyOn(gateRules, 'msUntilRecheck').mockReturnValue(200);
  const { shows } = mount(player);
  await shows({ ageGroup: 'youth', gate: ANSWER });

  // One minute into the 13th birthday; the next change is then the 18th, on 2 June 2031.
  kit.setTime(new Date(2026, 5, 2, 0, 1));
  await shows({ ageYears: 13, identity: { worldTag: 'FILLE · 13-17' }, nextTransitionAt: new Date(2031, 5, 2) });
  await waitFor(() => expect(profileOf(player)).toMatchObject({ age: 13 }));
  expect(planning.mock.calls.length).toBeGreaterThan(1);
});

test('a correction that fails is tried again, and one that was made is not repeated', async () => {
  const player = await signIn({ gender: 'men', birth_date: BORN, age: 13 });
  // The first update fails and later ones succeed. The copies of the user keep the wrong age of
  // 13, so only the session's own memory stops a third call.
  const update = jest.spyOn(profileService, 'updateProfile').mockRejectedValueOnce(new Error()).mockResolvedValue();
  const { become } = mount(player);
  await waitFor(() => expect(update).toHaveBeenCalledTimes(1));
  for (let turn = 0; turn < 3; turn += 1) await act(async () => become({ ...player }));
  expect(update).toHaveBeenCalledTimes(2);
});

test.each(['not JSON', 'null', '{"gender":"other","birthDate":"2013-06-02"}'])('%s is no answer', async text => {
  kit.store.texts.set('korvel_joueur_gate_v1:lea', text);
  expect(await readJoueurGate('lea')).toBeUndefined();
});

test('a broken device locks nobody out', async () => {
  const player = await signIn({ gender: 'men', birth_date: BORN, age: 12 });
  kit.store.broken = true;
  await mount(player).shows({ ready: true, needsGate: false, gate: undefined, ageGroup: 'youth' });
});

test('the next person on the phone inherits nothing', async () => {
  const sister = await signIn({ gender: 'women', birth_date: BORN, age: 12 });
  const brother = await signIn({});
  const { result, become, shows } = mount(sister);
  await shows({ gate: ANSWER });

  become({ ...sister }); // its check is still under way
  // The check just below doesn't wait: the first render for the brother must already be free of
  // his sister's answer.
  become(brother);
  expect(result.current).toMatchObject({ ready: false, gate: undefined });
  await shows({ needsGate: true, gate: undefined, gender: 'neutral' });
  // A check that was begun for the sister must not write her answer under his key or into his
  // profile.
  expect([await readJoueurGate(brother.uid), profileOf(brother)]).toEqual([undefined, {}]);

  become(userOf('coach'));
  expect(result.current).toBeUndefined();
});
