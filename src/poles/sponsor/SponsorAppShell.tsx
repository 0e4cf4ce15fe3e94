import { PolePane, type PolePurposes } from '@/features/panes/PolePanes';
import { TabbedShellFrame } from '@/features/panes/ShellFrame';
import { SPONSOR_MAIN_TABS } from '@/navigation/mainTabs';

const PURPOSES: PolePurposes = {
  home: 'Vous suivrez ici vos partenariats et la visibilité qu’ils vous apportent.',
  matchs: 'Vous créerez ici vos offres de sponsoring et suivrez vos campagnes.',
  messages: 'Vous trouverez ici les clubs à soutenir et vos échanges avec eux.',
  profil: 'Vous présenterez ici votre marque aux clubs.',
};

export const SponsorAppShell = () => (
  <TabbedShellFrame tabs={SPONSOR_MAIN_TABS} screenOf={tab => <PolePane tab={tab} purposes={PURPOSES} />} />
);
