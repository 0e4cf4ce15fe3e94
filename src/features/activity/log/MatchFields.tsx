/*
 * Draws the part of the log sheet that only a match has: minutes, counters, result, clean sheet,
 * highlight video, performance tags and voice note. It owns no state: the form, its errors and the
 * voice note come from the parent, and changes go back through setForm. The rating preview is
 * computed from the form on each render with the same ratingOf that fills the stored draft, so it
 * follows every press.
 */
import type { Dispatch, SetStateAction } from 'react';
import { StyleSheet, View } from 'react-native';
import { PERFORMANCE_TAGS } from '@/core/records/playerActivity';
import { toggled } from '@/core/toggled';
import { Field } from '@/design/field/Field';
import type { FieldErrors } from '@/design/field/useFieldErrors';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { radius, spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MessageKey } from '@/i18n/translate';
import { ChipRow, PlayerChip } from '@/kits/player/components/PlayerChip';
import { formatPulseRating } from '@/services/pulse/pulseRating';
import { RESULT_KEYS } from '../activityTexts';
import { type ActivityForm, COUNTER_LIMITS, type Counter, changeCounter, ratingOf } from './activityForm';
import { Labelled } from './Labelled';
import { Stepper } from './Stepper';
import type { Logger } from './saveActivity';
import type { VoiceNote } from './useVoiceNote';
import { VoiceReflectionRecorder } from './VoiceReflectionRecorder';

/**
 * Drawn in this order. Each counter is at once a field of the form and a key of COUNTER_LIMITS,
 * which lets one Stepper serve all five.
 */
const COUNTERS: readonly [Counter, MessageKey][] = [
  ['goals', 'activity.log.goals'],
  ['assists', 'activity.log.assists'],
  ['yellow_cards', 'activity.log.yellow'],
  ['red_cards', 'activity.log.red'],
  ['rating_self', 'activity.log.rating'],
];
const RESULTS = ['win', 'draw', 'loss'] as const;

interface Props {
  form: ActivityForm;
  /**
   * The setter itself rather than a merging function, because a counter's next value depends on
   * its last one. With an updater, two quick presses on plus add 2 even if no render came between
   * them.
   */
  setForm: Dispatch<SetStateAction<ActivityForm>>;
  /**
   * Supplies the highlight videos to choose from, and whether to rate the match as a goalkeeper's.
   */
  player: Logger;
  /**
   * Minutes are the only field here that can be wrong; the steppers and chips can't leave their
   * ranges.
   */
  errors: FieldErrors<'minutes'>;
  /**
   * Held by the parent, which has to finish the recording when saving.
   */
  voice: VoiceNote;
}

/**
 * Results and videos are checkboxes although at most one of each can be chosen, because pressing
 * the chosen one again clears it. Each is a single value in the form, so choosing another replaces
 * the first. Tags are a list and can be combined freely.
 */
export function MatchFields({ form, setForm, player, errors, voice }: Props) {
  const { t } = useTranslation();
  const { accent, accentSoft } = usePlayerThemeColors();
  const change = (changed: Partial<ActivityForm>) => setForm(before => ({ ...before, ...changed }));
  // A missing list counts as empty, and empty addresses are dropped before the options are
  // numbered: of '', 'a' and 'b', 'a' becomes option 1 and 'b' option 2. With none left, the whole
  // section is hidden.
  const videos = (player.highlightVideoUrls ?? []).filter(Boolean);
  // An unset rating reads "…/10" because not having rated oneself differs from a low rating, while
  // an unset counter simply reads 0. The first plus turns "…/10" into "1/10", and a minus from
  // there leads back to unset. Unset also disables minus, since isLeast is true for both undefined
  // and 0.
  const figureOf = (counter: Counter) =>
    counter === 'rating_self' ? `${form.rating_self ?? '…'}/10` : String(form[counter] ?? 0);
  return (
    <>
      <Field
        kind="count"
        label={t('activity.log.minutes')}
        maxLength={3}
        value={form.minutes}
        onChangeText={minutes => change({ minutes })}
        {...errors.at('minutes')}
      />
      <View style={styles.counters}>
        {COUNTERS.map(([counter, label]) => (
          <Stepper
            key={counter}
            label={t(label)}
            value={figureOf(counter)}
            isLeast={!form[counter]}
            isMost={form[counter] === COUNTER_LIMITS[counter]}
            onLess={() => setForm(before => changeCounter(before, counter, -1))}
            onMore={() => setForm(before => changeCounter(before, counter, 1))}
          />
        ))}
      </View>
      <Labelled label={t('activity.log.result')}>
        <ChipRow role="group" name={t('activity.log.result')}>
          {RESULTS.map(result => (
            <PlayerChip
              key={result}
              role="checkbox"
              label={t(RESULT_KEYS[result])}
              selected={form.result === result}
              onPress={() => change({ result: form.result === result ? undefined : result })}
            />
          ))}
        </ChipRow>
        <ChipRow role="group" name={t('activity.log.cleanSheet')}>
          <PlayerChip
            role="checkbox"
            label={t('activity.log.cleanSheet')}
            selected={form.cleanSheet}
            onPress={() => change({ cleanSheet: !form.cleanSheet })}
          />
        </ChipRow>
      </Labelled>
      <View aria-live="polite" style={[styles.preview, { borderColor: accent, backgroundColor: accentSoft }]}>
        <KorvelText variant="section" accent>
          {t('activity.log.pulsePreview', { score: formatPulseRating(ratingOf(form, player.isGoalkeeper)) })}
        </KorvelText>
      </View>
      {videos.length > 0 && (
        <Labelled label={t('activity.log.video')}>
          <ChipRow role="group" name={t('activity.log.video')}>
            {videos.map((videoUrl, index) => (
              <PlayerChip
                key={videoUrl}
                role="checkbox"
                label={t('activity.log.videoOption', { n: index + 1 })}
                selected={form.videoUrl === videoUrl}
                onPress={() => change({ videoUrl: form.videoUrl === videoUrl ? undefined : videoUrl })}
              />
            ))}
          </ChipRow>
        </Labelled>
      )}
      <Labelled label={t('activity.performance.title')}>
        <ChipRow role="group" name={t('activity.performance.title')}>
          {PERFORMANCE_TAGS.map(tag => (
            <PlayerChip
              key={tag}
              role="checkbox"
              label={t(`activity.performance.${tag}`)}
              selected={form.tags.includes(tag)}
              onPress={() => change({ tags: toggled(form.tags, tag) })}
            />
          ))}
        </ChipRow>
      </Labelled>
      <Labelled label={t('activity.log.voice')}>
        <VoiceReflectionRecorder note={voice} />
      </Labelled>
    </>
  );
}

const styles = StyleSheet.create({
  counters: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  preview: { alignItems: 'center', padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
});
