import { useCallback, useMemo, useState } from 'react';
import type { ClubFinanceEntry } from '@/core/records/clubFinance';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { usePages } from '@/core/usePages';
import { confirm } from '@/platform/dialog';
import { clubFinanceService } from '@/services/finance/clubFinanceService';
import { useClubFinance } from '@/services/finance/useClubFinance';
import { useClubWorkspace } from '../workspace/useClubWorkspace';
import { buildCotisationCoverage } from './cotisationCoverage';
import { type ClubFinanceFilter, formatClubFinanceEur } from './financeDisplay';
import type { LedgerEntryRules } from './ledgerEntry';
import { useLedgerEntryForm } from './useLedgerEntryForm';

/** Few entries at first, so that what follows the list is within reach. */
const PAGES = { size: 20 };

const RULES: LedgerEntryRules = {
  dateSeparator: '-',
  namesDues: true,
  clubMissing: 'Liez un club à votre compte pour enregistrer une écriture.',
  labelMissing: 'Indiquez un libellé (ex. Cotisation U15 — Martin).',
  dateInvalid: 'Date invalide (AAAA-MM-JJ).',
  done: 'ajoutée au ledger.',
};

const readEntries = (clubId: string, filter: ClubFinanceFilter) =>
  clubFinanceService.readPage(clubId, { type: filter === 'all' ? undefined : filter, ...PAGES });

const NONE: readonly ClubFinanceEntry[] = [];

const readDues = (clubId: string) => clubFinanceService.listAllOfType(clubId, 'cotisation');

/** The club's ledger as its pane shows it: totals and dues over all entries, the list page by page. */
export function useLedgerPane(clubId: string) {
  const { players } = useClubWorkspace();
  const finance = useClubFinance(clubId);
  const [filter, setFilter] = useState<ClubFinanceFilter>('all');
  const pages = usePages(readEntries, clubId, filter);
  const dues = useLatest(readDues, clubId);

  // Kept in step here: reading years of dues again after each change would take long, and cost as many reads.
  const readEarlier = loadedValue(dues);
  const [noted, setNoted] = useState({ after: readEarlier, entries: NONE });
  /** Still in the pages that were read: the list from its start would take a reader of its tenth page back there. */
  const [withdrawn, setWithdrawn] = useState<ReadonlySet<string>>(() => new Set());
  const paidDues = useMemo(() => {
    const since = noted.after === readEarlier ? noted.entries : NONE;
    return readEarlier && [...readEarlier, ...since].filter(({ id }) => !withdrawn.has(id));
  }, [readEarlier, noted, withdrawn]);
  const coverage = useMemo(
    () =>
      paidDues &&
      buildCotisationCoverage({ playerMembers: players, entries: paidDues, limitUnrecorded: players.length }),
    [players, paidDues],
  );

  const { reload: reloadPages } = pages;
  const { reload: reloadDues } = dues;
  const { refresh: refreshTotals, softDelete } = finance;
  const refresh = useCallback(
    () => Promise.all([refreshTotals(), reloadPages(), reloadDues()]),
    [refreshTotals, reloadPages, reloadDues],
  );
  const onSaved = (entry: ClubFinanceEntry) => {
    void reloadPages();
    if (entry.type !== 'cotisation') return;
    if (!readEarlier) return void reloadDues(); // the read under way may have passed it already
    setNoted(({ after, entries }) => ({
      after: readEarlier,
      entries: after === readEarlier ? [...entries, entry] : [entry],
    }));
  };
  const form = useLedgerEntryForm({ clubId, create: finance.create, rules: RULES, players, onSaved });

  const listed = loadedValue(pages);
  const entries = useMemo(() => listed?.filter(({ id }) => !withdrawn.has(id)), [listed, withdrawn]);
  const { run } = useCommand();
  const withdraw = useCallback(
    async ({ id, label, amount_eur }: ClubFinanceEntry) => {
      const isSure = await confirm({
        title: 'Supprimer cette écriture ?',
        message: `${label} · ${formatClubFinanceEur(amount_eur)}`,
        confirm: 'Supprimer',
        destructive: true,
      });
      if (!isSure) return;
      await run({ row: id, fallback: 'Suppression impossible.' }, async () => {
        await softDelete(id);
        setWithdrawn(before => new Set(before).add(id));
      });
    },
    [run, softDelete],
  );

  return {
    totals: finance.totals,
    figures: finance.figures,
    players,
    coverage,
    filter,
    setFilter,
    entries,
    more: pages.status === 'ready' ? pages.more : undefined,
    loading: pages.status === 'loading',
    error: finance.error ?? loadError(pages) ?? loadError(dues),
    refresh,
    form,
    withdraw,
  };
}
