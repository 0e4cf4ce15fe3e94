/** Closes a match report, and carries its goals and assists into the players' season totals: all of them, once. */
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
import {
  aggregateSeasonStats,
  collectMatchSheetPlayerUids,
  seasonDeltaFromMatchSheet,
  tallyLiveActionStats,
} from './matchSheet';

const ALSO_WHEN_LOCKED = { allowWhenReportLocked: true };

type Lines = Record<string, Partial<SeasonStats>>;

function assertCountable(event: TeamEvent): void {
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
 * Returns what was added for each player. The event stores that, and the access rules check each
 * player's write against it.
 */
async function addToTotals(tx: Transaction, eventId: string, lines: Lines): Promise<Record<string, SeasonStats>> {
  const people = await Promise.all(Object.keys(lines).map(uid => readPlayer(tx, uid)));
  const applied_stats: Record<string, SeasonStats> = {};
  for (const { person, card } of people) {
    if (person?.role !== 'player') continue;
    const delta = seasonDeltaFromMatchSheet(lines[person.uid] ?? {});
    applied_stats[person.uid] = delta;
    const counted = ({ season_stats }: UserProfileDetails) => ({
      'profile.season_stats': aggregateSeasonStats(season_stats, delta),
      season_stats_event_id: eventId,
    });
    tx.update(accounts.at(person.uid), { ...counted(person.profile), updated_at: serverTimestamp() });
    // The card grows from its own totals: comparing it with the account would cost the rules a read for each player.
    if (card) tx.update(cards.at(person.uid), counted(card.profile));
  }
  return applied_stats;
}

/** Returns the event, and the players whose totals grew. */
async function countMatch(eventId: string, actor: TeamEventActor, linesOf: (event: TeamEvent) => Lines) {
  if (!getDb()) throw new Error('Événement introuvable');
  let players: string[] = [];
  const change = async (event: TeamEvent, tx: Transaction) => {
    const lines = linesOf(event);
    assertMayCountMatches(actor);
    const applied_stats = await addToTotals(tx, eventId, lines);
    players = Object.keys(applied_stats);
    return { applied_stats, stats_applied_at: serverTimestamp() };
  };
  return { event: await manageEvent(eventId, actor, change, ALSO_WHEN_LOCKED), players };
}

const hasSheet = (event: TeamEvent) => collectMatchSheetPlayerUids(event).length > 0;

/** Where nobody filled in the sheet, the live actions stand in for it. */
async function applyPlayerMatchStatsToSeason(eventId: string, actor: TeamEventActor): Promise<void> {
  const { event, players } = await countMatch(eventId, actor, event => {
    assertCountable(event);
    if (event.player_match_stats && hasSheet(event)) return event.player_match_stats;
    if (!event.live_actions?.length) throw new Error('Aucune feuille de match à appliquer.');
    return tallyLiveActionStats(event.live_actions);
  });
  if (hasSheet(event)) await syncActivities(event, players);
}

async function applyLiveStatsToPlayers(eventId: string, actor: TeamEventActor): Promise<void> {
  await countMatch(eventId, actor, event => {
    if (!event.live_actions?.length) throw new Error('Aucune action live à enregistrer.');
    assertCountable(event);
    return tallyLiveActionStats(event.live_actions);
  });
}

/**
 * Opening a report again takes nothing back from the totals, so closing it a second time adds nothing. Returns whether
 * the totals hold the match.
 */
async function setMatchReportFinalized(eventId: string, finalized: boolean, actor: TeamEventActor): Promise<boolean> {
  const change = () => ({ match_report_finalized_at: finalized ? serverTimestamp() : null });
  const event = await manageEvent(eventId, actor, change, ALSO_WHEN_LOCKED);
  let isCounted = event.stats_applied_at !== undefined;
  if (finalized && !isCounted)
    await bestEffort('[teamEvents] applyPlayerMatchStatsToSeason auto', async () => {
      await applyPlayerMatchStatsToSeason(eventId, actor);
      isCounted = true;
    });
  return isCounted;
}

export const seasonTotals = { setMatchReportFinalized, applyPlayerMatchStatsToSeason, applyLiveStatsToPlayers };
