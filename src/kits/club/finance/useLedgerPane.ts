import { useCallback, useMemo, useState } from 'react';
import type { ClubFinanceEntry } from '@/core/records/clubFinance';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { type RowPage, usePages } from '@/core/usePages';
import { type MemberDues, readMembersDues, readUnlinkedDues } from '@/services/finance/seasonDues';
import { useClubFinance } from '@/services/finance/useClubFinance';
import { useClubWorkspace } from '../workspace/useClubWorkspace';
import { buildCotisationCoverage } from './cotisationCoverage';
import { type ClubFinanceFilter, summarizeCotisationFigures } from './financeDisplay';
import type { LedgerEntryRules } from './ledgerEntry';
import { useLedgerEntryForm } from './useLedgerEntryForm';

const RULES: LedgerEntryRules = {
  dateSeparator: '-',
  namesDues: true,
  clubMissing: 'Liez un club à votre compte pour enregistrer une écriture.',
  labelMissing: 'Indiquez un libellé (ex. Cotisation U15 — Martin).',
  dateInvalid: 'Date invalide (AAAA-MM-JJ).',
  done: 'ajoutée au ledger.',
};

const NONE: readonly ClubFinanceEntry[] = [];

const readDues = (clubId: string): Promise<RowPage<MemberDues>> => readMembersDues(clubId);

/** Who has paid this season, as far as the club's members have been looked through. */
function useDuesCoverage(clubId: string) {
  const { staffMemberships } = useClubWorkspace();
  const pages = usePages(readDues, clubId);
  const unlinked = useLatest(readUnlinkedDues, clubId);
  const members = loadedValue(pages);
  const others = loadedValue(unlinked);

  /** Since the members were read: looking through them again for each payment would cost dozens of reads. */
  const [noted, setNoted] = useState({ after: members, entries: NONE });
  const note = (entry: ClubFinanceEntry) =>
    setNoted(({ after, entries }) => ({
      after: members,
      entries: after === members ? [...entries, entry] : [entry],
    }));

  const players = useMemo(
    () => members?.filter(({ uid }) => !staffMemberships.some(({ player_uid }) => player_uid === uid)),
    [members, staffMemberships],
  );
  const coverage = useMemo(() => {
    if (!players || !others) return undefined;
    const since = noted.after === members ? noted.entries : NONE;
    return buildCotisationCoverage({
      playerMembers: players,
      entries: [...players.flatMap(({ entry }) => entry ?? []), ...others, ...since],
      limitUnrecorded: players.length,
    });
  }, [players, members, others, noted]);

  const more = pages.status === 'ready' ? pages.more : undefined;
  const { reload: reloadMembers } = pages;
  const { reload: reloadOthers } = unlinked;
  return {
    coverage,
    more,
    /** Of the players, the part that has paid; undefined until all of them have been looked through. */
    paidShare: coverage && players?.length && !more ? 1 - coverage.unrecorded.length / players.length : undefined,
    error: loadError(pages) ?? loadError(unlinked),
    note,
    reload: useCallback(() => Promise.all([reloadMembers(), reloadOthers()]), [reloadMembers, reloadOthers]),
  };
}

/** What stands around the entries of the club's ledger: totals over all of them, and this season's dues. */
export function useLedgerPane(clubId: string) {
  const finance = useClubFinance(clubId);
  const dues = useDuesCoverage(clubId);
  const [filter, setFilter] = useState<ClubFinanceFilter>('all');
  /** The list begins anew with it. */
  const [newest, setNewest] = useState<ClubFinanceEntry>();
  const onSaved = (entry: ClubFinanceEntry) => {
    setNewest(entry);
    if (entry.type === 'cotisation') dues.note(entry);
  };
  const form = useLedgerEntryForm({ clubId, create: finance.create, rules: RULES, onSaved });

  const { refresh: refreshTotals, softDelete, seasonDues } = finance;
  const { reload: reloadDues } = dues;
  return {
    totals: finance.totals,
    figures: finance.figures,
    duesSummary: seasonDues && summarizeCotisationFigures(seasonDues),
    dues,
    filter,
    setFilter,
    newest,
    error: finance.error ?? dues.error,
    refresh: useCallback(() => Promise.all([refreshTotals(), reloadDues()]), [refreshTotals, reloadDues]),
    form,
    withdraw: useCallback(
      async ({ id, type }: ClubFinanceEntry) => {
        await softDelete(id);
        if (type === 'cotisation') void reloadDues();
      },
      [softDelete, reloadDues],
    ),
  };
}

export type LedgerPane = ReturnType<typeof useLedgerPane>;
