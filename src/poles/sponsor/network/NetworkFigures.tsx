/*
 * Shows three counts of the network page side by side, each in a card of equal width. The counts
 * come in as props, and only the unread one can be highlighted.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { spacing } from '@/design/tokens';
import { SponsorCard } from '../components/SponsorCard';

interface FigureProps {
  /** Undefined until it is known. */
  count: number | undefined;
  label: string;
  highlighted?: boolean;
}

/**
 * `accessible` makes the card a single element, so a screen reader speaks the count and its label
 * together. A count of 0 is shown as 0; only a missing one becomes a dash.
 */
const Figure = ({ count, label, highlighted }: FigureProps) => (
  <SponsorCard accessible style={[styles.figure, highlighted && styles.highlighted]}>
    <KorvelText variant="title">{count ?? '—'}</KorvelText>
    <KorvelText variant="caption" numberOfLines={1} style={styles.label}>
      {label}
    </KorvelText>
  </SponsorCard>
);

type Props = Record<'threads' | 'unread' | 'prospects', number | undefined>;

/**
 * `Boolean(unread)` is false for both 0 and undefined, so the highlight appears only once there is
 * something unread.
 */
export const NetworkFigures = ({ threads, unread, prospects }: Props) => (
  <View style={styles.row}>
    <Figure count={threads} label="Conversations" />
    <Figure count={unread} label="Non lus" highlighted={Boolean(unread)} />
    <Figure count={prospects} label="Prospects" />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  figure: { flex: 1, alignItems: 'center', gap: 0, padding: spacing.sm },
  highlighted: { borderColor: SPONSOR_THEME.gold, backgroundColor: SPONSOR_THEME.goldSurface },
  label: { color: SPONSOR_THEME.textSecondary },
});
