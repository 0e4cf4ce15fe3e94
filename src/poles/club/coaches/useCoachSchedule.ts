/*
 * Reads the next events of a set of teams and merges them into one short list of matches and one
 * of trainings.
 */
import type { TeamEvent, TeamEventType } from '@/core/records/teamEvent';
import { useLatest } from '@/core/useLatest';
import { byStart } from '@/services/events/comingEvents';
import { eventLists } from '@/services/events/eventLists';
import { MATCH_EVENT_TYPES, TRAINING_EVENT_TYPES } from '@/services/events/eventRules';

/**
 * Serves as the limit per team and for the merged list. Four from each team are enough, since one
 * team can fill at most all four places: three teams give up to 12 events, sorted and cut to 4.
 */
const MOST_OF_A_KIND = 4;

async function readNext(clubId: string, teamIds: readonly string[], types: readonly TeamEventType[]) {
  const ofTeams = await Promise.all(teamIds.map(id => eventLists.listNextOfTeam(clubId, id, types, MOST_OF_A_KIND)));
  return ofTeams.flat().sort(byStart).slice(0, MOST_OF_A_KIND);
}

export interface CoachSchedule {
  matches: TeamEvent[];
  trainings: TeamEvent[];
}

async function readSchedule(clubId: string | undefined, ...teamIds: string[]): Promise<CoachSchedule> {
  // Without a club there is nothing to ask for, so both lists are empty and no read is made.
  if (!clubId) return { matches: [], trainings: [] };
  const [matches, trainings] = await Promise.all([
    readNext(clubId, teamIds, MATCH_EVENT_TYPES),
    readNext(clubId, teamIds, TRAINING_EVENT_TYPES),
  ]);
  return { matches, trainings };
}

/** The next matches and trainings of these teams. */
export const useCoachSchedule = (clubId: string | undefined, teamIds: readonly string[]) =>
  useLatest(readSchedule, clubId, ...teamIds);
