/*
 * Turns a score into a colour and a badge tone, highest limit first: 75 is good, 74 and 55 are
 * middling, 54 is bad.
 */
import type { AdminTone } from '../kit/AdminBadge';
import { ADMIN_TOKENS } from '../kit/adminTokens';

/** How a health score is coloured. */
export function healthLook(score: number): { color: string; tone: AdminTone } {
  if (score >= 75) return { color: ADMIN_TOKENS.healthGood, tone: 'success' };
  return score >= 55
    ? { color: ADMIN_TOKENS.healthMid, tone: 'warn' }
    : { color: ADMIN_TOKENS.healthBad, tone: 'danger' };
}
