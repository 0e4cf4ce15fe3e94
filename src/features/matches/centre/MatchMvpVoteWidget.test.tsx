/*
 * Checks the vote for the best player from the rows on screen down to the stored votes: who can be
 * chosen, who leads, and what happens when a vote or a read fails. Each test starts with a
 * signed-in player, `me`, who is invited to a stored event. `show` renders the widget for that
 * player, `somebodyVotesFor` adds another person's vote, and the small readers wait for rows in a
 * given state.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { motmVotesService } from '@/services/competitions/motmVotesService';
import { eventOf, storeEvent } from '../../../../tests/events';
import { type Person, startKit } from '../../../../tests/kit';
import { press, showInSession, told } from '../../../../tests/session';
import { MatchMvpVoteWidget } from './MatchMvpVoteWidget';

const kit = startKit();
let me: Person;
beforeEach(async () => {
  me = await kit.signIn('player');
  storeEvent(kit, 'event', { invitee_uids: [me.uid] });
});

/**
 * The uid is the name in lower case, and `somebodyVotesFor` derives it the same way, so a vote for
 * 'Zoé' reaches her row without further set-up.
 */
const lineupOf = (...names: string[]) => ({
  lineup: { formation: '4-3-3', slots: names.map(name => ({ uid: name.toLowerCase(), display_name: name })) },
});
const show = (stored: Record<string, unknown> = lineupOf('Zoé', 'Inès')) =>
  showInSession(<MatchMvpVoteWidget event={eventOf(stored)} currentUid={me.uid} />);

async function somebodyVotesFor(nominee_name: string, nominee_uid = nominee_name.toLowerCase()) {
  const { uid, run } = await kit.phone('player');
  await run(() => motmVotesService.vote({ team_event_id: 'event', voter_uid: uid, nominee_uid, nominee_name }));
}

/**
 * No rows exist while the votes load, so awaiting this also waits for the first read to end.
 */
const rows = async () => (await screen.findAllByRole('radio')).map(row => row.props.accessibilityLabel);
/**
 * Waits for a row that can be pressed, and so for an earlier vote to be done with.
 */
const choose = async (name: RegExp) => fireEvent.press(await screen.findByRole('radio', { name, disabled: false }));
const chosen = (name: string) => screen.findByRole('radio', { name, checked: true, disabled: false });
const leader = () => screen.queryByText(/^MVP ACTUEL/)?.props.children;

// Sam is on the sheet and among the invitees but gets one row, in the place of the sheet. The
// empty sheet entry leaves Inès her line-up name, `gone` has no profile and goes by the uid, and
// the voter isn't offered.
test('the line-up comes first, under the names of the sheet, then the sheet, then the invitees', async () => {
  const invitee = await kit.person('player', { display_name: 'Lina Roux' });
  await show({
    ...lineupOf('Zoé', 'Inès'),
    player_match_stats: { sam: { player_name: 'Sam' }, zoé: { player_name: 'Zoé Petit' }, inès: {} },
    invitee_uids: [me.uid, invitee.uid, 'gone', 'sam'],
  });
  expect(await rows()).toEqual(['Zoé Petit', 'Inès', 'Sam', 'Lina Roux', 'gone'].map(name => `${name}, 0 vote`));
  expect(leader()).toBeUndefined();

  await choose(/Lina/);
  await chosen('Lina Roux, 1 vote');
  expect(kit.storedIn('motm_votes')).toMatchObject([{ nominee_uid: invitee.uid, nominee_name: 'Lina Roux' }]);
});

test('somebody who could only vote for themselves sees nothing', async () => {
  await show({ invitee_uids: [me.uid] });
  expect(screen.queryByText(/VOTE DU MEILLEUR/)).toBeNull();
});

test('a vote counts once however fast the fingers, and a later one replaces it', async () => {
  await somebodyVotesFor('Zoé');
  await show();
  await choose(/Zoé/);
  // Pressed directly and not through `choose`, while the first vote is still being sent: the rows
  // are disabled then, so this press must change nothing.
  fireEvent.press(screen.getByRole('radio', { name: /Inès/ }));
  expect(await chosen('Zoé, 2 votes')).toHaveTextContent('Zoé2 ★');
  expect(leader()).toBe('MVP ACTUEL (2 votes)');

  await choose(/Inès/);
  await chosen('Inès, 1 vote');
  expect(screen.getByRole('radio', { checked: false })).toHaveTextContent('Zoé1 ★');
  expect(leader()).toBe('MVP ACTUEL (1 vote)');
  expect(screen.getAllByText('Inès')).toHaveLength(2); // tied with Zoé, she leads alphabetically
  expect(kit.storedIn('motm_votes').filter(vote => vote.voter_uid === me.uid)).toHaveLength(1);
});

// A vote carries a name written by the voter. For a known uid the line-up's name is shown instead,
// in the row and in the leader's box, hence twice; a vote for an unknown uid makes no leader,
// which leaves the row alone.
test.each(['zoé', 'nobody'])('a stranger’s vote for %s shows no text of their own', async nominee => {
  await somebodyVotesFor('Écris-moi', nominee);
  await show();
  await rows();
  expect(screen.queryByText(/Écris-moi/)).toBeNull();
  expect(screen.getAllByText('Zoé')).toHaveLength(nominee === 'zoé' ? 2 : 1);
});

test('eight candidates are offered at first, and the leader need not be among them', async () => {
  await somebodyVotesFor('L');
  await show(lineupOf(...'ABCDEFGHIJKL'));
  expect(await rows()).toEqual([...'ABCDEFGH'].map(name => `${name}, 0 vote`));
  expect(screen.getByText('L')).toBeOnTheScreen();
});

// After the new mount the list is folded again: the first eight rows plus K, who stands eleventh
// but holds the vote, make nine.
test('the rest of a full line-up can be chosen, and that vote is in sight at the next visit', async () => {
  await show(lineupOf(...'ABCDEFGHIJK'));
  await press('Voir les 11 joueurs');
  await choose(/^K/);
  await chosen('K, 1 vote');
  screen.unmount();
  await show(lineupOf(...'ABCDEFGHIJK'));
  await chosen('K, 1 vote');
  expect(await rows()).toHaveLength(9);
});

test('a vote that the rules refuse is told, and the earlier one stays', async () => {
  await show();
  await choose(/Zoé/);
  await chosen('Zoé, 1 vote');
  // Without the stored event the rules refuse the next vote. The widget still has its own copy of
  // the event, so the rows stay and can be pressed.
  kit.backend.records.delete('team_events/event');
  await choose(/Inès/);
  await told('Vote MVP', expect.stringMatching(/droit|autoris|refus/i));
  await chosen('Zoé, 1 vote');
  expect(kit.storedIn('motm_votes')).toMatchObject([{ nominee_name: 'Zoé' }]);
});

test('votes that can’t be read aren’t taken for none, and leave the rows open', async () => {
  await somebodyVotesFor('Zoé');
  kit.refuseQuery('motm_votes');
  await show();
  // The labels carry no count here: `0 vote` would state something that nobody has read.
  expect(await rows()).toEqual(['Zoé', 'Inès']);
  kit.repair();
  await press('Réessayer');
  await screen.findByRole('radio', { name: 'Zoé, 1 vote' });
  expect(screen.queryByText('Réessayer')).toBeNull();
});

test('a read that fails after a vote is told, and keeps the figures that were shown', async () => {
  await somebodyVotesFor('Zoé');
  await show();
  await rows();
  kit.refuseQuery('motm_votes');
  await choose(/Inès/);
  // Both rows enabled again means that the sending is over. The new vote is stored by then, yet
  // the leader keeps the one vote read earlier, because the read after it failed.
  await waitFor(() => expect(screen.getAllByRole('radio', { disabled: false })).toHaveLength(2));
  expect(kit.storedIn('motm_votes')).toHaveLength(2);
  expect(screen.getByText('Réessayer')).toBeOnTheScreen();
  expect([leader(), kit.dialogs.shown]).toEqual(['MVP ACTUEL (1 vote)', []]);
});
