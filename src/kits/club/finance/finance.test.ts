/*
 * Checks the parts of the club's ledger that need no screen: amounts and summaries, ledger rows,
 * the coverage of the season's dues, name matching and the reading of dates. Entries go through
 * the same mapper as stored records, from one set of raw fields that a case overrides where it
 * needs to. The clock is fixed where the season or the year matters.
 */
import { type ClubFinanceEntry, mapClubFinanceEntry } from '@/core/records/clubFinance';
import { setClock } from '@/core/time';
import { buildCotisationCoverage, defaultCotisationLabel, matchMemberFromName } from './cotisationCoverage';
import {
  buildClubFinanceLedgerRow,
  formatClubFinanceEur,
  resolveClubFinanceSubtitle,
  summarizeClubCotisations,
} from './financeDisplay';
import { parseFinanceDateInput } from './ledgerEntry';

/**
 * By default 50 € of dues on 21 August 2026 at noon, linked to no player; months count from zero,
 * so 7 is August. The overrides are spread last and therefore win.
 */
const entry = (id: string, over: object = {}): ClubFinanceEntry =>
  mapClubFinanceEntry(id, {
    type: 'cotisation',
    amount_eur: 50,
    label: 'Licence',
    category: 'Licence',
    entry_date: new Date(2026, 7, 21, 12),
    ...over,
  });
/**
 * French amounts contain no-break spaces. \s matches those too, so the expected texts can use
 * ordinary ones.
 */
const plain = (text: string) => text.replace(/\s/g, ' ');
/**
 * The ids p0 to p2 follow the order of the names. One name has a typographic apostrophe and two
 * share the letters "du", which the matching cases below rely on.
 */
const players = ['Ana Dupont', 'Bo N’Diaye', 'Cléo Durand'].map((display_name, index) => ({
  uid: `p${index}`,
  display_name,
}));
const keysOf = (rows: readonly { key: string }[]) => rows.map(({ key }) => key);

// Runs after each case, so that a date fixed by one doesn't reach the next.
afterEach(() => setClock());

// Whole amounts lose their decimals, also after rounding: 19.999 becomes 20. A tiny negative must
// come out as 0 without a minus sign.
it.each([
  [0, '0 €'],
  [500.5, '500,50 €'],
  [19.999, '20 €'],
  [2500, '2 500 €'],
  [-0.001, '0 €'],
])('writes %d as %s', (amount, text) => expect(plain(formatClubFinanceEur(amount))).toBe(text));

it('sums up the dues and the ledger', () => {
  // 50 + 50 + 20.25 makes 120.25 from three entries; the cancelled fourth adds neither to the
  // count nor to the sum.
  const dues = [entry('a'), entry('b'), entry('c', { amount_eur: 20.25 }), entry('d', { status: 'cancelled' })];
  expect(plain(summarizeClubCotisations(dues).label)).toBe('3 cotisations · 120,25 € encaissés');
  expect(summarizeClubCotisations([]).label).toBe('Aucune cotisation enregistrée');
  const totals = { recettes_eur: 0, depenses_eur: 5, solde_eur: -5, count: 1 };
  expect(plain(resolveClubFinanceSubtitle(totals))).toBe('1 écriture · solde -5 €');
  expect(resolveClubFinanceSubtitle({ ...totals, count: 0 })).toBe('Cotisations · dépenses · recettes');
});

it('tells receipts from expenses in a row', () => {
  // The name loses its outer spaces. These amounts don't pass through plain, so the no-break space
  // is written out.
  expect(buildClubFinanceLedgerRow(entry('a', { member_name: ' Dupont ' }))).toMatchObject({
    meta: 'Cotisation · Licence · 21 août 2026 · Dupont',
    amountLabel: '+50\u00A0€',
    statusLabel: 'Payé',
  });
  // The amount stays positive in the entry: the type alone puts the minus in front.
  const expense = entry('b', { type: 'depense' });
  expect(buildClubFinanceLedgerRow(expense)).toMatchObject({ amountLabel: '−50\u00A0€', isExpense: true });
});

describe('who has paid this season', () => {
  // 1 September 2026, so the default entry of 21 August lies within the season.
  beforeEach(() => setClock(() => new Date(2026, 8, 1)));
  const cover = (...entries: ClubFinanceEntry[]) => buildCotisationCoverage({ playerMembers: players, entries });

  it('keeps the order of the players, then the payers who are none of them', () => {
    // The unlinked entry is passed first and still comes out last.
    const coverage = cover(entry('x', { member_name: 'Voisin' }), entry('y', { member_uid: 'p1' }));
    expect(keysOf(coverage.paid)).toEqual(['p1', 'x']);
    expect(keysOf(coverage.unrecorded)).toEqual(['p0', 'p2']);
  });

  it('forgets the dues of earlier seasons', () => {
    // 30 June belongs to the season before, so p1 counts as unrecorded again and only x is summed
    // up.
    const coverage = cover(entry('old', { member_uid: 'p1', entry_date: new Date(2026, 5, 30) }), entry('x'));
    expect([coverage.summary.count, keysOf(coverage.paid), keysOf(coverage.unrecorded)]).toEqual([
      1,
      ['x'],
      ['p0', 'p1', 'p2'],
    ]);
  });

  it('shows the largest payment, and among equals the later one in the list', () => {
    // Payments of one player in July 2026, told apart by the day. The hint with 3 July shows that
    // c was kept over b, its equal.
    const by = (id: string, amount_eur: number, day: number) =>
      entry(id, { member_uid: 'p0', amount_eur, entry_date: new Date(2026, 6, day) });
    expect(cover(by('a', 30, 1), by('b', 50, 2), by('c', 50, 3)).paid).toMatchObject([
      { hint: '50\u00A0€ · 3 juil. 2026' },
    ]);
  });

  // "du" occurs in two names, and the first in the players' order wins. The straight apostrophe
  // must find the typographic one, and mere spaces find nobody.
  it.each([
    ['ana dupont', 'p0'],
    ['du', 'p0'],
    ["n'diaye", 'p1'],
    ['durand', 'p2'],
    ['  ', undefined],
    ['Zoé', undefined],
  ])('finds %j', (typed, uid) => expect(matchMemberFromName(typed, players)?.uid).toBe(uid));

  it('names the dues after the year', () => {
    // Replaces the clock that beforeEach has set for this group.
    setClock(() => new Date(2026, 0, 1));
    expect(defaultCotisationLabel(' Martin ')).toBe('Cotisation 2026 — Martin');
    expect(defaultCotisationLabel()).toBe('Cotisation saison 2026');
  });
});

// The part with four digits tells the year, at either end. A day that doesn't exist, such as 30
// February, and a year of two digits are refused.
it.each([
  ['2026-08-21', '2026-8-21'],
  [' 2026 08 21 ', '2026-8-21'],
  ['2026/08/21', '2026-8-21'],
  ['2026.8.1', '2026-8-1'],
  ['21/08/2026', '2026-8-21'],
  ['2026-02-30', undefined],
  ['26-08-21', undefined],
  ['', undefined],
])('reads the date %j', (text, expected) => {
  const date = parseFinanceDateInput(text);
  expect(date && `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`).toBe(expected);
  if (date) expect(date.getHours()).toBe(12);
});
