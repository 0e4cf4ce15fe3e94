/*
 * Lets the user choose football categories from chips, in titled groups or in one flat row. The
 * picker holds no selection: it marks what is in `selected` and reports a press through
 * `onToggle`, and the parent passes the new list back. The look is settled once, as `colors`: a
 * palette means the default variant, undefined the coach's. That value then decides the style of
 * both chips and headings.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FOOTBALL_ROSTER_CATEGORIES, orderFootballCategoryGroups } from '@/core/spaces/footballCategories';
import { Chip } from '@/design/Chip';
import { readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { type AppColors, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useCoachTokens } from '../look/useCoachTheme';
import { CoachText } from './CoachText';
import { coachChipContainerStyle, coachChipTextProps } from './coachChips';

interface Props {
  selected: readonly string[];
  /** The caller adds the category, or removes it. */
  onToggle: (category: string) => void;
  variant?: 'default' | 'coach';
  mode?: 'grouped' | 'flat';
  /**
   * Read in flat mode alone; all roster categories by default.
   */
  flatOptions?: readonly string[];
  /**
   * Read in grouped mode alone, where it decides the order of the groups.
   */
  prioritizeGroup?: string;
  /** For the default variant; falls back to the active line's colours. */
  colors?: AppColors;
  style?: StyleProp<ViewStyle>;
}

interface ChipProps {
  category: string;
  active: boolean;
  onPress: () => void;
  /** Undefined for the coach's variant. */
  colors: AppColors | undefined;
}

/**
 * The tokens are read before the branch, although the default look doesn't use them, so that the
 * hooks run in the same order in both variants.
 */
function CategoryChip({ category, active, onPress, colors }: ChipProps) {
  const tokens = useCoachTokens();
  // A checkbox, not a tab or a radio button, since several categories can be chosen at once.
  const chip = { role: 'checkbox', selected: active, scaleTo: 0.96, onPress } as const;
  if (!colors)
    return (
      <Chip {...chip} pillStyle={coachChipContainerStyle(active, tokens)}>
        <CoachText variant="caption" {...coachChipTextProps(active)}>
          {category}
        </CoachText>
      </Chip>
    );
  // The text on an active chip is derived from the accent, because a given palette may have a
  // light or a dark one.
  const { accent, surface, border, textMuted } = colors;
  const look = { borderWidth: 1, borderColor: active ? accent : border, backgroundColor: active ? accent : surface };
  return (
    <Chip {...chip} pillStyle={look}>
      <KorvelText variant="caption" style={{ color: active ? readableInk(accent) : textMuted }}>
        {category}
      </KorvelText>
    </Chip>
  );
}

export function FootballCategoryChipPicker({
  selected,
  onToggle,
  variant = 'default',
  mode = 'grouped',
  flatOptions = FOOTBALL_ROSTER_CATEGORIES,
  prioritizeGroup,
  colors: given,
  style,
}: Props) {
  const { t } = useTranslation();
  const ofLine = useThemeColors();
  // The coach's variant ignores `colors` even when it is given. Otherwise a given palette comes
  // before the line's own.
  const colors = variant === 'coach' ? undefined : (given ?? ofLine);
  // Both modes draw their chips here, so marking and toggling work alike. A selected category that
  // isn't among those drawn stays in `selected` unseen. The match is exact, so "u13" doesn't mark
  // "U13".
  const chipsOf = (categories: readonly string[]) =>
    categories.map(category => (
      <CategoryChip
        key={category}
        category={category}
        active={selected.includes(category)}
        onPress={() => onToggle(category)}
        colors={colors}
      />
    ));

  if (mode === 'flat') return <View style={[styles.row, style]}>{chipsOf(flatOptions)}</View>;
  // The group's name is given to screen readers as well as drawn. In the default variant the
  // palette's colour overrides the coach's muted ink, as it comes later in the style.
  return (
    <View style={[styles.groups, style]}>
      {orderFootballCategoryGroups(prioritizeGroup).map(({ id, labelKey, items }) => (
        <View key={id} role="group" aria-label={t(labelKey)}>
          <CoachText
            variant="caption"
            muted
            style={colors ? [styles.label, { color: colors.textSecondary }] : styles.coachLabel}
          >
            {t(labelKey)}
          </CoachText>
          <View style={styles.row}>{chipsOf(items)}</View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { gap: spacing.md },
  // No row gap: the chips' touch targets already space the rows.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xs },
  label: { fontSize: 11, fontWeight: '800' },
  coachLabel: { fontSize: 11, fontWeight: '700', letterSpacing: 0.2, textTransform: 'uppercase' },
});
