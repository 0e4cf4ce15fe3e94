/*
 * Runs the attendance panel in a signed-in coach's session against the kit's backend. The cases
 * cover following a stored event, a refused mark, two marks in quick succession, names that fail
 * to load, and who may call a child's family. Most start with open, which stores an event and
 * renders the panel from the same fields, so the prop and the record agree at first. The last
 * table sets up its own child and guardian.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { actorOf, eventOf, storeEvent } from '@tests/events';
import { childOf } from '@tests/families';
import { startKit } from '@tests/kit';
import { button, press, showInSession, told } from '@tests/session';
import { usersService } from '@/core/accounts/usersService';
import { fakeLinks } from '@/platform/links.fake';
import { teamEventsService } from '@/services/events/teamEventsService';
import type { PlainRecord } from '../../../backend/server/documents/records.ts';
import { EventAttendancePanel } from './EventAttendancePanel';

const kit = startKit();
// The spies sit on services shared by the whole file, so they are undone before the next test.
afterEach(() => jest.restoreAllMocks());

async function open(over: PlainRecord = {}, isStaff = true) {
  const coach = await kit.signIn('coach', inClub('lyon'));
  const { uid } = await kit.person('player', { display_name: 'Léa' });
  // One invitee has an account and the other has none. The changes come last, so a test can
  // replace these fields too.
  const fields = { organizer_uid: coach.uid, invitee_uids: [uid, 'account-that-is-gone'], ...over };
  storeEvent(kit, 'event', fields);
  const onUpdated = jest.fn();
  const profile = actorOf(kit, coach).user;
  await showInSession(<EventAttendancePanel event={eventOf(fields)} {...{ profile, isStaff, onUpdated }} />);
  return { uid, onUpdated };
}

// Rendered without staff rights, so there must be no button at all. The invitee without an account
// appears as "account-", the first eight characters of its uid.
test('it follows the event by itself, with a parent’s word on the pickup', async () => {
  const newcomer = await kit.person('player', { display_name: 'Inès' });
  const { uid } = await open({}, false);
  await screen.findByText('Léa');
  expect(screen.getByText('account-')).toBeTruthy();
  expect(screen.queryAllByRole('button')).toEqual([]);

  const rsvp_notes = { [`${uid}__pickup`]: 'Bouchon' };
  // Changes the record only, never the prop, so the note and the new name can appear only if the
  // panel follows the stored event.
  kit.backend.records.update('team_events/event', { invitee_uids: [uid, newcomer.uid], rsvp_notes });
  await screen.findByText('🚗 Bouchon');
  expect(screen.getByText('Léa')).toBeTruthy();
  await screen.findByText('Inès');
});

test('a refused mark is told, and isn’t shown as made', async () => {
  // The finalized report makes the mark fail. The test then waits for the button to be neither
  // busy nor selected, so a mark shown too early and left standing would be caught.
  const { onUpdated } = await open({ match_report_finalized_at: new Date() });
  await press('Léa : Présent');
  await told('Erreur', 'Le rapport de match est verrouillé.');
  await screen.findByRole('button', { name: 'Léa : Présent', busy: false, selected: false });
  expect(onUpdated).not.toHaveBeenCalled();
});

test('a correction holds, however slow the mark before it', async () => {
  // Taken before the spy replaces it, so the slowed call can still reach the real function.
  const { markAttendance } = teamEventsService;
  // Only the first mark is held back, by 500 ms. If the second didn't wait for it, "absent" would
  // be written after "excused" and win.
  jest.spyOn(teamEventsService, 'markAttendance').mockImplementationOnce(async (...inputs) => {
    await new Promise(done => setTimeout(done, 500));
    await markAttendance(...inputs);
  });
  const { uid, onUpdated } = await open();
  await press('Léa : Absent');
  await press('Léa : Excusé');
  // Both marks must be through before the record is read, or the late one could still overwrite it
  // unseen.
  await waitFor(() => expect(onUpdated).toHaveBeenCalledTimes(2));
  expect(kit.backend.records.get('team_events/event')?.attendance_marks).toEqual({ [uid]: 'excused' });
  await waitFor(() => expect(button('Léa : Excusé')).toBeSelected());
});

test('names that can’t be read are told of, and asked for again', async () => {
  // Only the first read fails, so the retry reaches the real service.
  jest.spyOn(usersService, 'getPublicById').mockRejectedValueOnce(new Error('Pas de réseau.'));
  await open();
  await screen.findByText('Pas de réseau.');
  // One failed read leaves both invitees without a name.
  expect(screen.getAllByText('…')).toHaveLength(2);
  await press('Réessayer');
  await screen.findByText('Léa');
});

// The child is 14 and belongs to "lyon". Each refused row breaks one condition only: the coach's
// check or the coach's club.
test.each([
  ['of the child’s club', 'lyon', {}, true],
  ['whom nobody has checked', 'lyon', { is_verified: false }, false],
  ['of another club', 'paris', {}, false],
])('a coach %s calls a hurt child’s parents from the roll call: %s %j %s', async (_, club, over, expected) => {
  // The row's fields come after those of inClub, so is_verified: false holds.
  const coach = await kit.signIn('coach', { ...inClub(club), ...over });
  const family = childOf({ email: 'claire@korvel.test' });
  const child = { ...family, display_name: 'Léa', profile: { age: 14, club_id: 'lyon' } };
  const { uid } = await kit.person('player', child);
  const claire = { email: 'claire@korvel.test', name: 'Claire', phone: '06 12 34 56 78' };
  kit.backend.records.set(`emergency_contacts/${uid}`, { guardians: [claire], contacts: [] });
  const fields = { organizer_uid: coach.uid, invitee_uids: [uid] };
  storeEvent(kit, 'event', fields);
  const profile = actorOf(kit, coach).user;
  await showInSession(<EventAttendancePanel event={eventOf(fields)} profile={profile} isStaff />);
  await screen.findByText('Léa');
  // Looked up without throwing, as null is the expected result in two rows. The name awaited just
  // before shows that the roll call is drawn, so a missing button isn't merely a late one.
  const call = screen.queryByRole('button', { name: 'Contacts d’urgence de Léa' });
  expect(call !== null).toBe(expected);
  // The refused rows end here, having no button to press.
  if (!call) return;
  fireEvent.press(call);
  await press('Appeler Claire');
  // The number is stored with spaces, and the link must carry the digits alone.
  expect(fakeLinks.opened).toEqual(['tel:0612345678']);
});
