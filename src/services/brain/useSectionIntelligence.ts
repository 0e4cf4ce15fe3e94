import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { SectionCounters, SectionIntelligence } from './sectionIntelligence';

/**
 * A section passes its counters here and shows the advice that comes back. There is none yet, whatever they are:
 * `buildSectionIntelligence` has the rules.
 */
export const useSectionIntelligence = (
  _section: MainTabKey,
  _profile: User | undefined,
  _productLine: ProductLine,
  _counters: SectionCounters,
): SectionIntelligence | undefined => undefined;
