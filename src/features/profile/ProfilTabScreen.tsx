import { useAuth } from '@/core/session/useAuth';
import { AccountMenu } from '@/features/account/AccountMenu';
import { LazyCoachAppearance } from '@/kits/coach/appearance/LazyCoachAppearance';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { TabPane } from '@/kits/panes/TabPane';
import { GuestSignIn } from './GuestSignIn';

export function ProfilTabScreen() {
  const coachShell = useCoachShellNav();
  if (!useAuth().profile) return <GuestSignIn />;
  return (
    <TabPane tab="profil" text="Vous trouverez ici votre profil, vos documents et vos réglages de confidentialité.">
      {coachShell && <LazyCoachAppearance />}
      <AccountMenu onSignOut={coachShell?.signOut} />
    </TabPane>
  );
}
