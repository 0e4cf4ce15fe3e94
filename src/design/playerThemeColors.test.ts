/*
 * Walks the path from a club's record to the colours a player sees: the last table turns records
 * into brand colours, and the first two combine such colours with a player's preferences. Expected
 * rows in the first table are partial, so they name just the fields that a case is about.
 */
import type { PlayerThemePrefs } from '@/core/records/playerThemePrefs';
import { type ClubBrandColors, resolveClubBrandColors } from './clubBrandColours';
import { contrastRatio, VISIBLE_CONTRAST } from './colour';
import { type PlayerThemeColors, resolvePlayerThemeColors } from './playerThemeColors';

const CLUB: ClubBrandColors = { primary: '#E53935', secondary: '#FFFFFF', source: 'stored' };
const MINT: PlayerThemeColors = {
  mode: 'default',
  accent: '#00E676',
  accentAlt: '#2DD4BF',
  accentSoft: 'rgba(0, 230, 118, 0.14)',
  accentGlow: 'rgba(45, 212, 191, 0.35)',
  bg: '#000000',
  surface: '#121218',
  surfaceRaised: '#1A1A24',
};

// A custom choice stands or falls with its accent: "#0F0" isn't accepted, so its valid background
// goes unused too. In the last row "gris" can't be read, and both surfaces end up at #121218.
test.each<[PlayerThemePrefs | undefined, ClubBrandColors | undefined, Partial<PlayerThemeColors>]>([
  [undefined, CLUB, MINT],
  [{ mode: 'club' }, undefined, MINT],
  [{ mode: 'custom', custom: { accent: '#0F0', background: '#100505' } }, CLUB, MINT],
  [
    { mode: 'club', custom: { accent: '#006CFC', background: '#100505' } },
    CLUB,
    { mode: 'club', accent: '#E53935', accentGlow: 'rgba(255, 255, 255, 0.35)', bg: '#000000' },
  ],
  [{ mode: 'custom', custom: { accent: '00e676' } }, CLUB, { mode: 'custom', accent: '#00E676', accentAlt: '#6366F1' }],
  [{ mode: 'custom', custom: { accent: '#6366F1' } }, undefined, { accentAlt: '#22C55E', surfaceRaised: '#1A1A24' }],
  [
    {
      mode: 'custom',
      custom: { accent: '#006CFC', accentSecondary: 'ffd60a', background: '#05080F', surface: '#0E1624' },
    },
    undefined,
    { accentAlt: '#FFD60A', bg: '#05080F', surface: '#0E1624', surfaceRaised: '#0E1624' },
  ],
  [
    { mode: 'custom', custom: { accent: '#006CFC', surface: 'gris' } },
    undefined,
    { surface: '#121218', surfaceRaised: '#121218' },
  ],
])('%j with the club %j', (prefs, club, expected) => {
  expect(resolvePlayerThemeColors(prefs, club)).toMatchObject(expected);
});

// The raised surface stays #1A1A24 here, so a black primary would vanish on it if it were used
// unchanged.
test.each(['#000000', '#0A1F44', '#808080', '#FFEA00'])('in the club’s %s, what is chosen stands out', primary => {
  const { accent, surfaceRaised } = resolvePlayerThemeColors({ mode: 'club' }, { ...CLUB, primary });
  expect(contrastRatio(accent, surfaceRaised)).toBeGreaterThanOrEqual(VISIBLE_CONTRAST);
});

/**
 * Two rows share this result: the id "abc" wins over a name, and a trimmed name of "abc" stands in
 * for an empty id.
 */
const HASHED = { primary: '#6366F1', secondary: '#7C3AED', source: 'hash' };

// A blank id and name give no colours even beside a valid primary. An unreadable primary also
// discards a valid secondary.
test.each([
  [undefined, undefined],
  [{ id: ' ', name: ' ', primary_color: '#E53935' }, undefined],
  [{ id: 'abc', name: 'FC Lyon' }, HASHED],
  [{ id: '', name: ' abc ', primary_color: 'rouge', secondary_color: '#FFFFFF' }, HASHED],
  [{ id: 'abc', primary_color: 'e53935', secondary_color: '#ffffff' }, CLUB],
  [
    { id: 'player-theme', primary_color: '#00E676', secondary_color: 'blanc' },
    { primary: '#00E676', secondary: '#6366F1', source: 'stored' },
  ],
])('the colours of the club %j', (club, expected) => {
  expect(resolveClubBrandColors(club)).toEqual(expected);
});
