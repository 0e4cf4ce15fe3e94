/*
 * Holds what is typed for a new event and turns it into one stored event or a weekly series. The
 * typed texts first receive a default title, and the result feeds the field checks, the weekly
 * dates and the draft, so what is checked is also what is saved. The type decides which categories
 * apply, and for a detection day these also narrow the convocation. On submit the account is
 * checked, then the fields, and only then does `create` read the invitees afresh and store the
 * event.
 */
import { useState } from 'react';
import { guardStaffVerification } from '@/core/accounts/verification';
import type { TeamEventType } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { canManageConvocations } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { toggled } from '@/core/toggled';
import { useCommand } from '@/core/useCommand';
import { isChanged, useTypedForm } from '@/core/useTypedForm';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { confirm, showMessage } from '@/platform/dialog';
import { explainMinorsLeftOut } from '@/services/events/eventReach';
import { teamEventsService } from '@/services/events/teamEventsService';
import { defaultTrainingSchedule } from '../eventDates';
import { resolveEventTeamId } from '../inviteeRules';
import {
  type CreatableType,
  defaultCategories,
  type EventTexts,
  problemsOf,
  readCapacity,
  readMatchFacts,
  readStart,
  USUAL_TIME,
  withText,
} from './eventForm';
import { useConvocation } from './useConvocation';
import { useWeeks } from './useWeeks';

const FAILED = 'Création impossible.';

const NOBODY_CONVOKED = {
  title: 'Personne n’est convoqué',
  message: 'Choisissez une équipe ou des joueurs. Vous pouvez aussi les convoquer plus tard, depuis l’événement.',
  confirm: 'Créer sans convoquer',
};

interface Options {
  defaultType: TeamEventType;
  chosenType: CreatableType | undefined;
  /** In place of the form's first ones. */
  texts?: Partial<EventTexts>;
  activeTeamId: string | undefined;
  /** For a weekly series, its first event. */
  onCreated: (eventId: string, inviteeCount: number, weeks: number) => void;
}

const firstTexts = (defaultType: TeamEventType, city = ''): EventTexts => ({
  title: '',
  ...(defaultType === 'training' ? defaultTrainingSchedule() : { date: '', time: USUAL_TIME }),
  city,
  place: '',
  description: '',
  capacity: '30',
  opponent: '',
  side: '',
  meeting: '',
});

/** The field shows a default title until the organizer types their own. */
function useTitle({ title: typed, opponent }: EventTexts, type: CreatableType | undefined): string {
  const { t } = useTranslation();
  const team = useCoachTheme().teamName;
  // Without an opponent a match has no default, so its title stays empty and `problemsOf` asks for
  // one. With « FC Nord » typed as opponent, the title becomes « Match contre FC Nord ».
  if (type === 'friendly' && opponent.trim() && typed === '') return `Match contre ${opponent.trim()}`;
  if (type === 'detection' && typed === '') return 'Journée détection Korvel';
  return type === 'training' && team && !typed.trim() ? t('coach.event.create.trainingTitleDefault', { team }) : typed;
}

/** The state and commands that both looks of the creation screen share. */
export function useEventForm({ defaultType, chosenType, texts: given, activeTeamId: askedTeamId, onCreated }: Options) {
  const { profile } = useAuth();
  const coach = useCoachTheme();
  const [type, setType] = useState(chosenType);
  // Computed once and then fixed: it is the baseline for telling whether anything was typed, and
  // its city is the town that `withText` proposes or takes back when the side changes.
  const [first] = useState(() => ({ ...firstTexts(defaultType, profile?.city), ...given }));
  const [typed, setTyped] = useState(first);
  useTypedForm(isChanged(typed, first));
  // The default title is laid over `typed` without being stored there. It satisfies the required
  // field, follows the opponent as that is typed, and doesn't count as a change of the form.
  const texts = { ...typed, title: useTitle(typed, type) };
  const errors = useFieldErrors(problemsOf(texts, type));
  const weekly = useWeeks(readStart(texts));

  const activeTeamId = askedTeamId ?? coach.teamId;
  const teamCategory = coach.coachTeams.find(({ id }) => id === activeTeamId)?.category?.trim() || undefined;
  const [pickedCategories, setPickedCategories] = useState<string[]>([]);
  // Only a detection day shows its categories, and a hidden filter must not exclude a player.
  const isDetection = type === 'detection';
  const isMatch = type === 'friendly';
  // An empty pick falls back to the default, so a detection day has at least one category: if U15
  // is the team's category and the last one is unticked, U15 applies again.
  const categories =
    isDetection && pickedCategories.length > 0 ? pickedCategories : defaultCategories(type, teamCategory);
  const convocation = useConvocation(profile, activeTeamId, isDetection ? categories : []);

  async function create(organizer: User, event_type: CreatableType, starts_at: Date) {
    // A failed read ends the creation before anything is stored. The first error stays attached as
    // the cause.
    const { clubName, teamIds, inviteeUids } = await convocation.read().catch(cause => {
      throw new Error(FAILED, { cause });
    });
    // Asked only if there is a club to convoke from, and not for a detection day. Declining
    // returns before the event is stored, and the typed texts stay in the form.
    if (inviteeUids.length === 0 && convocation.clubId && !isDetection && !(await confirm(NOBODY_CONVOKED))) return;
    // The category of the coach's own team doesn't apply to an event for other teams.
    const keepsCategories = isDetection || teamIds.length === 0 || teamIds.some(id => id === activeTeamId);
    const draft = {
      title: texts.title,
      description: texts.description,
      event_type,
      organizer_uid: organizer.uid,
      organizer_name: organizer.display_name,
      club_id: convocation.clubId,
      club_name: clubName,
      team_id: resolveEventTeamId(teamIds),
      starts_at,
      city: texts.city,
      location_label: texts.place,
      ...(isMatch && readMatchFacts(texts)),
      invitee_uids: inviteeUids,
      max_participants: isDetection ? readCapacity(texts.capacity) : undefined,
      categories: keepsCategories ? categories : undefined,
      reminder_hours_before: 24,
    };
    // Stays 0 unless the service calls back. A later call replaces the number and doesn't add to
    // it. With 20 invitees and 3 left out, `onCreated` receives 17.
    let minorsLeftOut = 0;
    const noteLeftOut = (count: number) => {
      minorsLeftOut = count;
    };
    // Both branches give a list of ids, of which only the first is used, so a series is reported
    // by its first event.
    const [eventId = ''] = weekly.isOn
      ? await teamEventsService.createWeeklyRecurrence(draft, weekly.count, noteLeftOut)
      : [await teamEventsService.create(draft, noteLeftOut)];
    onCreated(eventId, inviteeUids.length - minorsLeftOut, weekly.isOn ? weekly.count : 1);
    if (minorsLeftOut > 0) explainMinorsLeftOut(minorsLeftOut);
  }

  const { run, isBusy } = useCommand();
  const handleSubmit = () =>
    run(FAILED, async () => {
      if (!profile || !type) return;
      if (!canManageConvocations(profile))
        return void showMessage('Convocations', 'Les convocations sont réservées aux comptes coach et club.');
      const startsAt = readStart(texts);
      // The checks run in this order and stop at the first that fails: the weeks are only checked
      // once the event's own fields are right.
      if (!errors.check() || !weekly.check() || !startsAt) return;
      await create(profile, type, startsAt);
    });

  return {
    /** Undefined while the list of types is shown. */
    type,
    setType(chosen: CreatableType | undefined) {
      // Only a detection day needs the verification, and a refusal leaves the type as it was. The
      // inner `setType` is the state's setter, not this method. Undefined leads back to the list
      // of types.
      if (chosen !== 'detection' || guardStaffVerification(profile ?? undefined)) setType(chosen);
    },
    isMatch,
    texts,
    setText: (name: keyof EventTexts, text: string) => setTyped(before => withText(before, name, text, first.city)),
    categories,
    // Starts from the categories in effect, defaults included: with U15 as the default, the first
    // tap on U17 picks both.
    toggleCategory: (category: string) => setPickedCategories(toggled(categories, category)),
    convocation,
    weekly,
    errors,
    isBusy,
    handleSubmit,
  };
}

export type EventForm = ReturnType<typeof useEventForm>;
