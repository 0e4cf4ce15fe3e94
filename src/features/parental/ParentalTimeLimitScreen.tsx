/*
 * Lets someone pick a daily limit and the active days, starting from the values passed in or from
 * the default parental settings. Both choices live in local state until the save button hands them
 * to onSave, whose answer decides whether the screen closes. When a guardian has set bounds, these
 * disable the looser choices. Choice draws the presets and the days alike, as radios for the one
 * and checkboxes for the other.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DEFAULT_PARENTAL_SETTINGS } from '@/core/accounts/minors';
import { toggled } from '@/core/toggled';
import { useOnce } from '@/core/useOnce';
import { Chip } from '@/design/Chip';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { formatLimit, formatPreset, LIMIT_PRESETS, WEEK_DAYS } from './limitRules';

/**
 * The minutes and activeDays passed in only seed the state: values that change while the screen is
 * mounted don't replace what has been picked.
 */
interface Props {
  onBack: () => void;
  minutes?: number;
  activeDays?: readonly string[];
  /** For a minor whose guardian has decided: only what is as strict can be chosen. */
  allowed?: { minutes?: number; days?: readonly string[] };
  /** False keeps the editor open. */
  onSave?: (minutes: number, days: string[]) => unknown;
}

/**
 * The role tells assistive technology whether one option excludes the others. Where label is
 * shortened for the pill, name carries the full wording to be read aloud; left out, it equals the
 * label, as for the days.
 */
interface ChoiceProps {
  role: 'radio' | 'checkbox';
  label: string;
  name?: string;
  chosen: boolean;
  disabled?: boolean;
  onPress: () => void;
}

function Choice({ role, label, name = label, chosen, disabled, onPress }: ChoiceProps) {
  const { accentSoft, surfaceMuted, border } = useThemeColors();
  const accent = useAccent();
  const ink = useAccentInk();
  // Being chosen and being disabled are styled apart, so an option that is both keeps its accent
  // and is dimmed on top.
  const pill = chosen
    ? { backgroundColor: accentSoft, borderColor: accent }
    : { backgroundColor: surfaceMuted, borderColor: border };
  return (
    <Chip
      role={role}
      selected={chosen}
      disabled={disabled}
      accessibilityLabel={name}
      onPress={onPress}
      style={styles.target}
      pillStyle={[styles.pill, pill, disabled && styles.disabled]}
    >
      <KorvelText variant="caption" style={[styles.choice, chosen && { color: ink }]}>
        {label}
      </KorvelText>
    </Chip>
  );
}

/** Edits a minor's daily limit and active days, and hands the choice back. It stores nothing itself. */
export function ParentalTimeLimitScreen(props: Props) {
  const { t } = useTranslation();
  const { onBack, onSave, allowed } = props;
  // Within a guardian's bounds a preset is open up to and including the limit: with 60 allowed, 60
  // can be picked and 90 can't. The check is against undefined, so a limit of 0 would still count
  // as one.
  const [minutes, setMinutes] = useState(props.minutes ?? DEFAULT_PARENTAL_SETTINGS.daily_limit_minutes);
  // Days are toggled from the previous state, so quick presses build on each other. With allowed
  // days of a guardian, a day outside them is disabled.
  const [days, setDays] = useState<readonly string[]>(props.activeDays ?? DEFAULT_PARENTAL_SETTINGS.active_days);
  // Only an outcome of exactly false keeps the screen open. A handler that returns nothing, or no
  // handler at all, gives undefined and closes it; one that rejects never gets as far as onBack.
  // The days go out as a fresh array, so the receiver can change it without touching the state.
  const [save] = useOnce(async () => {
    if ((await onSave?.(minutes, [...days])) !== false) onBack();
  });
  return (
    <Page title={t('control.timeLimit')} onBack={onBack}>
      <View style={styles.section}>
        <KorvelText variant="section" accessibilityRole="header">
          {t('control.dailyTime')}
        </KorvelText>
        <KorvelSurface variant="module" style={styles.card}>
          <KorvelText variant="hero">{formatLimit(minutes)}</KorvelText>
          <KorvelText variant="caption" muted>
            {t('control.onActiveDays')}
          </KorvelText>
          <View role="radiogroup" aria-label={t('control.dailyTime')} style={styles.choices}>
            {LIMIT_PRESETS.map(preset => (
              <Choice
                key={preset}
                role="radio"
                label={formatPreset(preset)}
                name={formatLimit(preset)}
                chosen={preset === minutes}
                disabled={allowed?.minutes !== undefined && preset > allowed.minutes}
                onPress={() => setMinutes(preset)}
              />
            ))}
          </View>
        </KorvelSurface>
      </View>
      <View style={styles.section}>
        <KorvelText variant="section" accessibilityRole="header">
          {t('control.activeDays')}
        </KorvelText>
        <View role="group" aria-label={t('control.activeDays')} style={styles.choices}>
          {WEEK_DAYS.map(day => (
            <Choice
              key={day}
              role="checkbox"
              label={day}
              chosen={days.includes(day)}
              disabled={allowed?.days && !allowed.days.includes(day)}
              onPress={() => setDays(before => toggled(before, day))}
            />
          ))}
        </View>
        <KorvelText variant="caption" muted>
          {t('control.otherDays')}
        </KorvelText>
      </View>
      {allowed && (
        <KorvelText variant="caption" muted>
          {t('control.guardianLimit')}
        </KorvelText>
      )}
      {/* No day at all would mean the whole working week, which a guardian may have shortened. */}
      <KorvelButton label={t('common.save')} disabled={allowed?.days && days.length === 0} onPress={save} />
    </Page>
  );
}

/**
 * A choice starts 44 wide and grows to fill its row, but stops at 72, so the few that wrap onto a
 * last row don't stretch across it.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.md },
  card: { alignItems: 'center', gap: spacing.sm, padding: spacing.xl },
  choices: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.xs },
  target: { flexGrow: 1, flexBasis: 44, maxWidth: 72 },
  pill: { paddingHorizontal: spacing.xs },
  choice: { fontWeight: '700' },
  disabled: { opacity: 0.4 },
});
