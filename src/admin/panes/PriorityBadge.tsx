/*
 * Renders a work item's priority as a badge, looking up label and tone by that priority; medium
 * and low share a tone.
 */
import { type AdminWorkPriority, PRIORITY_LABELS } from '../data/workQueue';
import { AdminBadge, type AdminTone } from '../kit/AdminBadge';

const TONES: Record<AdminWorkPriority, AdminTone> = { critical: 'danger', high: 'warn', medium: 'info', low: 'info' };

export const PriorityBadge = ({ priority }: { priority: AdminWorkPriority }) => (
  <AdminBadge label={PRIORITY_LABELS[priority]} tone={TONES[priority]} />
);
