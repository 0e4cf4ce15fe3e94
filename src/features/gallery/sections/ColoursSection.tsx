/*
 * Puts the app's colours on view, first as text on the fills they are paired with, then as named
 * swatches. The theme colours come from hooks at render time and so follow the current theme,
 * while the players' palette is an imported constant shown as it is. Pills serve for judging an
 * ink against its fill, swatches for looking up a single colour by name.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { type BrandVariant, KORVEL_POLE_LABELS, poleAccent, poleOnAccent, radius, spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';

/**
 * The order here is the order on screen. The type rejects an unknown pole but does not notice a
 * missing one, so a new BrandVariant has to be added by hand to appear.
 */
const POLES: BrandVariant[] = [
  'player',
  'coach',
  'club',
  'president',
  'parent',
  'supporter',
  'sponsor',
  'admin',
  'events',
];

function Swatches({ palette }: { palette: object }) {
  // The outline comes from the current theme even when the palette is another one, so a swatch
  // close to the page's background keeps a visible edge.
  const { borderStrong } = useThemeColors();
  // The palette is typed only as an object, so its values are checked at run time. Entries that
  // are not strings, such as a nested group or a list, are dropped because they cannot serve as a
  // backgroundColor.
  const plain = Object.entries(palette).filter(([, colour]) => typeof colour === 'string');
  return (
    <View style={styles.wrap}>
      {plain.map(([name, colour]) => (
        <View key={name} style={styles.entry}>
          <View style={[styles.swatch, { backgroundColor: colour, borderColor: borderStrong }]} />
          <KorvelText variant="caption" numberOfLines={1}>
            {name}
          </KorvelText>
        </View>
      ))}
    </View>
  );
}

/**
 * Applies the two colours exactly as given and does no contrast correction, so a poor pairing
 * shows up as a label that is hard to read.
 */
const Pill = ({ label, ink, fill }: { label: string; ink: string; fill: string }) => (
  <View style={[styles.pill, { backgroundColor: fill }]}>
    <KorvelText variant="caption" style={{ color: ink }}>
      {label}
    </KorvelText>
  </View>
);

export function ColoursSection() {
  const colors = useThemeColors();
  // The accent's ink has its own hook, whereas the other five status pills take both their colours
  // from the theme object.
  const accentInk = useAccentInk();
  return (
    <View style={styles.section}>
      <KorvelText variant="eyebrow">Encres sur leurs fonds</KorvelText>
      <View style={[styles.wrap, styles.card, { backgroundColor: colors.surface }]}>
        <Pill label="Marque" ink={colors.brandInverse} fill={colors.brand} />
        <Pill label="Accent" ink={accentInk} fill={colors.accentSoft} />
        <Pill label="Confirmé" ink={colors.success} fill={colors.successBg} />
        <Pill label="En retard" ink={colors.warningText} fill={colors.warningBg} />
        <Pill label="Annulé" ink={colors.error} fill={colors.errorBg} />
        <Pill label="En attente" ink={colors.pending} fill={colors.pendingBg} />
      </View>
      <KorvelText variant="eyebrow">Pôles</KorvelText>
      <View style={styles.wrap}>
        {POLES.map(pole => (
          <Pill key={pole} label={KORVEL_POLE_LABELS[pole]} ink={poleOnAccent(pole)} fill={poleAccent(pole)} />
        ))}
      </View>
      <KorvelText variant="eyebrow">Couleurs de la ligne</KorvelText>
      <Swatches palette={colors} />
      <KorvelText variant="eyebrow">Palette des joueurs</KorvelText>
      <Swatches palette={PLAYER_DARK} />
    </View>
  );
}

/**
 * The fixed entry width lines the swatches up in columns as they wrap; a longer name is cut to one
 * line instead of widening its column.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.md },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  card: { padding: spacing.md, borderRadius: radius.lg },
  entry: { width: 104 },
  swatch: { height: 32, borderRadius: radius.sm, borderWidth: 1 },
  pill: { paddingHorizontal: spacing.md, paddingVertical: spacing.xs, borderRadius: radius.pill },
});
