/** No screen uses this yet. */
import { View } from 'react-native';
import { KorvelGradient } from '@/design/KorvelGradient';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { clubRadius, clubShadow, clubSpace } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubEventBadge } from './ClubEventBadge';
import { ClubPressable } from './ClubPressable';
import { ClubText } from './ClubText';
import { matchCardColours, sidesOf } from './matchCardRules';

/**
 * The card takes no score: both places for one show a dash.
 */
interface Props {
  /** "FC Nord vs AS Sud" */
  title: string;
  /**
   * Shown as given, so the caller formats it. Without it the last line is left out.
   */
  when?: string;
  /**
   * Without it the card is a plain view, as `ClubPressable` decides.
   */
  onPress?: () => void;
  /** Its position in the staggered entrance animation. */
  index?: number;
}

/**
 * Gets both team names out of `title` through `sidesOf` and sets them left and right of a centre
 * column. The gradient and the inks of the small texts come from `matchCardColours` with the same
 * tokens, so they change together with the theme.
 */
export function ClubMatchScoreCard({ title, when, onPress, index }: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  const { home, away } = sidesOf(title);
  // One element placed twice, above and below "VS", which React allows because elements are
  // immutable. It is hidden from screen readers, which would otherwise read out two dashes.
  const noScore = (
    <ClubText aria-hidden variant="score" style={styles.score}>
      —
    </ClubText>
  );
  return (
    <AnimatedEntrance kind="fadeUp" index={index} delayStep={40}>
      <ClubPressable onPress={onPress} style={styles.control}>
        <KorvelGradient colors={matchCardColours(tokens).stops} style={styles.card}>
          <ClubEventBadge kind="match" />
          <View style={styles.sides}>
            <ClubText variant="h3" numberOfLines={3} style={styles.side}>
              {home}
            </ClubText>
            <View style={styles.centre}>
              {noScore}
              <ClubText variant="caption" style={styles.versus}>
                VS
              </ClubText>
              {noScore}
            </View>
            <ClubText variant="h3" numberOfLines={3} style={[styles.side, styles.away]}>
              {away}
            </ClubText>
          </View>
          {when ? (
            <ClubText variant="caption" style={styles.when}>
              {when}
            </ClubText>
          ) : null}
        </KorvelGradient>
      </ClubPressable>
    </AnimatedEntrance>
  );
}

/**
 * The shadow is on `control` and the gradient on `card`, so both need the same radius for the
 * shadow to follow the corners. `flex: 1` gives the two names equal widths, which keeps "VS" in
 * the middle when one name is much longer than the other.
 */
const stylesOf = clubStyles(tokens => ({
  control: { borderRadius: clubRadius.xl, ...clubShadow.lift },
  card: { gap: clubSpace.xs, padding: clubSpace.lg, borderRadius: clubRadius.xl },
  sides: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md },
  side: { flex: 1, color: tokens.onAccent },
  away: { textAlign: 'right' },
  centre: { alignItems: 'center' },
  score: { color: tokens.onAccent },
  versus: { color: matchCardColours(tokens).versus },
  when: { color: matchCardColours(tokens).when },
}));
