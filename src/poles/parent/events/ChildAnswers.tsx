/*
 * Gives a parent one answer row for each of their children invited to an event. The children come
 * from the parent shell, the current answer from the event's own rsvps, and a choice is saved
 * through useChildAnswers.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import { AnswerRow } from '@/features/events/components/AnswerRow';
import { useTranslation } from '@/i18n/LocaleProvider';
import { EventSection } from '@/kits/event/EventPage';
import { useParentShell } from '@/kits/parent/ParentShell';
import { PARENT_SITE } from '@/kits/parent/parentSite';
import { resolveChildRsvp } from './parentEvents';
import { useChildAnswers } from './useChildEvents';

/** On an event's own page: an answer for each of the children whom it invites. */
export function ChildAnswers({ event }: { event: TeamEvent }) {
  const { t } = useTranslation();
  const { children } = useParentShell();
  // No callback is passed, so an answer triggers no reload here: the new choice shows when the
  // `event` prop changes.
  const { answer, isAnswering } = useChildAnswers();
  // With two of three children invited there are two sections; with none invited the result is
  // empty and nothing is drawn.
  return children
    .filter(({ uid }) => event.invitee_uids.includes(uid))
    .map(child => (
      <EventSection key={child.uid} title={t('answer.for', { name: child.display_name })}>
        <AnswerRow
          accent={PARENT_SITE.accent}
          current={resolveChildRsvp(event, child.uid)}
          busy={isAnswering(child.uid, event.id)}
          onChoose={given => answer(child, event.id, given)}
        />
      </EventSection>
    ));
}
