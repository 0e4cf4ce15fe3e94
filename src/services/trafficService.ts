import { httpFunctionAddress } from '@/core/backend/app';
import { settings } from '@/core/settings';

const TRAFFIC_VISIT_URL = settings.trafficVisitUrl.trim();

let isRecorded = false;

export const trafficService = {
  /** Counts this start of the application. Nobody waits for it, and one that gets lost is not sent again. */
  recordAppOpenOnce(): void {
    if (isRecorded) return;
    isRecorded = true;
    const address = TRAFFIC_VISIT_URL || httpFunctionAddress('recordTrafficVisit');
    if (!address) return;
    fetch(address, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ source: 'app' }),
    }).catch(() => undefined);
  },
};
