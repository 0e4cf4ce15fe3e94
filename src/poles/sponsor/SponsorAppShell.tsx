import { PoleHelpChatbot } from '@/features/assistants/PoleHelpChatbot';
import { KorvelNotificationBridge } from '@/features/messages/KorvelNotificationBridge';
import { PolePane, type PolePurposes } from '@/features/panes/PolePane';
import { TabbedShellFrame } from '@/features/panes/ShellFrame';
import { lazyScreens } from '@/navigation/lazyScreens';
import { SPONSOR_MAIN_TABS } from '@/navigation/mainTabs';

const { SponsorCampaignsScreen } = lazyScreens(() => import('./SponsorCampaignsScreen'));

const PURPOSES: PolePurposes = {
  home: 'Vous suivrez ici vos partenariats et la visibilité qu’ils vous apportent.',
  messages: 'Vous trouverez ici les clubs à soutenir et vos échanges avec eux.',
  profil: 'Vous présenterez ici votre marque aux clubs.',
};

export const SponsorAppShell = () => (
  <TabbedShellFrame
    tabs={SPONSOR_MAIN_TABS}
    screenOf={tab => (tab === 'matchs' ? <SponsorCampaignsScreen /> : <PolePane tab={tab} purposes={PURPOSES} />)}
  >
    <KorvelNotificationBridge />
    <PoleHelpChatbot />
  </TabbedShellFrame>
);
