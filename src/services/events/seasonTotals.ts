/**
 * Closes a match report, and carries its goals and assists into the players' season totals: all of them, once. A report
 * that is closed again after a correction adds the difference.
 */
import { serverTimestamp, type Transaction } from 'firebase/firestore';
import { accounts, cards } from '@/core/accounts/accountRecords';
import { getDb } from '@/core/backend/documents';
import { unlessRefused } from '@/core/backend/failures';
import { bestEffort } from '@/core/bestEffort';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { SeasonStats, UserProfileDetails } from '@/core/records/userProfile';
import { assertMayCountMatches, type TeamEventActor } from './eventAccess';
import { syncActivities } from './eventActivities';
import { manageEvent } from './eventRecords';
import { isCoachMatchEvent } from './eventRules';
import {
  aggregateSeasonStats,
  collectMatchSheetPlayerUids,
  creditDifference,
  seasonDeltaFromMatchSheet,
  tallyLiveActionStats,
} from './matchSheet';

const ALSO_WHEN_LOCKED = { allowWhenReportLocked: true };

type Lines = Record<string, Partial<SeasonStats>>;

function assertCountable(event: TeamEvent): void {
  if (!isCoachMatchEvent(event)) throw new Error('Seuls les matchs comptent dans les stats de la saison.');
  if (event.stats_applied_at) throw new Error('Les stats ont déjà été appliquées pour cet événement.');
  if (!event.match_report_finalized_at)
    throw new Error('Validez d’abord le rapport de match avant d’appliquer les stats saison.');
}

/** Only players have totals, and checked staff may read nobody else's account. */
async function readPlayer(tx: Transaction, uid: string) {
  const card = await cards.getIn(tx, uid);
  if (card && card.role !== 'player') return {};
  return { card, person: await unlessRefused(accounts.getIn(tx, uid)) };
}

/**
 * Returns what the totals of each player now hold of the match. The event stores that, and the access rules check each
 * player's write against it.
 */
async function addToTotals(tx: Transaction, { id: eventId, applied_stats: earlier = {} }: TeamEvent, lines: Lines) {
  const people = await Promise.all(Object.keys(lines).map(uid => readPlayer(tx, uid)));
  const applied_stats: Record<string, SeasonStats> = {};
  for (const { person, card } of people) {
    if (person?.role !== 'player') continue;
    const credit = seasonDeltaFromMatchSheet(lines[person.uid] ?? {});
    applied_stats[person.uid] = credit;
    const delta = creditDifference(credit, earlier[person.uid]);
    if (Object.values(delta).every(gain => gain === 0)) continue;
    const counted = ({ season_stats }: UserProfileDetails) => ({
      'profile.season_stats': aggregateSeasonStats(season_stats, delta),
      season_stats_event_id: eventId,
    });
    tx.update(accounts.at(person.uid), { ...counted(person.profile), updated_at: serverTimestamp() });
    // The card grows from its own totals: comparing it with the account would cost the rules a read for each player.
    if (card) tx.update(cards.at(person.uid), counted(card.profile));
  }
  return { ...earlier, ...applied_stats };
}

/** Returns the event, and the players whose totals grew. */
async function countMatch(eventId: string, actor: TeamEventActor, linesOf: (event: TeamEvent) => Lines) {
  if (!getDb()) throw new Error('Événement introuvable');
  let players: string[] = [];
  const change = async (event: TeamEvent, tx: Transaction) => {
    const lines = linesOf(event);
    assertMayCountMatches(actor);
    const applied_stats = await addToTotals(tx, event, lines);
    players = Object.keys(applied_stats);
    return { applied_stats, stats_applied_at: serverTimestamp() };
  };
  return { event: await manageEvent(eventId, actor, change, ALSO_WHEN_LOCKED), players };
}

const hasSheet = (event: TeamEvent) => collectMatchSheetPlayerUids(event).length > 0;

/** Where nobody filled in the sheet, the live actions stand in for it. */
function linesOfReport(event: TeamEvent): Lines {
  if (event.player_match_stats && hasSheet(event)) return event.player_match_stats;
  if (!event.live_actions?.length) throw new Error('Aucune feuille de match à appliquer.');
  return tallyLiveActionStats(event.live_actions);
}

async function countReport(eventId: string, actor: TeamEventActor, check?: (event: TeamEvent) => void): Promise<void> {
  const { event, players } = await countMatch(eventId, actor, match => {
    check?.(match);
    return linesOfReport(match);
  });
  if (hasSheet(event)) await syncActivities(event, players);
}

const applyPlayerMatchStatsToSeason = (eventId: string, actor: TeamEventActor): Promise<void> =>
  countReport(eventId, actor, assertCountable);

async function applyLiveStatsToPlayers(eventId: string, actor: TeamEventActor): Promise<void> {
  await countMatch(eventId, actor, event => {
    if (!event.live_actions?.length) throw new Error('Aucune action live à enregistrer.');
    assertCountable(event);
    return tallyLiveActionStats(event.live_actions);
  });
}

/**
 * Opening a report again takes nothing back from the totals; closing it again corrects them. Returns whether the totals
 * hold the match as the report has it.
 */
async function setMatchReportFinalized(eventId: string, finalized: boolean, actor: TeamEventActor): Promise<boolean> {
  const change = () => ({ match_report_finalized_at: finalized ? serverTimestamp() : null });
  const event = await manageEvent(eventId, actor, change, ALSO_WHEN_LOCKED);
  const wasCounted = event.stats_applied_at !== undefined;
  // Nobody can correct totals without knowing what they hold.
  if (!finalized || !isCoachMatchEvent(event) || (wasCounted && !event.applied_stats)) return wasCounted;
  let isCounted = false;
  await bestEffort('[teamEvents] applyPlayerMatchStatsToSeason auto', async () => {
    await countReport(eventId, actor);
    isCounted = true;
  });
  return isCounted;
}

export const seasonTotals = { setMatchReportFinalized, applyPlayerMatchStatsToSeason, applyLiveStatsToPlayers };
