import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import type { MainTabKey } from '@/navigation/mainTabs';

/** A section passes its counters here. It returns no advice, whatever they are. */
export const useSectionIntelligence = (
  _section: MainTabKey,
  _profile: User | undefined,
  _productLine: ProductLine,
  _counters: { openMatches?: number },
): undefined => undefined;
