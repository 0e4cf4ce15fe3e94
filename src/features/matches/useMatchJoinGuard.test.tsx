/*
 * Checks when joining a match triggers a warning, and what a join adds to the user's experience.
 * The guard tests store records through the kit, render a probe that exposes the hook's latest
 * result, then call the guard directly with a mock command. The number of dialogs and the number
 * of runs of that command together tell whether the user was stopped. The last test calls the
 * recording function without rendering anything.
 */
import { act, waitFor } from '@testing-library/react-native';
import { inMinutes, storeEvent } from '@tests/events';
import { storeOffer } from '@tests/friendlyScreens';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { showInSession } from '@tests/session';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { userStateStore } from '@/core/userState/userStateStore';
import type { PlainRecord } from '../../../backend/server/documents/records.ts';
import { recordMatchJoin } from './recordMatchJoin';
import { type MatchJoinGuard, useMatchJoinGuard } from './useMatchJoinGuard';

const kit = startKit();
const TOO_MUCH = 'Charge trop élevée pour un match intense.';
const TOO_FAR = 'Match trop éloigné pour votre journée.';
/**
 * A degree of latitude is about 111.195 km, so north(2) lies at latitude 45.018, some 2 km from
 * north(0), where the player is.
 */
const north = (km: number) => ({ latitude: 45 + km / 111.195, longitude: 5 });

/**
 * Replaced on each render of the probe. Read it at the time of the call, since a copy taken
 * earlier would keep old health data and recommendations.
 */
let guard: MatchJoinGuard;
function Probe() {
  guard = useMatchJoinGuard(useAuth().profile);
  return null;
}

/** A player near an offer at their level, once the recommendations are there. */
async function open(storeRecords: (uid: string) => void = () => {}) {
  // The stored offer matters to all the tests that call this: its score is the signal that the
  // recommendations have arrived. Without that wait, a "no warning" case could pass simply because
  // nothing had been computed yet.
  const { uid } = await kit.signIn('player', { location: north(0), profile: { club_id: 'lyon', level: 'Régional' } });
  storeOffer(kit, 'near', 'bron', { level: 'régional', location: north(2), date: inMinutes(60) });
  storeRecords(uid);
  await showInSession(<Probe />);
  await waitFor(() => expect(guard.getMatchIaScore('near')).toBeDefined());
}

function storeEvents(uid: string, count: number, answer?: string, over: PlainRecord = {}) {
  const asked = answer ? { invitee_uids: [uid], rsvps: { [uid]: answer } } : {};
  // The answer is part of the id, so "maybe-0" and "yes-0" can coexist in one test. Fields in
  // `over` come last and win over the invitation fields.
  for (let made = 0; made < count; made++) storeEvent(kit, `${answer}-${made}`, { ...asked, ...over });
}

test.each<[string, (uid: string) => void]>([
  ['an empty calendar', () => {}],
  ['other clubs’ offers', () => [...'abcdefgh'].map(id => storeOffer(kit, id, id))],
  ['the other teams’ trainings', uid => storeEvents(uid, 8)],
  ['convocations that they haven’t answered', uid => storeEvents(uid, 12, 'pending')],
  ['events that they only organize', uid => storeEvents(uid, 8, undefined, { organizer_uid: uid })],
  ['the trainings of next month', uid => storeEvents(uid, 8, 'yes', { starts_at: inMinutes(30 * 24 * 60) })],
  ['an ordinary week', uid => storeEvents(uid, 3, 'yes')],
])('nobody is warned of their load for %s', async (_, storeRecords) => {
  await open(storeRecords);
  const proceed = jest.fn();
  // No event is passed, so this is judged as a match. The exemption for trainings can't be what
  // keeps the dialog away.
  guard.guardRsvpYes(proceed);
  expect([proceed.mock.calls.length, kit.dialogs.shown]).toEqual([1, []]);
});

test.each([
  ['Annuler', 0],
  ['Continuer quand même', 1],
])('a heavy week is pointed out once for two taps, and "%s" answers %i times', async (label, answers) => {
  await open(uid => {
    // Five "maybe" answers and one friendly played three hours ago are enough to count as heavy,
    // whereas three "yes" answers above are not.
    storeEvents(uid, 5, 'maybe');
    storeEvents(uid, 1, 'yes', { event_type: 'friendly', starts_at: inMinutes(-180) });
  });
  const proceed = jest.fn();
  // Both calls happen before the dialog is answered, so the second must be dropped: one dialog is
  // expected, and later at most one run of the command.
  act(() => {
    guard.guardRsvpYes(proceed);
    guard.guardRsvpYes(proceed);
  });
  const message = `Charge élevée détectée. Vérifiez la disponibilité et adaptez l’intensité si nécessaire.\n${TOO_MUCH}`;
  expect(kit.dialogs.shown).toMatchObject([{ title: 'Participation déconseillée', message }]);
  // The async act lets the confirmation's promise settle, as the command runs only after it.
  await act(async () => kit.dialogs.press(label));
  expect(proceed).toHaveBeenCalledTimes(answers);
});

test.each([
  ['training', 0],
  ['meeting', 0],
  ['friendly', 1],
])('in a heavy week, accepting a %s brings %i warnings', async (event_type, warnings) => {
  await open(uid => storeEvents(uid, 7, 'yes'));
  const proceed = jest.fn();
  act(() => guard.guardRsvpYes(proceed, teamEventFromFirestore('next', { event_type })));
  // The dialog is left unanswered, so a warning means zero runs: the friendly gives [1, 0], the
  // training and the meeting [0, 1].
  expect([kit.dialogs.shown.length, proceed.mock.calls.length]).toEqual([warnings, 1 - warnings]);
});

test('a friendly is judged on its distance, and scored only when it is recommended', async () => {
  await open();
  const reasonsFor = (id: string, stored: PlainRecord) =>
    guard.checkMatch(friendlyMatchFromFirestore(id, stored)).reasons;
  // The pair 25.1 km and 24.9 km brackets the distance limit.
  expect(reasonsFor('far', { location: north(25.1) })).toEqual([TOO_FAR]);
  expect(reasonsFor('within reach', { location: north(24.9), level: 'District' })).toEqual([]);
  expect(reasonsFor('nowhere', { location: { latitude: 0, longitude: 0 } })).toEqual([]);
  // The id is that of the recommended offer, so its known distance of about 2 km is used and the
  // 100 km given here is ignored.
  expect(reasonsFor('near', { location: north(100) })).toEqual([]);
  expect(['near', 'far'].map(guard.getMatchIaScore)).toEqual([94, undefined]);
});

test('each match that a person joins adds to their experience, and a guest has none', () => {
  const counts = { upcomingEventsCount: 0, pendingConvocations: 0, recentMatchCount: 0 };
  userStateStore.reset();
  // Done on an empty store, so that undefined afterwards shows that a guest's join wrote nothing.
  recordMatchJoin(undefined, counts);
  expect(userStateStore.get()).toBeUndefined();
  recordMatchJoin(userOf('player'), counts);
  recordMatchJoin(userOf('player'), counts);
  expect(userStateStore.get()).toMatchObject({
    lastAction: 'join_match',
    progression: { xp: 50, rankLabel: 'Rookie' },
  });
});
