import { useState } from 'react';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { useCommand } from '@/core/useCommand';
import { AccountMenu } from '@/features/account/AccountMenu';
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { useLaunchIntro } from '@/features/onboarding/LaunchIntroProvider';
import { useTranslation } from '@/i18n/LocaleProvider';
import { TabPane } from '@/kits/panes/TabPane';
import { ScreenStack } from '@/motion/ScreenStack';
import { lazyScreens } from '@/navigation/lazyScreens';

const { EditProfileScreen } = lazyScreens(() => import('@/features/profile/edit/EditProfileScreen'));

export function SupporterProfileScreen() {
  const { t } = useTranslation();
  const { profile, refreshProfile } = useAuth();
  const [isEditing, setEditing] = useState(false);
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
  const edit: ShellAccountLink = {
    key: 'edit',
    icon: 'person',
    label: t('supporter.profile.editProfile'),
    onPress: () => setEditing(true),
  };
  const close = () => setEditing(false);
  return (
    <ScreenStack
      pushed={
        isEditing && profile ? <EditProfileScreen user={profile} onBack={close} onSaved={refreshProfile} /> : undefined
      }
      onBack={close}
    >
      <TabPane tab="profil" text="Vous trouverez ici votre club favori et vos préférences de supporter.">
        <AccountMenu links={parentGuestSupporter ? [backToParent, edit, universes] : [edit, universes]} />
      </TabPane>
    </ScreenStack>
  );
}
