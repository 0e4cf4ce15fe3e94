/*
 * Draws the head of the question of the week: a round mark, the poster's name with the week, a
 * badge, then the question as a header for screen readers and an optional hint. It holds no state
 * and loads no question; the texts come from the parent. The accent is the reader's own, as
 * `useFeedLook` is called without the tribune.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk, readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useFeedLook } from './feedLook';

interface Props {
  question: string;
  /**
   * Put into the translated week label as it is, without parsing or formatting here.
   */
  weekKey: string;
  /**
   * Left out, it takes no line below the question.
   */
  hint?: string;
}

/** The question as the platform's team posted it. */
export function WeeklyQuestionPinnedCard({ question, weekKey, hint }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const look = useFeedLook();
  return (
    <View style={[styles.card, { borderColor: colors.border }]}>
      <View style={styles.top}>
        <View aria-hidden style={[styles.mark, { backgroundColor: look.accent }]}>
          <KorvelText style={[styles.initial, { color: readableInk(look.accent) }]}>K</KorvelText>
        </View>
        <View style={styles.names}>
          <KorvelText style={[styles.name, { color: colors.text }]}>{t('feed.weekly.byAdmin')}</KorvelText>
          <KorvelText variant="caption" muted>
            {t('feed.weekly.weekLabel', { n: weekKey })}
          </KorvelText>
        </View>
        <View style={[styles.pill, { backgroundColor: look.soft }]}>
          <KorvelText variant="caption" style={{ color: accentInk(look.accent, colors) }}>
            {t('feed.weekly.badge')}
          </KorvelText>
        </View>
      </View>
      <KorvelText variant="title" accessibilityRole="header">
        {question}
      </KorvelText>
      {hint && <KorvelText muted>{hint}</KorvelText>}
    </View>
  );
}

/**
 * Side of the square that the radius turns into a circle: 40 wide and high with a radius of 20. It
 * stands above `styles` because `StyleSheet.create` reads it as the module loads.
 */
const MARK = 40;

const styles = StyleSheet.create({
  card: { gap: spacing.md, paddingBottom: spacing.lg, borderBottomWidth: StyleSheet.hairlineWidth },
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
  mark: { alignItems: 'center', justifyContent: 'center', width: MARK, height: MARK, borderRadius: MARK / 2 },
  initial: { fontSize: 18, lineHeight: 24, fontWeight: '900' },
  names: { flexGrow: 1 },
  name: { fontWeight: '700' },
  pill: { paddingVertical: spacing.xs, paddingHorizontal: spacing.md, borderRadius: radius.pill },
});
