/*
 * Checks the rules of the pole as plain function calls, without rendering a screen: the health
 * scores, the cockpit's figures and priorities, and the catalogue of sections. `clubWith` makes a
 * club that is empty but for what a test names, and `scoresOf` flattens its health into one row of
 * numbers. The cockpit tests take their health from the same builder, so a change to the scoring
 * can reach them too.
 */
import { teamFromFirestore } from '@/core/records/team';
import {
  buildPresidentCockpitPriorities,
  buildPresidentFinanceSnapshot,
  formatPresidentEur,
} from './cockpit/cockpitRules';
import {
  buildPresidentHealth,
  presidentOverallStatusLabel,
  type ScoredClub,
  toneFromScore,
} from './health/presidentHealth';
import {
  canonicalizePresidentNav,
  PRESIDENT_MENU_ITEMS,
  PRESIDENT_NAV_CATALOG,
  PRESIDENT_PRIMARY_ITEMS,
  presidentTabOf,
  searchPresidentNav,
} from './presidentNav';

/**
 * Empty objects will do, because the scoring reads just the length of these lists. `never[]` fits
 * a list of any type.
 */
const many = (length: number) => Array.from({ length }, () => ({})) as never[];
/**
 * `teams` is given as a number and taken out of `over`, so the spread can't put the number where
 * the records belong. They are made by `teamFromFirestore`, since `shownTeams` gets to see them.
 */
const clubWith = ({ teams = 0, ...over }: { teams?: number } & Partial<Omit<ScoredClub, 'teams'>>): ScoredClub => ({
  club: undefined,
  counts: { members: 0, players: 0 },
  coaches: [],
  events: [],
  todayMatches: [],
  todayTrainings: [],
  pendingMemberships: 0,
  teamsWithoutCoach: 0,
  briefingSummary: '',
  ...over,
  teams: Array.from({ length: teams }, (_, index) => teamFromFirestore(`t${index}`, { name: `U${index}` })),
});
/**
 * Sport, finance, admin, human and growth, then the overall score.
 */
const scoresOf = (club: ScoredClub) => {
  const { axes, overall } = buildPresidentHealth(club);
  return [...axes.map(({ score }) => score), overall];
};

describe('the health of a club', () => {
  // The last two rows reach the limits. Seven pending memberships would give -4 and must give 0.
  // Seven teams, two matches and a training earn 28 and 20, cut to 25 and 15, so sport is 55 + 25
  // + 15 + 5 = 100.
  it.each([
    ['without anything', clubWith({}), [55, 62, 80, 50, 58, 61]],
    [
      'of three teams',
      clubWith({
        teams: 3,
        counts: { members: 20, players: 18 },
        coaches: many(2),
        pendingMemberships: 2,
        teamsWithoutCoach: 1,
        todayMatches: many(1),
        events: many(1),
      }),
      [72, 70, 56, 68, 64, 66],
    ],
    [
      'that is overwhelmed',
      clubWith({ teams: 1, teamsWithoutCoach: 1, pendingMemberships: 7 }),
      [51, 62, 0, 40, 58, 42],
    ],
    [
      'on a great day',
      clubWith({ teams: 7, todayMatches: many(2), todayTrainings: many(1), events: many(3) }),
      [100, 62, 80, 50, 58, 70],
    ],
  ])('%s', (_, club, expected) => expect(scoresOf(club)).toEqual(expected));

  it('says what to do, or how things stand', () => {
    // The three trainings are there to show that they bring no insight, unlike matches.
    const busy = clubWith({ pendingMemberships: 2, teamsWithoutCoach: 1, todayTrainings: many(3) });
    expect(buildPresidentHealth(busy).insights).toEqual([
      '2 adhésions en attente — validez depuis Adhérents.',
      '1 équipe sans coach — affectez le staff.',
    ]);
    expect(buildPresidentHealth(clubWith({ briefingSummary: '2 équipes' })).insights).toEqual(['2 équipes']);
    // Checks that one sentence is left, not its wording, which may change freely.
    expect(buildPresidentHealth(clubWith({})).insights).toHaveLength(1);
  });

  it('has the same limits in its words and its colours', () => {
    // One score on each side of both limits. `map` also passes an index, which `toneFromScore`
    // ignores.
    expect([75, 74, 50, 49].map(toneFromScore)).toEqual(['ok', 'warn', 'warn', 'alert']);
    expect([75, 74, 49].map(presidentOverallStatusLabel)).toEqual([
      'Structure saine',
      'Attention requise',
      'Priorité direction',
    ]);
  });
});

describe('the cockpit', () => {
  // `\s` also matches no-break spaces, so the expected texts can be typed with ordinary ones.
  const plain = (text: string) => text.replace(/\s/g, ' ');

  // Cents show when there are some after rounding: 99.995 becomes 100 without decimals, and -0.001
  // becomes 0 and must lose its minus sign.
  it.each([
    [1234, '1 234 €'],
    [1234.5, '1 234,50 €'],
    [99.995, '100 €'],
    [-0.001, '0 €'],
    [-12.5, '-12,50 €'],
  ])('writes %d as %s', (amount, text) => expect(plain(formatPresidentEur(amount))).toBe(text));

  it('sums up the ledger', () => {
    // With a count of 0 the hint says there is no movement, even though the sums beside it aren't
    // zero.
    const totals = { recettes_eur: 20, depenses_eur: 7.5, solde_eur: 12.5, count: 2 };
    expect(plain(buildPresidentFinanceSnapshot(totals).hint)).toBe('20 € en recettes · 7,50 € en dépenses');
    expect(buildPresidentFinanceSnapshot({ ...totals, count: 0 }).hint).toMatch(/^Aucun mouvement/);
  });

  const health = buildPresidentHealth(clubWith({}));
  // `over` is spread last, and a key set to `undefined` still replaces the 3. The rows with an
  // undefined count depend on that.
  const idsOf = (over: object) =>
    buildPresidentCockpitPriorities({
      health,
      pendingMemberships: 0,
      teamsWithoutCoach: 0,
      matchesToday: 0,
      financeEntryCount: 3,
      ...over,
    }).map(({ id }) => id);

  // An undefined count isn't a count of 0: 0 gives 'finance_empty', while undefined gives nothing,
  // not even 'stable'. The last row fixes the order when several apply at once.
  it.each([
    [{}, ['stable']],
    [{ financeEntryCount: 0 }, ['finance_empty']],
    [{ financeEntryCount: undefined }, []],
    [{ financeEntryCount: undefined, pendingMemberships: 1 }, ['pending_members']],
    [
      { financeEntryCount: 0, pendingMemberships: 3, teamsWithoutCoach: 2, matchesToday: 1 },
      ['pending_members', 'without_coach', 'match_today', 'finance_empty'],
    ],
  ])('with %j puts first %j', (over, expected) => expect(idsOf(over)).toEqual(expected));
});

describe('the sections', () => {
  const idsOf = (items: readonly { id: string }[]) => items.map(({ id }) => id);

  it('are all within reach of a phone', () => {
    // 'menu' is a tab but no section of the catalogue, so it is left out. Both lists are sorted
    // because their orders differ; a section that is missing, or reached twice, fails the
    // comparison.
    const reached = [...idsOf(PRESIDENT_PRIMARY_ITEMS), ...idsOf(PRESIDENT_MENU_ITEMS)].filter(id => id !== 'menu');
    expect(reached.sort()).toEqual(idsOf(PRESIDENT_NAV_CATALOG).sort());
    expect(presidentTabOf('alerts')).toBe('menu');
    expect(presidentTabOf('finance')).toBe('finance');
    expect(canonicalizePresidentNav('menu')).toBe('cockpit');
  });

  // Spaces and capitals around a query don't count, accents do. Hints are searched as well: 'port'
  // finds the teams through "Structure sportive".
  it.each([
    [' FIN ', ['finance']],
    ['club', ['cockpit', 'overview', 'events', 'video', 'settings']],
    ['port', ['sport', 'teams', 'reports']],
    ['événements', ['events']],
    ['xyz', []],
  ])('are found by %j', (query, ids) => expect(idsOf(searchPresidentNav(query))).toEqual(ids));
});
