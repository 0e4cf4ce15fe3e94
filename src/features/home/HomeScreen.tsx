import { useAuth } from '@/core/session/useAuth';
import { LoadingScreen } from '@/design/LoadingScreen';
import { lazyScreens } from '@/navigation/lazyScreens';
import { GuestHome } from './GuestHome';

const { TabPane } = lazyScreens(() => import('@/kits/panes/TabPane'));

export function HomeScreen() {
  const { profile, loading } = useAuth();
  if (loading) return <LoadingScreen />; // no sign-in prompt while a session may still be loading
  if (!profile) return <GuestHome />;
  return (
    <TabPane
      tab="home"
      text="Vous trouverez ici votre tableau de bord : prochains rendez-vous, messages et actions du jour."
    />
  );
}
