/*
 * Shows one fixed sentence as the pane of `recrutement`.
 */
import { TabPane } from '@/kits/panes/TabPane';

export const AmateurClubScreen = () => (
  <TabPane tab="recrutement" text="Vous trouverez ici votre club, votre équipe et vos coéquipiers." />
);
