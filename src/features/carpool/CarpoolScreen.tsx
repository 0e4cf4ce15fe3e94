import { TabPane } from '@/kits/panes/TabPane';

export const CarpoolScreen = () => (
  <TabPane
    tab="covoiturage"
    text="Vous pourrez ici réserver une place ou proposer un trajet vers les matchs et les entraînements."
  />
);
