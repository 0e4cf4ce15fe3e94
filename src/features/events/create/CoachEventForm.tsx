/*
 * Shows the coach a list of event types first, then the form for the chosen one. What is typed
 * lives in the form object that the caller passes in; the components here read it and call its
 * setters, so they can be mounted anew without losing an entry. The type decides the headings, and
 * whether the form asks for participants or for optional target categories.
 */
import { now } from '@/core/time';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachActionRow } from '@/kits/coach/components/CoachActionRow';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachFormField } from '@/kits/coach/components/CoachFormField';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { FootballCategoryChipPicker } from '@/kits/coach/components/FootballCategoryChipPicker';
import { formatFrenchDate } from '../eventDates';
import { ConvocationBlock, ConvokedCount } from './ConvocationBlock';
import { COACH_LOOK, CoachEntry, CoachPillButton } from './coachEntries';
import { EventFields } from './EventFields';
import { CREATABLE_TYPES, type CreatableType } from './eventForm';
import type { EventForm } from './useEventForm';
import { WeeklyFields } from './WeeklyFields';

/**
 * Shared by the three types that have no details title of their own.
 */
const ANY_DETAILS = "Détails de l'événement";

/**
 * Keyed by CreatableType, so a type added there does not compile until it has headings here. pane
 * may be left out, as for 'other', and the pane then takes the general creation title.
 */
const HEADINGS: Record<CreatableType, { pane?: string; kicker: string; details: string }> = {
  training: { pane: 'Nouvel Entraînement', kicker: 'SÉANCE', details: "Détails de l'entraînement" },
  friendly: { pane: 'Nouveau Match', kicker: 'MATCH', details: 'Détails du match' },
  detection: { pane: 'Nouvelle Détection', kicker: 'DÉTECTION', details: ANY_DETAILS },
  meeting: { pane: 'Nouvelle Réunion', kicker: 'RÉUNION', details: ANY_DETAILS },
  other: { kicker: 'RÉUNION', details: ANY_DETAILS },
};

function Sections({ form, type }: { form: EventForm; type: CreatableType }) {
  const { t } = useTranslation();
  const { convocation, isBusy } = form;
  // Fills the date field with text, as if the coach had typed it. The clock is read at the press
  // and not at render, so a form opened at 23:58 and pressed at 00:03 gets the new day.
  const today = (
    <CoachPillButton
      label={t('coach.event.create.today')}
      onPress={() => form.setText('date', formatFrenchDate(now()))}
    />
  );
  // A detection has categories in place of the participant picker, and its count is shown only
  // when there is a club. The other types get ConvocationBlock, which deals with a missing club
  // itself by showing a hint.
  return (
    <>
      <CoachSectionCard kicker={HEADINGS[type].kicker} title={HEADINGS[type].details}>
        <EventFields form={form} Field={CoachFormField} besideDate={today} />
        <WeeklyFields weekly={form.weekly} Field={CoachFormField} Text={CoachText} />
      </CoachSectionCard>
      {type === 'detection' ? (
        <CoachSectionCard
          kicker="CATÉGORIES"
          title="Catégories ciblées (Optionnel)"
          body={t('coach.event.create.categoriesDetectionHint')}
        >
          <FootballCategoryChipPicker
            variant="coach"
            prioritizeGroup="adultes"
            selected={form.categories}
            onToggle={form.toggleCategory}
          />
          {/* The active team is convoked here too, which the coach should know. */}
          {convocation.clubId && <ConvokedCount convocation={convocation} look={COACH_LOOK} />}
        </CoachSectionCard>
      ) : (
        <CoachSectionCard kicker="PARTICIPANTS" title={type === 'training' ? 'Groupes convoqués' : 'Joueurs convoqués'}>
          <ConvocationBlock convocation={convocation} look={COACH_LOOK} />
        </CoachSectionCard>
      )}
      <CoachActionRow
        primary={t(isBusy ? 'coach.event.create.submitting' : 'coach.event.create.submit')}
        primaryBusy={isBusy}
        onPrimary={form.handleSubmit}
      />
    </>
  );
}

/** The creation screen inside the coach's shell. */
export function CoachEventForm({ form, onBack }: { form: EventForm; onBack: () => void }) {
  const { t } = useTranslation();
  const { type } = form;
  // Before a type is chosen, or for a type without a pane, the part before ?? gives no value and
  // the general title is used. The key makes React mount a new scroll view when the type changes,
  // so the form opens at its top and not at the position to which the list of types was scrolled.
  return (
    <CoachPane title={(type && HEADINGS[type].pane) ?? t('coach.event.create.title')} onBack={onBack}>
      <CoachChapterScroll key={type}>
        {type ? (
          <Sections form={form} type={type} />
        ) : (
          CREATABLE_TYPES.map(({ type: each, label, icon, caption }) => (
            <CoachEntry
              key={each}
              accessibilityRole="button"
              icon={icon}
              title={label}
              caption={caption}
              onPress={() => form.setType(each)}
            />
          ))
        )}
      </CoachChapterScroll>
    </CoachPane>
  );
}
