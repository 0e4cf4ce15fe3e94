/** The poles that people choose between at launch, and the product lines behind them. */
import { isProStaffRole, type UserRole } from '../roles';
import { type ProductLine, resolveProProductSegmentFromRole } from './productLines';

/** Which of its two shells a club account works in. */
export type ClubShellMode = 'club' | 'president';

/**
 * The type below is derived from this list, so an id added here also needs an entry in POLES to
 * compile.
 */
export const CAROUSEL_SHOWCASE_POLE_ORDER = [
  'joueur',
  'pro_club',
  'president',
  'coach',
  'parent',
  'supporter',
  'sponsor',
  'admin',
] as const;
/**
 * 'sante' is a valid pole but not part of the showcase order.
 */
export type CarouselPole = (typeof CAROUSEL_SHOWCASE_POLE_ORDER)[number] | 'sante';
/** Aliases of the poles. */
export type PoleOrAlias = CarouselPole | 'amateur' | 'pro_player' | 'pro_staff' | 'evenements';

/**
 * 'pro_club' and 'president' share line and role, and differ only in the mode. A pole without a
 * presetRole or mode yields undefined for it.
 */
const POLES: Record<CarouselPole, { line: ProductLine; presetRole?: UserRole; mode?: ClubShellMode }> = {
  joueur: { line: 'amateur', presetRole: 'player' },
  pro_club: { line: 'pro_club', presetRole: 'club', mode: 'club' },
  president: { line: 'pro_club', presetRole: 'club', mode: 'president' },
  coach: { line: 'pro_staff', presetRole: 'coach' },
  parent: { line: 'parent', presetRole: 'parent' },
  supporter: { line: 'supporter' },
  sponsor: { line: 'sponsor', presetRole: 'sponsor' },
  admin: { line: 'pro_club' },
  sante: { line: 'sante' },
};

export const normalizeClubShellMode = (value?: string): ClubShellMode => (value === 'president' ? value : 'club');

/**
 * POLES has no keys for the aliases, so each lookup must pass through here first.
 */
export function normalizeCarouselPole(pole: PoleOrAlias): CarouselPole {
  if (pole === 'amateur' || pole === 'pro_player') return 'joueur';
  if (pole === 'pro_staff') return 'coach';
  return pole === 'evenements' ? 'pro_club' : pole;
}

const poleOf = (pole: PoleOrAlias) => POLES[normalizeCarouselPole(pole)];

export const clubShellModeFromCarouselPole = (pole: PoleOrAlias): ClubShellMode | undefined => poleOf(pole).mode;
export const carouselPoleToProductLine = (pole: PoleOrAlias): ProductLine => poleOf(pole).line;
export const carouselPoleSignupPresetRole = (pole: PoleOrAlias): UserRole | undefined => poleOf(pole).presetRole;

/** The pole to preselect for the state of this device. */
export function productLineToCarouselPole(line?: ProductLine, role?: UserRole, mode?: ClubShellMode): CarouselPole {
  // 'pro' covers several segments, and only the role tells which one applies. Other lines are
  // taken as they are.
  const split = line === 'pro' ? resolveProProductSegmentFromRole(role) : line;
  switch (split) {
    case 'sponsor':
    case 'parent':
    case 'supporter':
    case 'sante':
      return split;
    case 'pro_club':
      // A missing mode counts as 'club'. The pole 'admin' doesn't survive the round trip: its line
      // is 'pro_club', which comes back as the pole 'pro_club'.
      return mode === 'president' ? 'president' : 'pro_club';
    case 'pro_staff':
      return 'coach';
    case 'amateur':
    case 'pro_player':
    case 'homme':
    case 'woman':
      return 'joueur';
    default:
      // Reached without a line, for example. Of the roles only 'parent' still counts here, so a
      // coach without a line gets 'joueur'.
      return role === 'parent' ? 'parent' : 'joueur';
  }
}

/** The role that a sign-up preselects on this line, given the one that was preset before. */
export function reconcileProSignupPreset(line: ProductLine, presetRole?: UserRole): UserRole | undefined {
  // Must stay ahead of the check for a missing preset, since these two lines set their role even
  // when none was chosen. Both ids are role names as well.
  if (line === 'sponsor' || line === 'parent') return line;
  if (!presetRole) return undefined;
  if (line === 'pro_player') return 'player';
  if (line === 'pro_club') return 'club';
  // Keeps a finer choice where it fits: 'agent' on 'pro' stays 'agent', but 'player' on
  // 'pro_staff' becomes 'coach'.
  if (line === 'pro_staff' || line === 'pro') return isProStaffRole(presetRole) ? presetRole : 'coach';
  // The remaining lines clear the earlier preset: 'player' on 'amateur' becomes undefined.
  return undefined;
}
