/*
 * Renders the friendlies chapter against a fixed board with one match per status, and checks which
 * buttons, texts and empty states each kind of user gets. `friendly` builds the records, `propsOf`
 * fills the props with mocks that a test can override, and `show` renders the result in a session.
 * The real friendly rules decide who may accept and propose, so the expected lists cover those
 * rules as well as the chapter. The last test covers the player's chapter that wraps this one.
 */
import { fireEvent, screen, within } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { type Role, userOf } from '@tests/people';
import { showInSession } from '@tests/session';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { canAccept, mayPropose } from '@/services/friendlies/friendlyRules';
import { MatchAmicauxChapter, type MatchAmicauxChapterProps } from './MatchAmicauxChapter';
import { MatchJoueurMatchsChapter } from './MatchJoueurMatchsChapter';

startKit();

/**
 * The status doubles as the id and as the requester's name, so a card can be found by its status.
 * Lyon is the requester throughout; Paris is the opponent except on an OPEN match, which has none
 * yet.
 */
const friendly = (status: string, over = {}) =>
  friendlyMatchFromFirestore(status, {
    status,
    requester_club_id: 'lyon',
    requester_club_name: status,
    ...(status !== 'OPEN' && { opponent_club_id: 'paris' }),
    city: 'Bron',
    category: 'U15',
    ...over,
  });
/**
 * Tests refer to this order by index: `BOARD[0]` is the OPEN match and `BOARD[3]` the ACCEPTED
 * one.
 */
const BOARD = ['OPEN', 'INVITED', 'COUNTERED', 'ACCEPTED', 'PLAYED'].map(status => friendly(status));

/**
 * A missing profile stands for a guest, who has no club id either. `over` is spread last, so an
 * explicit undefined in it removes a default mock.
 */
function propsOf(profile?: User, over: Partial<MatchAmicauxChapterProps> = {}): MatchAmicauxChapterProps {
  const myClubId = profile && clubIdOf(profile);
  return {
    profile,
    myClubId,
    matches: BOARD,
    filteredMatches: BOARD,
    loadingMatches: false,
    refreshing: false,
    amicauxSearch: '',
    amicauxStatus: 'all',
    // The real rule, bound to the same club as the props, so that both agree on whose board this
    // is.
    canAccept: match => canAccept(match, myClubId),
    onAmicauxSearchChange: jest.fn(),
    onAmicauxStatusChange: jest.fn(),
    onRefresh: jest.fn(),
    onPropose: jest.fn(),
    onSearch: jest.fn(),
    onAcceptMatch: jest.fn(),
    onCancelMatch: jest.fn(),
    onMarkPlayed: jest.fn(),
    ...over,
  };
}

const show = (props: MatchAmicauxChapterProps) => showInSession(<MatchAmicauxChapter {...props} />);
/**
 * Looks inside one card, because several cards carry a button of the same name. It returns null
 * when the button is absent.
 */
const buttonOn = (status: string, name: string) =>
  within(screen.getByLabelText(`${status} vs Adversaire à définir`)).queryByRole('button', { name });

// Lyon asked for these matches and Paris was asked, so the two see different buttons on the same
// board: INVITED can be cancelled by Lyon and accepted by Paris. COUNTERED offers Lyon the
// acceptance and Paris nothing.
test.each<[Role | 'guest', string, string[]]>([
  [
    'coach',
    'lyon',
    ['OPEN Annuler', 'INVITED Annuler', 'COUNTERED Accepter', 'ACCEPTED Annuler', 'ACCEPTED Marquer joué'],
  ],
  ['club', 'paris', ['OPEN Accepter', 'INVITED Accepter', 'ACCEPTED Annuler', 'ACCEPTED Marquer joué']],
  ['organizer', '', ['OPEN Accepter']],
  ['player', 'paris', []],
  ['guest', '', []],
])('a %s of "%s" is offered %j', async (role, club, offered) => {
  await show(propsOf(role === 'guest' ? undefined : userOf(role, inClub(club))));
  // Walks the board in order and the three names in a fixed order. `toEqual` compares order too,
  // so the expected lists must follow it.
  const shown = BOARD.flatMap(({ status }) =>
    ['Accepter', 'Annuler', 'Marquer joué'].filter(name => buttonOn(status, name)).map(name => `${status} ${name}`),
  );
  expect(shown).toEqual(offered);
});

// A player of Paris gets no row at all, while a player without a club still gets the way to the
// matches to organise.
test.each<[Role, string, string[]]>([
  ['coach', 'paris', ['+ Proposer un match', 'Matchs à organiser']],
  ['player', '', ['Matchs à organiser']],
  ['player', 'paris', []],
])('a %s of "%s" may begin with %j', async (role, club, offered) => {
  const profile = userOf(role, { profile: { age: 30, club_id: club } });
  // The mock from `propsOf` is replaced with undefined for those who may not propose, since the
  // chapter takes the presence of `onPropose` as the permission.
  await show(propsOf(profile, { onOrganize: jest.fn(), ...(!mayPropose(profile) && { onPropose: undefined }) }));
  const all = ['+ Proposer un match', 'Matchs à organiser'];
  expect(all.filter(name => screen.queryByRole('button', { name }))).toEqual(offered);
});

test('a card tells its match, its score and its warning, and each button names that match', async () => {
  const props = propsOf(userOf('coach', inClub('paris')), {
    // A score of 0 must still show as 0%; only undefined hides it.
    getMatchIaScore: id => (id === 'OPEN' ? 0 : undefined),
    getMatchHealthWarning: id => (id === 'OPEN' ? 'Trop loin.' : undefined),
  });
  await show(props);
  expect(screen.getByLabelText(/^OPEN/)).toHaveTextContent(/0%En attente.*Bron · U15 · LoisirTrop loin\./);
  expect(screen.getByLabelText(/^INVITED/)).not.toHaveTextContent(/%|Trop loin/);
  // For Paris these two buttons exist on the ACCEPTED card alone, so a search of the whole screen
  // finds exactly one of each.
  for (const name of ['Annuler', 'Marquer joué']) fireEvent.press(screen.getByRole('button', { name }));
  // Accept is on both OPEN and INVITED, so this search has to stay within one card.
  fireEvent.press(within(screen.getByLabelText(/^OPEN/)).getByRole('button', { name: 'Accepter' }));
  expect(props.onAcceptMatch).toHaveBeenCalledWith(BOARD[0]);
  expect(props.onCancelMatch).toHaveBeenCalledWith(BOARD[3]);
  expect(props.onMarkPlayed).toHaveBeenCalledWith(BOARD[3]);
});

// Four reasons for a list without rows. Only a board that was read and found empty offers to
// propose; loading shows none of the texts, and a failed read shows its error instead of claiming
// that there are no matches.
test.each<[string, Partial<MatchAmicauxChapterProps>, string[]]>([
  ['filtered away', {}, ['Aucun match', 'Aucun résultat pour ces filtres.']],
  ['empty', { matches: [] }, ['Aucun match', 'Proposer']],
  ['loading', { matches: [], loadingMatches: true }, []],
  ['unread', { matches: [], loadError: new Error('Pas de réseau.') }, ['Pas de réseau.']],
])('a board that is %s', async (_, over, texts) => {
  await show(propsOf(undefined, { filteredMatches: [], ...over }));
  const all = ['Aucun match', 'Aucun résultat pour ces filtres.', 'Proposer', 'Pas de réseau.'];
  // An exact match, so the longer label "+ Proposer un match" doesn't count as "Proposer".
  expect(all.filter(text => screen.queryByText(text))).toEqual(texts);
});

test('a player’s chapter starts on the segment that was asked for, and then follows the player', async () => {
  const chapter = (initialSegment: 'tournois' | 'competitions') => (
    <MatchJoueurMatchsChapter
      {...propsOf(userOf('player'))}
      initialSegment={initialSegment}
      tournaments={[]}
      loadingTournaments={false}
      onOpenTournament={jest.fn()}
      onOpenCompetitionSeason={jest.fn()}
      onOpenCompetitionFixture={jest.fn()}
    />
  );
  await showInSession(chapter('tournois'));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Tournois');
  // This heading belongs to the friendlies, so its absence shows that their segment isn't mounted.
  expect(screen.queryByText('Offres · 5')).toBeNull();
  fireEvent.press(screen.getByRole('tab', { name: 'Amicaux' }));
  // The new `initialSegment` must be ignored, because the player has chosen a segment by now.
  screen.rerender(chapter('competitions'));
  expect(screen.getByText('Offres · 5')).toBeOnTheScreen();
});
