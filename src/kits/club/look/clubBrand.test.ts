/*
 * Checks the way from a club's stored data to colours on screen: which source a brand comes from,
 * how a logo's pair is kept on the device, and what tokens are built from it. The last tests go
 * over the palettes a club can choose from and measure the contrast of the kit's texts, then check
 * the width left beside a sidebar. The device's store is a fake shared by the tests, so it is
 * reset after each.
 */
import { clubFromFirestore } from '@/core/records/club';
import { COACH_COLOR_FAMILIES, COACH_COLOR_GRID } from '@/design/coachColours';
import { blendHex, contrastRatio, flatten, READABLE_CONTRAST, VISIBLE_CONTRAST } from '@/design/colour';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { matchCardColours } from '../components/matchCardRules';
import { accentFromLogoUri, resolveClubDynamicBrand } from './clubBrand';
import { clubContentWidth, clubEventTone } from './clubDesignSystem';
import { buildClubThemeTokens } from './clubTokens';

afterEach(() => fakeDeviceStore.reset());

const LOGO = 'https://files.test/crest.png';
/**
 * The key holds both the owner and the logo's address, so a new logo doesn't find the pair of the
 * old one.
 */
const KEY = `@korvel/club_logo_accent:lyon:${LOGO}`;
const brandOf = (stored: Record<string, string>, teamId?: string) =>
  resolveClubDynamicBrand({ club: clubFromFirestore('lyon', stored), teamId });

// With a team, the primary stays and the secondary is blended by 0.35 with a colour drawn from the
// team's id. The team's id also replaces the club's in the cache key.
test('chosen colours win over the logo, and a team only tints the second', async () => {
  // The missing hash and the small letters are deliberate: the result is expected as "#E53935".
  const stored = { primary_color: 'e53935', secondary_color: '#ffffff', logo_url: LOGO };
  expect(await brandOf(stored)).toMatchObject({ primary: '#E53935', secondary: '#FFFFFF', source: 'stored' });
  expect(await brandOf(stored, 'u13')).toMatchObject({
    primary: '#E53935',
    secondary: blendHex('#FFFFFF', accentFromLogoUri('team:u13'), 0.35),
    cacheKey: `@korvel/club_logo_accent:u13:${LOGO}`,
  });
  // Chosen colours need no cache, so nothing may have been written even though a logo is there.
  expect(fakeDeviceStore.texts.size).toBe(0);
});

test('a logo’s pair is kept on the device, and written over what is no pair', async () => {
  // "red" is not a hex colour, so the stored pair has to be worked out again and overwritten.
  fakeDeviceStore.texts.set(KEY, '{"primary":"red","secondary":"#111111"}');
  const { primary, secondary } = await brandOf({ logo_url: ` ${LOGO} ` });
  expect(primary).toBe(accentFromLogoUri(LOGO));
  expect(fakeDeviceStore.texts.get(KEY)).toBe(JSON.stringify({ primary, secondary, source: 'logo' }));

  // This pair is usable: the primary is put into the usual form, and the unknown source is given
  // back as "logo".
  fakeDeviceStore.texts.set(KEY, '{"primary":"abcdef","secondary":"#111111","source":"?"}');
  expect(await brandOf({ logo_url: LOGO })).toMatchObject({ primary: '#ABCDEF', source: 'logo' });

  // With the store failing, the "abcdef" kept there can't be read. The brand is still expected,
  // equal to the pair worked out from the logo.
  fakeDeviceStore.broken = true;
  expect(await brandOf({ logo_url: LOGO })).toMatchObject({ primary, secondary });
});

// A club without a logo gets colours of source "hash"; with no club at all the key falls back to
// "club" and the colours are fixed.
test('without a logo the colours follow from the club, and without a club they are the pole’s', async () => {
  expect(await brandOf({})).toMatchObject({ source: 'hash', cacheKey: '@korvel/club_logo_accent:lyon:nologo' });
  expect(await resolveClubDynamicBrand({})).toMatchObject({
    primary: '#10B981',
    secondary: '#047857',
    cacheKey: '@korvel/club_logo_accent:club:nologo',
  });
});

// Too dark a primary can't serve as accent. Black gives way to a white secondary, black with a
// dark grey gives way to the default green, and "#4D4D4D" is kept but lightened to "#666666". Only
// the fields named in a row are compared.
test.each([
  [undefined, { accent: '#10B981', secondary: '#06B6D4', accentDeep: '#0A7350', glow: 'rgba(16, 185, 129, 0.42)' }],
  [
    { primary: '#000000', secondary: '#FFFFFF' },
    { accent: '#FFFFFF', accentDeep: '#9E9E9E', onAccent: '#1C1C1E' },
  ],
  [{ primary: '#000000', secondary: '#4D4D4D' }, { accent: '#10B981' }],
  [{ primary: '#4D4D4D', secondary: '#FFFFFF' }, { accent: '#666666' }],
])('the tokens of %j', (brand, tokens) => expect(buildClubThemeTokens(brand)).toMatchObject(tokens));

test('every text of the kit reads, whichever colour a club chooses', () => {
  // Gathered rather than asserted one by one, so a failing run lists each bad pair with the colour
  // that caused it.
  const faults: string[] = [];
  for (const primary of [...COACH_COLOR_GRID, ...COACH_COLOR_FAMILIES.flatMap(({ colors }) => colors), '#FFFFFF']) {
    const tokens = buildClubThemeTokens({ primary });
    const card = matchCardColours(tokens);
    // The selected segment among the others.
    if (contrastRatio(tokens.accent, tokens.elevated) < VISIBLE_CONTRAST) faults.push(`${primary}: ${tokens.accent}`);
    // Lays each fill over each ground, since soft fills may let the ground through, and measures
    // each ink on the result. Four inks on two fills over the two default grounds make 16
    // comparisons.
    const check = (inks: string[], fills: string[], grounds = [tokens.bg, tokens.raised]) => {
      for (const ground of grounds.flatMap(below => fills.map(fill => flatten(fill, below))))
        for (const ink of inks)
          if (contrastRatio(ink, ground) < READABLE_CONTRAST) faults.push(`${primary}: ${ink} on ${ground}`);
    };
    check([tokens.faint, tokens.muted, tokens.accentInk, tokens.success], [tokens.bg, tokens.raised]);
    check([tokens.accentInk, tokens.muted], [tokens.accentSoft]);
    // The texts on the match card are measured against each stop of its gradient, not just one
    // end.
    check([tokens.onAccent, card.versus, card.when], card.stops);
    for (const state of ['success', 'warning', 'danger'] as const) check([tokens[state]], [tokens[`${state}Soft`]]);
    // Event tones are checked over the surface alone, which is the ground the next event's card
    // lays them on.
    for (const { color, soft } of Object.values(clubEventTone)) check([color], [soft], [tokens.surface]);
  }
  expect(faults).toEqual([]);
});

// At 1000 an open sidebar takes 260 and leaves 740; a collapsed one takes 76 and leaves 924. At
// 1600 the same 260 would leave 1340, but the width stops at 1180. Without a sidebar, the
// collapsed flag changes nothing and 375 stays whole.
test.each([
  [1600, true, false, 1180],
  [1000, true, false, 740],
  [1000, true, true, 924],
  [375, false, true, 375],
])('a window of %d, sidebar %s, collapsed %s, leaves %d', (width, hasSidebar, collapsed, left) =>
  expect(clubContentWidth(width, hasSidebar, collapsed)).toBe(left),
);
