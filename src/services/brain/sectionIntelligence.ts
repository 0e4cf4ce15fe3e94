/** A headline and up to four pieces of advice for a main tab, from the tab's own counters. No screen uses this yet. */
import { type HealthState, isAlarming } from '@/core/userState/health';
import { formatCount } from '@/i18n/format';
import type { MainTabKey } from '@/navigation/mainTabs';

/**
 * Applied after sorting, so the least urgent pieces are the ones dropped.
 */
const MAX_INSIGHTS = 4;

/** A missing count is 0. */
export interface SectionCounters {
  healthState?: HealthState;
  coachMessage?: string;
  pendingAppointments?: number;
  todayAppointments?: number;
  sponsorLeads?: number;
  activeOffers?: number;
  pendingConvocations?: number;
  liveMatches?: number;
  openMatches?: number;
  mercatoApplications?: number;
  mercatoPosts?: number;
  /** On the screens of staff. */
  staffMode?: boolean;
  globalScore?: number;
  availableRides?: number;
  unreadMessages?: number;
  city?: string;
  progressionLevel?: number;
  streakDays?: number;
  nearbyMatches?: number;
}

export interface SectionIntelligenceInput extends SectionCounters {
  tab: MainTabKey;
}

export interface SectionInsight {
  id: string;
  label: string;
  detail: string;
  /**
   * The higher number comes first. It is compared across the tab's own rows and the shared ones,
   * so a new row must be placed against all of them.
   */
  priority: number;
  tab?: MainTabKey;
}

export interface SectionIntelligence {
  tab: MainTabKey;
  headline: string;
  summary: string;
  /**
   * Points to the first insight, and is missing when there is none.
   */
  primaryAction?: { label: string; insightId: string };
  /** The most urgent first. */
  insights: SectionInsight[];
}

/**
 * A tuple keeps the tables below to one line a row. `buildSectionIntelligence` turns it into a
 * named insight, so the order here and there must agree.
 */
type Row = [id: string, label: string, detail: string, priority: number, tab?: MainTabKey];
/** For a count: no row when it is 0. */
type CountedRow = [id: string, label: string, ending: string, priority: number, tab?: MainTabKey];

/**
 * Returns a list of one row or none, so that callers can spread it without a condition. A missing
 * count takes the default 0 and gives no row.
 */
const counted = (count = 0, [id, label, ending, priority, tab]: CountedRow): Row[] =>
  count > 0 ? [[id, label, formatCount(count, ending), priority, tab]] : [];

/**
 * Each row depends on a count, so a quiet day gives none and the tab falls back on its general
 * headline.
 */
const homeRows = (now: SectionCounters): Row[] => [
  ...counted(now.pendingAppointments, ['physio-pending', 'Cabinet', 'demande(s) de RDV à confirmer', 92]),
  ...counted(now.todayAppointments, ['physio-today', "Aujourd'hui", 'consultation(s) planifiée(s)', 88]),
  ...counted(now.sponsorLeads, ['sponsor-leads', 'Prospects', 'contact(s) à relancer', 86]),
  ...counted(now.activeOffers, ['sponsor-offers', 'Campagnes', 'offre(s) active(s)', 82]),
];

/**
 * Open matches are held back for the injury risk only, while convocations and live matches stay.
 * The advice to rest is added separately in `rowsOf`, for any alarming state.
 */
const matchRows = (now: SectionCounters): Row[] => [
  ...counted(now.pendingConvocations, ['convoc', 'Convocations', 'réponse(s) attendue(s)', 90]),
  ...counted(now.liveMatches, ['live', 'En direct', 'match(s) en cours', 88]),
  ...(now.healthState === 'INJURY_RISK'
    ? []
    : counted(now.openMatches, ['open', 'Matchs ouverts', 'opportunité(s) compatible(s)', 82])),
];

/**
 * The last row needs no count, so this tab has advice even without posts or applications. Staff
 * and players get different wording under the same id "mercato", but different ids for that last
 * row.
 */
const mercatoRows = (now: SectionCounters): Row[] => [
  ...counted(now.mercatoApplications, ['candidates-pending', 'Candidatures', 'candidature(s) à traiter', 92]),
  ...counted(
    now.mercatoPosts,
    now.staffMode
      ? ['mercato', 'Vos annonces', 'annonce(s) publiée(s)', 85]
      : ['mercato', 'Mercato', 'annonce(s) active(s)', 85],
  ),
  now.staffMode
    ? ['scouting', 'Scouting', 'Explorez la base joueurs et affinez vos filtres', 72]
    : ['visibility', 'Visibilité', `Score global ${now.globalScore ?? 0}. Postulez pour progresser`, 70],
];

/**
 * The coach's row is there in any case. An empty message is replaced like a missing one.
 */
const healthRows = (now: SectionCounters): Row[] => [
  ...counted(now.pendingAppointments, ['physio-queue', 'RDV patients', 'demande(s) en attente de validation', 90]),
  ['coach', 'Coach', now.coachMessage || 'Suivez votre plan quotidien.', 80],
];

/**
 * Unread messages lead with 82. Without them the suggested contacts, at 68, move up to become the
 * headline unless a shared row ranks higher.
 */
const messageRows = (now: SectionCounters): Row[] => [
  ...counted(now.unreadMessages, [
    'social',
    'Messages en attente',
    'non lu(s). Répondez pour garder le contact',
    82,
    'messages',
  ]),
  ['social-network', 'Contacts suggérés', 'Personnes recommandées selon vos matchs et votre ville', 68],
];

const feedRows = ({ city }: SectionCounters): Row[] => [
  [
    'feed-local',
    'Fil local',
    city ? `Contenu priorisé près de ${city}` : 'Actualités et sondages triés selon votre profil',
    72,
  ],
];

/**
 * A tab without an entry, such as "famille" or "plus", has no rows of its own but can still show
 * the shared ones from `rowsOf`.
 */
const ROWS: Partial<Record<MainTabKey, (now: SectionCounters) => Row[]>> = {
  home: homeRows,
  matchs: matchRows,
  recrutement: mercatoRows,
  sante: healthRows,
  covoiturage: now => counted(now.availableRides, ['rides', 'Places disponibles', 'trajet(s) à proximité', 88]),
  messages: messageRows,
  feed: feedRows,
  // Missing values read as level 1 and 0 days, so the row is complete for a newcomer.
  profil: ({ progressionLevel = 1, streakDays = 0 }) => [
    ['progress', 'Progression', `Niveau ${progressionLevel} · ${streakDays}j actifs`, 78],
  ],
  reels: () => [['content', 'Contenu', 'Réels filtrés selon votre état et vos objectifs', 65]],
  shop: () => [['gear', 'Équipement', 'Précommandes Korvel et services équipe', 72]],
};

/**
 * Shown only when a tab has no advice at all. Unlike `ROWS` it must name every tab, so a new one
 * does not compile without a headline.
 */
const HEADLINES: Record<MainTabKey, string> = {
  home: 'Cockpit du jour',
  matchs: 'Votre saison',
  recrutement: 'Opportunités',
  covoiturage: 'Trajets équipe',
  sante: 'Bien-être',
  feed: 'Communauté',
  progression: 'Progression',
  reels: 'Réels sportifs',
  famille: 'Famille',
  messages: 'Réseau',
  profil: 'Identité',
  shop: 'Boutique',
  plus: 'Menu',
};

/**
 * Joins the shared rows to those of the tab. The order matters for equal priorities, since the
 * later sort is stable: on the feed, "feed-local" and "geo-match" both have 72 and the tab's own
 * row comes first.
 */
function rowsOf({ tab, ...now }: SectionIntelligenceInput): Row[] {
  // At 95 it stands above every other row, whose highest priority is 92, so an alarming state
  // takes over the headline of any tab.
  const rest: Row[] =
    now.healthState && isAlarming(now.healthState)
      ? [['health-rest', 'Récupération', now.coachMessage || 'Charge élevée. Adaptez votre activité.', 95, 'home']]
      : [];
  const nearby = counted(now.nearbyMatches, ['geo-match', 'Proximité', 'match(s) près de vous', 72, 'matchs']);
  // The match tab leaves out the pointer to nearby matches, which leads to that same tab.
  return [...rest, ...(ROWS[tab]?.(now) ?? []), ...(tab === 'matchs' ? [] : nearby)];
}

export function buildSectionIntelligence(input: SectionIntelligenceInput): SectionIntelligence {
  const { tab } = input;
  // With all four counters of the home tab set, their priorities 92 to 82 fill the list and a
  // nearby match at 72 is cut.
  const insights = rowsOf(input)
    .map(([id, label, detail, priority, to]): SectionInsight => ({ id, label, detail, priority, tab: to }))
    .sort((a, b) => b.priority - a.priority)
    .slice(0, MAX_INSIGHTS);
  // Undefined when no row applies. Headline, summary and action all derive from this one insight,
  // so they cannot contradict each other.
  const [top] = insights;
  return {
    tab,
    headline: top?.label ?? HEADLINES[tab],
    summary: top?.detail ?? 'Cette page s’adapte à votre activité.',
    primaryAction: top && { label: 'Voir', insightId: top.id },
    insights,
  };
}

/** Each id once, at its first place. */
export const prioritizeModules = <Id extends string>(ids: readonly Id[]): Id[] => [...new Set(ids)];
