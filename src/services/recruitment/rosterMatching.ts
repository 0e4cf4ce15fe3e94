/** Which of a club's own players could fill a gap in one of its teams. The score is a hint; people decide. */
import type { PublicUser } from '@/core/accounts/publicUser';
import { ROSTER_POSITION_LABELS, type RosterNeed, type RosterPosition } from '@/core/records/rosterBoard';
import type { TeamGenderScope } from '@/core/records/team';
import { suitsCategory } from '@/core/spaces/footballCategories';
import { foldText } from '@/core/text';

export type RosterTier = 'strong' | 'good' | 'possible';

export interface RosterCandidate {
  player_uid: string;
  display_name: string;
  team_id?: string;
  /** The team's name, or else the category. */
  team_label: string;
  category?: string;
  position?: string;
  /**
   * The foot the profile names as strong, not the one the need asks for.
   */
  preferred_foot?: string;
  /** From 50 to 99. */
  score: number;
  /**
   * In the order in which `judge` makes its checks, with drawbacks among them.
   */
  reasons: string[];
  tier: RosterTier;
}

/**
 * Applied after sorting, so the lowest scores are the ones dropped.
 */
export const MAX_CANDIDATES = 12;
/**
 * A different position and a doubtful category still make 40 + 6 + 4 + 5 = 55 and pass; with the
 * wrong foot as well they make 47 and are left out.
 */
const LOWEST_SCORE = 50;
const HIGHEST_SCORE = 99;
/** "DC" and "AT" also occur inside longer words, where they mean nothing. */
const LONGEST_WHOLE_WORD = 3;

const ROSTER_POSITION_ALIASES: Record<RosterPosition, readonly string[]> = {
  goalkeeper: ['gb', 'gardien', 'goal', 'gk', 'goalkeeper'],
  defender: ['dc', 'défenseur', 'cb', 'central', 'defender'],
  fullback: ['dg', 'dd', 'latéral', 'fullback', 'arrière'],
  midfielder: ['mc', 'md', 'mg', 'milieu', 'mid', 'midfielder', 'mdc', 'moc'],
  winger: ['ailier', 'ad', 'ag', 'winger', 'extérieur'],
  forward: ['at', 'attaquant', 'forward', 'av'],
  striker: ['bu', 'buteur', 'striker', '9'],
  other: [],
};

/** Whether `text` holds `part`: short ones as a whole word only. Both are folded. */
function holds(text: string, part: string): boolean {
  // A longer part may sit inside a word, so "milieu" is found in "milieux".
  if (part.length > LONGEST_WHOLE_WORD) return text.includes(part);
  // An empty part is refused here, or text that splits into an empty piece would match it. The
  // split takes anything but a-z and 0-9 as a gap, which is why the text has to be folded first.
  return part !== '' && text.split(/[^a-z0-9]+/).includes(part);
}

/**
 * Looks in both directions: the player's text may contain a known name, as "numero 9" contains
 * "9", or be a longer fragment of one, as "gard" is of "gardien". An empty position matches
 * nothing, since `holds` refuses empty parts.
 */
export function matchesPosition(wanted: RosterPosition, position: string): boolean {
  const own = foldText(position);
  const names = [ROSTER_POSITION_LABELS[wanted] ?? '', ...(ROSTER_POSITION_ALIASES[wanted] ?? [])].map(foldText);
  return names.some(name => holds(own, name) || holds(name, own));
}

/**
 * Two categories with numbers match when these differ by at most 1: U17 and U16 do, U17 and U15
 * don't. Without a number on both sides, one text has to contain the other. An empty text is
 * contained in every other, so `judge` asks for a category before calling this.
 */
export function matchesCategory(wanted: string, category: string): boolean {
  const [needed, own] = [foldText(wanted), foldText(category)];
  if (needed === own) return true;
  const ages = [needed, own].map(text => text.replace(/\D/g, ''));
  if (ages.every(Boolean)) return Math.abs(Number(ages[0]) - Number(ages[1])) <= 1;
  return needed.includes(own) || own.includes(needed);
}

function acceptsFoot(wanted: RosterNeed['preferred_foot'], foot = ''): boolean {
  const own = foldText(foot);
  // A profile that names no foot isn't held against the player: `judge` then adds 6 for a wanted
  // foot instead of taking 8 away.
  if (!own) return true;
  // The single letter has to be the whole text, since a "g" or "d" also occurs inside other words,
  // such as the "d" in "gaucher du pied".
  if (wanted === 'left') return own.includes('gauche') || own.includes('left') || own === 'g';
  if (wanted === 'right') return own.includes('droit') || own.includes('right') || own === 'd';
  return true;
}

/**
 * Starts at 40 and adds points for each check, with a reason the reader sees. A field missing from
 * the profile earns neither points nor a reason, while a filled one that doesn't fit still earns a
 * few, so a known mismatch ranks above a gap for position and category.
 */
function judge(need: RosterNeed, { position, category, level, strong_foot }: PublicUser['profile']) {
  const reasons: string[] = [];
  let score = 40;
  const add = (points: number, reason: string) => {
    score += points;
    reasons.push(reason);
  };
  if (position && matchesPosition(need.position, position)) add(28, 'Poste recherché');
  else if (position) add(6, 'Poste différent — à évaluer');

  if (category && matchesCategory(need.category, category)) add(18, 'Catégorie compatible');
  else if (category) add(4, 'Catégorie à vérifier');

  // Needs a level on both sides; a level that doesn't fit costs nothing and leaves no reason.
  if (need.level && level && foldText(level).includes(foldText(need.level))) add(8, 'Niveau compatible');

  // Without this, a need that accepts either foot would also hand out the 6 points, because
  // `acceptsFoot` says yes to it.
  const wantsFoot = need.preferred_foot !== undefined && need.preferred_foot !== 'any';
  if (!acceptsFoot(need.preferred_foot, strong_foot)) add(-8, 'Pied non prioritaire');
  else if (wantsFoot) add(6, 'Pied compatible');

  add(5, 'Licencié du club');
  // The best possible sum is 105, so a full match is held at 99.
  return { score: Math.min(HIGHEST_SCORE, Math.max(0, score)), reasons };
}

/**
 * 91 is strong, 77 good and 69 possible. The lower end of "possible" is set by LOWEST_SCORE, not
 * here.
 */
function tierOf(score: number): RosterTier {
  if (score >= 85) return 'strong';
  return score >= 70 ? 'good' : 'possible';
}

/** Whether the player may play in a women's or a men's team; a minor's profile names neither. */
export const playsInScope = (scope: TeamGenderScope | undefined, { gender }: PublicUser['profile']): boolean =>
  !(scope === 'men' && gender === 'women') && !(scope === 'women' && gender === 'men');

/** The best first. `teamOf` gives the team in which a player plays now, by user id. */
export function matchPlayersToRosterNeed(
  need: RosterNeed,
  players: readonly PublicUser[],
  teamNames: ReadonlyMap<string, string>,
  teamOf: ReadonlyMap<string, string> = new Map(),
): RosterCandidate[] {
  // Filters first, so that people who can't be suggested are never scored, then cuts the list once
  // it is sorted. Equal scores keep the order of `players`, and that array itself isn't changed by
  // the sort, which works on the filtered copy.
  return players
    .filter(({ role, uid, profile }) => {
      // A profile without a club passes; only a different club rules a player out.
      const isOfOtherClub = Boolean(profile.club_id) && profile.club_id !== need.club_id;
      return (
        role === 'player' &&
        !isOfOtherClub &&
        suitsCategory(profile, need.category) &&
        (!teamOf.has(uid) || teamOf.get(uid) !== need.team_id)
      );
    })
    .map(({ uid, display_name, profile }) => {
      const { score, reasons } = judge(need, profile);
      // Undefined for a player without a known team, whose label then falls back to the category
      // and at last to a fixed text.
      const team_id = teamOf.get(uid);
      return {
        player_uid: uid,
        display_name,
        team_id,
        team_label: (team_id && teamNames.get(team_id)) || profile.category || 'Équipe du club',
        category: profile.category,
        position: profile.position,
        preferred_foot: profile.strong_foot,
        score,
        reasons,
        tier: tierOf(score),
      };
    })
    .filter(({ score }) => score >= LOWEST_SCORE)
    .sort((a, b) => b.score - a.score)
    .slice(0, MAX_CANDIDATES);
}
