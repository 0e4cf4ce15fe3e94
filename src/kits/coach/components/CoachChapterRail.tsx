/*
 * Shows the coach's chapters as a strip of tabs and reports the one pressed. The parent holds the
 * choice: a press calls `onChange`, and the mark moves once a new `active` comes back. The pill
 * and its text take their colours from the same test, so they change together.
 */
import { StyleSheet } from 'react-native';
import { Chip, ChipStrip } from '@/design/Chip';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useCoachTokens } from '../look/useCoachTheme';
import { CoachText } from './CoachText';
import { coachChipContainerStyle, coachChipTextProps } from './coachChips';
import { COACH_PORTAL_CHAPTERS, type CoachPortalChapterId } from './coachPortalChapters';

const HEIGHT = 40;

interface Props {
  /**
   * Any string is accepted; one that is no chapter's id leaves the rail without a selected tab.
   */
  active: string;
  onChange: (id: CoachPortalChapterId) => void;
}

/**
 * Pressing the tab that is already active calls `onChange` again, so the handler must bear a
 * repeat.
 */
export function CoachChapterRail({ active, onChange }: Props) {
  const { t } = useTranslation();
  const tokens = useCoachTokens();
  return (
    <ChipStrip role="tablist" bounces={false} style={styles.strip} contentContainerStyle={styles.pills}>
      {COACH_PORTAL_CHAPTERS.map(({ id, shortLabelKey }) => (
        <Chip
          key={id}
          role="tab"
          selected={id === active}
          scaleTo={0.96}
          onPress={() => onChange(id)}
          pillStyle={coachChipContainerStyle(id === active, tokens, tokens.surface)}
        >
          <CoachText variant="caption" {...coachChipTextProps(id === active)} style={styles.label}>
            {t(shortLabelKey)}
          </CoachText>
        </Chip>
      ))}
    </ChipStrip>
  );
}

const styles = StyleSheet.create({
  // The touch targets are taller than the strip, and overlap the space around it.
  strip: { marginVertical: (HEIGHT - TOUCH_TARGET) / 2 },
  pills: { paddingHorizontal: spacing.lg },
  label: { fontSize: 12, fontWeight: '800' },
});
