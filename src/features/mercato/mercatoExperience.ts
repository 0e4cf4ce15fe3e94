/** How the mercato speaks to each product line, role, audience and player. */
import {
  APP_SPACE_LABELS,
  type AppSpace,
  isFeminineAppSpace,
  isMasculineAppSpace,
  isUnderU13AppSpace,
} from '@/core/lines/appSpaces';
import { isFemalePlayerPresentation, type PlayerSegment } from '@/core/lines/playerSegment';
import type { ProductLine } from '@/core/lines/productLines';
import { getMercatoTabLabel } from '@/core/lines/tabLabels';
import { roleAmong, type UserRole } from '@/core/roles';
import { getUniverseIdentity } from '@/design/brand/universeIdentity';
import type { IconName } from '@/design/iconNames';
import { type Translate, trUnchecked } from '@/i18n/translate';

/** Each is also the mercato's view that the tile opens. */
export type MercatoTileId = 'players' | 'clubs' | 'detections' | 'stages' | 'talent_radar' | 'compare';

/**
 * `title` and `hint` are finished texts, already translated or fallen back, so a tile can be drawn
 * without a lookup.
 */
export interface MercatoQuickTile {
  id: MercatoTileId;
  icon: IconName;
  title: string;
  hint: string;
}

/**
 * A complete set of texts and flags for one viewer. Nothing is optional, so a page can draw it
 * without fallbacks of its own.
 */
export interface MercatoExperienceConfig {
  eyebrow: string;
  screenTitle: string;
  screenSubtitle: string;
  heroTitle: string;
  heroSubtitle: string;
  heroIcon: IconName;
  playersStatLabel: string;
  searchPlaceholder: string;
  postsSectionTitle: string;
  postsEmptyAll: string;
  postsEmptySpace: string;
  postsEmptyFiltered: string;
  fabLabel: string;
  quickTiles: MercatoQuickTile[];
  showFavoritesHeader: boolean;
  showDetectionsHeader: boolean;
  showFavoritesRow: boolean;
  staffRowLabel: string;
  playersSearchHint: string;
}

type Hero = Pick<MercatoExperienceConfig, 'heroTitle' | 'heroSubtitle' | 'heroIcon'>;

/**
 * The inputs after defaults are applied: `role` is never missing here, and `isFemale` and
 * `tabLabel` are worked out once so the helpers below can't disagree on them.
 */
interface Viewer {
  line: ProductLine;
  role: UserRole;
  space: AppSpace;
  isFemale: boolean;
  tabLabel: string;
}

/**
 * 'pro_player' is left out, although it is a pro line, because its texts address the player and
 * not the club.
 */
const isClubSideLine = (line: ProductLine) => line === 'pro' || line === 'pro_club' || line === 'pro_staff';
/**
 * Decides who gets the radar and comparison tiles. A role added to the app doesn't get them until
 * it is listed here.
 */
const scouts = roleAmong('coach', 'agent', 'recruiter', 'club', 'organizer');

/**
 * The first match wins, and the order matters for 'pro': a player there must meet the player
 * branch before `isClubSideLine`, which also accepts that line. A coach on 'pro' passes both
 * player branches and gets the club-side hero.
 */
function heroOf({ line, role, isFemale, tabLabel }: Viewer): Hero {
  if (role === 'player' && (line === 'pro_player' || line === 'pro' || line === 'homme'))
    return {
      heroTitle: 'Opportunités pro',
      heroSubtitle: isFemale
        ? 'Essais, détections et mandats. Offres vérifiées pour joueuses.'
        : 'Essais, détections et mandats. Offres vérifiées niveau R1 à N1.',
      heroIcon: 'briefcase',
    };
  // `isFemale` can hold on either line, since it also depends on the player's segment. A player on
  // 'amateur' shown as female reads "Mercato F" with the people icon, and otherwise "Mercato
  // amateur" with the search icon.
  if (role === 'player' && (line === 'amateur' || line === 'woman'))
    return {
      heroTitle: isFemale ? 'Mercato F' : 'Mercato amateur',
      heroSubtitle: isFemale
        ? 'Annonces clubs locaux et stages. Trouvez votre prochain club.'
        : 'Annonces clubs locaux et stages. Votre saison commence ici.',
      heroIcon: isFemale ? 'people' : 'search',
    };
  if (isClubSideLine(line))
    return {
      heroTitle: tabLabel,
      heroSubtitle: 'Recrutement pro, mandats staff et scouting. Le Mercato de Korvel Pro.',
      heroIcon: 'briefcase',
    };
  // Whoever is left takes the title from the line's own identity, for example a coach on
  // 'amateur'.
  return {
    heroTitle: getUniverseIdentity(line).mercatoLabel,
    heroSubtitle: 'Annonces ciblées, profils vérifiés et candidatures en un tap. Votre saison commence ici.',
    heroIcon: 'search',
  };
}

/**
 * Narrows from role to line to space. Players always return inside the first block, and
 * recruiters, coaches, agents and clubs on the lines after it, so line and space matter only to
 * the remaining roles, such as an organizer.
 */
function roleSubtitle({ line, role, space, isFemale }: Viewer): string {
  if (role === 'player') {
    // Comes before the pro test, so a female player on a pro line reads the women's football text,
    // not the pro one.
    if (isFemale) return 'Parcourez les annonces foot féminin et candidatez en un tap.';
    if (line === 'pro' || line === 'pro_player') return 'Opportunités pro vérifiées. Candidatez depuis votre profil.';
    return 'Parcourez les annonces et candidatez. La publication est réservée aux clubs.';
  }
  if (role === 'recruiter') return 'Scouting, suivi des candidatures et annonces Mercato Pro.';
  if (role === 'coach' || role === 'agent')
    return 'Publiez vos offres, suivez les candidatures et développez votre réseau.';
  if (role === 'club') return 'Recrutez, publiez vos besoins et gérez vos annonces actives.';
  // An organizer on 'pro_club' stops here, whatever the space. On 'amateur' the space decides.
  if (isClubSideLine(line)) return 'Mercato Pro. Recrutement vérifié et réseau clubs.';
  // Age comes before gender: a space that met both tests would read as U7 to U13.
  if (isUnderU13AppSpace(space)) return 'U7 à U13. École de foot et détections poussins.';
  if (isFeminineAppSpace(space)) return 'Annonces et profils filtrés pour le football féminin.';
  if (isMasculineAppSpace(space)) return 'Annonces et profils filtrés pour le football masculin.';
  return 'Espace dédié.';
}

/** A guest, who has no role, reads what a player reads. */
export function getMercatoExperienceConfig(
  productLine: ProductLine,
  role: UserRole | undefined,
  appSpace: AppSpace,
  t?: Translate,
  playerSegment?: PlayerSegment,
): MercatoExperienceConfig {
  // Some of the tiles have no text in any catalog.
  const text = (key: string, fallback: string) => (t ? trUnchecked(t, `mercato.${key}`, fallback) : fallback);
  // Takes the segment as well as the line, so the wording can follow the player and not just the
  // product.
  const isFemale = isFemalePlayerPresentation(playerSegment, productLine);
  // From here on only `shownRole` is used. Reading `role` again would bring back undefined and
  // split a guest's texts from a player's.
  const shownRole = role ?? 'player';
  const tabLabel = getMercatoTabLabel(productLine, shownRole, playerSegment);
  const viewer: Viewer = { line: productLine, role: shownRole, space: appSpace, isFemale, tabLabel };
  const subtitle = roleSubtitle(viewer);
  const spaceLabel = APP_SPACE_LABELS[appSpace];
  // Used three times below: as the tile's title, as the label of the statistic and, in lower case,
  // inside the search hint. Changing it changes all three.
  const players = isFemale ? text('tile.players.woman', 'Joueuses') : text('tile.players', 'Joueurs');

  const tile = (id: MercatoTileId, icon: IconName, title: string, hint: string) => ({ id, icon, title, hint });
  // Built anew on each call, so the push below can't leak staff tiles into another viewer's list.
  // Everybody gets these four, in this order.
  const quickTiles = [
    tile('players', 'people', players, text('tile.playersHint', 'Profils & CV')),
    tile('clubs', 'business', text('tile.clubs', 'Clubs'), text('tile.clubsHint', 'Structures')),
    tile(
      'detections',
      'football',
      text('tile.detections', 'Détections'),
      text('tile.detectionsHint', 'Essais & scouting'),
    ),
    tile('stages', 'calendar', text('tile.stages', 'Stages'), text('tile.stagesHint', 'Camps & stages')),
  ];
  // Appended last, so the shared tiles keep their places: a player sees four tiles, a coach six.
  if (scouts(shownRole))
    quickTiles.push(
      tile(
        'talent_radar',
        'star-four-points',
        text('tile.radar', 'Radar'),
        text('tile.radarHint', 'Talents émergents'),
      ),
      tile('compare', 'tune', text('tile.compare', 'Comparer'), text('tile.compareHint', '2 profils côte à côte')),
    );

  // Only staff have the space's name put before the subtitle. The flags split the same way:
  // players get favourites in the header, the others get detections there and favourites as a row.
  // The search hint is an open sentence, such as "Voir les joueuses correspondant à", that still
  // needs the searched text after it.
  return {
    eyebrow: `${getUniverseIdentity(productLine).accentLabel} · ${tabLabel}`,
    screenTitle: tabLabel,
    screenSubtitle: shownRole === 'player' ? subtitle : `${spaceLabel}. ${subtitle}`,
    ...heroOf(viewer),
    playersStatLabel: players,
    searchPlaceholder: text('search.placeholder', 'Poste, ville, club…'),
    postsSectionTitle: text('posts.section', 'Recrutements populaires'),
    postsEmptyAll: text('posts.empty.all', 'Aucune annonce ouverte pour le moment.'),
    postsEmptySpace: `Aucune annonce ouverte pour ${spaceLabel} pour le moment.`,
    postsEmptyFiltered: text('posts.empty.title', 'Aucune annonce'),
    fabLabel: text('fab.publish', 'Publier une annonce'),
    quickTiles,
    showFavoritesHeader: shownRole === 'player',
    showDetectionsHeader: shownRole !== 'player',
    showFavoritesRow: shownRole !== 'player',
    staffRowLabel: isFemale ? 'Coachs & agents F' : 'Coachs & agents',
    playersSearchHint: `Voir les ${players.toLowerCase()} correspondant à`,
  };
}
