/** The quick actions on the home panel of each role. */
import type { IconName } from '@/design/iconNames';
import { entryOfRole, type UserRole } from '../roles';
import { isFemalePlayerPresentation, type PlayerSegment } from './playerSegment';
import { isJoueurPoleProductLine, type ProductLine } from './productLines';
import { getMercatoTabLabel } from './tabLabels';

export interface RolePanelAction {
  icon: IconName;
  title: string;
  sub: string;
  /** On a role's first action only. */
  accent?: true;
}
type Actions = readonly RolePanelAction[];

/**
 * The first row gets the accent, so moving another row to the front moves the accent with it. The
 * others lack the key altogether instead of carrying a false value.
 */
const panel = (...rows: [icon: IconName, title: string, sub: string][]): Actions =>
  rows.map(([icon, title, sub], index) => (index === 0 ? { icon, title, sub, accent: true } : { icon, title, sub }));

/**
 * The titles also serve as keys in `rewordings`. Changing "Candidater" here without changing it
 * there would still compile, but the line's text would silently no longer apply.
 */
export const ROLE_PANEL_ACTIONS: Partial<Record<UserRole, Actions>> = {
  player: panel(
    ['document', 'Mon CV en ligne', 'Compléter et publier votre CV foot'],
    ['search', 'Candidater', 'Parcourir les annonces. Sans publication'],
    ['heart', 'Pôle santé', 'Kinés, coach mental, nutrition…'],
    ['calendar', 'Matchs & convocations', 'RSVP et compo'],
  ),
  coach: panel(
    ['calendar', 'Calendrier équipe', 'Convocations & Live Stats'],
    ['car', 'Covoiturage', 'Trajets matchs & entraînements'],
    ['search', 'Recrutement', 'Publier une annonce'],
    ['school', 'Diplômes', 'Statut vérification'],
  ),
  club: panel(
    ['business', 'Annonces club', 'Recrutement & stages'],
    ['car', 'Covoiturage', 'Places vers matchs & détections'],
    ['people', 'Gestion effectif', 'Planning & présences'],
    ['football', 'Détections', 'Journées scouting'],
    ['calendar', 'Stages', 'Camps & stages foot'],
  ),
  agent: panel(
    ['search', 'Repérage', 'Profils joueurs filtrés'],
    ['briefcase', 'Mandats', 'Licence & dossiers'],
    ['handshake', 'Matchs amicaux', 'Réseau clubs'],
  ),
  recruiter: panel(
    ['search', 'Mercato', 'Publier et suivre vos annonces'],
    ['people', 'Scouting', 'Profils joueurs filtrés par critères'],
    ['car', 'Covoiturage', 'Trajets matchs & détections'],
  ),
  organizer: panel(
    ['calendar', 'Événements', 'Détections & calendrier local'],
    ['car', 'Covoiturage', 'Trajets vers tournois & détections'],
    ['football', 'Détections', 'Journées publiques'],
    ['handshake', 'Matchs', 'Rencontres & convocations'],
  ),
  physio: panel(
    ['calendar', 'Agenda RDV', 'Confirmer et gérer les créneaux'],
    ['chat', 'Messagerie patients', 'Suivi blessure & prévention'],
    ['location', 'Cabinet & zone', 'Ville, département, visibilité'],
  ),
  sponsor: panel(
    ['star-four-points', 'Offres sponsors', 'Visibilité & financement'],
    ['business', 'Clubs cibles', 'Territoire local'],
  ),
  supporter: panel(
    ['calendar', 'Matchs', 'Calendrier & live'],
    ['videocam', 'Réels', 'Moments forts foot'],
    ['star-four-points', 'Fil', 'Communauté & actu'],
    ['search', 'Découverte', 'Parcourir les joueurs'],
  ),
};

/**
 * A role without a panel, such as parent, gives an empty list, so callers can map over the result
 * without a check.
 */
export const getRolePanelActions = (role: UserRole | undefined): Actions => entryOfRole(ROLE_PANEL_ACTIONS, role) ?? [];

/** A line's replacement texts for actions, by the action's title. */
function rewordings(
  role: UserRole | undefined,
  line: ProductLine,
  segment?: PlayerSegment,
): Record<string, Partial<RolePanelAction>> {
  // The label comes from the same source as the mercato tab, which keeps the action and the tab
  // named alike. It is used in the two player branches below.
  const mercato = { title: getMercatoTabLabel(line, role, segment) };
  // Has to precede the general players' branch. A woman on amateur satisfies both, and would
  // otherwise keep "Mon CV en ligne" and the general subtitle.
  if (role === 'player' && isFemalePlayerPresentation(segment, line))
    return {
      'Mon CV en ligne': { title: 'Mon CV joueuse' },
      Candidater: { ...mercato, sub: 'Parcourir les annonces foot féminin' },
    };
  // Replaces the title alone, so the subtitle stays. On amateur "Candidater" becomes "Mercato
  // Amateur".
  if (role === 'player' && isJoueurPoleProductLine(line)) return { Candidater: mercato };
  // `pro_player` is left out, so a coach there still reads "Recrutement". Neither key occurs in
  // the player's panel, which therefore stays unchanged on pro_club.
  if (line === 'pro' || line === 'pro_club' || line === 'pro_staff')
    return { Mercato: { title: 'Mercato Pro' }, Recrutement: { title: 'Mercato Pro' } };
  return {};
}

export function getRolePanelActionsForLine(
  role: UserRole | undefined,
  line: ProductLine,
  segment?: PlayerSegment,
): Actions {
  const words = rewordings(role, line, segment);
  // The replacement is spread last so that its fields win, while icon and accent survive because
  // no rewording sets them. An action without a rewording spreads undefined, which adds nothing.
  // Each action is copied, so the shared table keeps its own texts.
  return getRolePanelActions(role).map(action => ({ ...action, ...words[action.title] }));
}
