/*
 * Shows the sheet for logging an activity and stores what was entered. LogForm holds one
 * ActivityForm for all three types and hands it to the fields of the chosen type, which send their
 * changes back. On saving, the form's problems are checked first, then the voice note is finished,
 * then the activity is stored, and only then does the owner hear of it. The recorder's state lives
 * beside the form rather than in the match fields, because saving has to finish the recording.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCommand } from '@/core/useCommand';
import { Field } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { spacing } from '@/design/tokens';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ChipRow, PlayerChip } from '@/kits/player/components/PlayerChip';
import { showMessage } from '@/platform/dialog';
import { ACTIVITY_TYPE_KEYS } from '../activityTexts';
import { type ActivityForm, changeDuration, durationOf, EMPTY_FORM, problemsOf } from './activityForm';
import { Labelled } from './Labelled';
import { MatchFields } from './MatchFields';
import { Stepper } from './Stepper';
import { type Logger, saveActivity } from './saveActivity';
import { TrainingFields } from './TrainingFields';
import { useVoiceNote } from './useVoiceNote';

export type { Logger } from './saveActivity';

/**
 * The player's details arrive as props next to the sheet's own, and are passed on as what is left
 * after those are taken out.
 */
interface Props extends Logger {
  visible: boolean;
  /** Asks the owner to hide the sheet. */
  onClose: () => void;
  /** Once, after the activity was stored. */
  onSaved: () => void;
}

/** The sheet in which players log a match, a training or a recovery. Closing it drops what was entered. */
export function LogActivityScreen({ visible, onClose, ...form }: Props) {
  const { t } = useTranslation();
  const { surface } = usePlayerThemeColors();
  return (
    <AnimatedModalShell
      visible={visible}
      variant="tall"
      onClose={onClose}
      sheetBackgroundColor={surface}
      accessibilityLabel={t('activity.log.title')}
    >
      <LogForm {...form} />
    </AnimatedModalShell>
  );
}

const NOTES_LENGTH = 300;
/**
 * The order of the chips.
 */
const TYPES = ['training', 'match', 'recovery'] as const;

/**
 * Once onSaved is taken out, the rest is the Logger that saveActivity and MatchFields expect.
 */
function LogForm({ onSaved, ...player }: Omit<Props, 'visible' | 'onClose'>) {
  const { t } = useTranslation();
  const [form, setForm] = useState(EMPTY_FORM);
  // Merges into the form as it is when the update runs, not as it was at the last render, so two
  // changes in quick succession both stay.
  const change = (changed: Partial<ActivityForm>) => setForm(before => ({ ...before, ...changed }));
  // The duration with the type's default filled in, so a step starts from the figure on screen: an
  // untouched match shows 90, and one step up stores 105. The minus button is off when a step down
  // would change nothing, which is the case at 5.
  const duration = durationOf(form);
  const errors = useFieldErrors(problemsOf(form));
  // Called for every type, since hooks can't be called conditionally; the argument tells it
  // whether the form is for a match.
  const voice = useVoiceNote(form.type === 'match');
  const { run, isBusy } = useCommand();

  // Anything that throws in here ends the command before onSaved, so the sheet isn't reported as
  // saved. The arguments are evaluated first, which is why the voice note is finished before
  // saveActivity starts.
  const save = () =>
    run({ title: t('activity.log.error'), fallback: t('common.error') }, async () => {
      // A recording that fails is reported before anything is saved; the next press saves without it.
      const hasVoice = await saveActivity(form, player, await voice.finish());
      // Comes before the message about the voice note, because the match is stored even if its
      // recording wasn't sent. The message isn't awaited, so the command doesn't stay busy until
      // it is dismissed.
      onSaved();
      if (!hasVoice)
        void showMessage(
          t('activity.log.voice'),
          'Le match est enregistré, mais la réflexion vocale n’a pas pu être envoyée.',
        );
    });

  return (
    <FieldScroll contentContainerStyle={styles.form}>
      <View>
        <KorvelText variant="title" accessibilityRole="header">
          {t('activity.log.title')}
        </KorvelText>
        <KorvelText variant="caption">{t('activity.log.subtitle')}</KorvelText>
      </View>
      <Labelled label={t('activity.log.type')}>
        <ChipRow role="radiogroup" name={t('activity.log.type')}>
          {TYPES.map(type => (
            <PlayerChip
              key={type}
              role="radio"
              label={t(ACTIVITY_TYPE_KEYS[type])}
              selected={form.type === type}
              onPress={() => change({ type })}
            />
          ))}
        </ChipRow>
      </Labelled>
      <View style={styles.row}>
        <Stepper
          label={t('activity.log.duration')}
          value={`${duration} min`}
          isLeast={duration === changeDuration(duration, -15)}
          onLess={() => change({ duration: changeDuration(duration, -15) })}
          onMore={() => change({ duration: changeDuration(duration, 15) })}
        />
      </View>
      {form.type === 'match' && (
        <MatchFields form={form} setForm={setForm} player={player} errors={errors} voice={voice} />
      )}
      {form.type === 'training' && <TrainingFields form={form} change={change} />}
      <Field
        multiline
        label={t('activity.log.notes')}
        placeholder={t('activity.log.notesPlaceholder')}
        maxLength={NOTES_LENGTH}
        value={form.notes}
        onChangeText={notes => change({ notes })}
      />
      <KorvelButton
        label={t('activity.log.save')}
        loading={isBusy}
        onPress={() => {
          // Only the minutes of a match can have a problem, so a training or recovery isn't held
          // back by what was typed there earlier.
          if (errors.check()) void save();
        }}
      />
    </FieldScroll>
  );
}

const styles = StyleSheet.create({
  form: { ...PAGE_COLUMN, gap: spacing.lg, paddingBottom: spacing.xxl },
  row: { flexDirection: 'row' },
});
