/*
 * Exercises the event screen as an invitee, as the organizer and as somebody who can't see the
 * event. The tests share one kit and the event id "e": a test signs somebody in, stores the event,
 * opens the screen and then acts on it or on the stored record. Changes made directly in the
 * records, or through another person's phone, stand for what others do meanwhile, and the screen
 * has to follow them without being reopened. Assertions look at both sides, the displayed text and
 * the stored documents, because a write can fail after the screen has reacted.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { storeEvent } from '@tests/events';
import { childOf } from '@tests/families';
import { storeOffer } from '@tests/friendlyScreens';
import { startKit } from '@tests/kit';
import { button, press, showInSession, told } from '@tests/session';
import { fakeBackButton } from '@/platform/backButton.fake';
import { fakeShares } from '@/platform/share.fake';
import { teamEventsService } from '@/services/events/teamEventsService';
import { TeamEventDetailScreen } from './TeamEventDetailScreen';

const kit = startKit();

const REFUSED = 'Accès refusé aux données. Réessayez ou contactez le support.';
const NO_NETWORK = 'Pas de réseau. Vérifiez votre connexion.';
const REASON = "Motif d'absence (optionnel)";

/**
 * Read again at each call, so it shows the record as it is at that moment.
 */
const stored = () => kit.backend.records.get('team_events/e');
const open = (onBack = () => {}) => showInSession(<TeamEventDetailScreen eventId="e" onBack={onBack} />);

/**
 * Returns once the title is visible, so the tests that use it begin with the event already read.
 */
async function openAsInvitee() {
  const player = await kit.signIn('player');
  storeEvent(kit, 'e', { invitee_uids: [player.uid] });
  await open();
  await screen.findByText('Séance U13');
  return player;
}

describe('an invitee', () => {
  it('answers in one tap, and sees nothing of the organizer’s', async () => {
    const { uid } = await openAsInvitee();
    await press('Présent');
    // Selected and enabled together mean that the answer was taken over and the write is finished,
    // so the record can be read on the next line.
    await screen.findByRole('button', { name: 'Présent', selected: true, disabled: false });
    expect(stored()).toMatchObject({ rsvps: { [uid]: 'yes' } });
    expect(screen.queryByText('Réponses')).toBeNull();
  });

  it('keeps the reason being typed through a change by somebody else and a failure', async () => {
    const { uid } = await openAsInvitee();
    await press('Absent');
    fireEvent.changeText(screen.getByLabelText(REASON), ' Examen ');
    // The title changes under the open reason field, which must keep its text while the rest of
    // the screen follows.
    kit.backend.records.update('team_events/e', { title: 'Séance avancée' });
    await screen.findByText('Séance avancée');
    // Tapping "Absent" merely opened the reason field; no answer is stored before it is confirmed.
    expect(stored()?.rsvps).toEqual({});

    kit.failWrite('team_events');
    await press("Confirmer l'absence");
    await told('Erreur', REFUSED);
    kit.repair();
    // The reason outlived the failed write, so a second tap on "Absent" sends it without retyping.
    // It is shown without the spaces around it.
    await press('Absent');
    await screen.findByText('Votre motif : Examen');
    await waitFor(() => expect(screen.queryByLabelText(REASON)).not.toBeOnTheScreen());
    expect(stored()).toMatchObject({ rsvps: { [uid]: 'no' } });
  });

  it('registers for a detection day once a place is free', async () => {
    await kit.signIn('player');
    // The one place is taken by somebody who will be late: lateness counts as coming. The player
    // isn't among the invitees and can open the detection day all the same.
    storeEvent(kit, 'e', { event_type: 'detection', max_participants: 1, rsvps: { other: 'late_unknown' } });
    await open();
    await press("S'inscrire à la détection");
    await told('Erreur', 'Places complètes pour cette détection.');
    kit.backend.records.update('team_events/e', { max_participants: 2 });
    // Waits for the raised limit to reach the screen, as the next press depends on it.
    await screen.findByText('1 / 2 places confirmées');
    await press("S'inscrire à la détection");
    await screen.findByText('2 / 2 places confirmées');
    expect(screen.queryByText("S'inscrire à la détection")).toBeNull();
    // Once registered, the player gets the ordinary answer buttons in place of the registration.
    await screen.findByRole('button', { name: 'Présent', disabled: false });
  });
});

describe('the organizer', () => {
  it('sees reasons and lateness arrive, and calls the roll', async () => {
    const coach = await kit.signIn('coach', inClub('lyon'));
    // The player and the parent get phones of their own, from which they can act while the coach's
    // screen is open. The child has none, so the parent reports for her.
    const [player, parent] = [await kit.phone('player', { display_name: 'Inès' }), await kit.phone('parent')];
    const child = await kit.person('player', { ...childOf(parent), display_name: 'Léa' });
    const rsvps = { [player.uid]: 'pending', [child.uid]: 'pending' };
    storeEvent(kit, 'e', { organizer_uid: coach.uid, invitee_uids: Object.keys(rsvps), rsvps });
    await open();
    await screen.findByText('En attente : 2');

    // Runs in the player's session, so the coach's screen learns of the answer through the event
    // it follows.
    await act(() => player.run(() => teamEventsService.updateRsvpWithReason('e', player.uid, 'no', 'Entorse')));
    await screen.findByText('🔴 Absent · Entorse');
    const report = { reportedByParent: true, playerName: 'Léa' };
    await act(() => parent.run(() => teamEventsService.reportLate('e', child.uid, 'over_10', report)));
    await screen.findByText(/^🟠 Retard ≥ 10 min · Retard signalé par le parent de Léa/);
    expect(screen.getByText('Retard ≥ 10 min : 1')).toBeTruthy();
    // Nobody is pending any more, so there is nobody left to remind.
    expect(screen.queryByText(/^Relancer/)).toBeNull();

    await press('Léa : Présent');
    await screen.findByText('Pointage : Présent');
    expect(screen.getByText('Présent : 1')).toBeTruthy();
    // The mark on screen doesn't wait for the notification, hence waitFor. It is addressed to the
    // child but meant for her guardians alone.
    await waitFor(() =>
      expect(kit.storedIn('push_outbox')).toContainEqual(
        expect.objectContaining({ recipient_uid: child.uid, guardians: 'only', title: 'Présent' }),
      ),
    );
  });

  it('gives it another time, over what a colleague changes meanwhile, and calls it off', async () => {
    const coach = await kit.signIn('coach', inClub('lyon'));
    const { uid } = await kit.person('player');
    const rsvps = { [uid]: 'yes' };
    // Without an offset the string is read as local time, so the form shows 18:00 in whatever time
    // zone the tests run.
    const starts_at = new Date('2099-06-14T18:00');
    storeEvent(kit, 'e', { organizer_uid: coach.uid, invitee_uids: [uid], rsvps, starts_at });
    await open();
    await press('Modifier');
    const time = await screen.findByLabelText('Heure (14:00)');
    expect(time).toHaveDisplayValue('18:00');
    fireEvent.changeText(time, '19h30');
    // The colleague changes one field the coach has touched and one left alone, to tell the two
    // cases apart below.
    kit.backend.records.update('team_events/e', { title: 'Séance de tirs', starts_at: new Date('2099-06-14T18:15') });
    await waitFor(() => expect(screen.getByLabelText('Titre')).toHaveDisplayValue('Séance de tirs'));
    // The typed time stays and the colleague's 18:15 is mentioned beside it, while the untouched
    // title simply takes the new value.
    expect(time).toHaveDisplayValue('19h30');
    screen.getByText('Enregistré entre-temps par un collègue : « 18:15 ».');
    // A past date is refused in the form. The typed time has to survive that refusal too, since it
    // isn't entered again.
    fireEvent.changeText(screen.getByLabelText('Date (JJ/MM/AAAA)'), '01/01/2020');
    await press('Enregistrer');
    await screen.findByRole('alert', { name: /^Cette date est passée/ });
    fireEvent.changeText(screen.getByLabelText('Date (JJ/MM/AAAA)'), '14/06/2099');
    await press('Enregistrer');
    await waitFor(() => expect(screen.queryByLabelText('Titre')).not.toBeOnTheScreen());
    // The coach's 19:30 wins over 18:15, the colleague's title is kept, and the answers already
    // given aren't reset by the new time.
    expect(stored()).toMatchObject({ title: 'Séance de tirs', starts_at: new Date('2099-06-14T19:30'), rsvps });
    expect(kit.storedIn('push_outbox')).toMatchObject([{ recipient_uid: uid, title: 'Changement : Séance de tirs' }]);

    await press('Annuler');
    fireEvent.changeText(screen.getByLabelText('Motif'), 'Orage');
    await press('Confirmer l’annulation');
    await screen.findByText('Annulé');
    screen.getByText('Orage');
    // A cancelled event can no longer be edited, cancelled again or answered.
    for (const gone of ['Modifier', 'Annuler', 'Réponses', 'Présent']) expect(screen.queryByText(gone)).toBeNull();
  });

  it('calls the match off for the other club too, with a friendly’s convocation', async () => {
    const coach = await kit.signIn('coach', inClub('lyon'));
    storeOffer(kit, 'm', 'lyon', { status: 'ACCEPTED', requester_uid: coach.uid, opponent_club_id: 'paris' });
    const event = { event_type: 'friendly', friendly_match_id: 'm', organizer_uid: coach.uid };
    storeEvent(kit, 'e', event);
    // The other club has its own copy of the event, found under an id made of the match and the
    // club. It belongs to another organizer, so cancelling it reaches beyond the coach's own
    // event.
    storeEvent(kit, 'friendly_m_paris', { ...event, club_id: 'paris', organizer_uid: 'somebody' });
    await open();
    await press('Annuler');
    await screen.findByText(/ainsi que l’autre club\.$/);
    fireEvent.changeText(screen.getByLabelText('Motif'), 'Terrain gelé');
    await press('Confirmer l’annulation');
    await screen.findByText('Terrain gelé');
    // The match and the other copy are checked apart from the screen, which shows the reason for
    // the coach's own event.
    await waitFor(() => expect(kit.storedIn('friendly_matches')).toMatchObject([{ status: 'CANCELLED' }]));
    expect(kit.backend.records.get('team_events/friendly_m_paris')?.cancelled_at).toBeDefined();
  });

  it('reminds once for a double tap, and shares', async () => {
    const coach = await kit.signIn('coach', inClub('lyon'));
    const invitee_uids = [(await kit.person('player')).uid, (await kit.person('player')).uid];
    storeEvent(kit, 'e', { organizer_uid: coach.uid, invitee_uids });
    await open();
    const remind = await screen.findByRole('button', { name: 'Relancer (2)' });
    // Both presses share one act, so the second arrives before React has redrawn the button as
    // disabled. Disabling it wouldn't be enough to stop a second reminder.
    act(() => {
      fireEvent.press(remind);
      fireEvent.press(remind);
    });
    await told('Relance envoyée', '2 joueurs relancés par notification.');
    await screen.findByRole('button', { name: 'Relancé aujourd’hui', disabled: true });
    await screen.findByText(/^Dernière relance : /);
    // A second reminder would have brought a second dialog.
    expect(kit.dialogs.shown).toHaveLength(1);
    await press('Partager');
    // Reminding doesn't count as answering: the shared text still reports two pending answers.
    expect(fakeShares.shared).toMatchObject([{ message: expect.stringContaining('2 réponse(s) en attente.') }]);
  });

  it('locks and unlocks the report, and hears when that fails', async () => {
    const coach = await kit.signIn('coach', inClub('lyon'));
    storeEvent(kit, 'e', { organizer_uid: coach.uid, stats_applied_at: new Date() });
    await open();
    await press('Valider et verrouiller le rapport');
    // The date is that of the test run, so its shape is checked and not its value.
    await screen.findByText(/^Rapport validé le \d\d\/\d\d\/\d{4}\.$/);
    kit.failWrite('team_events');
    await press('Déverrouiller le rapport');
    await told('Erreur', REFUSED);
    kit.repair();
    await press('Déverrouiller le rapport');
    // The button is back and enabled, which shows that the earlier failure didn't leave the screen
    // busy.
    await screen.findByRole('button', { name: 'Valider et verrouiller le rapport', disabled: false });
  });

  it('who isn’t staff can only open the line-up of a validated report, and comes back by the back button', async () => {
    const { uid } = await kit.signIn('player');
    // The player is the organizer of this event, which gives a view of the answers but not the
    // rights of staff.
    storeEvent(kit, 'e', { organizer_uid: uid, match_report_finalized_at: new Date() });
    await open();
    await screen.findByText('Lecture seule (rapport validé)');
    expect(button(/^Live Stats/)).toBeDisabled();
    expect(screen.queryByText('Déverrouiller le rapport')).toBeNull();
    await press(/^Composition/);
    await press('Enregistrer la compo');
    // The line-up screen opens and its save button responds; the refusal comes when the write is
    // attempted.
    await told('Erreur', 'Le rapport de match est verrouillé.');
    // The device's back button must close the line-up and return to the event, not leave the event
    // altogether. void keeps the callback from handing a value to act.
    act(() => void fakeBackButton.press());
    await screen.findByText('Réponses');
    await waitFor(() => expect(screen.queryByText('Système')).not.toBeOnTheScreen());
  });
});

describe('an event that can’t be shown', () => {
  it('is said to be gone as soon as it is deleted', async () => {
    await openAsInvitee();
    kit.backend.records.delete('team_events/e');
    // The title was on screen a moment ago; a deletion must replace it with the message, not leave
    // the last known copy.
    await screen.findByText('Événement introuvable.');
  });

  it('leaves the screen of somebody who is no longer invited', async () => {
    await openAsInvitee();
    // The record still exists, so the message speaks of the invitation and not of a missing event.
    kit.backend.records.update('team_events/e', { invitee_uids: [] });
    await screen.findByText('Vous n’êtes pas convoqué à cet événement.');
    expect(screen.queryByText('Séance U13')).toBeNull();
  });

  it('stays with a warning while the network is lost', async () => {
    await openAsInvitee();
    await act(() => kit.goOffline());
    await screen.findByText(NO_NETWORK);
    // An event that was already read stays visible under the warning, unlike the first read
    // without a network in the next test.
    expect(screen.getByText('Séance U13')).toBeTruthy();
    await act(() => kit.goOnline());
    await waitFor(() => expect(screen.queryByText(NO_NETWORK)).not.toBeOnTheScreen());
  });

  it('is neither called missing nor taken from the device’s copy without a network', async () => {
    await openAsInvitee();
    await act(() => kit.goOffline());
    const onBack = jest.fn();
    // The new key forces a fresh mount, so the screen has to read the event again and can't rely
    // on what it held before.
    screen.rerender(<TeamEventDetailScreen key="anew" eventId="e" onBack={onBack} />);
    await screen.findByText(NO_NETWORK);
    expect(screen.queryByText('Séance U13')).toBeNull();
    await press('Retour');
    expect(onBack).toHaveBeenCalled();
    // The screen recovers by itself when the network returns; nothing is pressed to try again.
    await act(() => kit.goOnline());
    await screen.findByText('Séance U13');
  });
});
