/*
 * Mounts the router in a signed-in session over the test kit's backend and checks which hub an
 * event opens, then works through the talk, the training plan and the attendance marks. Shell
 * opens the event `e` whatever the test, so each test stores its own record under that id. Edits
 * come from two sides: through the screen, as the signed-in coach, and straight into
 * `kit.backend.records`, as if a colleague had made them. Where a test mixes the two, it first
 * waits for the colleague's change to show, so that the next press acts on an updated screen.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub, storeMembership } from '@tests/clubs';
import { inMinutes, storeEvent } from '@tests/events';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { CoachEventHubRouter } from './CoachEventHubRouter';

const kit = startKit();
const TABS = ['home', 'matchs'] as const;

/**
 * Without a chapter, `initialChapter` is passed as undefined and the router's own default applies.
 * A test that names one, such as `effectif`, starts on that chapter at once.
 */
function Shell({ chapter }: { chapter?: string }) {
  const { navigation } = useTabState({ visibleTabs: TABS, barTabs: TABS });
  return (
    <TabNavigationProvider value={navigation}>
      <CoachEventHubRouter eventId="e" initialChapter={chapter} onBack={() => {}} />
    </TabNavigationProvider>
  );
}

/**
 * Reads the record anew at each call, so a `waitFor` around it sees later writes. It is undefined
 * until the event is stored.
 */
const stored = () => kit.backend.records.get('team_events/e');
const checkedCoach = () => kit.signIn('coach', { ...inClub('lyon'), is_verified: true });
const places = { event_type: 'detection', max_participants: 20 };

// The pairs differ by the one field that decides. A friendly opens on the talk once it has an
// invitee, and a detection day opens its hub once it has categories; without them the router falls
// back to the plain event. The meeting has an invitee and still gets the plain screen, because no
// hub is registered for its kind.
test.each([
  ['a match with somebody convoked', { event_type: 'friendly', invitee_uids: ['lea'] }, 'Causerie match'],
  ['a match without anybody', { event_type: 'friendly' }, 'Convocation'],
  ['a training of a team', { team_id: 'u13' }, 'Séance IA'],
  ['a detection day', { ...places, categories: ['U13'] }, 'Inscriptions'],
  ['a detection day for nobody', places, 'Convocation'],
  ['a meeting', { event_type: 'meeting', invitee_uids: ['lea'] }, 'Convocation'],
])('%s opens in its own hub, or as a plain event', async (_, event, title) => {
  storeEvent(kit, 'e', event);
  await checkedCoach();
  await showInSession(<Shell />);
  await screen.findByRole('header', { name: title });
});

test('an event that is gone, or another club’s, is told apart from one that couldn’t be read', async () => {
  // The screen is mounted while no event exists and is not mounted again. Storing the record
  // afterwards has to turn the missing text into the restricted panel through the live read alone.
  await kit.signIn('coach', inClub('paris'));
  await showInSession(<Shell />);
  await screen.findByText('Événement introuvable.');
  storeEvent(kit, 'e', { event_type: 'friendly', invitee_uids: ['lea'] });
  await screen.findByText('Accès restreint');
});

test('the talk keeps what is typed, is stored once, and goes to the convoked players of the club', async () => {
  storeClub(kit, 'lyon');
  const [lea, guest] = [await kit.person('player', inClub('lyon')), await kit.person('player', inClub('paris'))];
  const coach = await checkedCoach();
  // Three people are convoked but one recipient is expected further down: the coach who sends the
  // talk and the player from the other club both drop out, which leaves `lea`.
  storeEvent(kit, 'e', {
    event_type: 'friendly',
    organizer_uid: coach.uid,
    invitee_uids: [coach.uid, lea.uid, guest.uid],
  });
  await showInSession(<Shell />);
  // The typed text holds an empty line and padded words. Three lines must come out as two trimmed
  // points, `Presser haut` and `Couvrir`.
  fireEvent.changeText(await screen.findByLabelText('Points clés (1 ligne = 1 point)'), 'Presser haut\n\n Couvrir ');
  // Changes the event under the open form. Waiting for the new city proves that the screen has
  // taken the update before the save, so the stored points show that the draft outlived it.
  kit.backend.records.update('team_events/e', { city: 'Villeurbanne' });
  await screen.findAllByText(/Villeurbanne/);
  // Saves the same talk twice. The dialogs are reset after each round, otherwise the second check
  // could pass on the first round's message; the single record expected below then rules out a
  // duplicate.
  for (const _ of [1, 2]) {
    await press('Enregistrer la causerie');
    await told('OK', 'Causerie enregistrée.');
    kit.dialogs.reset();
  }
  expect(kit.storedIn('match_talk_briefs')).toEqual([
    expect.objectContaining({ club_id: 'lyon', key_points: ['Presser haut', 'Couvrir'] }),
  ]);
  // Plays a colleague who overwrites the talk, which is stored under the event's own id. The
  // coach's next save must then ask instead of replacing `Attendre bas`.
  const [talk] = kit.backend.records.list('match_talk_briefs');
  kit.backend.records.update('match_talk_briefs/e', { ...talk?.data, key_points: ['Attendre bas'] });
  await press('Enregistrer la causerie');
  await waitFor(() => expect(kit.dialogs.shown.at(-1)).toMatchObject({ title: 'Modifié entre-temps' }));
  await act(async () => kit.dialogs.press('Charger la sienne'));
  const points = await screen.findByDisplayValue('Attendre bas');
  // A single space counts as no key point, so sending is refused and no share is stored. The same
  // field filled again then lets the message through.
  fireEvent.changeText(points, ' ');
  await press('Envoyer à toute l’équipe');
  await told('Causerie', 'Écrivez l’objectif du match ou un point clé avant d’envoyer.');
  expect(kit.storedIn('tactical_shares')).toEqual([]);
  fireEvent.changeText(points, 'Presser haut');
  await press('Envoyer à toute l’équipe');
  await told('OK', 'Consigne collective envoyée à l’effectif.');
  expect(kit.storedIn('tactical_shares')).toEqual([
    expect.objectContaining({ audience: 'team', recipient_uids: [lea.uid] }),
  ]);
});

test('two colleagues prepare one training: only a field that both have changed needs a question', async () => {
  const coach = await checkedCoach();
  // The starting point for both colleagues. Each later step changes one or two of these fields on
  // either side, so the ones left alone, such as `objective_ids`, must come through unchanged.
  const plan = { focus: 'Pressing', notes: 'Chasubles', duration_min: 60, objective_ids: ['press'] };
  storeEvent(kit, 'e', { organizer_uid: coach.uid, team_id: 'u13', session_plan: plan });
  await showInSession(<Shell />);
  // Merges the change into the plan as stored now, so earlier saves are kept. The title changes
  // with it only to give the test something visible to wait for, hence a different town at each
  // call.
  const theirs = async (changed: object, title: string) => {
    kit.backend.records.update('team_events/e', {
      session_plan: Object.assign({}, stored()?.session_plan, changed),
      title,
    });
    await screen.findAllByText(new RegExp(title));
  };
  const type = async (text: string) => fireEvent.changeText(await screen.findByLabelText('Notes de séance'), text);
  // Saves, expects the conflict question and answers it. The reset at the end keeps an old
  // question from satisfying the next call.
  const answer = async (choice: string) => {
    await press('Enregistrer le plan');
    await waitFor(() => expect(kit.dialogs.shown.at(-1)).toMatchObject({ title: 'Modifié entre-temps' }));
    await act(async () => kit.dialogs.press(choice));
    kit.dialogs.reset();
  };

  // The coach changes the notes while the colleague changes focus and duration. No field is
  // touched twice, so the save goes through without a question and holds `Ballons` beside
  // `Relance` and 75.
  await type('Ballons');
  await theirs({ focus: 'Relance', duration_min: 75 }, 'Bron');
  await press('Enregistrer le plan');
  await told('OK', 'Plan de séance enregistré.');
  expect(stored()?.session_plan).toEqual({ ...plan, focus: 'Relance', notes: 'Ballons', duration_min: 75 });

  // Now both sides change the notes, `Plots` against `Cerceaux`, which brings the question. Taking
  // the colleague's version drops the typed text from the field.
  await type('Plots');
  await theirs({ notes: 'Cerceaux' }, 'Vaulx');
  await answer('Charger la sienne');
  await screen.findByDisplayValue('Cerceaux');

  // The same clash with the other answer: `Haies` replaces `Échelle`, while the focus merged two
  // steps earlier stays.
  await type('Haies');
  await theirs({ notes: 'Échelle' }, 'Oullins');
  await answer('Garder la mienne');
  await waitFor(() => expect(stored()?.session_plan).toMatchObject({ focus: 'Relance', notes: 'Haies' }));
}, 30_000);

test('a mark that is refused says why', async () => {
  const coach = await checkedCoach();
  const lea = await kit.person('player', inClub('lyon'));
  storeEvent(kit, 'e', { event_type: 'friendly', organizer_uid: coach.uid, invitee_uids: [lea.uid] });
  await showInSession(<Shell chapter="effectif" />);
  // Matches only the start of the label, since the rest is the player's name or a placeholder
  // until names are loaded.
  await press(/^Retard pour /);
  await waitFor(() => expect(stored()?.attendance_marks).toEqual({ [lea.uid]: 'late' }));
  // Finalizes the report behind the open screen. The next mark must be refused with its reason,
  // and the stored mark must remain `late`.
  kit.backend.records.update('team_events/e', { match_report_finalized_at: new Date() });
  await press(/^Absent pour /);
  await told('Erreur', 'Le rapport de match est verrouillé.');
  expect(stored()?.attendance_marks).toEqual({ [lea.uid]: 'late' });
});

test('a training is planned, prepared and ended, and a task that somebody else adds stays', async () => {
  storeClub(kit, 'lyon');
  const coach = await checkedCoach();
  storeMembership(kit, 'm', 'lyon', coach.uid, { status: 'active' });
  storeEvent(kit, 'e', { organizer_uid: coach.uid, team_id: 'u13', starts_at: inMinutes(-10) });
  await showInSession(<Shell />);

  fireEvent.changeText(await screen.findByLabelText('Notes de séance'), 'Prévoir les chasubles');
  // Words are no number of minutes, so the save stops at a message beside the form. The value is
  // put right before going on, as the draft is applied to this same form.
  fireEvent.changeText(screen.getByLabelText('Durée (min)'), 'une heure');
  await press('Enregistrer le plan');
  await screen.findByText('Indiquez un nombre de minutes.');
  fireEvent.changeText(screen.getByLabelText('Durée (min)'), '60');

  await press('Générer une séance IA');
  // The duration is read out of the free text: 75 must replace the 60 typed above. The notes are
  // treated otherwise, with the draft placed below the coach's own line after a blank one.
  fireEvent.changeText(screen.getByLabelText('Notes (thème libre)'), 'pressing 75 min');
  await press('Brouillon sans IA');
  await press('Appliquer au plan de séance');
  await told('Plan appliqué', 'Plan de séance enregistré.');
  expect(stored()?.session_plan).toMatchObject({
    focus: 'Pressing collectif et triggers',
    duration_min: 75,
    notes: expect.stringMatching(/^Prévoir les chasubles\n\nBrouillon sans IA\n.*\nObjectif : Tactique\n/),
  });

  await press(/^Ajouter checklist/);
  const equipment = await screen.findByRole('checkbox', { name: 'Matériel' });
  const tasks = () => stored()?.event_tasks as { label: string; done: boolean }[];
  // Adds a fourth task after the checkbox was found but before it is pressed. Ticking `Matériel`
  // must flip the second entry only and keep the added one, hence false, true, false, false.
  kit.backend.records.update('team_events/e', {
    event_tasks: [...tasks(), { id: 'new', kind: 'other', label: 'Arbitre', assignee_uids: [], done: false }],
  });
  fireEvent.press(equipment);
  await waitFor(() => expect(tasks().map(({ done }) => done)).toEqual([false, true, false, false]));

  await press('Terminer la séance');
  // The confirmation has to be on show before its button can be pressed. Ending the session then
  // both stores `finished` and takes the button off the screen.
  await told('Terminer ?', 'Marquer la séance comme terminée.');
  kit.dialogs.press('Terminer');
  await waitFor(() => expect(stored()?.live_state).toMatchObject({ status: 'finished' }));
  await waitFor(() => expect(screen.queryByText('Terminer la séance')).not.toBeOnTheScreen());
});
