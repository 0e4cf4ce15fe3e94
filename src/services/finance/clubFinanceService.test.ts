/*
 * Runs the ledger service against the backend that the kit provides. Entries are either planted
 * straight into its records or written through the service, then read back as sums, pages and
 * lists. Reads that have two ways to their result, one by an index and one by sorting and adding
 * on the client, are run both ways and must agree. Injected faults stand for a missing index, a
 * refusal and a lost answer.
 */
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { type ClubFinanceEntry, mapClubFinanceEntry } from '@/core/records/clubFinance';
import { clubFinanceService } from './clubFinanceService';
import { computeClubFinanceTotals, figuresOfEntries, totalsOfFigures } from './ledgerFigures';

const kit = startKit();

const stored = (over = {}) => ({
  club_id: 'lyon',
  type: 'cotisation',
  amount_eur: 20.1,
  label: 'Licence',
  category: 'Licence',
  entry_date: new Date(2026, 2, 1, 12),
  created_by_uid: 'boss',
  created_at: new Date(2026, 2, 1, 12),
  status: 'active',
  deleted_at: null,
  ...over,
});

/**
 * Goes past the service, so neither its checks nor its rounding apply to what is planted.
 */
const store = (id: string, over = {}) => kit.backend.records.set(`club_finance_entries/${id}`, stored(over));

async function signInAsClub() {
  storeClub(kit, 'lyon');
  return kit.signIn('club', inClub('lyon'));
}

/**
 * Four decimals and a padded label, so that a draft shows what `create` normalizes: 12.35 and
 * 'Ballons'.
 */
const draftBy = (created_by_uid: string, over = {}) => ({
  club_id: 'lyon',
  type: 'depense' as const,
  amount_eur: 12.3456,
  label: ' Ballons ',
  created_by_uid,
  ...over,
});

describe('the totals', () => {
  // Through the mapper, as a stored document would come, so an unknown type like 'don' is
  // normalized before it is added up.
  const entry = (type: string, amount_eur: unknown, over = {}): ClubFinanceEntry =>
    mapClubFinanceEntry('e', { type, amount_eur, status: 'active', ...over });

  it('count active entries only, and take unknown types for income', () => {
    const entries = [
      entry('cotisation', 50),
      entry('recette', 20.5),
      entry('don', 4.5),
      entry('depense', 30),
      entry('recette', 100, { status: 'cancelled' }),
      entry('recette', 100, { deleted_at: new Date() }),
    ];
    // 50 + 20.5 + 4.5 = 75 in and 30 out. One entry of 100 is out by its status, the other by
    // `deleted_at` alone.
    expect(computeClubFinanceTotals(entries)).toEqual({ recettes_eur: 75, depenses_eur: 30, solde_eur: 45, count: 4 });
  });

  it('are exact to the cent over thousands of fractions', () => {
    const entries = Array.from({ length: 3000 }, () => entry('cotisation', 0.1));
    // In cents this is 3000 × 10 = 30000 against 30001, which leaves -1 cent. Adding 0.1 as a
    // float 3000 times would drift.
    expect(computeClubFinanceTotals([...entries, entry('depense', 300.01)])).toMatchObject({
      recettes_eur: 300,
      solde_eur: -0.01,
    });
  });

  it.each(['served by the index', 'without the index'])('cover every entry of the club, %s', async how => {
    await signInAsClub();
    // More than the 80 entries that a list holds by default, so a total taken from the list would
    // fall short: 130 × 20.10 = 2613.
    for (let index = 0; index < 130; index++) store(`due-${index}`);
    store('expense', { type: 'depense', amount_eur: 13.05 });
    store('withdrawn', { status: 'cancelled', deleted_at: new Date() });
    store('elsewhere', { club_id: 'paris' });
    if (how === 'without the index') {
      jest.spyOn(console, 'warn').mockImplementation();
      // The sums fail as they do without an index, and the read of all entries that follows gets
      // through.
      kit.backend.faults.query = once('FAILED_PRECONDITION');
    }
    const figures = await clubFinanceService.readFigures('lyon');
    expect(figures.cotisation).toEqual({ count: 130, totalEur: 2613 });
    // 2613 - 13.05 = 2599.95, over 130 + 1 entries. The withdrawn one and the other club's add
    // nothing.
    expect(totalsOfFigures(figures)).toEqual({
      recettes_eur: 2613,
      depenses_eur: 13.05,
      solde_eur: 2599.95,
      count: 131,
    });
  });

  it('are unknown, not zero, when they could not be read', async () => {
    await signInAsClub();
    kit.refuseQuery('club_finance_entries', 'PERMISSION_DENIED');
    // Only a missing index leads to the fallback. Another refusal must reach the caller, or the
    // screen would show a balance of 0.
    await expect(clubFinanceService.readFigures('lyon')).rejects.toThrow('Accès refusé');
  });
});

/** Refuses only the first queries, which are the four sums. */
function once(status: string) {
  // One for each ledger type. A number above the count of types would refuse the fallback's own
  // read too.
  let left = 4;
  return () => (left-- > 0 ? status : undefined);
}

describe('the list', () => {
  it.each(['served by the index', 'without the index'])('comes in pages, the newest first, %s', async how => {
    await signInAsClub();
    for (let day = 1; day <= 7; day++) {
      // Two entries share each date, except d7, so `created_at` has to decide between them. The
      // ids fall from 8 to 2 as the days rise, so sorting by id would give the reverse.
      const entry_date = new Date(2026, 2, Math.ceil(day / 2), 12);
      store(`${9 - day}`, { label: `d${day}`, entry_date, created_at: new Date(2026, 3, day) });
    }
    store('expense', { type: 'depense' });
    store('withdrawn', { status: 'cancelled', deleted_at: new Date() });
    if (how === 'without the index') {
      jest.spyOn(console, 'warn').mockImplementation();
      let asked = 0;
      // Refuses every other query, starting with the first: an indexed attempt fails, and the
      // simpler one after it is answered.
      kit.backend.faults.query = () => (asked++ % 2 === 0 ? 'FAILED_PRECONDITION' : undefined);
    }
    const pages: string[][] = [];
    let page: Awaited<ReturnType<typeof clubFinanceService.readPage>> | undefined = await clubFinanceService.readPage(
      'lyon',
      { type: 'cotisation', size: 3 },
    );
    // The last page has no `next`, which makes `page` undefined and ends the loop.
    while (page) {
      pages.push(page.rows.map(({ label }) => label));
      page = await page.next?.();
    }
    // d2 and d1 have the same date but fall on different pages. A cursor with the date alone would
    // skip d1.
    expect(pages).toEqual([['d7', 'd6', 'd5'], ['d4', 'd3', 'd2'], ['d1']]);
  });
});

describe('an entry', () => {
  it('is stored to the cent, and leaves list and totals when it is withdrawn', async () => {
    const { uid } = await signInAsClub();
    const entry = await clubFinanceService.create(draftBy(uid));
    expect(entry).toMatchObject({ amount_eur: 12.35, label: 'Ballons', category: 'Divers', status: 'active' });
    expect(await clubFinanceService.listByClub('lyon')).toMatchObject([{ id: entry.id }]);

    // Numeric text is taken as an amount, and a blank category goes back to the default instead of
    // being stored empty.
    await clubFinanceService.update(entry.id, { amount_eur: '20.5', category: ' ' });
    expect(await clubFinanceService.listByClub('lyon')).toMatchObject([{ amount_eur: 20.5, category: 'Divers' }]);

    await clubFinanceService.softDelete(entry.id);
    expect(await clubFinanceService.listByClub('lyon')).toEqual([]);
    expect(totalsOfFigures(await clubFinanceService.readFigures('lyon')).count).toBe(0);
    expect(kit.storedIn('club_finance_entries')).toMatchObject([{ status: 'cancelled', label: 'Ballons' }]);

    // Making it active must also clear `deleted_at`, since an entry that keeps one doesn't count
    // as active.
    await clubFinanceService.update(entry.id, { status: 'active' });
    expect(await clubFinanceService.listByClub('lyon')).toHaveLength(1);
  });

  // 0.004 is refused because it rounds to 0, and '12,5' because only a decimal point is read. With
  // -5 and a blank label, the amount is reported, as it is checked first.
  it.each([
    [{ amount_eur: 0.004 }, 'Le montant doit être positif.'],
    [{ amount_eur: -5, label: ' ' }, 'Le montant doit être positif.'],
    [{ amount_eur: '12,5' }, 'Le montant doit être positif.'],
    [{ label: '  ' }, 'Libellé requis.'],
    [{ club_id: '' }, 'Club et auteur requis.'],
  ])('%j is refused: %s', async (over, message) => {
    const { uid } = await signInAsClub();
    await expect(clubFinanceService.create(draftBy(uid, over))).rejects.toThrow(message);
    expect(kit.storedIn('club_finance_entries')).toEqual([]);
  });

  it('is stored once when the answer to the first try was lost', async () => {
    const { uid } = await signInAsClub();
    const records = kit.backend.records;
    kit.failWrite('club_finance_entries');
    await expect(clubFinanceService.create(draftBy(uid))).rejects.toThrow();
    kit.repair();
    // The same input after a failure must end in one document, under the id returned here.
    const { id } = await clubFinanceService.create(draftBy(uid));
    expect(records.list('club_finance_entries').map(each => each.id)).toEqual([id]);
    // The same entry on purpose, a second time.
    await clubFinanceService.create(draftBy(uid));
    expect(records.list('club_finance_entries')).toHaveLength(2);
  });

  it('counts when the first try was stored after all, and then withdrawn', async () => {
    const { uid } = await signInAsClub();
    let tried = '';
    // Notes the path that the service chose for the entry, so that the test can put a document
    // there afterwards.
    kit.backend.faults.write = path => {
      tried = path;
      return 'PERMISSION_DENIED';
    };
    await expect(clubFinanceService.create(draftBy(uid))).rejects.toThrow();
    kit.repair();
    kit.backend.records.set(tried, stored({ status: 'cancelled', deleted_at: new Date() }));
    await clubFinanceService.create(draftBy(uid));
    // The retry meets a withdrawn entry at its own path, so a second document has to be written.
    // Only that one counts, with 12.3456 rounded to 12.35.
    expect((await clubFinanceService.readFigures('lyon')).depense).toEqual({ count: 1, totalEur: 12.35 });
  });
});

it('reads what older versions stored', () => {
  // Without an entry date, the creation date serves. A missing status means active.
  expect(mapClubFinanceEntry('e', { amount_eur: '12.5', created_at: new Date(5) })).toMatchObject({
    type: 'autre',
    amount_eur: 12.5,
    label: 'Sans libellé',
    category: 'Divers',
    entry_date: new Date(5),
    status: 'active',
    deleted_at: null,
  });
  expect(figuresOfEntries([]).cotisation).toEqual({ count: 0, totalEur: 0 });
});
