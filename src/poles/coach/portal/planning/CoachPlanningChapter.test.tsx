/*
 * Runs the planning chapter against the test kit's backend, from the coach's taps to the stored
 * records and pushes. The tests cover reminding those who haven't answered, calling a date off and
 * deleting it, and the grouped reminder. Expectations on the screen are awaited, since a change in
 * the records reaches it only after a while.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { inClub, storeClub, storeTeam } from '@tests/clubs';
import { inMinutes, storeEvent } from '@tests/events';
import { startKit } from '@tests/kit';
import { button, press, showInSession, told } from '@tests/session';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { CoachThemeProvider } from '@/kits/coach/look/CoachThemeProvider';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { useCoachPortal } from '../useCoachPortal';
import { CoachPlanningChapter } from './CoachPlanningChapter';

const kit = startKit();
const TABS = ['home', 'matchs'] as const;

/**
 * Feeds the chapter from the real portal hook, so that stored events reach it as they do in the
 * app. The tab navigation has to be around it.
 */
const Planning = () => (
  <TabNavigationProvider value={useTabState({ visibleTabs: TABS, barTabs: TABS }).navigation}>
    <CoachPlanningChapter {...useCoachPortal(useSessionProfile())} />
  </TabNavigationProvider>
);

test('whoever hasn’t answered can be reminded as long as the event runs', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  const { uid: player } = await kit.person('player');
  // Started three hours ago and not yet over, which is the point of this test: the start alone
  // must not end the reminders.
  storeEvent(kit, 'e', {
    ...{ event_type: 'detection', title: 'Détection', max_participants: 20, categories: ['U13'] },
    organizer_uid: uid,
    invitee_uids: [player],
    starts_at: inMinutes(-180),
  });
  await showInSession(<Planning />);
  await press('Relancer (1 sans réponse)');
  await told('Relance envoyée', '1 relance envoyée pour « Détection ».');

  // The answer is written straight to the records, as if the player had given it elsewhere. The
  // button must go without the coach doing anything.
  kit.backend.records.update('team_events/e', { rsvps: { [player]: 'yes' } });
  await waitFor(() => expect(screen.queryByText(/^Relancer \(/)).not.toBeOnTheScreen());
});

test('a date is called off with its reason, stays until its day has passed, and can then be deleted', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  const { uid: player } = await kit.person('player');
  await showInSession(<Planning />);
  // Stored after the chapter is on screen, so the card has to appear through an update.
  storeEvent(kit, 'e', { organizer_uid: uid, invitee_uids: [player], starts_at: inMinutes(30) });
  const card = () => within(screen.getByLabelText('Séance U13'));
  await press('Annuler');
  // A first try without a reason, which has to be refused with the alert awaited below.
  await press('Confirmer l’annulation');
  await screen.findByRole('alert', { name: 'Indiquez le motif de l’annulation.' });
  fireEvent.changeText(screen.getByLabelText('Motif'), 'Terrain gelé');
  // Looked up once, before the presses: both hit the same button within one act, before a new
  // render could disable it.
  const yes = button('Confirmer l’annulation');
  act(() => {
    fireEvent.press(yes);
    fireEvent.press(yes);
  });
  await screen.findByText('Terrain gelé');
  expect(card().getByText('Annulé')).toBeTruthy();
  // A date that is off can neither be reminded of nor called off again.
  expect(card().queryByText(/^Relancer|^Annuler$/)).toBeNull();
  // The list must match in length too, so the double press may have queued only one push.
  await waitFor(() => expect(kit.storedIn('push_outbox')).toMatchObject([{ recipient_uid: player }]));

  // Deleting asks in a dialog first; the record is gone only after its button is pressed.
  await press('Supprimer la séance');
  await waitFor(() => expect(kit.dialogs.shown).toHaveLength(1));
  kit.dialogs.press('Supprimer');
  await waitFor(() => expect(kit.storedIn('team_events')).toEqual([]));
  await waitFor(() => expect(screen.queryByText('Terrain gelé')).not.toBeOnTheScreen());
});

test('one tap reminds each player of the active team once for all their dates, and the banner says so', async () => {
  storeClub(kit, 'lyon');
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  // The coach is on u13 and not on u15, which makes u13 the active team.
  storeTeam(kit, 'u13', 'lyon', { coach_uids: [uid] });
  storeTeam(kit, 'u15', 'lyon');
  const [lea, hugo] = [(await kit.person('player')).uid, (await kit.person('player')).uid];
  // Hugo has said yes here, so for u13 only Léa still owes answers, and she owes two. His open
  // answer for u15 must not be counted.
  storeEvent(kit, 'monday', { team_id: 'u13', invitee_uids: [lea, hugo], rsvps: { [hugo]: 'yes' } });
  storeEvent(kit, 'match', { team_id: 'u13', invitee_uids: [lea], event_type: 'friendly' });
  storeEvent(kit, 'others', { team_id: 'u15', invitee_uids: [hugo] });
  await showInSession(
    <CoachThemeProvider>
      <Planning />
    </CoachThemeProvider>,
  );
  // People and dates are counted apart: one person, two dates.
  await screen.findByText('1 personne à relancer');
  screen.getByText('2 événements à confirmer');
  await press('⚡ Relance groupée');
  await told('Relance groupée envoyée', '1 relance envoyée pour 2 convocations en attente.');
  // One push for both dates, not one for each.
  expect(kit.storedIn('push_outbox')).toMatchObject([{ recipient_uid: lea, title: 'Rappel : 2 convocations' }]);
  // Léa still hasn't answered, so the banner stays, but its words change from people to remind to
  // people without an answer, and its button is disabled.
  await screen.findByText('1 personne sans réponse');
  await screen.findAllByRole('button', { name: 'Relancé aujourd’hui', disabled: true });
  expect(screen.queryByText('⚡ Relance groupée')).toBeNull();
  expect(kit.notifications.shown).toEqual([]);
});
