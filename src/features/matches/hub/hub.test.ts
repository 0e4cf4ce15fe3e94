/*
 * Checks the pure parts of the match hub: the opponent sheet, the printed match sheet and the list
 * of nominees. Each test builds its events with `eventOf` and overrides only the fields that
 * matter to it. The past matches come from `played`, which dates them relative to `now()`, so that
 * they stay in the past whenever the tests run.
 */
import { eventOf } from '@tests/events';
import { now } from '@/core/time';
import { matchDayPdfService } from './overview/matchDayPdfService';
import { buildOpponentMatchDaySheet } from './overview/opponentSheet';
import { hubNominees } from './stats/hubNominees';

/**
 * One day is 86 400 000 ms, so the default of 7 puts the match a week back. In these fixtures the
 * first score is the club's and the second the opponent's.
 */
const played = (opponent_name: string, home_score: number, away_score: number, daysAgo = 7) =>
  eventOf({
    event_type: 'friendly',
    starts_at: new Date(now().getTime() - daysAgo * 86_400_000),
    live_state: { status: 'finished', home_score, away_score, opponent_name },
  });

// The rows vary where the name is found: padded with spaces, on either side of the title, or
// behind a category prefix and a dash. In the away rows `club_name` tells which side of the title
// is the club itself.
test.each([
  ['a stored name', { live_state: { opponent_name: ' FC Nice ' } }, 'FC Nice', 'H2H récent · 1V 0N 1D (2 matchs)'],
  ['the title', { title: 'Seniors VS FC Nice' }, 'FC Nice', 'H2H récent · 1V 0N 1D (2 matchs)'],
  ['the title of an away match', { title: 'FC Nice vs OL', club_name: 'OL' }, 'FC Nice', '(2 matchs)'],
  ['a title with a dash', { title: 'U15\u00a0: FC Nice – OL', club_name: 'OL' }, 'FC Nice', '(2 matchs)'],
  [
    '"Adversaire", which is no name',
    { title: 'vs', live_state: { opponent_name: 'Adversaire' } },
    'Adversaire',
    'à renseigner',
  ],
])('the opponent comes from %s', (_, stored, opponentName, h2h) => {
  // The 3-0 and the 0-1 give one win and one loss, hence '1V 0N 1D (2 matchs)'. Lyon must stay
  // out, or the count would be 3. The 2-2 against 'Adversaire' is there to prove that the
  // placeholder name collects no history.
  const clubEvents = [
    played('FC Nice', 3, 0),
    played('FC Nice', 0, 1, 14),
    played('Adversaire', 2, 2),
    played('Lyon', 1, 0),
  ];
  const sheet = buildOpponentMatchDaySheet({ event: eventOf(stored), clubEvents });
  expect(sheet).toMatchObject({ opponentName, h2hLabel: expect.stringContaining(h2h) });
});

test('an opponent who conceded a lot is fragile, not prolific', () => {
  // The opponent conceded 4 + 3 + 2 = 9 goals and scored 1, so reading the scores the wrong way
  // round would describe a strong attack instead. Three matches are enough here for a confidence
  // of 'high'.
  const clubEvents = [played('FC Nice', 4, 0), played('FC Nice', 3, 0, 14), played('FC Nice', 2, 1, 21)];
  const { analysis } = buildOpponentMatchDaySheet({ event: eventOf({ title: 'U15 vs FC Nice' }), clubEvents });
  expect(analysis?.weaknesses).toContain('Fragiles dans la surface — attaquez tôt');
  expect([analysis?.strengths, analysis?.data_confidence]).toEqual([['Bloc défensif bien organisé'], 'high']);
});

test('of a team that the club has never met, no strengths are made up', () => {
  // The name is stored on the event itself this time, not in its live state, and the empty history
  // must leave the analysis undefined.
  const sheet = buildOpponentMatchDaySheet({ event: eventOf({ opponent_name: 'Brest' }), clubEvents: [] });
  expect(sheet).toMatchObject({
    opponentName: 'Brest',
    h2hLabel: 'Aucun score passé contre cet adversaire',
    analysis: undefined,
  });
});

test('the printed sheet shows stored text as text, and numbers the bench from 12', () => {
  // One starter and one substitute: the bench number must be 12 even though only number 1 is taken
  // before it.
  const slots = [
    { uid: 'a', display_name: 'Léa <b>', role: 'starter' },
    { uid: 'b', display_name: 'Zoé', role: 'sub' },
  ];
  const html = matchDayPdfService.generateMatchSheetHtml(
    eventOf({ title: '<img src=x onerror=alert(1)>', lineup: { formation: '4-3-3', slots } }),
  );
  expect(html).not.toContain('<img');
  expect(html).toContain('<strong>Léa &lt;b&gt;</strong>');
  expect(html).toMatch(/>12<\/td><td><strong>Zoé/);
  expect(matchDayPdfService.generateMatchSheetHtml(eventOf())).toContain('Aucun titulaire désigné');
});

test('nominees are who came, then the line-up, once each', () => {
  // Lea and Ana said yes and Zoe said no, so Zoe is left out. Ana is also in the line-up and
  // appears once, with the name from her slot. Eva comes last because only the line-up has her.
  const event = eventOf({
    invitee_uids: ['lea', 'zoe', 'ana'],
    rsvps: { lea: 'yes', zoe: 'no', ana: 'yes' },
    lineup: {
      formation: '',
      slots: [
        { uid: 'ana', display_name: 'Ana' },
        { uid: 'eva', display_name: 'Eva' },
      ],
    },
  });
  expect(hubNominees(event)).toEqual([{ uid: 'lea' }, { uid: 'ana', name: 'Ana' }, { uid: 'eva', name: 'Eva' }]);
});
