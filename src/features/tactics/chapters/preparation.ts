/*
 * Links the chapters with the tactics service: it names the opponent, asks for a preparation and
 * turns one into a plan. Callers use the last two in that order, with the same match for both, so
 * that the plan carries the event and opponent it was prepared for.
 */
import { storedOpponentOf } from '@/core/records/matchFacts';
import type { MatchPreparation, TacticalPlan } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';
import { withSeason } from '../portal/season';

/**
 * The title stands in when no opponent is stored; without a match there is no name.
 */
export const opponentOf = (match: TeamEvent | undefined): string | undefined =>
  match && (storedOpponentOf(match) ?? match.title);

type Squad = Pick<SmartTacticsChapterProps, 'profile' | 'players' | 'events' | 'wellnessByUid'>;

/** The preparation's eleven as a plan for the board. Nothing is stored. */
export const planOf = (
  { profile, players }: Pick<Squad, 'profile' | 'players'>,
  clubId: string,
  match: TeamEvent | undefined,
  prep: MatchPreparation,
): TacticalPlan =>
  smartTacticsService.buildPlanFromPrep({
    prep,
    members: players,
    club_id: clubId,
    created_by: profile.uid,
    event_id: match?.id,
    opponent_name: opponentOf(match),
  });

interface Wish {
  preferred_formation?: string;
  coach_notes?: string;
}

/** Has a match prepared by the server's assistant, or else by the device. */
export async function prepareWithAi(
  { profile, players, events, wellnessByUid }: Squad,
  clubId: string,
  match: TeamEvent | undefined,
  wish: Wish = {},
): Promise<MatchPreparation> {
  // The season's events are awaited first, so the request isn't sent if reading them fails.
  return smartTacticsService.prepareMatchWithAi({
    ...wish,
    club_id: clubId,
    members: players,
    events: await withSeason(profile, events),
    opponent_name: opponentOf(match),
    wellnessByUid,
    event_id: match?.id,
  });
}
