import { useProductLine } from '@/core/session/useProductLine';
import { useCommand } from '@/core/useCommand';
import { AccountMenu } from '@/features/account/AccountMenu';
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { useLaunchIntro } from '@/features/onboarding/LaunchIntroProvider';
import { TabPane } from '@/kits/panes/TabPane';

export function SupporterProfileScreen() {
  const { parentGuestSupporter, returnParentFromSupporterGuest } = useProductLine();
  const { openSpacePicker } = useLaunchIntro();
  const { run } = useCommand();
  const backToParent: ShellAccountLink = {
    key: 'parent',
    icon: 'people',
    label: 'Retourner à l’Espace Parent',
    onPress: () =>
      run({ title: 'Retour impossible', fallback: 'Réessayez plus tard.' }, returnParentFromSupporterGuest),
  };
  const universes: ShellAccountLink = {
    key: 'universes',
    icon: 'swap-horizontal',
    label: 'Changer d’univers',
    onPress: openSpacePicker,
  };
  return (
    <TabPane tab="profil" text="Vous trouverez ici votre club favori et vos préférences de supporter.">
      <AccountMenu links={parentGuestSupporter ? [backToParent, universes] : [universes]} />
    </TabPane>
  );
}
