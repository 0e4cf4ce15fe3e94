/*
 * Tables of cases for the way from a pole to a product line, the way back, and the role preset at
 * sign-up. The two directions are tested apart because they don't mirror each other: several poles
 * share a line, and the way back also depends on the role and the club mode.
 */
import type { UserRole } from '../roles';
import {
  type CarouselPole,
  type ClubShellMode,
  carouselPoleSignupPresetRole,
  carouselPoleToProductLine,
  clubShellModeFromCarouselPole,
  normalizeClubShellMode,
  type PoleOrAlias,
  productLineToCarouselPole,
  reconcileProSignupPreset,
} from './carouselPoles';
import type { ProductLine } from './productLines';

type Role = UserRole | undefined;

// Columns: pole or alias, product line, preset role, club mode. An alias must give the same row as
// its pole, as 'evenements' does for 'pro_club'.
test.each<[PoleOrAlias, ProductLine, Role, ClubShellMode | undefined]>([
  ['joueur', 'amateur', 'player', undefined],
  ['amateur', 'amateur', 'player', undefined],
  ['pro_player', 'amateur', 'player', undefined],
  ['pro_club', 'pro_club', 'club', 'club'],
  ['evenements', 'pro_club', 'club', 'club'],
  ['president', 'pro_club', 'club', 'president'],
  ['coach', 'pro_staff', 'coach', undefined],
  ['pro_staff', 'pro_staff', 'coach', undefined],
  ['parent', 'parent', 'parent', undefined],
  ['supporter', 'supporter', undefined, undefined],
  ['sponsor', 'sponsor', 'sponsor', undefined],
  ['admin', 'pro_club', undefined, undefined],
  ['sante', 'sante', undefined, undefined],
])('the pole %s leads to %s, presets %s and sets the mode %s', (pole, line, preset, mode) => {
  expect(carouselPoleToProductLine(pole)).toBe(line);
  expect(carouselPoleSignupPresetRole(pole)).toBe(preset);
  expect(clubShellModeFromCarouselPole(pole)).toBe(mode);
});

// The mode matters only once the line comes down to 'pro_club': 'pro_staff' in mode 'president'
// still gives 'coach'. The 'pro' rows are first split by role, so the same line ends at three
// different poles.
test.each<[ProductLine | undefined, Role, ClubShellMode, CarouselPole]>([
  ['sponsor', 'player', 'club', 'sponsor'],
  ['supporter', 'parent', 'club', 'supporter'],
  ['woman', 'parent', 'club', 'joueur'],
  ['pro_club', 'club', 'club', 'pro_club'],
  ['pro_club', 'club', 'president', 'president'],
  ['pro_staff', 'club', 'president', 'coach'],
  ['pro', 'club', 'president', 'president'],
  ['pro', 'organizer', 'club', 'coach'],
  ['pro', undefined, 'club', 'joueur'],
  [undefined, 'parent', 'club', 'parent'],
  [undefined, 'coach', 'club', 'joueur'],
])('on %s as %s in mode %s the pole %s is preselected', (line, role, mode, pole) =>
  expect(productLineToCarouselPole(line, role, mode)).toBe(pole),
);

test("only the exact word opens the president's shell", () => {
  expect(['president', 'President', undefined].map(normalizeClubShellMode)).toEqual(['president', 'club', 'club']);
});

// Columns: line, preset before, preset after. 'sponsor' sets a role even where none was preset,
// while 'pro_staff' leaves it undefined. 'amateur' drops the preset.
test.each<[ProductLine, Role, Role]>([
  ['sponsor', undefined, 'sponsor'],
  ['parent', 'coach', 'parent'],
  ['pro_staff', undefined, undefined],
  ['pro_player', 'club', 'player'],
  ['pro_club', 'coach', 'club'],
  ['pro_staff', 'player', 'coach'],
  ['pro', 'agent', 'agent'],
  ['amateur', 'player', undefined],
])('on %s the preset %s becomes %s', (line, before, after) =>
  expect(reconcileProSignupPreset(line, before)).toBe(after),
);
