import { useEffect, useRef } from 'react';
import { showDone } from '@/core/passingNotice';
import type { TeamEventType } from '@/core/records/teamEvent';
import { TypedAreaContext, useLeave, useTypedArea } from '@/core/typedArea';
import { formatCount } from '@/i18n/format';
import { useIsCoachShell } from '@/kits/coach/look/useCoachTheme';
import { useBackPress } from '@/motion/useBackPress';
import { CoachEventForm } from './CoachEventForm';
import type { CreatableType, EventTexts } from './eventForm';
import { PlainEventForm } from './PlainEventForm';
import { useEventForm } from './useEventForm';

export interface CreateTeamEventScreenProps {
  onBack: () => void;
  onCreated: (eventId: string) => void;
  /** Only sets the initial date: tomorrow for a training. */
  defaultType?: TeamEventType;
  /** For a caller that has asked what to create: the list of types is skipped. */
  chosen?: { type: CreatableType; title?: string; texts?: Partial<EventTexts> };
  /** In place of the coach's active team. */
  activeTeamId?: string;
  /** Without it, the shell decides. */
  variant?: 'coach' | 'default';
}

const announce = (invitees: number, weeks: number) =>
  showDone(
    weeks > 1 ? `${weeks} événements créés` : 'Événement créé',
    invitees > 0 ? `${formatCount(invitees, 'personne(s) convoquée(s)')}.` : "Partagez l'événement à votre effectif.",
  );

/** Creates an event and convokes its invitees in one step: first its type, then its form. */
export function CreateTeamEventScreen({
  onBack,
  onCreated,
  chosen,
  defaultType = chosen?.type ?? 'training',
  activeTeamId,
  variant,
}: CreateTeamEventScreenProps) {
  const isCoachShell = useIsCoachShell();
  const isCoach = variant ? variant === 'coach' : isCoachShell;

  // If the user left while the event was being saved, don't navigate afterwards.
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  const form = useEventForm({
    defaultType,
    chosenType: chosen?.type,
    texts: chosen?.texts,
    activeTeamId,
    onCreated(eventId, invitees, weeks) {
      if (!isCoach || !isShown.current) announce(invitees, weeks);
      if (isShown.current) onCreated(eventId);
    },
  });
  // The texts are the form's, which keeps them while another type is chosen. So this screen asks, and its fields don't.
  const fields = useTypedArea(true, true);
  const leave = useLeave();
  const goBack = form.type && !chosen ? () => form.setType(undefined) : () => leave(onBack);
  useBackPress(goBack);

  return (
    <TypedAreaContext value={fields}>
      {isCoach ? (
        <CoachEventForm form={form} onBack={goBack} />
      ) : (
        <PlainEventForm form={form} title={chosen?.title} onBack={goBack} />
      )}
    </TypedAreaContext>
  );
}
