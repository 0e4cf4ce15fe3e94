import type { User } from '@/core/records/user';
import { CoachPurposePane } from '@/kits/coach/chrome/CoachPurposePane';

export const CoachMesVideosScreen = (_props: { profile: User }) => (
  <CoachPurposePane text="Vous trouverez ici les matchs que votre club a filmés, pour les revoir et préparer vos causeries." />
);
