/*
 * Reads the tactical shares for one player and lists them in a card with a title and an optional
 * caption each. The read goes through useLatest, whose result is split into an error for the
 * banner, with a retry, and a value for the list.
 */
import { StyleSheet, View } from 'react-native';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { tacticalShareService } from '@/services/tactics/tacticalShareService';

/**
 * Handed to the read and not applied again here: the card draws as many rows as it gets.
 */
const SHOWN = 5;

/** What the coaches of their club have sent to a player. */
export function PlayerTacticalInbox({ uid, clubId }: { uid: string; clubId?: string }) {
  const { border, text } = useThemeColors();
  const source = useLatest(tacticalShareService.listForPlayer, uid, clubId, SHOWN);
  // Can be undefined when there is nothing loaded to show. The empty message tests for a length of
  // exactly 0, so a missing value isn't mistaken for an empty inbox.
  const shares = loadedValue(source);
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="eyebrow" accent>
        Consignes tactiques
      </KorvelText>
      <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
      {shares?.length === 0 && (
        <KorvelText muted>
          Aucune consigne pour l’instant. Dès que ton coach partage un plan, il apparaît ici.
        </KorvelText>
      )}
      {shares?.map(({ id, title, phase_label, note }, place) => (
        <View key={id} style={[styles.row, place > 0 && [styles.ruled, { borderTopColor: border }]]}>
          <KorvelText style={[styles.title, { color: text }]}>{title}</KorvelText>
          {phase_label || note ? (
            <KorvelText variant="caption">{[phase_label, note].filter(Boolean).join(' · ')}</KorvelText>
          ) : null}
        </View>
      ))}
    </KorvelSurface>
  );
}

/**
 * `ruled` is added from the second row on, so the line falls between rows and not above the first.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg },
  row: { gap: 2, paddingVertical: spacing.xs },
  ruled: { paddingTop: spacing.sm, borderTopWidth: StyleSheet.hairlineWidth },
  title: { fontWeight: '700' },
});
