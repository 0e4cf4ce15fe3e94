import { KorvelButton } from '@/design/KorvelButton';
import { LoadingScreen } from '@/design/LoadingScreen';
import { MessageScreen } from '@/design/MessageScreen';
import { AccountMenu } from '@/features/account/AccountMenu';
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { Pane } from '@/kits/panes/Pane';
import { usePresidentShellBridge } from './PresidentShellBridgeProvider';
import { PRESIDENT_POLE_DENIED_BODY, PRESIDENT_POLE_DENIED_TITLE } from './presidentAccess';
import { usePresidentAccess } from './usePresidentAccess';

const BACK = 'Retour au Pôle Club';

export function PresidentAppShell({ adminPreviewBypass = false }: { adminPreviewBypass?: boolean }) {
  const workspace = useClubWorkspace();
  const access = usePresidentAccess(workspace, adminPreviewBypass);
  const bridge = usePresidentShellBridge();
  const exitToClub = () => bridge?.closePresident();

  if (workspace.loading) return <LoadingScreen />;
  if (access === 'unknown')
    return (
      <MessageScreen
        icon="warning"
        title="Club indisponible"
        message="Votre club n’a pas pu être chargé. Vérifiez votre connexion, puis réessayez."
      >
        <KorvelButton label="Réessayer" onPress={workspace.refresh} />
        <KorvelButton variant="secondary" label={BACK} onPress={exitToClub} />
      </MessageScreen>
    );
  if (access === 'refused')
    return (
      <MessageScreen icon="lock" title={PRESIDENT_POLE_DENIED_TITLE} message={PRESIDENT_POLE_DENIED_BODY}>
        <KorvelButton label={BACK} onPress={exitToClub} />
      </MessageScreen>
    );

  const toClub: ShellAccountLink = {
    key: 'club',
    icon: 'shield',
    label: BACK,
    hint: workspace.club?.name,
    onPress: exitToClub,
  };
  return (
    <Pane
      title="Pôle Président"
      capacity={adminPreviewBypass ? 'Administration' : 'Présidence'}
      icon="briefcase"
      text="Vous piloterez ici votre club : santé sportive, finances, partenaires et objectifs de la saison."
    >
      {/* A preview ends from its banner. */}
      <AccountMenu links={adminPreviewBypass ? [] : [toClub]} />
    </Pane>
  );
}
