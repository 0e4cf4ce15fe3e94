/** A club's day in a few lines, from its counts alone. */
import { formatCount } from '@/i18n/format';

export interface ClubAiBriefingInput {
  clubName: string;
  teamsCount: number;
  playersCount: number;
  coachesCount: number;
  pendingMemberships: number;
  /**
   * Ignored while `teamsCount` is 0: creating a team comes before finding its coach.
   */
  teamsWithoutCoach: number;
  openInternalNeeds: number;
  openExternalNeeds: number;
}

interface Advice {
  id: string;
  detail: string;
  /** Higher is more urgent. */
  priority: number;
}

export interface ClubAiPriority extends Advice {
  label: string;
  tab: 'home' | 'matchs';
}

export interface ClubAiSuggestion extends Advice {
  title: string;
  chapter: 'structure' | 'vivier';
  tab?: 'recrutement';
}

export interface ClubAiBriefing {
  headline: string;
  summary: string;
  priorities: ClubAiPriority[];
  suggestions: ClubAiSuggestion[];
}

const MOST_SHOWN = 4;
/**
 * The lowest priority that may reach the headline. Open needs, at 88, just qualify; the permanent
 * match entry, at 60, does not.
 */
const HEADLINE_PRIORITY = 88;

/**
 * Conditions that don't hold leave `false` in the list, which is dropped first. Filtering also
 * makes a new array, so the sort doesn't touch the caller's. Equal priorities keep the order in
 * which they are written.
 */
const mostUrgent = <Item extends Advice>(items: (Item | false)[]): Item[] =>
  items
    .filter(item => item !== false)
    .sort((a, b) => b.priority - a.priority)
    .slice(0, MOST_SHOWN);

/**
 * Creating a team and assigning a coach exclude each other, so at most four entries remain and the
 * limit cuts none. The match entry has no condition, so the list is never empty. `clubOverviewOf`
 * shows its length as the number of actions: an added entry changes that count and perhaps the
 * tone of the status.
 */
const prioritiesOf = (club: ClubAiBriefingInput) =>
  mostUrgent<ClubAiPriority>([
    club.pendingMemberships > 0 && {
      id: 'pending-members',
      label: 'Adhésions',
      detail: `${formatCount(club.pendingMemberships, 'demande')} à valider`,
      tab: 'home',
      priority: 100,
    },
    club.teamsCount === 0 && {
      id: 'create-team',
      label: 'Structure',
      detail: 'Créer la première équipe (catégorie + coach)',
      tab: 'home',
      priority: 98,
    },
    club.teamsCount > 0 &&
      club.teamsWithoutCoach > 0 && {
        id: 'assign-coach',
        label: 'Staff',
        detail: `${formatCount(club.teamsWithoutCoach, 'équipe')} sans coach affecté`,
        tab: 'home',
        priority: 92,
      },
    club.openInternalNeeds > 0 && {
      id: 'bourse-needs',
      label: 'Bourse',
      detail: `${formatCount(club.openInternalNeeds, 'besoin(s) ouvert(s)')} sur le vivier`,
      tab: 'home',
      priority: 88,
    },
    { id: 'matchs', label: 'Matchs', detail: 'Invitations, calendrier et convocations', tab: 'matchs', priority: 60 },
  ]);

/**
 * Here the limit can cut: pending requests (100), a missing coach (92), an open need (88), no
 * players (85) and a published need (70) make five, and the last is lost. The list is never empty
 * either: a club without teams is told to create one, and a club with teams has an open need, no
 * players, or a pool that is ready. The order of writing doesn't matter while the priorities
 * differ.
 */
function suggestionsOf(club: ClubAiBriefingInput) {
  // These three flags keep contradictory advice apart, such as a ready pool beside an open need.
  const hasTeams = club.teamsCount > 0;
  const hasPlayers = club.playersCount > 0;
  const hasNeeds = club.openInternalNeeds > 0;
  return mostUrgent<ClubAiSuggestion>([
    club.pendingMemberships > 0 && {
      id: 'validate-members',
      title: 'Valider les adhésions',
      detail: 'Chaque demande en attente bloque l’accès joueur / parent.',
      priority: 100,
      chapter: 'structure',
    },
    !hasTeams && {
      id: 'first-team',
      title: 'Structurer le club',
      detail: 'Sans équipe, la bourse, les convocations et le calendrier restent vides.',
      priority: 98,
      chapter: 'structure',
    },
    hasTeams &&
      club.teamsWithoutCoach > 0 && {
        id: 'coach-gap',
        title: 'Affecter les coachs manquants',
        detail: 'Une équipe sans coach ne peut pas piloter convocations ni Tactique IA.',
        priority: 92,
        chapter: 'structure',
      },
    hasNeeds && {
      id: 'match-vivier',
      title: 'Matcher le vivier interne',
      detail: 'Équipe B / réserve / catégorie voisine avant toute annonce externe.',
      priority: 88,
      chapter: 'vivier',
    },
    hasTeams &&
      hasPlayers &&
      !hasNeeds && {
        id: 'bourse-ready',
        title: 'Vivier prêt',
        detail: 'Aucun besoin ouvert. Créez un besoin si un poste manque avant le Mercato.',
        priority: 55,
        chapter: 'vivier',
      },
    club.openExternalNeeds > 0 && {
      id: 'external-needs',
      title: 'Besoins publiés entre clubs',
      detail: `${formatCount(club.openExternalNeeds, 'recherche(s) visible(s)')} hors club — après le vivier.`,
      priority: 70,
      chapter: 'vivier',
      tab: 'recrutement',
    },
    hasTeams &&
      !hasPlayers && {
        id: 'invite-players',
        title: 'Inviter des licenciés',
        detail: 'Les équipes existent mais aucun joueur n’est rattaché pour l’instant.',
        priority: 85,
        chapter: 'structure',
      },
  ]);
}

export function buildClubAiBriefing(club: ClubAiBriefingInput): ClubAiBriefing {
  const priorities = prioritiesOf(club);
  // The list is sorted, so the first match is also the most urgent. With 3 requests and no team,
  // the headline speaks of the requests (100), not of the team (98).
  const pressing = priorities.find(({ priority }) => priority >= HEADLINE_PRIORITY);
  const figures = [
    formatCount(club.teamsCount, 'équipe'),
    formatCount(club.playersCount, 'joueur'),
    formatCount(club.coachesCount, 'coach'),
  ];
  // Added only when somebody waits, so a club without requests has three figures rather than a
  // fourth that says zero.
  if (club.pendingMemberships > 0) figures.push(`${formatCount(club.pendingMemberships, 'adhésion')} en attente`);
  return {
    headline: `${club.clubName} · ${pressing?.detail ?? 'vue du jour'}`,
    summary: figures.join(' · '),
    priorities,
    suggestions: suggestionsOf(club),
  };
}
