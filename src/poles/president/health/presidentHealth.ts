/** A club's health in five scores, from the counts of its workspace alone. The ledger plays no part in it. */
import { clamp, round } from '@/core/numbers';
import { shownTeams } from '@/core/records/team';
import { plural } from '@/i18n/format';
import type { ClubOverview } from '@/kits/club/workspace/clubOverview';
import type { PresidentTone } from '@/kits/president/look/presidentTokens';

export type PresidentAxisId = 'sport' | 'finance' | 'admin' | 'human' | 'growth';

/**
 * Built by `axisOf`, which keeps `score` and `tone` in step; one made by hand has to do the same.
 */
export interface PresidentHealthAxis {
  id: PresidentAxisId;
  label: string;
  /** From 0 to 100. */
  score: number;
  tone: PresidentTone;
  summary: string;
}

export interface PresidentHealth {
  overall: number;
  axes: PresidentHealthAxis[];
  /** Never empty. */
  insights: string[];
}

export type ScoredClub = Pick<
  ClubOverview,
  | 'club'
  | 'teams'
  | 'counts'
  | 'coaches'
  | 'events'
  | 'todayMatches'
  | 'todayTrainings'
  | 'pendingMemberships'
  | 'teamsWithoutCoach'
  | 'briefingSummary'
>;

/**
 * Both limits belong to the better tone: 75 is 'ok' and 74 'warn', 50 is 'warn' and 49 'alert'.
 */
export const toneFromScore = (score: number): PresidentTone => {
  if (score >= 75) return 'ok';
  return score >= 50 ? 'warn' : 'alert';
};

const STATUS: Record<PresidentTone, string> = {
  ok: 'Structure saine',
  warn: 'Attention requise',
  alert: 'Priorité direction',
};
export const presidentOverallStatusLabel = (overall: number): string => STATUS[toneFromScore(overall)];

const clampScore = (value: number) => clamp(round(value), 0, 100);
const counted = (count: number, noun: string) => `${count} ${plural(count, noun)}`;

/**
 * Rounds and clamps before choosing the tone, so the colour fits the number on screen: 74.6
 * becomes 75 and is 'ok'.
 */
function axisOf(id: PresidentAxisId, label: string, value: number, summary: string): PresidentHealthAxis {
  const score = clampScore(value);
  return { id, label, score, tone: toneFromScore(score), summary };
}

/**
 * The limits are strict: 5 players give 0, 6 give 6, 20 still give 6 and 21 give 12.
 */
function growthBonus(players: number): number {
  if (players > 20) return 12;
  return players > 5 ? 6 : 0;
}

export function buildPresidentHealth(workspace: ScoredClub): PresidentHealth {
  const { club, events, pendingMemberships, teamsWithoutCoach, briefingSummary } = workspace;
  // Counts the teams `shownTeams` keeps, which may be fewer than the workspace holds.
  const teams = shownTeams(workspace.teams).length;
  const players = workspace.counts.players;
  const coaches = workspace.coaches.length;
  const matches = workspace.todayMatches.length;
  const trainings = workspace.todayTrainings.length;

  // Three teams, one match, an event and a team without coach give 55 + 12 + 8 + 5 - 8 = 72. The
  // team bonus is full at seven teams (28 cut to 25), the day's at two matches (16 cut to 15). The
  // penalty has no cap, so `axisOf` has to clamp.
  const sport =
    55 +
    Math.min(25, 4 * teams) +
    Math.min(15, 8 * matches + 4 * trainings) +
    (events.length > 0 ? 5 : 0) -
    8 * teamsWithoutCoach;
  // Seven pending memberships give 80 - 84 = -4, clamped to 0. A club that isn't there yet counts
  // as not verified.
  const admin = 80 - 12 * pendingMemberships + (club?.verified ? 10 : 0);
  // The coach bonus is full at four coaches: 32 is cut to 30.
  const human = 50 + Math.min(30, 8 * coaches) + (players > 0 ? 12 : 0) - 10 * teamsWithoutCoach;
  // The board draws the axes in this order and the tests read the scores by position. Finance
  // rests on the presence of players alone: 62 without, 70 with.
  const axes = [
    axisOf(
      'sport',
      'Sportif',
      sport,
      teams === 0
        ? 'Aucune équipe structurée.'
        : `${counted(teams, 'équipe')} · ${counted(matches + trainings, 'séance')} aujourd’hui.`,
    ),
    axisOf(
      'finance',
      'Financier',
      62 + (players > 0 ? 8 : 0),
      'Cotisations et dépenses — ouvrez Finances pour le détail.',
    ),
    axisOf(
      'admin',
      'Administratif',
      admin,
      pendingMemberships > 0 ? `${counted(pendingMemberships, 'adhésion')} en attente.` : 'Adhésions à jour.',
    ),
    axisOf(
      'human',
      'Humain',
      human,
      teamsWithoutCoach > 0
        ? `${counted(teamsWithoutCoach, 'équipe')} sans coach.`
        : `${counted(coaches, 'coach')} · ${counted(players, 'licencié')}.`,
    ),
    axisOf(
      'growth',
      'Développement',
      58 + growthBonus(players),
      'Sponsoring & objectifs : ouvrir la section Partenaires.',
    ),
  ];

  // A condition that fails leaves `false` in the list, which the filter removes; the rest keep
  // this order.
  const insights = [
    pendingMemberships > 0 && `${counted(pendingMemberships, 'adhésion')} en attente — validez depuis Adhérents.`,
    teamsWithoutCoach > 0 && `${counted(teamsWithoutCoach, 'équipe')} sans coach — affectez le staff.`,
    matches > 0 && `${counted(matches, 'match')} aujourd’hui — suivez le sportif.`,
  ].filter(insight => insight !== false);
  // The mean is taken over clamped scores, so a collapsed axis weighs as 0 and not less: 51, 62,
  // 0, 40 and 58 give 42.2, shown as 42. Without an insight the briefing stands in, then a fixed
  // sentence, which keeps the list from being empty.
  return {
    overall: clampScore(axes.reduce((sum, { score }) => sum + score, 0) / axes.length),
    axes,
    insights:
      insights.length > 0
        ? insights
        : [briefingSummary || 'Structure stable. Surveillez partenaires et objectifs de saison.'],
  };
}
