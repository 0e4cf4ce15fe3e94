/*
 * Shows the finance ledger of the club that the workspace currently holds.
 */
import { ClubFinanceLedgerPanel } from '@/kits/club/finance/ClubFinanceLedgerPanel';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';

export const ClubFinancesScreen = () => <ClubFinanceLedgerPanel clubId={useClubWorkspace().clubId} />;
