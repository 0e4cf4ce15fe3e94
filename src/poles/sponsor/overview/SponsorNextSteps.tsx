/*
 * Draws one large button for the main action and a smaller row for each of the others. It does not
 * decide where an action leads: a press hands the whole action to `onRun`, and the caller routes
 * it. The rows keep the order they are given in, and an empty list leaves the large button alone.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { SponsorCaption } from '../components/SponsorCard';
import type { SponsorNextAction } from './sponsorHub';

interface Props {
  /**
   * Required, so the caller must have an action before it renders this. The action's own `primary`
   * flag is not read here: being passed in this prop is what makes it large.
   */
  primary: SponsorNextAction;
  /**
   * The ids serve as React keys, so no id may appear twice. These rows show icon and title but not
   * the hint.
   */
  secondary: readonly SponsorNextAction[];
  /**
   * Receives the same object that was passed in, so the caller can still read its `tab`, `segment`
   * and `createOffer`.
   */
  onRun: (action: SponsorNextAction) => void;
}

/** What to do next: the first step large, the others under it. */
export const SponsorNextSteps = ({ primary, secondary, onRun }: Props) => (
  <View style={styles.section}>
    <SponsorCaption>Priorité</SponsorCaption>
    <PressableSpring accessibilityRole="button" haptic onPress={() => onRun(primary)} style={styles.primary}>
      <View style={styles.square}>
        <Icon name={primary.icon} size={22} color={SPONSOR_THEME.onPrimary} />
      </View>
      <View style={styles.texts}>
        <KorvelText variant="section" style={styles.onPrimary}>
          {primary.title}
        </KorvelText>
        <KorvelText variant="caption" numberOfLines={2} style={styles.onPrimary}>
          {primary.hint}
        </KorvelText>
      </View>
      <Icon name="chevron-forward" size={20} color={SPONSOR_THEME.onPrimary} />
    </PressableSpring>
    {secondary.map(action => (
      <PressableSpring
        key={action.id}
        accessibilityRole="button"
        onPress={() => onRun(action)}
        style={styles.secondary}
      >
        <Icon name={action.icon} size={18} color={SPONSOR_THEME.goldLight} />
        <KorvelText numberOfLines={1} style={styles.title}>
          {action.title}
        </KorvelText>
        <Icon name="chevron-forward" size={16} color={SPONSOR_THEME.textMuted} />
      </PressableSpring>
    ))}
  </View>
);

/**
 * `texts` and `title` take the free width, which pushes the chevrons to the right edge. The
 * secondary rows hold a single line of text, so `minHeight` is what keeps them tall enough to
 * touch.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.sm },
  primary: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: SPONSOR_THEME.primary,
  },
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 42,
    height: 42,
    borderRadius: radius.md,
    backgroundColor: 'rgba(255,255,255,0.18)',
  },
  texts: { flex: 1 },
  onPrimary: { color: SPONSOR_THEME.onPrimary },
  secondary: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderColor: SPONSOR_THEME.borderSubtle,
    borderRadius: radius.md,
    backgroundColor: SPONSOR_THEME.surface,
  },
  title: { flex: 1, fontSize: 14, fontWeight: '700', color: SPONSOR_THEME.text },
});
