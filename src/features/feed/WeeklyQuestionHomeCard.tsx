/*
 * Shows the current question as one pressable card and sends the press to `onOpenFeed`.
 * `useWeeklyQuestion` gives the question, the answers and the viewer's own answer. From these come
 * the count line and the call to action, which either invites an answer or leads to those already
 * given. The card itself saves nothing.
 */
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { accentInk, readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { useWeeklyQuestion } from '@/services/feed/useWeeklyQuestion';
import { FeedBadge } from './FeedBadge';
import { useFeedLook } from './feedLook';

interface Props {
  profile: User;
  onOpenFeed: () => void;
}

/** The question of the week on a home. It takes no room while there is none to answer. */
export function WeeklyQuestionHomeCard({ profile, onOpenFeed }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const look = useFeedLook();
  const { question, responses, myResponse } = useWeeklyQuestion(profile);
  // Stays below the hooks, as React needs the same hooks in the same order when the question
  // appears or goes.
  if (!question) return null;
  const n = responses.length;
  // The text and icon of the action sit on the plain accent, so their ink is derived from it. The
  // title sits on the card's surface and takes `accentInk` instead.
  const ink = readableInk(look.accent);
  // The number is named from two answers up: with `n` at 3 the text gets 3, while 0 or 1 takes the
  // wording without a number.
  const toAnswers = n > 1 ? t('feed.weekly.homeCardViewAnswers', { n }) : t('feed.weekly.viewAnswers');
  // Having answered decides, not the count: with five answers and none from the viewer, the card
  // still invites one.
  const action = myResponse ? toAnswers : t('feed.weekly.homeCardAnswer');
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`${t('feed.weekly.homeCardTitle')} : ${question.question} ${action}`}
      haptic
      onPress={() => onOpenFeed()}
      style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}
    >
      <FeedBadge icon="chat" look={look} />
      <View style={styles.texts}>
        <KorvelText variant="eyebrow" style={{ color: accentInk(look.accent, colors) }}>
          {t('feed.weekly.homeCardTitle')}
        </KorvelText>
        <KorvelText numberOfLines={2} style={[styles.question, { color: colors.text }]}>
          {question.question}
        </KorvelText>
        <KorvelText variant="caption" muted>
          {n > 0 ? t('feed.weekly.responsesTitle', { n }) : t('feed.weekly.empty')}
        </KorvelText>
      </View>
      <View style={[styles.action, { backgroundColor: look.accent }]}>
        <KorvelText variant="caption" style={[styles.label, { color: ink }]}>
          {action}
        </KorvelText>
        <Icon name="chevron-forward" size={14} color={ink} />
      </View>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  texts: { flex: 1, gap: spacing.xs },
  question: { fontSize: 15, lineHeight: 20, fontWeight: '700' },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    maxWidth: 120,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    borderRadius: radius.pill,
  },
  label: { flexShrink: 1, fontWeight: '800' },
});
