import { useState } from 'react';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { useCommand } from '@/core/useCommand';
import { AccountMenu } from '@/features/account/AccountMenu';
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { TeamEventDetailScreen } from '@/features/events/eventScreens';
import { ShellFrame } from '@/features/panes/ShellFrame';
import { Pane } from '@/kits/panes/Pane';
import { ScreenStack } from '@/motion/ScreenStack';
import { showMessage } from '@/platform/dialog';
import { ChildrenConvocations } from './ChildrenConvocations';

export function ParentAppShell() {
  const { isEnabled } = usePlatformFeatureFlags();
  const { openParentSupporterGuest } = useProductLine();
  const { profile } = useAuth();
  const { run } = useCommand();
  const [eventId, openEvent] = useState<string>();
  const closeEvent = () => openEvent(undefined);
  const visitSupporters: ShellAccountLink = {
    key: 'supporter',
    icon: 'swap-horizontal',
    label: 'Ouvrir le pôle Supporter',
    hint: 'Matchs et clubs suivis',
    onPress: () =>
      isEnabled('supporter')
        ? run({ title: 'Bascule impossible', fallback: 'Réessayez plus tard.' }, openParentSupporterGuest)
        : showMessage('Pôle temporairement fermé', 'Le pôle Supporter est désactivé pour le moment.'),
  };
  return (
    <ShellFrame>
      <ScreenStack
        pushed={eventId ? <TeamEventDetailScreen eventId={eventId} onBack={closeEvent} /> : undefined}
        onBack={closeEvent}
      >
        <Pane
          title="Espace Parent"
          icon="people"
          text="Vous suivrez ici votre enfant : son agenda, ses trajets, ses messages et son temps d’écran."
        >
          {profile && <ChildrenConvocations parent={profile} onOpenEvent={openEvent} />}
          <AccountMenu links={[visitSupporters]} />
        </Pane>
      </ScreenStack>
    </ShellFrame>
  );
}
