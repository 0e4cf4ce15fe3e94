/** Splits posts between professional and amateur levels. */
import type { ProductLine } from '@/core/lines/productLines';
import type { RecruitmentPost } from '@/core/records/recruitment';

export type MercatoPostScope = 'pro' | 'amateur' | 'all';

/**
 * Matched anywhere in the upper-cased level, so "Seniors r1" counts as professional through "R1".
 */
const PRO_MARKERS = ['R1', 'R2', 'N3', 'N2', 'N1', 'L1', 'L2', 'PRO'];

/**
 * A post without a level matches no marker, and so falls on the amateur side.
 */
export function isProRecruitmentLevel(level = ''): boolean {
  const written = level.toUpperCase();
  return PRO_MARKERS.some(marker => written.includes(marker));
}

export function resolveMercatoPostScope(line: ProductLine): MercatoPostScope {
  if (line === 'pro_player') return 'pro';
  return line === 'amateur' ? 'amateur' : 'all';
}

/**
 * For "all" the given list itself comes back, not a copy.
 */
export const filterRecruitmentPostsByScope = (
  posts: readonly RecruitmentPost[],
  scope: MercatoPostScope,
): readonly RecruitmentPost[] =>
  scope === 'all' ? posts : posts.filter(({ level }) => isProRecruitmentLevel(level) === (scope === 'pro'));
