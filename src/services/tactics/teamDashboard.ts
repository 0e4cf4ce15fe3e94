/** A squad at a glance, before its next match. */
import { round, sum } from '@/core/numbers';
import type { SmartPlayerCardData } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { WellnessByUid } from '@/core/records/wellness';
import { nextEvents } from '../events/comingEvents';
import { getPresentInviteeUids } from '../events/eventRules';
import { buildAiMatchPreparation } from './matchPreparation';
import { buildSmartPlayerCard, type SquadMember } from './playerCards';

export interface TeamTacticsDashboard {
  /** In line order, the goalkeeper first. */
  suggested_xi: SmartPlayerCardData[];
  formation: string;
  in_form: SmartPlayerCardData[];
  fatigued: SmartPlayerCardData[];
  injured: SmartPlayerCardData[];
  suspended: SmartPlayerCardData[];
  at_risk: SmartPlayerCardData[];
  upcoming_match_titles: string[];
  /** In percent, as are the next two. */
  attendance_rate: number;
  morale: number;
  weekly_workload: number;
  ai_alerts: string[];
  tactical_recommendations: string[];
}

export interface DashboardInput {
  members: readonly SquadMember[];
  events: readonly TeamEvent[];
  /**
   * Members with no entry still get a card, built without wellness.
   */
  wellnessByUid?: WellnessByUid;
  captain_uid?: string;
}

/**
 * Stands in twice: for an event that has no invitees, and for the whole rate when no event is
 * coming.
 */
const USUAL_ATTENDANCE = 0.8;
const MOST_SHOWN = 4;

/**
 * The fallback keeps an empty list from dividing 0 by 0, which would put NaN on the dashboard.
 */
const mean = (values: readonly number[], otherwise: number) =>
  values.length === 0 ? otherwise : sum(values) / values.length;

/** Of the invitees only: others may have answered too. */
const attendanceOf = (event: TeamEvent): number =>
  event.invitee_uids.length === 0 ? USUAL_ATTENDANCE : getPresentInviteeUids(event).length / event.invitee_uids.length;

/**
 * The cards are built once and everything about players is picked from them, so one player shows
 * the same figures in each list.
 */
export function buildTeamTacticsDashboard(input: DashboardInput): TeamTacticsDashboard {
  const { members, events, wellnessByUid = {}, captain_uid } = input;
  const players = members.filter(({ role }) => role === 'player');
  // A squad in which nobody has the role of player is shown whole, rather than as an empty
  // dashboard.
  const cards = (players.length > 0 ? players : members).map(member =>
    buildSmartPlayerCard(member, wellnessByUid[member.uid], { is_captain: member.uid === captain_uid }),
  );
  const prep = buildAiMatchPreparation({ cards });
  const upcoming = nextEvents(events);
  // Each event weighs the same, whatever its size: 10 present of 10 and 5 of 20 give (1 + 0.25) /
  // 2, so 0.625 and not 15 / 30.
  const attendance = mean(upcoming.slice(0, 3).map(attendanceOf), USUAL_ATTENDANCE);
  const readiness = cards.map(({ readiness_pct }) => readiness_pct);
  const isIn = (...states: string[]) => cards.filter(({ availability }) => states.includes(availability));

  // Sorting works on a copy, because the lists that follow rely on the order of `cards`. Morale is
  // 70% readiness and 30% attendance: a mean readiness of 80 and an attendance of 0.9 give 56 + 27
  // = 83. Workload falls as readiness rises: 100 gives 0, 50 gives 20 and 0 gives 40. With no
  // members and no events, the fallbacks give a morale of 49 + 24 = 73 and a workload of 0.
  return {
    suggested_xi: prep.starting_xi_uids.flatMap(uid => cards.find(card => card.uid === uid) ?? []),
    formation: prep.formation_recommendation,
    in_form: [...cards].sort((a, b) => b.form - a.form).slice(0, MOST_SHOWN),
    fatigued: isIn('available')
      .filter(({ readiness_pct }) => readiness_pct < 60)
      .slice(0, MOST_SHOWN),
    injured: isIn('out'),
    suspended: cards.filter(({ suspended, availability }) => suspended || availability === 'suspended'),
    at_risk: isIn('doubtful').slice(0, MOST_SHOWN),
    upcoming_match_titles: upcoming.slice(0, MOST_SHOWN).map(({ title }) => title),
    attendance_rate: round(attendance * 100),
    morale: Math.min(100, round(mean(readiness, 70) * 0.7 + attendance * 100 * 0.3)),
    weekly_workload: round(mean(readiness, 100) * -0.4 + 40),
    ai_alerts: [
      ...prep.physical_alerts.slice(0, 3),
      ...(prep.fallback ? ['Conseils à affiner : complétez la forme des joueurs et les résultats'] : []),
    ],
    tactical_recommendations: prep.tactical_suggestions,
  };
}
