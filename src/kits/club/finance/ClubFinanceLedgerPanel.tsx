import { ClubPurposePane } from '../chrome/ClubPurposePane';

interface Props {
  clubId: string | undefined;
}

/** The club's finances: its balance, who has paid their dues, and the entries of the ledger. */
export const ClubFinanceLedgerPanel = (_: Props) => (
  <ClubPurposePane id="finances" text="Vous tiendrez ici les cotisations, les recettes et les dépenses du club." />
);
