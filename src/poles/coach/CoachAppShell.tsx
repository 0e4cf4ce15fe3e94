import { useCallback } from 'react';
import { ROLE_LABELS } from '@/core/roles';
import { useConfirmedSignOut } from '@/features/account/useSignOut';
import { openCoachHelpChatbot } from '@/features/assistants/coachHelpOpener';
import { LazyMatchsScreen } from '@/features/matches/LazyMatchsScreen';
import { type PolePurposes, PoleTabs } from '@/features/panes/PolePanes';
import type { ShellTabProps } from '@/features/panes/ShellFrame';
import { useTabHeading } from '@/features/panes/TabPane';
import { usePendingTargetOf } from '@/features/panes/usePendingTargetOf';
import type { MainTabKey } from '@/navigation/mainTabs';
import { CoachThemeAppearanceSection } from './appearance/CoachThemeAppearanceSection';
import { CoachShellNavProvider, useCoachShellNav } from './CoachShellNavProvider';
import { CoachPane } from './chrome/CoachPane';
import { useCoachTeamRow } from './chrome/useCoachTeamRow';
import { type CoachNavId, tabFromCoachNav } from './coachNav';
import { CoachChapterScroll } from './kit/CoachChapterScroll';
import { CoachSectionCard } from './kit/CoachSectionCard';
import { CoachSettingsGroup, CoachSettingsRow } from './kit/CoachSettingsGroup';
import { CoachThemeProvider } from './look/CoachThemeProvider';

const PURPOSES: PolePurposes = {
  home: 'Vous trouverez ici votre effectif, la prochaine séance et les réponses aux convocations.',
  feed: 'Vous suivrez ici les performances de votre équipe.',
  covoiturage: 'Vous organiserez ici les déplacements de votre équipe.',
  recrutement: 'Vous chercherez ici les joueurs qui manquent à votre équipe.',
  messages: 'Vous échangerez ici avec vos joueurs, leurs parents et le club.',
  shop: 'Vous trouverez ici les tenues et le matériel de votre équipe.',
  profil: 'Vous présenterez ici vos diplômes, votre parcours et votre club.',
};

/** Says what the tab is for; the profile's also holds the look and the way out. */
function CoachTabPane({ tab }: { tab: MainTabKey }) {
  const { title } = useTabHeading(tab);
  const { displayName } = useCoachTeamRow();
  const nav = useCoachShellNav();
  usePendingTargetOf(tab);
  return (
    <CoachPane title={title}>
      <CoachChapterScroll>
        <CoachSectionCard kicker={ROLE_LABELS.coach} title={displayName} body={PURPOSES[tab] ?? PURPOSES.home} />
        {tab === 'profil' && (
          <>
            <CoachThemeAppearanceSection />
            <CoachSettingsGroup>
              <CoachSettingsRow icon="log-out" label="Se déconnecter" destructive last onPress={() => nav?.signOut()} />
            </CoachSettingsGroup>
          </>
        )}
      </CoachChapterScroll>
    </CoachPane>
  );
}

export function CoachAppShell({ activeTab, onTabChange }: ShellTabProps) {
  const signOut = useConfirmedSignOut('Quitter la session coach ?');
  const requestNav = useCallback((id: CoachNavId) => onTabChange(tabFromCoachNav(id)), [onTabChange]);
  return (
    <CoachThemeProvider>
      <CoachShellNavProvider requestNav={requestNav} openHelp={openCoachHelpChatbot} signOut={signOut}>
        <PoleTabs
          activeTab={activeTab}
          onTabChange={onTabChange}
          screenOf={tab => (tab === 'matchs' ? <LazyMatchsScreen /> : <CoachTabPane tab={tab} />)}
        />
      </CoachShellNavProvider>
    </CoachThemeProvider>
  );
}
