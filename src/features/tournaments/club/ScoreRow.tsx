/*
 * Shows one fixture as two score fields between the team names, with a button that sends both
 * scores as numbers. Each field displays the stored score unless `typed` holds a text for its
 * side, so an update from elsewhere still reaches a side that nobody has touched.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ClubTournamentFixture } from '@/core/records/clubTournament';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { ScoreField } from '../components/ScoreField';
import { leadingNumber } from './tournamentForm';

interface Props {
  fixture: ClubTournamentFixture;
  busy: boolean;
  onScore: (home: number, away: number) => void;
}

/** Follows the stored score until somebody types another. */
export function ScoreRow({ fixture, busy, onScore }: Props) {
  const { homeName, awayName, home_score, away_score } = fixture;
  // Sides are kept apart: with 2 — 1 stored, typing 3 for home shows 3 — 1, and away goes on
  // following the fixture. A typed side keeps its text even when the stored score changes later.
  const [typed, setTyped] = useState<{ home?: string; away?: string }>({});
  // `??` and not `||`, so a field that was emptied stays empty instead of jumping back to the
  // stored score. A score that is null shows as an empty field.
  const home = typed.home ?? String(home_score ?? '');
  // An empty side is sent as 0, the fallback of `leadingNumber`: "3" and "" give 3 and 0.
  const away = typed.away ?? String(away_score ?? '');
  return (
    <View style={styles.row}>
      <View style={styles.teams}>
        <KorvelText variant="caption" numberOfLines={2} style={[styles.name, styles.home]}>
          {homeName}
        </KorvelText>
        <ScoreField
          label={`Score ${homeName}`}
          value={home}
          onChangeText={text => setTyped(before => ({ ...before, home: text }))}
        />
        <KorvelText>—</KorvelText>
        <ScoreField
          label={`Score ${awayName}`}
          value={away}
          onChangeText={text => setTyped(before => ({ ...before, away: text }))}
        />
        <KorvelText variant="caption" numberOfLines={2} style={styles.name}>
          {awayName}
        </KorvelText>
      </View>
      <KorvelButton
        label="OK"
        accessibilityLabel={`OK, ${homeName} — ${awayName}`}
        size="sm"
        variant="ghost"
        disabled={busy}
        onPress={() => onScore(leadingNumber(home), leadingNumber(away))}
        style={styles.ok}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // On a narrow phone the button goes below the names.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  teams: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, flexShrink: 1, flexBasis: 236, gap: spacing.xs },
  name: { flex: 1 },
  home: { textAlign: 'right' },
  ok: { flexGrow: 0, paddingHorizontal: spacing.md },
});
