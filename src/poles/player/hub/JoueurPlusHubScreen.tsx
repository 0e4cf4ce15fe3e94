import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { KorvelButton } from '@/design/KorvelButton';
import { TabPane, useTabHeading } from '@/kits/panes/TabPane';
import type { MainTabKey } from '@/navigation/mainTabs';
import { getMobileRailLayout } from '@/navigation/railLayout';
import { getShellTabs } from '@/navigation/shellTabs';
import { useTabCommands } from '@/navigation/tabNavigation';

function TabLink({ tab }: { tab: MainTabKey }) {
  const { setActiveTab } = useTabCommands();
  const { title, icon } = useTabHeading(tab);
  return <KorvelButton variant="secondary" icon={icon} label={title} onPress={() => setActiveTab(tab)} />;
}

/** The players' dock has no menu: this screen links to the tabs that aren't on it. */
export function JoueurPlusHubScreen() {
  const { productLine } = useProductLine();
  const user = useSessionProfile();
  const tabs = getShellTabs(productLine, user, false, usePlatformFeatureFlags().flags);
  return (
    <TabPane tab="plus" text="Le reste de votre espace.">
      {getMobileRailLayout(productLine, user?.role, tabs).overflow.map(tab => (
        <TabLink key={tab} tab={tab} />
      ))}
    </TabPane>
  );
}
