/*
 * Shows how far the club's dues are recorded: a summary line, a bar for the share of players who
 * have dues in the ledger, and a short list of players. Those with dues come first, then those
 * without. It holds no state; the rows, the counts and the handlers for both buttons come from its
 * parent.
 */
import { StyleSheet, View } from 'react-native';
import { ProgressBar } from '@/design/ProgressBar';
import { formatCount } from '@/i18n/format';
import { ClubButton } from '../components/ClubButton';
import { ClubSectionCard } from '../components/ClubSectionCard';
import { ClubText } from '../components/ClubText';
import { clubSpace } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';
import type { CotisationCoverageRow } from './cotisationCoverage';
import type { ClubCotisationSummary } from './financeDisplay';

/**
 * Applies to each list by itself, so up to ten rows can stand here.
 */
const SHOWN = 5;

interface Props {
  summary: ClubCotisationSummary;
  paid: readonly CotisationCoverageRow[];
  /**
   * Both lists are drawn as one array, so a row's key must be unique across the two.
   */
  unrecorded: readonly CotisationCoverageRow[];
  /** Whether all players have been looked through. */
  isWhole: boolean;
  /** Of the players, the part with dues in the ledger, from 0 to 1. */
  paidShare?: number;
  onAddCotisation: () => void;
  onOpenPlayers?: () => void;
}

/**
 * Any status other than `paid` takes the warning colour, for the dot and the label alike.
 */
function Row({ name, hint, status, statusLabel }: CotisationCoverageRow) {
  const { success, warning } = useClubTokens();
  const color = status === 'paid' ? success : warning;
  return (
    <View style={styles.row}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <View style={styles.texts}>
        <ClubText numberOfLines={2} style={styles.name}>
          {name}
        </ClubText>
        <ClubText variant="caption" muted numberOfLines={2}>
          {hint}
        </ClubText>
      </View>
      <ClubText variant="caption" style={[styles.name, { color }]}>
        {statusLabel}
      </ClubText>
    </View>
  );
}

/** Whose dues are in the ledger, and whose aren't. */
export function ClubFinanceCotisationPanel(props: Props) {
  // `paidShare` is compared with undefined because 0 is a real share: it draws an empty bar, while
  // undefined draws none.
  const { summary, paid, unrecorded, isWhole, paidShare, onAddCotisation, onOpenPlayers } = props;
  const { success } = useClubTokens();
  // Counts the players without dues who don't fit: with 12 of them, 5 are listed and the line says
  // 7 more. With 3 it is -2, hence the check for more than 0. The line also waits for `isWhole`,
  // because until all players have been looked through the number could still grow.
  const further = unrecorded.length - SHOWN;
  return (
    <ClubSectionCard title="Cotisations">
      <ClubText muted>{summary.label}</ClubText>
      {paidShare !== undefined && (
        <ProgressBar share={paidShare} label="Joueurs avec une cotisation" colour={success} height={6} />
      )}
      {paid.length + unrecorded.length === 0 && (
        <ClubText muted>Enregistrez une cotisation avec le nom de l’adhérent pour suivre qui a payé.</ClubText>
      )}
      {[...paid.slice(0, SHOWN), ...unrecorded.slice(0, SHOWN)].map(row => (
        <Row {...row} key={row.key} />
      ))}
      {isWhole && further > 0 && (
        <ClubText variant="caption" muted>
          {`+${formatCount(further, 'adhérent')} sans écriture`}
        </ClubText>
      )}
      <View style={styles.buttons}>
        <ClubButton variant="secondary" label="Enregistrer une cotisation" onPress={onAddCotisation} />
        {onOpenPlayers && <ClubButton variant="ghost" label="Voir les joueurs" onPress={onOpenPlayers} />}
      </View>
    </ClubSectionCard>
  );
}

/**
 * `texts` takes the free width, which pushes the status label to the end of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: clubSpace.md, paddingVertical: clubSpace.xs },
  dot: { width: 8, height: 8, borderRadius: 4 },
  texts: { flex: 1 },
  name: { fontWeight: '700' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: clubSpace.sm, marginTop: clubSpace.xs },
});
