/*
 * Lays out one answer: avatar, name, a caption with role and age, the text, and below it whatever
 * the parent passes as children. It keeps no state, and the parent decides through `highlight`
 * whether the row stands out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { WeeklyQuestionAvatar } from './FeedBadge';
import type { FeedLook } from './feedLook';
import { formatRelativeTime } from './weeklyTexts';

interface Props {
  name: string;
  /** As it is shown. */
  role: string;
  body: string;
  /**
   * Without it the caption shows the role alone.
   */
  createdAt?: Date;
  /** For the viewer's own answer. */
  highlight: boolean;
  look: FeedLook;
  /** The reactions. */
  children?: ReactNode;
}

/** One answer to the question of the week. */
export function WeeklyQuestionResponseRow({ name, role, body, createdAt, highlight, look, children }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  // Empty parts are dropped before joining, so no separator is left hanging: role and time give
  // 'role · time', one of them stands alone, and neither gives an empty string, for which no
  // caption is rendered.
  const about = [role, createdAt && formatRelativeTime(createdAt, t)].filter(Boolean).join(' · ');
  const frame = highlight
    ? { backgroundColor: look.soft, borderColor: look.accent, borderWidth: 1.5 }
    : { backgroundColor: colors.surface, borderColor: colors.border, borderWidth: 1 };
  // `look.corner` comes last because later styles win: in the tribune its radius of 2 and its left
  // border replace those of `row` and `frame`, highlighted or not.
  return (
    <View style={[styles.row, frame, look.corner]}>
      <WeeklyQuestionAvatar name={name} look={look} />
      <View style={styles.texts}>
        <View style={styles.head}>
          <KorvelText style={[styles.name, { color: colors.text }]}>{name}</KorvelText>
          {about ? (
            <KorvelText variant="caption" muted>
              {about}
            </KorvelText>
          ) : null}
        </View>
        <KorvelText>{body}</KorvelText>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, padding: spacing.md, borderRadius: radius.lg },
  texts: { flex: 1, gap: spacing.xs },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.sm },
  name: { fontWeight: '700' },
});
