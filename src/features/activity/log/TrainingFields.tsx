/*
 * Draws the part of the log sheet that only a training has: its drills and its intensity. Both are
 * read from the form and go back through change, so they survive a switch to another type and
 * back.
 */
import { toggled } from '@/core/toggled';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ChipRow, PlayerChip } from '@/kits/player/components/PlayerChip';
import { drillLabel } from '../activityTexts';
import { type ActivityForm, DRILLS, INTENSITIES } from './activityForm';
import { Labelled } from './Labelled';

interface Props {
  form: ActivityForm;
  /**
   * Takes only the fields that change; the parent merges them into the rest of the form.
   */
  change: (changed: Partial<ActivityForm>) => void;
}

/**
 * Drills are checkboxes: none or several may be chosen. Intensity is a radio group that starts at
 * 3, and pressing the chosen figure again keeps it, so a training can't be left without one.
 */
export function TrainingFields({ form, change }: Props) {
  const { t } = useTranslation();
  return (
    <>
      <Labelled label={t('activity.log.drills')}>
        <ChipRow role="group" name={t('activity.log.drills')}>
          {DRILLS.map(drill => (
            <PlayerChip
              key={drill}
              role="checkbox"
              label={drillLabel(t, drill)}
              selected={form.drills.includes(drill)}
              onPress={() => change({ drills: toggled(form.drills, drill) })}
            />
          ))}
        </ChipRow>
      </Labelled>
      <Labelled label={t('activity.log.intensity')}>
        <ChipRow role="radiogroup" name={t('activity.log.intensity')}>
          {INTENSITIES.map(intensity => (
            <PlayerChip
              key={intensity}
              role="radio"
              label={String(intensity)}
              selected={form.intensity === intensity}
              onPress={() => change({ intensity })}
            />
          ))}
        </ChipRow>
      </Labelled>
    </>
  );
}
