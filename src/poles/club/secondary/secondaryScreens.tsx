/*
 * Defines small panes for the club's secondary destinations. Most are a ClubPurposePane with a
 * destination id and a French sentence saying what the user will find there; they hold no state
 * and read no data themselves. The finances pane differs: it takes the club id from the workspace
 * and hands it to the ledger panel.
 */
import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';
import { ClubFinanceLedgerPanel } from '@/kits/club/finance/ClubFinanceLedgerPanel';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';

export const ClubAutomationsScreen = () => (
  <ClubPurposePane id="automations" text="Vous réglerez ici les rappels de match, d’entraînement et de convocation." />
);

export const ClubLicensesScreen = () => (
  <ClubPurposePane
    id="licenses"
    text="Vous suivrez ici les licences, les pièces d’identité et les certificats de vos joueurs."
  />
);

/**
 * The hook is called while this component renders, so it obeys the rules of hooks although it
 * stands inside a prop. It must not be moved into a callback or behind a condition.
 */
export const ClubFinancesScreen = () => <ClubFinanceLedgerPanel clubId={useClubWorkspace().clubId} />;

export const ClubSponsoringScreen = () => (
  <ClubPurposePane id="sponsoring" text="Vous trouverez ici les offres que le club propose à ses partenaires." />
);

export const ClubEquipmentScreen = () => (
  <ClubPurposePane
    id="equipment"
    text="Les membres du club échangeront ici leurs chaussures, leurs tenues et leur matériel."
  />
);

export const ClubNotificationsScreen = () => (
  <ClubPurposePane id="notifications" text="Vous lirez ici les alertes adressées au staff du club." />
);

export const ClubPermissionsScreen = () => (
  <ClubPurposePane id="permissions" text="Vous choisirez ici quels rôles voient les documents du club." />
);
