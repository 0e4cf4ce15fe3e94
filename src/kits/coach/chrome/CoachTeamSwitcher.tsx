/*
 * Shows the coach's teams as a strip of chips, of which the active one is selected. Pressing a
 * chip calls `setActiveTeamId` from the coach theme; no selection is stored here, so the highlight
 * follows the theme's `teamId`.
 */
import { StyleSheet, View } from 'react-native';
import { Chip, ChipStrip } from '@/design/Chip';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachText } from '../components/CoachText';
import { coachChipContainerStyle, coachChipTextProps } from '../components/coachChips';
import { useCoachTheme } from '../look/useCoachTheme';

/** Renders nothing for a coach with one team. */
export function CoachTeamSwitcher({ showLabel = true }: { showLabel?: boolean }) {
  // Both hooks must stay above the early return, or their number would change when a second team
  // appears.
  const { t } = useTranslation();
  const { coachTeams, teamId, setActiveTeamId, tokens } = useCoachTheme();
  if (coachTeams.length < 2) return null;

  // Names the tab list for screen readers even when `showLabel` is false and no text is visible.
  const label = t('coach.portal.team.switchLabel');
  return (
    <View role="tablist" aria-label={label}>
      {showLabel && (
        <CoachText variant="caption" muted style={styles.label}>
          {label}
        </CoachText>
      )}
      <ChipStrip>
        {coachTeams.map(({ id, name, category }) => (
          <Chip
            key={id}
            role="tab"
            accessibilityLabel={name}
            selected={id === teamId}
            onPress={() => setActiveTeamId(id)}
            pillStyle={[styles.chip, coachChipContainerStyle(id === teamId, tokens)]}
          >
            <CoachText variant="caption" numberOfLines={1} {...coachChipTextProps(id === teamId)} style={styles.name}>
              {category?.trim() || name}
            </CoachText>
          </Chip>
        ))}
      </ChipStrip>
    </View>
  );
}

/**
 * A chip shows the trimmed category, or the name if that is blank. At 180 wide a long one is cut
 * to a single line, but the spoken label keeps the full name.
 */
const styles = StyleSheet.create({
  label: { fontWeight: '600' },
  chip: { maxWidth: 180 },
  name: { fontWeight: '700' },
});
