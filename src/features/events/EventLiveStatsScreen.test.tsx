/*
 * Plays a match through the live statistics screen, from the first recorded action to the totals
 * in a player's profile. openMatch signs the coach in, stores a friendly and waits until a player
 * is preselected, so the tests start with the names loaded. Later steps build on earlier ones: the
 * goal starts the match, the actions fill the timeline, and the validated report allows the totals
 * to be applied.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { storeEvent } from '@tests/events';
import { storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { button, press, showInSession, told } from '@tests/session';
import { EventLiveStatsScreen } from './EventLiveStatsScreen';

const kit = startKit();

const open = () => showInSession(<EventLiveStatsScreen eventId="e" onBack={() => {}} />);
/**
 * A function, so that each use finds the field as it is currently rendered.
 */
const minute = () => screen.getByLabelText('Minute');

async function openMatch() {
  const coach = await kit.signIn('coach', inClub('lyon'));
  const player = (display_name: string) => kit.person('player', { display_name });
  const [eva, lea, ines] = [await player('Eva'), await player('Léa'), await player('Inès')];
  // Eva is the first invitee but only answered "maybe", so the screen preselects Léa, the first
  // who said yes.
  const rsvps = { [eva.uid]: 'maybe', [lea.uid]: 'yes', [ines.uid]: 'yes' };
  storeEvent(kit, 'e', { event_type: 'friendly', organizer_uid: coach.uid, invitee_uids: Object.keys(rsvps), rsvps });
  await open();
  await screen.findByRole('button', { name: 'Léa', selected: true });
  return { eva, ines, rsvps };
}

test('the chosen player stays chosen, from the first action to the season’s totals', async () => {
  const { ines } = await openMatch();
  await press('Inès');
  // JavaScript would read "1e5" as a number, but it isn't a minute written in digits and must be
  // refused.
  fireEvent.changeText(minute(), '1e5');
  await press('But');
  await screen.findByText('Indiquez la minute en chiffres (ex. 67).');
  // Stoppage time is accepted and shown under its base minute, here 67'.
  fireEvent.changeText(minute(), '67+2');
  await press('But');
  await told('Commencer ce match ?', expect.stringMatching(/^« Séance U13 » est prévu /));
  kit.dialogs.press('Commencer maintenant');
  await waitFor(() => expect(minute()).toHaveDisplayValue(''));
  await screen.findByText("67'");
  // The field was emptied by the goal, and an action without a minute is recorded at 0'.
  await press('Carton rouge');
  await press("Retirer : Carton rouge, Inès, 0'");
  kit.dialogs.press('Retirer');
  await waitFor(() => expect(screen.queryByText("0'")).not.toBeOnTheScreen());
  await press('Passe décisive');
  // Typed while the assist may still be on its way to the store; the end of that write must not
  // empty what was entered for the next action.
  fireEvent.changeText(minute(), '80');
  await screen.findByText("0'");
  await screen.findByRole('button', { name: 'But', disabled: false });
  // The assist was recorded after the goal yet stands first: the timeline is ordered by minute.
  expect(screen.getAllByText(/^\d+'$/).map(({ props }) => props.children)).toEqual(["0'", "67'"]);
  expect(minute()).toHaveDisplayValue('80');
  expect(screen.getByText('Validez le rapport pour appliquer les stats saison.')).toBeTruthy();

  kit.backend.records.update('team_events/e', { match_report_finalized_at: new Date() });
  await press('Appliquer aux stats saison');
  await act(async () => kit.dialogs.press('Annuler'));
  // The buttons still respond on a validated report, and the refusal must leave both the minute
  // and the timeline as they were.
  await press('But');
  await told('Erreur', 'Le rapport de match est verrouillé.');
  expect(minute()).toHaveDisplayValue('80');
  expect(storedUser(kit, ines).profile.season_stats).toBeUndefined();

  await press('Appliquer aux stats saison');
  kit.dialogs.press('Appliquer');
  await told('Stats appliquées', 'Profils joueurs mis à jour.');
  await screen.findByText('Stats saison déjà appliquées.');
  // One goal and one assist in one match; the action that was removed adds nothing.
  expect(storedUser(kit, ines).profile.season_stats).toMatchObject({ matches: 1, goals: 1, assists: 1 });
});

test('an answer that arrives never hands the next goal to somebody else', async () => {
  const { eva, rsvps } = await openMatch();
  // Eva comes before Léa among the invitees, so falling back to the first name again would change
  // the selection.
  kit.backend.records.update('team_events/e', { rsvps: { ...rsvps, [eva.uid]: 'yes' } });
  await screen.findByText('Eva');
  expect(button('Léa')).toBeSelected();

  // Léa's answer is gone and she leaves the list. The selection becomes empty instead of passing
  // to Eva.
  kit.backend.records.update('team_events/e', { rsvps: { [eva.uid]: 'yes' } });
  await waitFor(() => expect(screen.queryByText('Léa')).not.toBeOnTheScreen());
  await press('But');
  await told('Joueur', 'Sélectionnez un joueur.');
  await screen.findByRole('button', { name: 'But', disabled: false });
});

test('a failed read ends the wait, and leaves the way back', async () => {
  await kit.signIn('coach');
  storeEvent(kit, 'e');
  await open();
  await screen.findByText('Erreur');
  expect(button('Retour')).toBeEnabled();
  expect(screen.queryByText('But')).toBeNull();
});
