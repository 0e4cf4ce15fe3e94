/*
 * Runs the organise screen against a test backend and follows offers through its sections as they
 * are answered. Offers are stored directly, the user is signed in, and the tests then act through
 * cards, the date form and dialogs. Results are checked on screen or in the stored record.
 * `TO_LYON` makes an offer an invitation to the club whose coach or player is signed in.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub } from '@tests/clubs';
import { card, choose, pressOn, showInTab, storeOffer, type } from '@tests/friendlyScreens';
import { startKit } from '@tests/kit';
import { press, told } from '@tests/session';
import { MatchOrganizeScreen } from './MatchOrganizeScreen';

const kit = startKit();

const NOTHING = 'Aucun match dans cette section.';
const FORM = 'Proposer une autre date';
const TO_LYON = { status: 'INVITED', opponent_club_id: 'lyon', opponent_club_name: 'FC lyon' };

/**
 * Reads the backend's record and not the screen, to check what was really written.
 */
const stored = (id: string) => kit.backend.records.get(`friendly_matches/${id}`);
const show = () => showInTab(<MatchOrganizeScreen onBack={jest.fn()} onPropose={jest.fn()} />);

/**
 * The user is signed in before rendering, so the screen opens with the coach's club known. Offers
 * may be stored before this call or while the screen is open.
 */
async function showToCoach() {
  await kit.signIn('coach', inClub('lyon'));
  storeClub(kit, 'lyon');
  await show();
}

it('answers an invitation with another date', async () => {
  storeOffer(kit, 'bron', 'bron', TO_LYON);
  // A second invitation from another city, to show which match the form is about.
  storeOffer(kit, 'albi', 'albi', { ...TO_LYON, city: 'Albi' });
  await showToCoach();
  await pressOn('De FC albi', 'Autre date');
  await pressOn('De FC bron', 'Autre date');
  // The form was first opened for Albi, so finding Bron proves that its fields were filled again
  // for the second match.
  (await card(FORM)).getByDisplayValue('Bron');

  // It has the right pattern but February has no 30th, so checking the format alone would let it
  // through. Both errors must appear after one press.
  type('Date (jj/mm/aaaa)', '30/02/2030');
  type('Heure', '25h');
  await press('Envoyer');
  await screen.findByText('Date invalide. Utilisez jj/mm/aaaa.');
  await screen.findByText(/^Heure invalide/);
  type('Date (jj/mm/aaaa)', '23/3/2030');
  // A blank time is accepted, unlike "25h"; the counter-proposal then shows 15:00.
  type('Heure', ' ');
  kit.failWrite('friendly_matches');
  await press('Envoyer');
  await waitFor(() => expect(kit.dialogs.shown.at(-1)?.title).toBe('Erreur'));
  kit.repair();
  // Nothing is typed again after the failed write, so this passes only if the form stayed open and
  // kept its values.
  await press('Envoyer');
  await waitFor(() => expect(screen.queryAllByLabelText('De FC bron').length).toBe(0));
  expect(screen.queryByText(FORM)).toBeNull();

  await choose('Contre-propositions');
  const countered = await card('De FC bron');
  countered.getByText('Contre-proposition de FC lyon');
  countered.getByText('23/03/2030 · 15:00 · Bron');
  // The message keeps the date as typed, 23/3/2030, while the line above pads it to 23/03/2030.
  countered.getByText('Le club adverse propose le 23/3/2030 à 15:00.');
  // Lyon made this counter-proposal, so it has nothing to answer.
  expect(countered.queryAllByRole('button')).toEqual([]);
});

it('shows an invitation that arrives while it is open', async () => {
  await showToCoach();
  await screen.findByText(NOTHING);
  // Stored after the first render, so the card can appear only through a live update.
  storeOffer(kit, 'bron', 'bron', TO_LYON);
  await card('De FC bron');
});

it('declines after a question, and closes the form of the match that is gone', async () => {
  storeOffer(kit, 'bron', 'bron', TO_LYON);
  await showToCoach();
  // Opens the form first, so that declining has something to close.
  await pressOn('De FC bron', 'Autre date');
  await pressOn('De FC bron', 'Refuser');
  await told('Refuser', 'Refuser cette proposition de match ?');
  kit.dialogs.press('Refuser');
  await screen.findByText(NOTHING);
  expect(screen.queryByText(FORM)).toBeNull();
  // The record stays and changes its status; it isn't deleted.
  expect(stored('bron')?.status).toBe('DECLINED');
});

// The counter-proposal differs from the offer in date, time and city, so the confirmed card shows
// which terms won.
it('settles a counter-proposal on its terms', async () => {
  const counter_proposal = {
    proposed_by_club_id: 'bron',
    date: new Date(2030, 2, 23),
    time_label: '20:00',
    city: 'Albi',
  };
  const against = { opponent_club_id: 'bron', opponent_club_name: 'FC bron' };
  storeOffer(kit, 'countered', 'lyon', { ...against, status: 'COUNTERED', counter_proposal });
  // No opponent and no time: the card names an open opponent, and its details go from the date
  // straight to the city.
  storeOffer(kit, 'open', 'lyon', { time_label: null });
  await showToCoach();
  await choose('Envoyées');
  (await card('À adversaire ouvert')).getByText('16/03/2030 · Bron');
  await pressOn('À FC bron', 'Accepter la contre-proposition');
  await choose('Confirmés');
  const confirmed = await card('À FC bron');
  confirmed.getByText('Confirmé · Seniors · Loisir');
  confirmed.getByText('23/03/2030 · 20:00 · Albi');
});

// The same invitation gives a coach buttons, so their absence here comes from the role.
it('shows a player the invitations of the club, and leaves the answer to its staff', async () => {
  storeOffer(kit, 'bron', 'bron', TO_LYON);
  await kit.signIn('player', inClub('lyon'));
  await show();
  expect((await card('De FC bron')).queryAllByRole('button')).toEqual([]);
});

it('shows a guest nothing of anybody', async () => {
  // Something must be stored, or the empty section would prove nothing. Nobody is signed in.
  storeOffer(kit, 'open', 'bron');
  await show();
  await choose('En attente');
  await screen.findByText(NOTHING);
});
