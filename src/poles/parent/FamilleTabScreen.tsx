import { useAuth } from '@/core/session/useAuth';
import { GuestSignIn } from '@/features/profile/GuestSignIn';
import { TabPane } from '@/kits/panes/TabPane';

export function FamilleTabScreen() {
  if (!useAuth().profile) return <GuestSignIn />;
  return (
    <TabPane tab="famille" text="Vous trouverez ici vos tuteurs, vos contacts approuvés et votre temps d’écran." />
  );
}
