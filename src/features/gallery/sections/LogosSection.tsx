/*
 * Lays out the brand marks in rows: full logos, one logo per variant, horizontal and wordmark
 * layouts, dark marks on an inverse surface, and raw image files. Theme colours and the current
 * product line are read once at the top, so the wordmark and the inverse panel change with them.
 * The other marks are set by the props written here.
 */
import { Image, StyleSheet, View } from 'react-native';
import { brandForProductLine } from '@/core/lines/brands';
import { BrandWordmarkLogo } from '@/design/brand/BrandWordmarkLogo';
import { KORVEL_BRAND_ASSETS, KORVEL_OFFICIAL_LOGO } from '@/design/brand/brandAssets';
import { KorvelLogo } from '@/design/brand/KorvelLogo';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { Logo } from '@/design/brand/Logo';
import { SponsorLogo } from '@/design/brand/SponsorLogo';
import { type BrandVariant, radius, spacing } from '@/design/tokens';
import { useThemedScreen } from '@/design/useThemedScreen';

/**
 * Used twice, for the logo row and for the black symbols, so both show the same variants in the
 * same order. The type rejects an unknown name but doesn't notice an absent one: a variant added
 * to BrandVariant has to be added here by hand.
 */
const LOOKS: BrandVariant[] = [
  'master',
  'player',
  'coach',
  'club',
  'president',
  'parent',
  'supporter',
  'sponsor',
  'events',
  'admin',
];

/**
 * These variable names are shown to assistive technology. The last row builds an object with
 * shorthand properties, and Object.entries turns each name into the React key and `aria-label` of
 * its image, so renaming one here changes its label.
 */
const { appIcon, logoMasterWhite, lockupHorizontalWhite } = KORVEL_BRAND_ASSETS;

export function LogosSection() {
  const { colors, productLine } = useThemedScreen();
  // Maps theme colours onto the four slots the wordmark expects, with a separate tagline colour
  // for light and dark backgrounds. It is built during render because the colours come from a
  // hook.
  const wordmark = {
    brand: colors.navy,
    accent: colors.accent,
    taglineLight: colors.navySoft,
    taglineDark: colors.heroMuted,
  };
  // Background and mark have to be changed together. The first rows ask for marks meant for dark
  // ground, while the `surfaceInverse` row turns to `onDark={false}` and black symbols.
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <Logo background="dark" showTagline />
        <Logo background="dark" width={72} />
        <Logo background="dark" variant="mark" width={120} />
        <Logo watermark width={120} />
        <BrandWordmarkLogo brand={brandForProductLine(productLine)} colors={wordmark} background="dark" />
        <SponsorLogo width={168} background="dark" centered />
      </View>
      <View style={styles.row}>
        {LOOKS.map(look => (
          <KorvelLogo key={look} variant={look} width={92} />
        ))}
      </View>
      <View style={styles.row}>
        <KorvelLogo layout="horizontal" width={300} showTagline />
        <KorvelLogo layout="horizontal" variant="coach" width={300} showTagline />
        <KorvelLogo layout="horizontal" variant="events" width={300} />
        <KorvelLogo layout="wordmark" variant="club" showTagline />
      </View>
      <View style={[styles.row, styles.light, { backgroundColor: colors.surfaceInverse }]}>
        <KorvelLogo onDark={false} width={92} />
        {LOOKS.map(look => (
          <KorvelSymbol key={look} variant={look} tone="black" />
        ))}
      </View>
      <View style={styles.row}>
        {Object.entries({ KORVEL_OFFICIAL_LOGO, appIcon, logoMasterWhite, lockupHorizontalWhite }).map(
          ([name, source]) => (
            <Image key={name} aria-label={name} source={source} resizeMode="contain" style={styles.picture} />
          ),
        )}
      </View>
    </View>
  );
}

/**
 * `light` holds just padding and radius. Its background is added at render, since this sheet is
 * created once at load, before a theme can be read.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.xxl },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.xl },
  light: { padding: spacing.lg, borderRadius: radius.lg },
  picture: { width: 150, height: 150 },
});
