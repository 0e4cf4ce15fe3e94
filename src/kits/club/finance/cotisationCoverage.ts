/** Which of a club's players have this season's dues in the ledger. One without any is "not recorded", never "unpaid". */
import { type ClubFinanceEntry, isActiveEntry } from '@/core/records/clubFinance';
import { now, startOfSeason } from '@/core/time';
import {
  type ClubCotisationSummary,
  formatClubFinanceEntryDate,
  formatClubFinanceEur,
  summarizeClubCotisations,
} from './financeDisplay';

export interface LedgerPlayer {
  uid: string;
  display_name: string;
}

export interface CotisationCoverageRow {
  /** The player's id, or the entry's when no player is linked to it. */
  key: string;
  name: string;
  status: 'paid' | 'none';
  statusLabel: 'Payé' | 'Non enregistré';
  /**
   * Set on paid rows only.
   */
  amountEur?: number;
  hint: string;
}

/**
 * The two lists are cut to a maximum, the summary isn't: it covers the season's dues in full, so
 * its count can exceed the number of paid rows.
 */
export interface CotisationCoverage {
  summary: ClubCotisationSummary;
  paid: CotisationCoverageRow[];
  unrecorded: CotisationCoverageRow[];
}

/**
 * Counts players and payers without a linked player together; the latter come last and are cut
 * first.
 */
const MOST_PAID = 12;

const paidRow = (key: string, name: string, { amount_eur, entry_date }: ClubFinanceEntry): CotisationCoverageRow => ({
  key,
  name,
  status: 'paid',
  statusLabel: 'Payé',
  amountEur: amount_eur,
  hint: `${formatClubFinanceEur(amount_eur)} · ${formatClubFinanceEntryDate(entry_date)}`,
});

/**
 * Keeps the active dues of this season, then splits them: a linked player gets one row however
 * many payments there are, while an entry without a player gets a row of its own. An entry linked
 * to someone outside playerMembers counts in the summary but has no row, so the caller must pass
 * such payers in as players.
 */
export function buildCotisationCoverage({
  playerMembers,
  entries,
  limitUnrecorded = 8,
}: {
  playerMembers: readonly LedgerPlayer[];
  entries: readonly ClubFinanceEntry[];
  limitUnrecorded?: number;
}): CotisationCoverage {
  /** The largest payment of each player. */
  const byPlayer = new Map<string, ClubFinanceEntry>();
  const unlinked: CotisationCoverageRow[] = [];
  const dues = entries.filter(
    entry => entry.type === 'cotisation' && isActiveEntry(entry) && entry.entry_date >= startOfSeason(),
  );
  // A linked entry is held against the player's best so far, or 0 without one. With 30, 50 and 50
  // in this order, the first 50 replaces 30 and the second replaces the first, since equals give
  // way to the later.
  for (const entry of dues) {
    const { id, member_uid, member_name, label } = entry;
    if (!member_uid) unlinked.push(paidRow(id, member_name?.trim() || label, entry));
    else if (entry.amount_eur >= (byPlayer.get(member_uid)?.amount_eur ?? 0)) byPlayer.set(member_uid, entry);
  }
  // Goes through the players and not the map, so the rows keep the players' order and not that of
  // the payments.
  const paid = playerMembers.flatMap(({ uid, display_name }) => {
    const entry = byPlayer.get(uid);
    return entry ? [paidRow(uid, display_name, entry)] : [];
  });
  // Filtered before it is cut, so the limit counts only players without dues.
  const unrecorded = playerMembers.filter(({ uid }) => !byPlayer.has(uid)).slice(0, limitUnrecorded);
  return {
    summary: summarizeClubCotisations(dues),
    paid: [...paid, ...unlinked].slice(0, MOST_PAID),
    unrecorded: unrecorded.map(({ uid, display_name }) => ({
      key: uid,
      name: display_name,
      status: 'none',
      statusLabel: 'Non enregistré',
      hint: 'Aucune cotisation enregistrée pour cet adhérent',
    })),
  };
}

/** Phones type ’ for '. */
const comparable = (name: string): string => name.trim().toLowerCase().replaceAll('’', "'");

/** The player with this name, else the first whose name contains it. */
export function matchMemberFromName<Player extends LedgerPlayer>(
  name: string,
  players: readonly Player[],
): Player | undefined {
  const typed = comparable(name);
  // Every name contains the empty text, so without this return a blank input would match the first
  // player.
  if (!typed) return undefined;
  return (
    players.find(player => comparable(player.display_name) === typed) ??
    players.find(player => comparable(player.display_name).includes(typed))
  );
}

/**
 * The year is the clock's calendar year, not the one in which the season began. Both forms start
 * with "Cotisation", by which the entry form recognises a label that it may replace.
 */
export function defaultCotisationLabel(name = ''): string {
  const year = now().getFullYear();
  return name.trim() ? `Cotisation ${year} — ${name.trim()}` : `Cotisation saison ${year}`;
}
