/*
 * Checks which lateness buttons are offered to a player or a parent, and what a report leaves in
 * the event. The table covers the offers from props alone; the tests after it store an event, send
 * a report through the panel and read the answer, the note and the dialog. Storing the lateness
 * and telling the staff can fail separately, and the last two tests break one at a time.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { storeEvent } from '@tests/events';
import { childOf } from '@tests/families';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { LateReportControl, type LateReportControlProps } from './LateReportControl';

const kit = startKit();

const PICKUP = 'Je suis en retard pour le récupérer';
const stored = () => kit.backend.records.get('team_events/e');
/**
 * queryAllByRole gives an empty list when nothing is offered, which the case of a player already
 * known to be late relies on.
 */
const labels = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);

// A player gets no pickup button even with enablePickupLate set, because it also takes
// reportedByParent. In the last row the child's lateness is already known, yet the parent can
// still announce a late pickup.
it.each<[Partial<LateReportControlProps>, string[]]>([
  [{ enablePickupLate: true }, ['Je vais être en retard']],
  [{ currentRsvp: 'late_unknown' }, []],
  [{ reportedByParent: true }, ['Enfant en retard', PICKUP]],
  [{ reportedByParent: true, enablePickupLate: false }, ['Enfant en retard']],
  [{ reportedByParent: true, currentRsvp: 'late_under_10' }, [PICKUP]],
])('with %j it offers %j', async (props, offered) => {
  await showInSession(<LateReportControl eventId="e" playerUid="p" {...props} />);
  expect(labels()).toEqual(offered);
});

test('a player’s lateness becomes the answer, with the message', async () => {
  const { uid } = await kit.signIn('player');
  storeEvent(kit, 'e', { invitee_uids: [uid] });
  const onReported = jest.fn();
  await showInSession(<LateReportControl eventId="e" playerUid={uid} onReported={onReported} />);
  await press('Je vais être en retard');
  // The spaces around the message must not reach the stored note.
  fireEvent.changeText(screen.getByLabelText('Message optionnel'), ' Bus raté ');
  await press('Moins de 10 min');
  await told('Retard signalé', 'Le coach a été prévenu.');
  expect(stored()).toMatchObject({
    rsvps: { [uid]: 'late_under_10' },
    rsvp_notes: { [uid]: 'Retard signalé · moins de 10 min de retard · Bus raté' },
  });
  expect(onReported).toHaveBeenCalledTimes(1);
  // currentRsvp isn't passed, so the opener is still offered; the choices are missing from the
  // list because the panel has closed.
  expect(labels()).toEqual(['Je vais être en retard']);
});

test('a pickup is confirmed only once it is stored, and only for that child', async () => {
  const child = await kit.person('player', childOf(await kit.signIn('parent')));
  storeEvent(kit, 'e', { invitee_uids: [child.uid] });
  const onReported = jest.fn();
  // Lets the same control be rendered again for another child with nothing else changed.
  const control = (uid: string) => (
    <LateReportControl reportedByParent eventId="e" playerUid={uid} playerName="Léa" onReported={onReported} />
  );
  await showInSession(control(child.uid));
  await press(PICKUP);
  fireEvent.changeText(screen.getByLabelText('Message optionnel'), 'Bouchon');

  const warn = jest.spyOn(console, 'warn').mockImplementation();
  kit.failWrite('team_events');
  await press('10 min ou plus');
  await told('Erreur', 'Impossible de signaler le retard.');
  expect(onReported).not.toHaveBeenCalled();
  warn.mockRestore();

  kit.repair();
  // The message isn't typed again: the failed attempt left the panel open with its text, and the
  // stored note ends with it.
  await press('10 min ou plus');
  await screen.findByText('Récupération · coach prévenu');
  await told('Récupération signalée', 'Le coach a été prévenu : tu seras en retard pour récupérer ton enfant.');
  // A pickup has its own key beside the child's, and toEqual also proves that no note was added
  // under the child's plain uid.
  expect(stored()?.rsvp_notes).toEqual({ [`${child.uid}__pickup`]: expect.stringMatching(/Léa.*Bouchon$/) });

  // The confirmation belonged to the first child, so the button must be back for the brother.
  screen.rerender(control('brother'));
  expect(labels()).toContain(PICKUP);
});

test('nobody is said to know of a lateness that nobody was told', async () => {
  const { uid } = await kit.signIn('player');
  storeEvent(kit, 'e', { invitee_uids: [uid] });
  jest.spyOn(console, 'warn').mockImplementation();
  // Both ways of reaching the staff fail while the event itself stays writable. The lateness is
  // kept, and the dialog asks the player to call.
  for (const box of ['push_outbox', 'staff_notifications']) kit.failWrite(box);
  await showInSession(<LateReportControl eventId="e" playerUid={uid} />);
  await press('Je vais être en retard');
  await press('Moins de 10 min');
  await told('Retard signalé', 'Le retard est noté, mais le coach n’a pas pu être prévenu : appelle-le.');
  expect(stored()).toMatchObject({ rsvps: { [uid]: 'late_under_10' } });
});
