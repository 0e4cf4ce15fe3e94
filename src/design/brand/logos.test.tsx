/*
 * Renders the logos and checks what a user would see: which picture, how wide, how faded, and
 * which texts. Small helpers reduce the rendered tree to plain arrays, so a whole logo is compared
 * in one expectation. The last two tables call the functions of logoLooks directly, without
 * rendering.
 */
import { render, screen } from '@testing-library/react-native';
import type { ComponentProps, ReactElement } from 'react';
import { Image, StyleSheet } from 'react-native';
import { brandForProductLine } from '@/core/lines/brands';
import type { ProductLine } from '@/core/lines/productLines';
import { ProductLineContext, type ProductLineValue } from '@/core/session/useProductLine';
import { colors, KORVEL_LOGO_MASTER_ASPECT, KORVEL_SYMBOL_ASPECT, KORVEL_TAGLINE } from '../tokens';
import { KorvelLogo } from './KorvelLogo';
import { KorvelWordmark } from './KorvelWordmark';
import { Logo } from './Logo';
import { logoDisplayAspect, variantFromBrand } from './logoLooks';
import { SponsorLogo } from './SponsorLogo';

// The test runner maps every image to the same number.
jest.mock('../../../assets/branding/korvel-symbol-white.png', () => ({ uri: 'white' }));
// Each picture gets a uri of its own, so an expectation can tell which one was chosen. Jest lifts
// these calls above the imports, so they apply before the components load the pictures.
jest.mock('../../../assets/branding/korvel-symbol-black.png', () => ({ uri: 'black' }));
jest.mock('../../../assets/branding/korvel-symbol-pole-player.png', () => ({ uri: 'player' }));
jest.mock('../../../assets/branding/korvel-symbol-pole-coach.png', () => ({ uri: 'coach' }));
jest.mock('../../../assets/branding/korvel-symbol-pole-sponsor.png', () => ({ uri: 'sponsor' }));

/**
 * The cast allows a context value with just the fields given here.
 */
function renderIn(productLine: ProductLine, logo: ReactElement, isSponsorAuthChrome = false) {
  const line = { colors, productLine, isSponsorAuthChrome } as ProductLineValue;
  render(<ProductLineContext value={line}>{logo}</ProductLineContext>);
}

/**
 * Fails when the text is missing or appears twice. Flattening merges the style array as it is
 * drawn, with later entries winning.
 */
const styleOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

/**
 * Gives uri, width and opacity. Rounding absorbs float noise such as 0.55 * 200 =
 * 110.00000000000001, and the opacity is read from the wrapper because the image carries none.
 */
function symbol() {
  const { source, style } = screen.UNSAFE_getByType(Image).props;
  const { opacity } = StyleSheet.flatten(screen.getByRole('img', { name: 'Korvel' }).props.style);
  return [source.uri, Math.round(style.width), opacity];
}

/**
 * The pattern matches any text that is not empty; a logo without words gives an empty array
 * instead of an error.
 */
const words = () => screen.queryAllByText(/./).map(text => text.props.children);

// At the default width of 200 a full logo has a symbol of 0.72 * 200 = 144 and a mark one of 110.
// The rows also fix the order of precedence: a named line beats woman, woman beats the active
// line, and a watermark beats 'official' and the tagline.
it.each<[ProductLine, ComponentProps<typeof Logo>, unknown[], string[]]>([
  ['amateur', {}, ['player', 144, 1], ['KORVEL', 'JOUEUR']],
  ['amateur', { woman: true, productLine: 'pro_staff' }, ['coach', 144, 1], ['KORVEL', 'COACH']],
  ['pro', { woman: true, showTagline: true }, ['player', 144, 1], ['KORVEL', 'JOUEUR', 'JOUER • BRILLER • GRANDIR']],
  ['sante', {}, ['black', 144, 1], ['KORVEL']],
  ['sante', { background: 'photo' }, ['white', 144, 1], ['KORVEL']],
  ['sante', { variant: 'mark' }, ['black', 110, 1], []],
  ['sante', { watermark: true, variant: 'official', showTagline: true }, ['white', 200, 0.14], []],
])('on the line %s, the logo with %j', (line, props, picture, texts) => {
  renderIn(line, <Logo {...props} />);
  expect([symbol(), words()]).toEqual([picture, texts]);
});

// The sign-in flag is true in both cases, so the second row shows that false is an answer and not
// a missing value.
it.each([
  [undefined, 'SPONSOR'],
  [false, 'JOUEUR'],
])('in the sponsors’ sign-in, a logo whose sponsor flag is %s says %s', (sponsor, label) => {
  renderIn('amateur', <Logo sponsor={sponsor} />, true);
  expect(words()).toEqual(['KORVEL', label]);
});

// The master's ink follows the background, while a pole keeps its accent on a light one. The size
// is 0.18 * 200 = 36.
it.each([
  ['master', true, '#FFFFFF'],
  ['master', false, '#000000'],
  ['club', false, '#10B981'],
] as const)('the name in the look %s, on dark %s, is %s', (variant, onDark, color) => {
  render(<KorvelWordmark width={200} variant={variant} onDark={onDark} />);
  expect(styleOf('KORVEL')).toMatchObject({ color, fontSize: 36 });
});

// By share alone the name would be 0.18 * 40 = 7.2, so the minimum of 12 applies. From 12 the
// label would get 5.04 and the tagline 4.08, which their own minimums lift to 8 and 7.
it('keeps a narrow wordmark readable', () => {
  render(<KorvelWordmark width={40} poleLabel="CLUB" showTagline />);
  expect(['KORVEL', 'CLUB', KORVEL_TAGLINE].map(text => styleOf(text).fontSize)).toEqual([12, 8, 7]);
});

// The wordmark gets 0.6 * 300 = 180, where the name alone would be 32.4. With the 8 characters of
// " · COACH" on its line, the limit for the smallest label gives (180 - 40.96) / 7.68, about 18.1.
it('sets the name smaller where a label shares its line', () => {
  render(<KorvelLogo layout="horizontal" variant="coach" width={300} />);
  expect(symbol()).toEqual(['coach', 102, 1]);
  expect(styleOf('KORVEL · COACH')).toMatchObject({ maxWidth: 180, fontSize: expect.closeTo(18, 0) });
});

// The rerender names no width, so the symbol has the default 200; its opacity is 0.5 * 0.14 =
// 0.07.
it('gives sponsors their own logo, which a watermark fades further', () => {
  render(<SponsorLogo width={168} background="dark" />);
  expect(words()).toEqual(['KORVEL', 'Sponsor', 'VISIBILITÉ • ROI • TERRAIN']);
  screen.rerender(<SponsorLogo watermark opacity={0.5} />);
  expect([symbol(), words()]).toEqual([['sponsor', 200, 0.07], []]);
});

// The last rows pass partial brands: one shows that the order of the patterns matters, the empty
// one that nothing found means the master look.
it.each([
  [brandForProductLine('woman'), 'player'],
  [brandForProductLine('pro_club'), 'club'],
  [brandForProductLine('sante'), 'master'],
  [{ logoLine2Accent: 'Président' }, 'president'],
  [{ logoLine2Accent: 'Club manager' }, 'club'],
  [{}, 'master'],
])('finds the look of the brand %#', (brand, look) => {
  expect(variantFromBrand(brand)).toBe(look);
});

// An empty set of options stands for the amateur line and so for a pole's look. The sponsor flag
// moves sante from the master's proportions to those of a pole.
it.each([
  [{}, 0.8367],
  [{ productLine: 'sante' }, KORVEL_LOGO_MASTER_ASPECT],
  [{ productLine: 'sante', sponsor: true }, 0.8367],
  [{ watermark: true }, KORVEL_SYMBOL_ASPECT],
] as const)('knows the proportions of a logo with %j', (options, aspect) => {
  expect(logoDisplayAspect(200, options)).toBeCloseTo(aspect, 4);
});
