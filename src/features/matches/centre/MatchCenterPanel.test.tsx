/*
 * Checks the panel through what somebody sees and presses: the featured match, the groups and
 * their counts, where the cards lead, the countdown, the vote and the empty state. `match` places
 * events some minutes from a fixed NOW, `stored` adds a live state, and `show` renders them in a
 * session and hands back readers for the result. The last table renders MatchLiveEventCard alone
 * and reads its text.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { eventOf, inMinutes } from '../../../../tests/events';
import { startKit } from '../../../../tests/kit';
import { button, showInSession } from '../../../../tests/session';
import { MatchCenterPanel } from './MatchCenterPanel';
import { MatchLiveEventCard } from './MatchLiveEventCard';

const kit = startKit();
const NOW = new Date(2026, 2, 14, 15);
beforeEach(() => kit.setTime(NOW));

/**
 * The offset is counted from NOW and not from the running clock, because the rows of the last
 * table are built while the module loads, before beforeEach has set the time.
 */
const match = (title: string, startsIn: number, stored: Record<string, unknown> = {}) => ({
  ...eventOf({ title, event_type: 'friendly', starts_at: inMinutes(startsIn, NOW), ...stored }),
  id: title,
});
const stored = (status: string, state = {}) => ({ live_state: { status, ...state } });

async function show(events: ReturnType<typeof match>[]) {
  const onOpenEvent = jest.fn();
  await showInSession(<MatchCenterPanel events={events} onOpenEvent={onOpenEvent} />);
  /** Where each card leads, from the top. */
  const cards = () => {
    // Pressing adds to one mock per `show`, so a second call of `cards` would also return the ids
    // of the first.
    for (const card of screen.getAllByRole('button')) fireEvent.press(card);
    return onOpenEvent.mock.calls.flat();
  };
  const groups = () => screen.getAllByRole('header', { name: / · / }).map(header => header.props.children);
  return { cards, groups };
}

// The two matches stored as live lie a minute either side of eight hours, 479 and 481 minutes
// after kick-off, and only the first is kept. A stored status outweighs the clock: `finished
// early` is over 30 minutes before its kick-off, and `never started` still counts as coming 20
// minutes after it.
test('the match that began first is featured, and each followed one stands in its group', async () => {
  const { cards, groups } = await show([
    match('tomorrow', 24 * 60),
    match('just begun', -5),
    match('finished early', 30, stored('finished')),
    match('never stopped', -(8 * 60 - 1), stored('live')),
    match('too old', -(8 * 60 + 1), stored('live')),
    match('never started', -20, stored('scheduled')),
    match('over', -3 * 60),
    ...['training', 'meeting', 'other'].map(event_type => match(event_type, -5, { event_type, ...stored('live') })),
  ]);
  expect(groups()).toEqual(['En direct · 2', 'À venir · 2', 'Terminés · 2']);
  // The featured match comes twice, since it also keeps its place in its group.
  expect(cards()).toEqual([
    ...['never stopped', 'never stopped', 'just begun'],
    ...['never started', 'tomorrow', 'over', 'finished early'],
  ]);
  expect(screen.queryByText(/COUP D'ENVOI/)).toBeNull();
});

test('without a live match the next one is counted down to, and tells who comes', async () => {
  // `late_over_10` counts as coming, which makes two with `a`; `d` hasn't answered and is the one
  // still awaited.
  const answers = { invitee_uids: ['a', 'b', 'c', 'd'], rsvps: { a: 'yes', b: 'late_over_10', c: 'no' } };
  await show([match('Derby', 90, { ...answers, ...stored('scheduled', { opponent_name: 'Bron' }) })]);
  expect(screen.getByRole('timer')).toHaveTextContent('01Heures:30Min:00Sec');
  expect(screen.getByText('Derby · vs Bron')).toBeOnTheScreen();
  expect(button(/Ouvrir le hub match/)).toHaveTextContent(
    /^Match \/ convocation.*DerbyKarim0—Bron0Compo à poser2 oui · 1 en attente/,
  );
});

test.each([
  ['a player', 1],
  ['a guest', 0],
])('finished matches alone feature nothing, and offer %s %i vote', async (_who, votes) => {
  if (votes > 0) await kit.signIn('player');
  const { cards } = await show([match('over', -3 * 60, { invitee_uids: ['ines'] })]);
  expect(cards()).toEqual(['over']);
  // The vote's rows appear only once its votes have been read, so this waits for the loading to
  // end.
  if (votes > 0) await screen.findByRole('radio');
  expect(screen.queryAllByText('VOTE DU MEILLEUR JOUEUR (MVP / MOTM)')).toHaveLength(votes);
});

test('with nothing to follow, only those who may create an event are offered to', async () => {
  await show([match('too old', -9 * 60)]);
  expect(screen.getByText('Aucun match à suivre')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();

  const onCreateEvent = jest.fn();
  screen.rerender(<MatchCenterPanel events={[]} onOpenEvent={jest.fn()} onCreateEvent={onCreateEvent} />);
  fireEvent.press(button('Créer un événement'));
  expect(onCreateEvent).toHaveBeenCalledTimes(1);
});

const goal = { type: 'goal', player_uid: 'ines' };

// Without a stored state the card works from the clock and the actions: two goals and an assist
// give 2 — 0, but three actions. A live state without a minute shows none, so the day follows the
// status directly.
test.each([
  [
    match('Derby', -50, stored('halftime', { minute: 45, home_score: 2, away_score: 1, opponent_name: 'Bron' })),
    /^Mi-temps · 45'.*Karim2 — 1BronSans compo0 confirmé · 0 attenteOuvrir le hub →$/,
  ],
  [match('Derby', 0, { live_actions: [goal] }), /^En direct · 0'.*attente1 actionOuvrir/],
  [match('Derby', -5, stored('live')), /^En directsam/],
  [
    match('Derby', -180, { live_actions: [goal, goal, { type: 'assist' }], lineup: { formation: '4-3-3' } }),
    /^Terminé.*2 — 0Adversaire4-3-3.*3 actions/,
  ],
])('card %# tells how its match stands', (event, text) => {
  render(<MatchLiveEventCard event={event} onPress={jest.fn()} />);
  expect(screen.getByRole('button')).toHaveTextContent(text);
});
