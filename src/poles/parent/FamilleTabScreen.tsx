import { useAuth } from '@/core/session/useAuth';
import { TabPane } from '@/features/panes/TabPane';
import { GuestSignIn } from '@/features/profile/GuestSignIn';

export function FamilleTabScreen() {
  if (!useAuth().profile) return <GuestSignIn />;
  return (
    <TabPane tab="famille" text="Vous trouverez ici vos tuteurs, vos contacts approuvés et votre temps d’écran." />
  );
}
