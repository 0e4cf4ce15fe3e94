/*
 * Sends a report of lateness, either for an arrival or for a pickup, and tells the user whether
 * the staff heard of it. The hook holds which panel is open, the note being typed and the result
 * of the last pickup report. Storing and notifying are separate outcomes: only a report that
 * wasn't stored counts as a failure.
 */
import { useState } from 'react';
import { showDone } from '@/core/passingNotice';
import { useCommand } from '@/core/useCommand';
import { showMessage } from '@/platform/dialog';
import type { LateIntent } from '@/services/events/eventRules';
import { type LateOutcome, reportLate } from '@/services/events/lateReports';
import type { LateKind } from '@/services/events/lateTexts';

const NOT_REPORTED = 'Impossible de signaler le retard.';

export interface LateReporter {
  eventId: string;
  playerUid: string;
  /** For the staff's notice. */
  playerName?: string;
  reportedByParent?: boolean;
  /** After each report that was stored. */
  onReported?: () => void;
}

const NOT_TOLD = 'Le retard est noté, mais le coach n’a pas pu être prévenu : appelle-le.';

function confirmReport(kind: LateKind, isStaffTold: boolean, reportedByParent?: boolean): void {
  const title = kind === 'pickup' ? 'Récupération signalée' : 'Retard signalé';
  // The report is stored, but the user still has to phone, so this is a message rather than a
  // passing notice.
  if (!isStaffTold) return void showMessage(title, NOT_TOLD);
  if (kind === 'pickup') showDone(title, 'Le coach a été prévenu : tu seras en retard pour récupérer ton enfant.');
  else showDone(title, reportedByParent ? 'Le coach a été prévenu (enfant en retard).' : 'Le coach a été prévenu.');
}

export function useLateReport({ eventId, playerUid, playerName, reportedByParent, onReported }: LateReporter) {
  const [openPanel, setOpenPanel] = useState<LateKind>();
  const [message, setMessage] = useState('');
  const [pickup, setPickup] = useState<LateOutcome>();
  const { run, isBusy } = useCommand();

  const submit = (intent: LateIntent, lateKind: LateKind) =>
    run(NOT_REPORTED, async () => {
      // A note of spaces only is sent as undefined.
      const options = { note: message.trim() || undefined, reportedByParent, playerName, lateKind };
      const outcome = await reportLate(eventId, playerUid, intent, options);
      // An outcome that wasn't stored is turned into an exception, so it takes the same path as a
      // thrown error: the panel stays open, the note is kept and onReported isn't called.
      if (!outcome.isStored) throw new Error(NOT_REPORTED);
      setOpenPanel(undefined);
      setMessage('');
      // Only a pickup's outcome is kept for the screen.
      if (lateKind === 'pickup') setPickup(outcome);
      onReported?.();
      confirmReport(lateKind, outcome.isStaffTold, reportedByParent);
    });

  // Pressing the open panel's kind closes it, and pressing the other kind switches directly. The
  // note isn't cleared by either.
  const toggle = (kind: LateKind) => setOpenPanel(open => (open === kind ? undefined : kind));
  return { openPanel, toggle, message, setMessage, pickup, submit, isBusy };
}
