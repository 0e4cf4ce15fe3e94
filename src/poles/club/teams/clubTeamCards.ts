/*
 * Turns workspace team rows into finished French texts: one function for a single team, one for
 * the whole list. Both are pure, and missing details are dropped or replaced before the parts are
 * joined.
 */
import { formatCount } from '@/i18n/format';
import type { ClubTeamRow } from '@/kits/club/workspace/clubAggregations';

/**
 * Further coaches are left out without a mark: Ana, Bo and Cy become 'Ana, Bo'.
 */
const MOST_COACHES = 2;

export interface ClubTeamCardMeta {
  title: string;
  /**
   * Empty when neither category nor gender is known.
   */
  metaPrimary: string;
  /**
   * Empty while the team's size is unknown; a known size of 0 still produces a text.
   */
  metaSecondary: string;
  hasCoach: boolean;
  /**
   * Holds 'Sans coach' when there are no names, so check hasCoach before showing it as a list of
   * people.
   */
  coachesLabel: string;
}

export const buildClubTeamCardMeta = (row: ClubTeamRow): ClubTeamCardMeta => ({
  title: row.name.trim() || 'Équipe',
  metaPrimary: [row.category, row.genderLabel].filter(Boolean).join(' · '),
  metaSecondary: row.licensedCount === undefined ? '' : formatCount(row.licensedCount, 'licencié'),
  hasCoach: row.coachNames.length > 0,
  coachesLabel: row.coachNames.slice(0, MOST_COACHES).join(', ') || 'Sans coach',
});

export interface ClubTeamsSummary {
  teamCount: number;
  licensedTotal: number;
  withoutCoach: number;
  subtitle: string;
}

/** `licensedTotal` are the players of the whole club. */
export function summarizeClubTeamsStructure(rows: readonly ClubTeamRow[], licensedTotal: number): ClubTeamsSummary {
  const withoutCoach = rows.filter(({ coachNames }) => coachNames.length === 0).length;
  // With every team coached the last part is false, and the filter drops it together with its
  // separator.
  const parts = [
    formatCount(rows.length, 'équipe'),
    formatCount(licensedTotal, 'licencié'),
    withoutCoach > 0 && `${withoutCoach} sans coach`,
  ];
  return { teamCount: rows.length, licensedTotal, withoutCoach, subtitle: parts.filter(Boolean).join(' · ') };
}
