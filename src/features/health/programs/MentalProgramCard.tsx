/*
 * Shows the mental program as a card with a progress bar, one chip per day, the selected day's
 * activity and a button that ticks that day. The program's content is fixed at module level, while
 * the completed days and the selected day come from `useProgramDays`, which also loads and saves
 * them. Pressing a chip changes which day is looked at, and pressing the button changes whether
 * that day is done. Both go through the hook's state, from which the percentage, the chips and the
 * button are drawn again.
 */
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import { GlassCard } from '@/design/GlassCard';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { HealthCardHeader } from '../components/HealthCardHeader';
import { ThinBar } from '../components/ThinBar';
import { pickMentalProgram, programProgress } from './healthPrograms';
import { useProgramDays } from './useProgramDays';

/**
 * Picked once when the module loads, so the id and the length handed to the hook are the same on
 * every render and don't make it load again.
 */
const program = pickMentalProgram();

/** The seven days of mental preparation, which the player ticks off. */
export function MentalProgramCard({ uid }: { uid: string }) {
  const { t } = useTranslation();
  const { accentSoft, border, textMuted } = useThemeColors();
  const accent = useAccent();
  const accentInk = useAccentInk();
  // The length tells the hook where to stop moving on: ticking day 3 leads to day 4 after a short
  // pause, but ticking day 7 leaves day 7 selected.
  const { days, selected, select, toggle, isToggling } = useProgramDays(uid, program.id, program.days.length);
  // Counts completed days and not the selected one: 3 of 7 days is about 43 percent.
  const percent = programProgress(days, program.days.length);
  // Looked up by day number, because days count from 1 and array positions from 0. If no day
  // matches, the title and task below are left out.
  const shown = program.days.find(({ day }) => day === selected);
  // Follows the selected day, so the same button ticks an open day and unticks a finished one.
  const isDone = days.includes(selected);
  return (
    <GlassCard>
      <View style={styles.body}>
        <HealthCardHeader title={program.label} caption={program.description}>
          <KorvelText variant="section" accent>{`${percent}%`}</KorvelText>
        </HealthCardHeader>
        <ThinBar percent={percent} color={accent} />
        <View role="radiogroup" aria-label={program.label} style={styles.days}>
          {program.days.map(({ day }) => {
            // Done and selected are independent, so each has its own sign: the fill marks a done
            // day and the border the selected one. The label takes the accent ink when either
            // holds, and the word for done joins the accessibility label because colour alone
            // wouldn't be read out.
            const isMarked = days.includes(day);
            const isSelected = day === selected;
            return (
              <Chip
                key={day}
                role="radio"
                selected={isSelected}
                onPress={() => select(day)}
                accessibilityLabel={`${t('mental.program.day', { n: day })}${isMarked ? `, ${t('mental.program.done')}` : ''}`}
                style={styles.day}
                pillStyle={[
                  styles.pill,
                  { borderColor: isSelected ? accent : border },
                  isMarked && { backgroundColor: accentSoft },
                ]}
              >
                <KorvelText
                  variant="caption"
                  style={[styles.strong, { color: isMarked || isSelected ? accentInk : textMuted }]}
                >
                  {`J${day}`}
                </KorvelText>
              </Chip>
            );
          })}
        </View>
        {shown ? (
          <View>
            <KorvelText
              style={styles.strong}
            >{`${t('mental.program.day', { n: selected })}. ${shown.title}`}</KorvelText>
            <KorvelText variant="caption" muted>{`${shown.task} · ${shown.durationMin} min`}</KorvelText>
          </View>
        ) : null}
        <PressableSpring
          accessibilityRole="button"
          aria-busy={isToggling}
          haptic
          onPress={() => void toggle()}
          style={[styles.button, { borderColor: accent }, isDone && { backgroundColor: accentSoft }]}
        >
          <KorvelText variant="caption" accent style={styles.strong}>
            {t(isDone ? 'mental.program.done' : 'mental.program.markDone')}
          </KorvelText>
        </PressableSpring>
      </View>
    </GlassCard>
  );
}

/**
 * The `maxWidth` of a day caps what `flexGrow` may stretch it to. When the chips wrap, the ones on
 * the second line therefore stay within a fifth of the row instead of filling it.
 */
const styles = StyleSheet.create({
  body: { gap: spacing.md, padding: spacing.lg },
  strong: { fontWeight: '700' },
  // Five on the first line where seven have no room.
  days: { flexDirection: 'row', flexWrap: 'wrap' },
  day: { flexGrow: 1, flexBasis: TOUCH_TARGET, maxWidth: '20%' },
  pill: { marginHorizontal: 2, paddingHorizontal: 0, borderWidth: 1.5 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    borderWidth: 1,
    borderRadius: radius.md,
  },
});
