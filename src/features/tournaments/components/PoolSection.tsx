/*
 * Shows one pool's standings and below them its fixtures, picked from the tournament by `pool_id`.
 * Ranks are positions in the standings array, which is not sorted here, so it must arrive in the
 * right order. A pool without standings shows an empty table. Each fixture is either a line of
 * text or, for the organizer, a score entry that submits through `page`; the new result comes back
 * with the tournament's next props.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Tournament, TournamentFixture, TournamentPool } from '@/core/records/tournament';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { EventBox } from '@/kits/event/EventBox';
import type { TournamentPage } from '../useTournamentPage';
import { ScoreField } from './ScoreField';

interface Props {
  pool: TournamentPool;
  tournament: Tournament;
  page: TournamentPage;
}

/** A pool's table and its matches. */
export const PoolSection = ({ pool, tournament, page }: Props) => (
  <EventBox icon="trophy" title={pool.name}>
    {(tournament.standings[pool.id] ?? []).map(
      ({ registration_id, club_name, points, goals_for, goals_against }, index) => (
        <View key={registration_id} style={styles.line}>
          <KorvelText style={styles.rank}>{index + 1}</KorvelText>
          <KorvelText style={styles.fill}>{club_name}</KorvelText>
          <KorvelText variant="caption">{`${points} pts · ${goals_for}-${goals_against}`}</KorvelText>
        </View>
      ),
    )}
    <View style={styles.fixtures}>
      {tournament.fixtures
        .filter(({ pool_id }) => pool_id === pool.id)
        .map(fixture => (
          <Fixture key={fixture.id} fixture={fixture} page={page} />
        ))}
    </View>
  </EventBox>
);

/**
 * Switches between reading and entering. An organizer sees the entry for a match not yet played,
 * and for a played one after pressing "Corriger". Everybody else gets the text, with "vs" until
 * there is a result.
 */
function Fixture({ fixture, page }: { fixture: TournamentFixture; page: TournamentPage }) {
  const { home_name, away_name, home_score, away_score, played } = fixture;
  // Matters for played matches alone. After a first score, setting it to false changes nothing,
  // and the line of text appears once `played` arrives as true.
  const [isCorrected, setCorrected] = useState(false);
  if (page.isOrganizer && (!played || isCorrected))
    return <ScoreEntry fixture={fixture} page={page} onStored={() => setCorrected(false)} />;
  return (
    <View style={styles.line}>
      <KorvelText style={[styles.fill, styles.home]}>{home_name}</KorvelText>
      <KorvelText variant="caption" style={styles.score}>
        {played ? `${home_score} - ${away_score}` : 'vs'}
      </KorvelText>
      <KorvelText style={styles.fill}>{away_name}</KorvelText>
      {page.isOrganizer && (
        <KorvelButton
          label="Corriger"
          accessibilityLabel={`Corriger, ${home_name} — ${away_name}`}
          size="sm"
          variant="ghost"
          onPress={() => setCorrected(true)}
        />
      )}
    </View>
  );
}

interface ScoreEntryProps {
  fixture: TournamentFixture;
  page: TournamentPage;
  onStored: () => void;
}

/**
 * Mounts anew each time a correction starts, so its fields begin with the score stored at that
 * moment. While it is open, changes to the fixture don't touch what is typed.
 */
function ScoreEntry({ fixture, page, onStored }: ScoreEntryProps) {
  const { id, home_name, away_name } = fixture;
  // `?.` and `??` let a stored 0 show as "0", while a missing score gives an empty field.
  const [home, setHome] = useState(fixture.home_score?.toString() ?? '');
  const [away, setAway] = useState(fixture.away_score?.toString() ?? '');
  async function submit(): Promise<void> {
    // The arrow function is needed: passing `Number.parseInt` straight to `map` would hand it the
    // index as the radix.
    const scores = [home, away].map(text => Number.parseInt(text, 10));
    // The array has two entries, so the defaults never apply at run time; they serve the types.
    const [scored = Number.NaN, conceded = Number.NaN] = scores;
    // One side without a number is enough to stop: "3" and "" send nothing, and the entry stays
    // open. An empty field is thus not taken as 0.
    if (scores.some(Number.isNaN)) return;
    // The entry closes only after a truthy result, so after any other the typed scores are still
    // there.
    if (await page.submitScore(id, scored, conceded)) onStored();
  }
  return (
    <View style={styles.entry}>
      <KorvelText>{`${home_name} — ${away_name}`}</KorvelText>
      <View style={styles.line}>
        <ScoreField label={`Score ${home_name}`} value={home} onChangeText={setHome} />
        <KorvelText>-</KorvelText>
        <ScoreField label={`Score ${away_name}`} value={away} onChangeText={setAway} />
        <KorvelButton
          icon="checkmark-circle"
          label="Valider"
          accessibilityLabel={`Valider, ${home_name} — ${away_name}`}
          size="sm"
          variant="secondary"
          disabled={page.isBusy}
          onPress={submit}
        />
      </View>
    </View>
  );
}

/**
 * The two `fill` names take equal widths, which keeps the score in the middle whatever their
 * lengths. The fixed width of `rank` lines up the club names for one and two digits.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  fill: { flex: 1 },
  rank: { width: 20, fontWeight: '800' },
  fixtures: { gap: spacing.sm, marginTop: spacing.md },
  home: { textAlign: 'right' },
  score: { minWidth: TOUCH_TARGET, textAlign: 'center' },
  entry: { gap: spacing.xs },
});
