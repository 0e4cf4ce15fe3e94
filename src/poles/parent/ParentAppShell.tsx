import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { getErrorMessage } from '@/core/errors';
import { useProductLine } from '@/core/session/useProductLine';
import { AccountMenu } from '@/features/account/AccountMenu';
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { Pane } from '@/features/panes/Pane';
import { ShellFrame } from '@/features/panes/ShellFrame';
import { showMessage } from '@/platform/dialog';

export function ParentAppShell() {
  const { isEnabled } = usePlatformFeatureFlags();
  const { openParentSupporterGuest } = useProductLine();
  const visitSupporters: ShellAccountLink = {
    key: 'supporter',
    icon: 'swap-horizontal',
    label: 'Ouvrir le pôle Supporter',
    hint: 'Matchs et clubs suivis',
    onPress: () =>
      isEnabled('supporter')
        ? openParentSupporterGuest().catch(error =>
            showMessage('Bascule impossible', getErrorMessage(error, 'Réessayez plus tard.')),
          )
        : showMessage('Pôle temporairement fermé', 'Le pôle Supporter est désactivé pour le moment.'),
  };
  return (
    <ShellFrame>
      <Pane
        title="Espace Parent"
        icon="people"
        text="Vous suivrez ici votre enfant : son agenda, ses trajets, ses messages et son temps d’écran."
      >
        <AccountMenu links={[visitSupporters]} />
      </Pane>
    </ShellFrame>
  );
}
