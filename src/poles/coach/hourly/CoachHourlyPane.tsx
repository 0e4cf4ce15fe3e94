import type { User } from '@/core/records/user';
import { CoachPurposePane } from '@/kits/coach/chrome/CoachPurposePane';

export const CoachHourlyPane = (_props: { profile: User }) => (
  <CoachPurposePane text="Vous fixerez ici votre tarif et vos créneaux, et répondrez aux demandes des joueurs." />
);
