/*
 * Adds to the shared event fields the age categories a detection day is open to and the number of
 * places. It keeps no state: each change goes to the form passed in, which returns the new value
 * and the field's errors.
 */
import { Field } from '@/design/field/Field';
import { KorvelText } from '@/design/KorvelText';
import { useTranslation } from '@/i18n/LocaleProvider';
import { FootballCategoryChipPicker } from '@/kits/coach/components/FootballCategoryChipPicker';
import { EventSection } from '@/kits/event/EventPage';
import type { FieldsOfEvent } from './EventFields';

interface Props {
  /**
   * Asks only for what is used here, so the form of a new event and that of a revision both fit.
   */
  form: FieldsOfEvent & { categories: readonly string[]; toggleCategory: (category: string) => void };
}

/** Whom a detection day is for, and how many. */
export function DetectionFields({ form }: Props) {
  const { t } = useTranslation();
  return (
    <EventSection title="Catégories">
      <KorvelText variant="caption">{t('coach.event.create.categoriesDetectionHint')}</KorvelText>
      <FootballCategoryChipPicker prioritizeGroup="adultes" selected={form.categories} onToggle={form.toggleCategory} />
      <Field
        label="Places max"
        kind="count"
        value={form.texts.capacity}
        onChangeText={text => form.setText('capacity', text)}
        {...form.errors.at('capacity')}
      />
    </EventSection>
  );
}
