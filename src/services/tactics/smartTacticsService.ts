/**
 * The smart tactics' data: plans and reports of a club's staff, live tags, video analyses, and what is worked out of a
 * squad on the device.
 */

import { limit, orderBy, serverTimestamp, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { storedOpponentOf } from '@/core/records/matchFacts';
import { tacticalPlanFromFirestore, tacticalReportFromFirestore } from '@/core/records/storedTactics';
import type {
  IndividualTrainingPlan,
  MatchPreparation,
  MatchReportPhase,
  TacticalMatchReport,
  TacticalPlan,
  TeamInstructions,
} from '@/core/records/tactics';
import { DEFAULT_TEAM_INSTRUCTIONS } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { WellnessByUid } from '@/core/records/wellness';
import { isValidFormation } from '@/core/tactics/pitchGeometry';
import { now } from '@/core/time';
import { generateCollectiveTraining } from './collectiveTraining';
import { generateIndividualTrainingPlan } from './individualPlan';
import { addLiveTag, listLiveTags, removeLiveTag } from './liveTags';
import { buildMatchAnalyticsFromEvent } from './matchAnalytics';
import { buildAiMatchPreparation } from './matchPreparation';
import { generateMatchReport } from './matchReport';
import { type PreviousResult, previousResultsFromEvents } from './opponentAnalysis';
import { buildSquadCards, type SquadMember } from './playerCards';
import { prepareMatchWithAi } from './prepareMatchWithAi';
import { prepToTacticalPlan } from './tacticalPlan';
import { buildTeamTacticsDashboard, type TeamTacticsDashboard } from './teamDashboard';
import { getVideoJob, markVideoProcessing, queueVideoJob } from './videoJobs';

const plans = new RecordSet('smart_tactics_plans', tacticalPlanFromFirestore);
const reports = new RecordSet('smart_tactics_reports', tacticalReportFromFirestore);

/**
 * Defaults, not ceilings: a caller may ask for more through `max`.
 */
const MAX_PLANS = 20;
const MAX_REPORTS = 10;

/** Last updated first. Rejects if the read fails. */
const listPlans = async (clubId: string, max = MAX_PLANS): Promise<TacticalPlan[]> =>
  clubId ? plans.find(where('club_id', '==', clubId), orderBy('updated_at', 'desc'), limit(max)) : [];

/**
 * The id, the two dates and `archived` are missing on purpose, because `savePlan` sets them.
 */
export interface TacticalPlanDraft
  extends Pick<
    TacticalPlan,
    'club_id' | 'title' | 'opponent_name' | 'event_id' | 'board' | 'strategy_notes' | 'created_by'
  > {
  instructions?: Readonly<TeamInstructions>;
  set_pieces?: unknown[];
}

/** Returns the plan as stored. Without a backend it keeps a local id. */
async function savePlan(draft: TacticalPlanDraft): Promise<TacticalPlan> {
  const { board, instructions = DEFAULT_TEAM_INSTRUCTIONS, set_pieces = [] } = draft;
  // Checked before the backend is looked for, so a bad formation is refused offline as well.
  if (!isValidFormation(board.formation)) throw new Error('Formation invalide');
  // One reading of the clock for both dates, so a new plan shows the same creation and update
  // time. The stored record gets the server's time instead, and a later read may differ slightly
  // from the plan returned here.
  const moment = now();
  const plan = { ...draft, instructions, set_pieces, archived: false, created_at: moment, updated_at: moment };
  // Nothing is written in this case, so `listPlans` won't find the plan later.
  if (!getDb()) return { ...plan, id: `local_${moment.getTime()}` };
  // Firestore by default refuses undefined values, so each optional field becomes null, down to
  // the label of each slot. A new field of the draft has to be added here too, or it will be in
  // the returned plan but not in the stored one.
  const { id } = await plans.add({
    club_id: draft.club_id,
    title: draft.title,
    opponent_name: draft.opponent_name ?? null,
    event_id: draft.event_id ?? null,
    board: {
      formation: board.formation,
      slots: board.slots.map(slot => ({ ...slot, position_label: slot.position_label ?? null })),
      is_custom_formation: board.is_custom_formation ?? null,
    },
    instructions,
    set_pieces,
    strategy_notes: draft.strategy_notes ?? null,
    created_by: draft.created_by,
    archived: false,
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
  return { ...plan, id };
}

/**
 * Just the two fields the query needs, so a whole event fits as well.
 */
type EventOfClub = Pick<TeamEvent, 'id' | 'club_id'>;

/** Newest first. The access rules open a report to its club, so the query names the club as well. */
const listReports = async ({ id, club_id }: EventOfClub, max = MAX_REPORTS): Promise<TacticalMatchReport[]> =>
  id && club_id
    ? reports.find(
        where('club_id', '==', club_id),
        where('event_id', '==', id),
        orderBy('created_at', 'desc'),
        limit(max),
      )
    : [];

/**
 * Resolves without storing when there is no backend, so a caller can't tell from the result
 * whether a record exists.
 */
async function persistReport(report: TacticalMatchReport): Promise<void> {
  if (!getDb()) return;
  // `listReports` searches by club, so a report without one could never be found again.
  if (!report.club_id)
    throw new Error('Ce match n’est rattaché à aucun club : le rapport ne peut pas être enregistré.');
  // The date comes after the spread: the server's time replaces the report's own, and reports from
  // devices with different clocks still sort correctly.
  await reports.add({ ...report, created_at: serverTimestamp() });
}

/**
 * Works on the device alone and sends nothing. Without previous results the opponent is judged
 * from an empty list.
 */
function prepareMatch(
  members: readonly SquadMember[],
  opponent_name?: string,
  preferred_formation?: string,
  wellnessByUid?: WellnessByUid,
  previous_results: readonly PreviousResult[] = [],
): MatchPreparation {
  const cards = buildSquadCards(members, wellnessByUid);
  return buildAiMatchPreparation({ cards, opponent_name, preferred_formation, previous_results });
}

/**
 * Fields are named here because three optional positions in a row are easy to swap.
 * `prepareMatchFromEvents` unpacks them into the order `prepareMatch` expects.
 */
interface MatchContext {
  opponent_name?: string;
  preferred_formation?: string;
  wellnessByUid?: WellnessByUid;
}

/**
 * Works out the opponent's earlier results from the events first. The same name must go to both
 * calls, or the results would belong to another opponent than the one prepared for.
 */
const prepareMatchFromEvents = (
  members: readonly SquadMember[],
  events: readonly TeamEvent[],
  { opponent_name, preferred_formation, wellnessByUid }: MatchContext = {},
): MatchPreparation =>
  prepareMatch(
    members,
    opponent_name,
    preferred_formation,
    wellnessByUid,
    previousResultsFromEvents(events, opponent_name),
  );

/** Without `events`, the match itself is all that is known of the opponent. It isn't stored. */
function generateReport(
  event: TeamEvent,
  phase: MatchReportPhase,
  authorUid: string,
  squad: readonly SquadMember[],
  wellnessByUid?: WellnessByUid,
  events: readonly TeamEvent[] = [],
): TacticalMatchReport {
  // Read from the event, so the report and the search for earlier results agree on the opponent.
  const opponent_name = storedOpponentOf(event);
  // An empty list is treated like a missing one. With other events given, the match itself isn't
  // added to them.
  const known = events.length > 0 ? events : [event];
  // No preferred formation is passed, so the choice is left to the preparation.
  const prep = prepareMatchFromEvents(squad, known, { opponent_name, wellnessByUid });
  return generateMatchReport({ event, phase, author_uid: authorUid, prep });
}

/**
 * The single entry point for the tactics functions. Members that need no adapting are passed on as
 * they are, so their arguments are those of the modules they come from.
 */
export const smartTacticsService = {
  listPlans,
  savePlan,
  listReports,
  persistReport,
  // Turns the positions into the object the builder takes. Swapping members and events in a call
  // is caught by their types.
  buildDashboard: (
    members: readonly SquadMember[],
    events: readonly TeamEvent[],
    wellnessByUid?: WellnessByUid,
  ): TeamTacticsDashboard => buildTeamTacticsDashboard({ members, events, wellnessByUid }),
  buildCards: buildSquadCards,
  prepareMatch,
  prepareMatchFromEvents,
  prepareMatchWithAi,
  buildPlanFromPrep: prepToTacticalPlan,
  generateTraining: generateCollectiveTraining,
  // Takes a player alone and wraps it, so the plan is made with the generator's own defaults.
  generatePlayerPlan: (player: SquadMember): IndividualTrainingPlan => generateIndividualTrainingPlan({ player }),
  generateReport,
  analyticsForEvent: buildMatchAnalyticsFromEvent,
  addLiveTag,
  listLiveTags,
  removeLiveTag,
  queueVideoJob,
  getVideoJob,
  markVideoProcessing,
};
