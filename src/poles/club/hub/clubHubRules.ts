/** What the club's page of identity and settings says and where it leads. */
import type { Club } from '@/core/records/club';
import type { IconName } from '@/design/iconNames';
import type { ClubNavId } from '@/kits/club/clubNav';
import type { ClubBrand } from '@/kits/club/look/clubBrand';

/**
 * Each part is trimmed and dropped when blank, so the separator stands only between two filled
 * parts: ' Lyon ' without a department gives 'Lyon', and two blanks give ''. The defaults stand in
 * for undefined, not for null.
 */
export const formatClubHubLocation = (city = '', department = ''): string =>
  [city.trim(), department.trim()].filter(Boolean).join(' · ');

/**
 * Relies on formatClubHubLocation returning '' for a club without a place, since '' is falsy and
 * lets the general wording take its slot. 'Lyon', 'Rhône' and a verified club give 'Lyon · Rhône ·
 * Club vérifié'.
 */
export const resolveClubHubSubtitle = ({
  city,
  department,
  verified,
}: Pick<Club, 'city' | 'department' | 'verified'>): string =>
  [
    formatClubHubLocation(city, department) || 'Identité & réglages',
    verified ? 'Club vérifié' : 'Club non vérifié',
  ].join(' · ');

/**
 * An undefined source ends at the palette label, as does any value other than 'stored' and 'logo'.
 */
export function resolveClubHubBrandSourceLabel(source?: ClubBrand['source']): string {
  if (source === 'stored') return 'Couleurs enregistrées';
  return source === 'logo' ? 'Issues du logo' : 'Palette Korvel';
}

export interface ClubHubAlert {
  id: 'without_coach' | 'pending_memberships';
  title: string;
  body: string;
  ctaLabel: string;
  nav: ClubNavId;
  tone: 'warn' | 'alert';
}

interface Gaps {
  teamsWithoutCoach: number;
  pendingMemberships: number;
}

/**
 * A count of zero leaves false in the list instead of an alert. With 2 teams and 1 membership the
 * titles read '2 équipes sans coach' and '1 adhésion en attente', in that order.
 */
export function buildClubHubAlerts({ teamsWithoutCoach, pendingMemberships }: Gaps): ClubHubAlert[] {
  const alerts: (ClubHubAlert | false)[] = [
    teamsWithoutCoach > 0 && {
      id: 'without_coach',
      title: `${teamsWithoutCoach} équipe${teamsWithoutCoach > 1 ? 's' : ''} sans coach`,
      body: 'Affectez un coach depuis l’annuaire staff.',
      ctaLabel: 'Coachs',
      nav: 'coaches',
      tone: 'warn',
    },
    pendingMemberships > 0 && {
      id: 'pending_memberships',
      title: `${pendingMemberships} adhésion${pendingMemberships > 1 ? 's' : ''} en attente`,
      body: 'Validez les joueurs depuis l’effectif.',
      ctaLabel: 'Joueurs',
      nav: 'players',
      tone: 'alert',
    },
  ];
  // The explicit comparison lets TypeScript narrow the element type to ClubHubAlert, as the return
  // type needs.
  return alerts.filter(alert => alert !== false);
}

export interface ClubHubSettingsTile {
  nav: ClubNavId;
  label: string;
  hint: string;
  icon: IconName;
}

export const CLUB_HUB_SETTINGS: readonly ClubHubSettingsTile[] = [
  { nav: 'permissions', label: 'Permissions & rôles', hint: 'Accès staff et droits', icon: 'shield' },
  { nav: 'notifications', label: 'Notifications', hint: 'Alertes club et rappels', icon: 'notifications' },
  { nav: 'licenses', label: 'Licences & documents', hint: 'Pièces et dossiers', icon: 'document' },
  { nav: 'finances', label: 'Finances', hint: 'Comptes et mouvements', icon: 'bag' },
  { nav: 'sponsoring', label: 'Sponsoring', hint: 'Partenaires et offres', icon: 'gift' },
  { nav: 'equipment', label: 'Bourse équipements', hint: 'Matériel et échanges', icon: 'shirt' },
  { nav: 'automations', label: 'Automatisations', hint: 'Règles et rappels', icon: 'tune' },
];
