import { useCallback, useMemo, useState } from 'react';
import type { ClubFinanceEntry } from '@/core/records/clubFinance';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { type RowPage, usePages } from '@/core/usePages';
import { type MemberDues, readMembersDues, readNewestDues } from '@/services/finance/seasonDues';
import { useClubFinance } from '@/services/finance/useClubFinance';
import { useClubWorkspace } from '../workspace/useClubWorkspace';
import { buildCotisationCoverage } from './cotisationCoverage';
import { type ClubFinanceFilter, summarizeCotisationFigures } from './financeDisplay';
import type { LedgerEntryRules } from './ledgerEntry';
import { useLedgerEntryForm } from './useLedgerEntryForm';

const RULES: LedgerEntryRules = {
  namesDues: true,
  clubMissing: 'Liez un club à votre compte pour enregistrer une écriture.',
  labelMissing: 'Indiquez un libellé (ex. Cotisation U15 — Martin).',
  done: 'ajoutée aux comptes.',
};

const NONE: readonly ClubFinanceEntry[] = [];

const readDues = (clubId: string): Promise<RowPage<MemberDues>> => readMembersDues(clubId);

/** Who has paid this season, as far as the club's members have been looked through. */
function useDuesCoverage(clubId: string) {
  const { staffMemberships } = useClubWorkspace();
  const pages = usePages(readDues, clubId);
  const newest = useLatest(readNewestDues, clubId);
  const members = loadedValue(pages);
  const latest = loadedValue(newest);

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
    if (!players || !latest) return undefined;
    const since = noted.after === members ? noted.entries : NONE;
    const found = [...latest, ...since].filter(({ id }) => !players.some(({ entry }) => entry?.id === id));
    // Whoever has paid lately is shown, also from behind the members that were looked through.
    const payers = found.flatMap(({ member_uid: uid, member_name }) =>
      uid && member_name && !players.some(player => player.uid === uid) ? [{ uid, display_name: member_name }] : [],
    );
    return buildCotisationCoverage({
      playerMembers: [...new Map([...payers, ...players].map(player => [player.uid, player])).values()],
      entries: [...players.flatMap(({ entry }) => entry ?? []), ...found],
      limitUnrecorded: players.length,
    });
  }, [players, members, latest, noted]);

  const more = pages.status === 'ready' ? pages.more : undefined;
  const { reload: reloadMembers } = pages;
  const { reload: reloadNewest } = newest;
  return {
    coverage,
    more,
    /** Of the players, the part that has paid; undefined until all of them have been looked through. */
    paidShare: coverage && players?.length && !more ? 1 - coverage.unrecorded.length / players.length : undefined,
    error: loadError(pages) ?? loadError(newest),
    note,
    reload: useCallback(() => Promise.all([reloadMembers(), reloadNewest()]), [reloadMembers, reloadNewest]),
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
