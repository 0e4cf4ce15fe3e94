import { isJoueurPolePlayer } from '@/core/lines/productLines';
import { useAuth } from '@/core/session/useAuth';
import { AccountMenu } from '@/features/account/AccountMenu';
import { LazyCoachAppearance } from '@/kits/coach/appearance/LazyCoachAppearance';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { TabPane } from '@/kits/panes/TabPane';
import { usePendingTargetOf } from '@/kits/panes/usePendingTargetOf';
import { lazyScreens } from '@/navigation/lazyScreens';
import { GuestSignIn } from './GuestSignIn';

const { PlayerProfileTab } = lazyScreens(() => import('@/features/player-profile/PlayerProfileTab'));

export function ProfilTabScreen() {
  const coachShell = useCoachShellNav();
  const { profile } = useAuth();
  usePendingTargetOf('profil');
  if (!profile) return <GuestSignIn />;
  if (isJoueurPolePlayer(profile))
    return (
      <PlayerProfileTab profile={profile}>
        <AccountMenu />
      </PlayerProfileTab>
    );
  return (
    <TabPane tab="profil" text="Vous trouverez ici votre profil, vos documents et vos réglages de confidentialité.">
      {coachShell && <LazyCoachAppearance />}
      <AccountMenu onSignOut={coachShell?.signOut} />
    </TabPane>
  );
}
