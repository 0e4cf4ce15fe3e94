import { AccountMenu } from '@/features/account/AccountMenu';
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { TabPane } from '@/kits/panes/TabPane';
import type { MainTabKey } from '@/navigation/mainTabs';

/** What each tab of a pole is for. */
export type PolePurposes = { home: string } & Partial<Record<MainTabKey, string>>;

interface PoleProps {
  purposes: PolePurposes;
  links?: readonly ShellAccountLink[];
}

/** One tab of a pole; the first and the profile's hold the account block. */
export function PolePane({ tab, purposes, links }: PoleProps & { tab: MainTabKey }) {
  return (
    <TabPane tab={tab} text={purposes[tab] ?? purposes.home}>
      {tab === 'home' || tab === 'profil' ? <AccountMenu links={links} /> : null}
    </TabPane>
  );
}
