import { useAuth } from '@/core/session/useAuth';
import { LoadingScreen } from '@/design/LoadingScreen';
import { CrossfadeSwitch } from '@/motion/CrossfadeSwitch';
import { lazyScreens } from '@/navigation/lazyScreens';
import { GuestHome } from './GuestHome';

const { SignedInHome } = lazyScreens(() => import('./SignedInHome'));

export function HomeScreen() {
  const { profile, loading } = useAuth();
  if (loading) return <LoadingScreen />; // no sign-in prompt while a session may still be loading
  return (
    <CrossfadeSwitch switchKey={profile?.uid ?? 'guest'}>
      {/* Another account starts without what the last one had opened. */}
      {profile ? <SignedInHome key={profile.uid} /> : <GuestHome />}
    </CrossfadeSwitch>
  );
}
