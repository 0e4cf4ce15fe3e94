/*
 * Puts the question and the answer form in a modal over a home. `useWeeklyQuestionPopup` owns the
 * state: it says whether the window is visible, and closing or sending goes back to its `dismiss`
 * and `submit`. The form keeps the typed text until `submit` resolves, so a rejected send leaves
 * it in place while the form stays mounted.
 */
import { StyleSheet } from 'react-native';
import type { User } from '@/core/records/user';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useWeeklyQuestionPopup } from './useWeeklyQuestionPopup';
import { WeeklyQuestionComposeForm } from './WeeklyQuestionComposeForm';
import { WeeklyQuestionPinnedCard } from './WeeklyQuestionPinnedCard';

/** Invites the user to answer the question of the week, at most twice a week and never after an answer. */
export function WeeklyQuestionHomePopup({ profile }: { profile: User }) {
  const { t } = useTranslation();
  const { visible, question, weekKey, submitting, dismiss, submit } = useWeeklyQuestionPopup(profile);
  // Without a question there is nothing to mount. With one, the shell is rendered even while
  // `visible` is false, so it is `visible` that opens and closes it.
  if (!question) return null;
  return (
    <AnimatedModalShell
      visible={visible}
      onClose={dismiss}
      closeLabel={t('feed.weekly.later')}
      accessibilityLabel={t('feed.weekly.badge')}
    >
      <FieldScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <KorvelText variant="eyebrow" muted>
          {t('feed.weekly.modalEyebrow')}
        </KorvelText>
        <WeeklyQuestionPinnedCard question={question.question} weekKey={weekKey} hint={t('feed.weekly.modalHint')} />
        <WeeklyQuestionComposeForm submitting={submitting} onSubmit={submit} />
      </FieldScroll>
    </AnimatedModalShell>
  );
}

const styles = StyleSheet.create({
  content: { ...PAGE_COLUMN, gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing.xxl },
});
