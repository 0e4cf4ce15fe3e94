import { useAuth } from '@/core/session/useAuth';
import { AccountMenu } from '@/features/account/AccountMenu';
import { TabPane } from '@/features/panes/TabPane';
import { GuestSignIn } from './GuestSignIn';

export function ProfilTabScreen() {
  if (!useAuth().profile) return <GuestSignIn />;
  return (
    <TabPane tab="profil" text="Vous trouverez ici votre profil, vos documents et vos réglages de confidentialité.">
      <AccountMenu />
    </TabPane>
  );
}
