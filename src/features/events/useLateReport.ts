import { useState } from 'react';
import { useCommand } from '@/core/useCommand';
import { showMessage } from '@/platform/dialog';
import type { LateIntent } from '@/services/events/eventRules';
import type { LateKind } from '@/services/events/lateTexts';
import { teamEventsService } from '@/services/events/teamEventsService';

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

function confirmReport(kind: LateKind, reportedByParent?: boolean): Promise<void> {
  if (kind === 'pickup')
    return showMessage(
      'Récupération signalée',
      'Le coach a été prévenu : tu seras en retard pour récupérer ton enfant.',
    );
  return showMessage(
    'Retard signalé',
    reportedByParent ? 'Le coach a été prévenu (enfant en retard).' : 'Le coach a été prévenu.',
  );
}

export function useLateReport({ eventId, playerUid, playerName, reportedByParent, onReported }: LateReporter) {
  const [openPanel, setOpenPanel] = useState<LateKind>();
  const [message, setMessage] = useState('');
  const [isPickupReported, setPickupReported] = useState(false);
  const { run, isBusy } = useCommand();

  const submit = (intent: LateIntent, lateKind: LateKind) =>
    run(NOT_REPORTED, async () => {
      const options = { note: message.trim() || undefined, reportedByParent, playerName, lateKind };
      const isStored = await teamEventsService.reportLate(eventId, playerUid, intent, options);
      if (!isStored) throw new Error(NOT_REPORTED);
      setOpenPanel(undefined);
      setMessage('');
      if (lateKind === 'pickup') setPickupReported(true);
      onReported?.();
      void confirmReport(lateKind, reportedByParent);
    });

  const toggle = (kind: LateKind) => setOpenPanel(open => (open === kind ? undefined : kind));
  return { openPanel, toggle, message, setMessage, isPickupReported, submit, isBusy };
}
