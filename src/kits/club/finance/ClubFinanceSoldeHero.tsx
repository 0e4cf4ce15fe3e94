/*
 * Draws the balance card of a club's finances from totals that the caller has already worked out;
 * nothing is fetched or added up here. The sign of the balance sets the colours of the rail, the
 * heading and the large amount, while receipts and expenses keep theirs. The styles come from a
 * factory that is given the current theme tokens at render, so the card follows the theme.
 */
import { View } from 'react-native';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import type { ClubFinanceTotals } from '@/services/finance/ledgerFigures';
import { ClubButton } from '../components/ClubButton';
import { ClubText } from '../components/ClubText';
import { clubRadius, clubSpace, clubSurfaceSoft } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { formatClubFinanceEur } from './financeDisplay';

interface Props {
  totals: ClubFinanceTotals;
  /**
   * Left out, the card has no button for a new entry.
   */
  onAdd?: () => void;
}

/** The club's balance, with what came in and what went out. */
export function ClubFinanceSoldeHero({ totals, onAdd }: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  // Strictly below zero: a balance of exactly 0 keeps the success tone and the pitch-coloured
  // rail.
  const isOverdrawn = totals.solde_eur < 0;
  const tone = isOverdrawn ? tokens.danger : tokens.success;
  // A plain function called during render, not a component: it can use the styles around it, and
  // React doesn't meet a new component type at each render.
  const figure = (label: string, amount: number, color: string) => (
    <View style={styles.cell}>
      <ClubText variant="caption" muted>
        {label}
      </ClubText>
      <ClubText variant="h3" style={{ color }}>
        {formatClubFinanceEur(amount)}
      </ClubText>
    </View>
  );
  return (
    <AnimatedEntrance kind="fadeUp" delayStep={36} style={styles.card}>
      <View style={[styles.rail, { backgroundColor: isOverdrawn ? tokens.danger : tokens.pitch }]} />
      <View>
        <ClubText variant="label" style={{ color: tone }}>
          Solde club
        </ClubText>
        <ClubText variant="display" style={isOverdrawn && { color: tokens.danger }}>
          {formatClubFinanceEur(totals.solde_eur)}
        </ClubText>
      </View>
      <View style={styles.row}>
        {figure('Recettes', totals.recettes_eur, tokens.success)}
        {figure('Dépenses', totals.depenses_eur, tokens.danger)}
      </View>
      {onAdd && <ClubButton label="Nouvelle écriture" icon="add" onPress={onAdd} />}
    </AnimatedEntrance>
  );
}

/**
 * The rail is placed absolutely, so it takes no room among the card's contents, and the hidden
 * overflow clips it to the card's outline. Two cells of at least 45% fit side by side; one that is
 * alone on its line grows to fill it.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceSoft(tokens), gap: clubSpace.md, padding: clubSpace.lg, overflow: 'hidden' },
  rail: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3 },
  // A long amount takes a line of its own: none is ever cut.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.sm },
  cell: {
    flexGrow: 1,
    flexBasis: 'auto',
    minWidth: '45%',
    padding: clubSpace.md,
    borderRadius: clubRadius.md,
    backgroundColor: tokens.elevated,
  },
}));
