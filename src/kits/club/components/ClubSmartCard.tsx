/*
 * Shows one figure with its label, and optionally an icon and a hint, on a card that fades up into
 * place. The tone picks two theme colours: a wash that the background gradient starts from, and an
 * ink for the strip on the left edge and the icon. With `onPress` the whole card is a button.
 */
import { View } from 'react-native';
import { flatten, withAlpha } from '@/design/colour';
import type { IconName } from '@/design/iconNames';
import { KorvelGradient } from '@/design/KorvelGradient';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { clubRadius, clubSpace, clubSurfaceSoft } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubIconWell } from './ClubIconWell';
import { ClubPressable } from './ClubPressable';
import { ClubText } from './ClubText';

/**
 * Each pair names the wash token, then the ink token. They are keys and not colours, so they are
 * looked up in the current club's tokens at render, and `as const` lets the compiler check them.
 */
const TONES = {
  default: ['headerWash', 'accentInk'],
  accent: ['accentSoft', 'accentInk'],
  success: ['successSoft', 'success'],
  warning: ['warningSoft', 'warning'],
  pitch: ['pitchSoft', 'pitch'],
} as const;

interface Props {
  label?: string;
  /**
   * Drawn without a truthiness test, so a count of 0 shows as "0".
   */
  value?: string | number;
  hint?: string;
  icon?: IconName;
  onPress?: () => void;
  /** Its position in the staggered entrance animation. */
  index?: number;
  tone?: keyof typeof TONES;
}

/** A key figure. */
export function ClubSmartCard({ label, value, hint, icon, onPress, index, tone = 'default' }: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  // The fallback covers a tone that is missing from the table at run time, which the types alone
  // can't rule out.
  const [wash, ink] = TONES[tone] ?? TONES.default;
  // The same ink at 9% opacity fills the icon's well.
  const edge = tokens[ink];
  return (
    <AnimatedEntrance kind="fadeUp" index={index} delayStep={48} style={styles.place}>
      <ClubPressable onPress={onPress} scaleTo={0.97} style={styles.control}>
        {/* From a translucent stop, phones would draw the middle brighter than both ends. */}
        <KorvelGradient colors={[flatten(tokens[wash], tokens.surface), tokens.surface]} style={styles.card}>
          <View style={[styles.edge, { backgroundColor: edge }]} />
          {icon && <ClubIconWell icon={icon} size="small" color={edge} fill={withAlpha(edge, 0.09)} />}
          <ClubText variant="label" muted>
            {label}
          </ClubText>
          <ClubText variant="stat">{value}</ClubText>
          {hint ? (
            <ClubText variant="caption" muted numberOfLines={2}>
              {hint}
            </ClubText>
          ) : null}
        </KorvelGradient>
      </ClubPressable>
    </AnimatedEntrance>
  );
}

/**
 * A basis of 0 with equal growth gives neighbours the same width whatever they contain. `control`
 * and `card` grow as well, so a card beside a taller one fills its height. The strip is absolute
 * and takes no part in the card's `gap`.
 */
const stylesOf = clubStyles(tokens => ({
  // Two share a row, on the smallest phones too.
  place: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 132 },
  control: { flexGrow: 1, borderRadius: clubRadius.xl },
  card: { ...clubSurfaceSoft(tokens), flexGrow: 1, gap: 6, minHeight: 128, padding: clubSpace.lg, overflow: 'hidden' },
  edge: { position: 'absolute', top: 14, bottom: 14, left: 0, width: 3, borderRadius: 2 },
}));
