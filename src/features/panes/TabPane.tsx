import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import type { MainTabKey } from '@/navigation/mainTabs';
import { useTabFaces } from '@/navigation/useTabFaces';
import { Pane, type PaneProps } from './Pane';
import { usePendingTargetOf } from './usePendingTargetOf';

/** A heading has room for what the bar must shorten. */
const SPELLED_OUT: Record<string, string> = {
  'Comm.': 'Communication',
  'Compét.': 'Compétitions',
  Covoit: 'Covoiturage',
  'Perf.': 'Performance',
  'Recrut.': 'Recrutement',
};

/** The pane of a main tab, with the name and the icon that the bar gives it. */
export function TabPane({ tab, ...pane }: Pick<PaneProps, 'text' | 'children'> & { tab: MainTabKey }) {
  const { productLine } = useProductLine();
  const role = useSessionProfile()?.role;
  const { label, icon } = useTabFaces({ activeTab: tab, productLine, role })(tab);
  usePendingTargetOf(tab);
  return <Pane title={SPELLED_OUT[label] ?? label} icon={icon} {...pane} />;
}
