import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { PageFrame } from '@/design/page/Page';
import { useHomeRefresh } from '../useHomeRefresh';
import { HomeIaDashboard } from './HomeIaDashboard';

/** The dashboard as a pushed screen, for those whose home tab shows something else. */
export function HomeIaDashboardScreen({ onBack }: { onBack: () => void }) {
  const profile = useSessionProfile();
  const { productLine } = useProductLine();
  const pull = useHomeRefresh(profile);
  return (
    <PageFrame title="Tableau de bord" onBack={onBack}>
      {profile && <HomeIaDashboard profile={profile} productLine={productLine} {...pull} />}
    </PageFrame>
  );
}
