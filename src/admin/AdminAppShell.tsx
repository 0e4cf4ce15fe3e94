import { LoadingScreen } from '@/design/LoadingScreen';
import { AccountMenu } from '@/features/account/AccountMenu';
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { ShellFrame } from '@/features/panes/ShellFrame';
import { Pane } from '@/kits/panes/Pane';
import { AdminGateScreen } from './AdminGateScreen';
import { useIsAdmin } from './useIsAdmin';

interface Props {
  onPreviewUserApp: () => void;
  onPreviewPresidentPole: () => void;
}

export function AdminAppShell({ onPreviewUserApp, onPreviewPresidentPole }: Props) {
  const { isAdmin, claimLoading } = useIsAdmin();
  if (claimLoading) return <LoadingScreen />;
  if (!isAdmin) return <AdminGateScreen />;
  const previews: ShellAccountLink[] = [
    { key: 'users', icon: 'eye', label: 'Prévisualiser l’app utilisateur', onPress: onPreviewUserApp },
    { key: 'president', icon: 'briefcase', label: 'Prévisualiser le pôle Président', onPress: onPreviewPresidentPole },
  ];
  return (
    <ShellFrame>
      <Pane
        title="Control Center"
        capacity="Administration"
        icon="settings"
        text="Vous administrerez ici la plateforme : comptes, clubs, modération et configuration."
      >
        <AccountMenu links={previews} />
      </Pane>
    </ShellFrame>
  );
}
