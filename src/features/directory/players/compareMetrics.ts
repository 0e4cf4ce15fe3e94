/*
 * Turns one player into the labelled values of a comparison column. Scores and profile completion
 * become percentages with a share for a bar, and the rest becomes plain text with a dash for what
 * is unknown.
 */
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { computeOpportunityScore } from '@/core/scoring/opportunityScore';
import { playerLevelBadgeFor } from '@/core/scoring/playerLevel';
import { availabilityLabel } from '../playerLabels';

export interface CompareMetric {
  label: string;
  value: string;
  /** For a percentage, from 0 to 1. */
  share?: number;
}

const UNKNOWN = '—';

/**
 * The viewer is needed because the opportunity score is computed for a pair of player and viewer.
 * Every call gives the same labels in the same order, whatever is missing, so two results can be
 * matched by index.
 */
export function metricRows(player: PublicUser, viewer: User): CompareMetric[] {
  const { city, profile } = player;
  const { score, label } = computeOpportunityScore({ player, viewer });
  const { percent } = getProfileCompletion(player);
  const { season_stats: season, highlight_video_urls: videos = [] } = profile;
  // The default replaces undefined, and `||` also replaces an empty string, so both end up as a
  // dash.
  const row = (name: string, value = UNKNOWN) => ({ label: name, value: value || UNKNOWN });
  // Percentages become shares by dividing by 100: a score of 72 gives "72%" and 0.72. Without
  // season stats the row gets undefined and shows a dash, while empty video entries are not
  // counted, so no videos gives "0".
  return [
    { label: 'Opportunity', value: `${score}%`, share: score / 100 },
    row('Bande', label),
    row('Poste', profile.position),
    row('Niveau', profile.level),
    row('Badge', playerLevelBadgeFor(player).label),
    row('Ville', city),
    row('Dispo', availabilityLabel(profile.availability)),
    { label: 'Profil', value: `${percent}%`, share: percent / 100 },
    row('Saison', season && `${season.matches} M · ${season.goals} B · ${season.assists} P`),
    row('Highlights', String(videos.filter(Boolean).length)),
  ];
}
