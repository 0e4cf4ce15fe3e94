/** A deactivated account keeps a valid token. Each attempt is made before and after, so that only this can refuse it. */
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { storeSeason } from '@tests/leagues';
import { isAllowed } from '@tests/refusals';
import { storeDerby } from '@tests/rides';
import { at, list, stamped, uploadOf } from '@tests/rules';
import {
  addDoc,
  collection,
  type DocumentData,
  doc,
  getDoc,
  limit,
  serverTimestamp,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();
/**
 * The server sets created_at, and the database is fetched at each call, not when the table of
 * attempts is built.
 */
const add = (name: string, fields: DocumentData) =>
  addDoc(collection(requireDb(), name), { ...fields, created_at: serverTimestamp() });

/**
 * The thread and the message go in one batch, which is accepted or refused as a whole, so one
 * refused half is enough to stop the sending.
 */
const message = (sender_id: string) =>
  writeBatch(requireDb())
    .update(at('message_threads/pair'), stamped({ last_message: 'Salut', unread_by: ['friend'] }))
    .set(doc(collection(requireDb(), 'messages')), {
      thread_id: 'pair',
      sender_id,
      receiver_id: 'friend',
      body: 'Salut',
      created_at: serverTimestamp(),
    })
    .commit();

// Attempts are functions because each runs twice, and not before somebody has signed in. The lists
// carry a filter because a query is judged by its own conditions: rules refuse a list that could
// return a forbidden document instead of leaving that document out.
test.each<[string, (uid: string) => Promise<unknown>]>([
  ['reads the club’s requests', () => list('memberships', where('club_id', '==', 'lyon'))],
  ['reads the club’s events', () => list('team_events', where('club_id', '==', 'lyon'))],
  ['reads an event that it organizes', () => getDoc(at('team_events/derby'))],
  ['reads a player’s account', () => getDoc(at('users/friend'))],
  ['changes the club that it owns', uid => updateDoc(at('clubs/owned'), { logo_url: uploadOf(uid, 'avatars') })],
  ['reads a card', () => getDoc(at('user_cards/friend'))],
  ['lists the cards', () => list('user_cards', where('is_active', '==', true), limit(50))],
  ['repairs its card', uid => updateDoc(at(`user_cards/${uid}`), { city: 'Lyon' })],
  ['changes its event', () => updateDoc(at('team_events/derby'), stamped({ lineup: {} }))],
  ['closes its season', () => updateDoc(at('competition_seasons/season'), { status: 'closed' })],
  ['founds a competition', uid => add('competitions', { created_by: uid })],
  ['sends a message', message],
  ['reacts to a message', uid => updateDoc(at('messages/old'), { reactions: { '🔥': [uid] } })],
  [
    'sends a push',
    uid => add('push_outbox', { sender_uid: uid, recipient_uid: 'friend', title: '', body: '', data: {} }),
  ],
  [
    'offers a friendly',
    uid => add('friendly_matches', { requester_uid: uid, requester_club_id: uid, status: 'OPEN', date: new Date() }),
  ],
  ['decides for a child', () => updateDoc(at('users/child'), { 'parental_settings.contacts_filter_enabled': false })],
])('once deactivated, a checked coach no longer %s', async (_what, attempt) => {
  const { uid, email } = await kit.signIn('coach', inClub('lyon'));
  const { records } = kit.backend;
  storeClub(kit, 'owned', { owner_uid: uid });
  // Without a club, the event is tied to the coach by organizer_uid alone.
  storeDerby(kit, [], { organizer_uid: uid, club_id: null });
  storeSeason(kit, uid);
  records.set('users/friend', { role: 'player', profile: { age: 26 } });
  // The coach's own address as guardian_email is what ties this child to the coach.
  records.set('users/child', { role: 'player', parental_settings: { is_minor: true, guardian_email: email } });
  records.set('message_threads/pair', { participant_ids: [uid, 'friend'] });
  records.set('messages/old', { thread_id: 'pair' });

  // Success here shows that the seeded records suffice and the request is well formed. Without it,
  // the refusal below could come from a mistake in the attempt.
  expect(await isAllowed(attempt(uid))).toBe(true);
  // Just the account changes. The coach is not signed in again, so the second attempt uses the
  // session of the first.
  kit.changeAccount(uid, { is_active: false });
  expect(await isAllowed(attempt(uid))).toBe(false);
});
