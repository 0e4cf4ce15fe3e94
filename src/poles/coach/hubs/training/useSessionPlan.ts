import { useState } from 'react';
import { changedEntries } from '@/core/changedEntries';
import { saveUnlessOvertaken } from '@/core/overtaken';
import { parseCount } from '@/core/parse';
import { showDone } from '@/core/passingNotice';
import type { SessionPlan, TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { useTranslation } from '@/i18n/LocaleProvider';
import { teamEventsService } from '@/services/events/teamEventsService';

export interface PlanTexts {
  focus: string;
  notes: string;
  duration: string;
}

const USUAL_DURATION = '90';
const LONGEST = 600;

const textsOf = ({ focus = '', notes = '', duration_min }: SessionPlan = {}): PlanTexts => ({
  focus,
  notes,
  duration: duration_min ? String(duration_min) : USUAL_DURATION,
});

/** An empty duration, or 0, is none. */
const isDuration = (text: string) => text.trim() === '' || (parseCount(text) ?? Number.POSITIVE_INFINITY) <= LONGEST;

/** What was typed since it was sent is left. */
const without = (typed: Partial<PlanTexts>, sent: Partial<PlanTexts>): Partial<PlanTexts> =>
  Object.fromEntries(Object.entries(typed).filter(([name, text]) => text !== sent[name as keyof PlanTexts]));

/** The plan's three fields: as stored, except where the coach has typed or a generated session has put something else. */
export function useSessionPlan(event: TeamEvent, user: User) {
  const { t } = useTranslation();
  const [typed, setTyped] = useState<Partial<PlanTexts>>({});
  const [sent, setSent] = useState<Partial<PlanTexts>>();
  /** What the coach's own plan is made from. */
  const [seen, setSeen] = useState(event.session_plan);
  const [shown, setShown] = useState(event);
  const { run, isBusy } = useCommand();
  // What was sent stays in the fields until the event brings it, so that they don't fall back in between.
  if (shown !== event) {
    const left = sent ? without(typed, sent) : typed;
    setShown(event);
    setTyped(left);
    setSent(undefined);
    if (Object.keys(left).length === 0) setSeen(event.session_plan);
  }
  const texts = { ...textsOf(event.session_plan), ...typed };
  const errors = useFieldErrors({
    duration: isDuration(texts.duration) ? undefined : 'Indiquez un nombre de minutes.',
  });

  /** Returns whether the coach's version is stored: a colleague may have changed the same field. */
  async function store(plan: SessionPlan): Promise<boolean> {
    const changes = changedEntries<SessionPlan>({ ...seen }, plan);
    const isStored = await saveUnlessOvertaken({
      seen,
      save: known => teamEventsService.updateSessionPlan(event.id, { ...known, ...changes }, { user }, known),
      load(newer) {
        const theirs = changedEntries(textsOf(seen), textsOf(newer));
        setTyped(before => Object.fromEntries(Object.entries(before).filter(([name]) => !(name in theirs))));
        setSeen(newer);
      },
    });
    if (!isStored) return false;
    setSent(typed);
    setSeen({ ...seen, ...plan });
    return true;
  }

  const save = () => {
    if (!errors.check()) return;
    const { focus, notes, duration } = texts;
    void run(t('common.error'), async () => {
      if (await store({ focus, notes, duration_min: parseCount(duration) || undefined }))
        showDone('OK', t('coach.portal.planning.planSaved'));
    });
  };

  return {
    texts,
    write: (changed: Partial<PlanTexts>) => setTyped(before => ({ ...before, ...changed })),
    /** For texts that arrive later. `change` gets what has been typed by then, and the notes as they are shown. */
    rewrite: (change: (typed: Pick<PlanTexts, 'notes'> & Partial<PlanTexts>) => PlanTexts) =>
      setTyped(before => change({ notes: textsOf(event.session_plan).notes, ...before })),
    durationError: errors.at('duration'),
    save,
    isSaving: isBusy,
    store,
  };
}

export type SessionPlanFields = ReturnType<typeof useSessionPlan>;
