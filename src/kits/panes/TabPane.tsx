import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import type { MainTabKey } from '@/navigation/mainTabs';
import { useTabFaces } from '@/navigation/useTabFaces';
import { Pane, type PaneProps } from './Pane';
import { usePendingTargetOf } from './usePendingTargetOf';

/** Full names for the labels that the tab bar abbreviates. */
const SPELLED_OUT: Record<string, string> = {
  'Comm.': 'Communication',
  'Compét.': 'Compétitions',
  Covoit: 'Covoiturage',
  'Perf.': 'Performance',
  'Recrut.': 'Recrutement',
};

/** The name and the icon that the bar gives a tab. */
export function useTabHeading(tab: MainTabKey): Pick<PaneProps, 'title' | 'icon'> {
  const { productLine } = useProductLine();
  const role = useSessionProfile()?.role;
  const { label, icon } = useTabFaces({ activeTab: tab, productLine, role })(tab);
  return { title: SPELLED_OUT[label] ?? label, icon };
}

/** The pane of a main tab. */
export function TabPane({ tab, ...pane }: Pick<PaneProps, 'text' | 'children'> & { tab: MainTabKey }) {
  const heading = useTabHeading(tab);
  usePendingTargetOf(tab);
  return <Pane {...heading} {...pane} />;
}
