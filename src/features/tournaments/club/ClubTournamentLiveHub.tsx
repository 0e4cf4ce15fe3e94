/*
 * Runs the day of a tournament from one scrolling list: what is live, what comes next and the pool
 * tables on top, then a card for each match. The event comes from the parent and everything shown
 * is worked out from it again on each render. Actions go through one shared hook, which also gets
 * the callback for an updated event. Scores can be entered in two places, the live section and the
 * match cards, and both end in the same call.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ClubTournament, ClubTournamentFixture } from '@/core/records/clubTournament';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { TAB_BAR_CONTENT_INSET } from '@/design/page/layoutInsets';
import { PageFrame } from '@/design/page/Page';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { computePoolTable, hasTeams, liveFixtures, nextFixture } from '@/services/tournaments/clubTournamentRules';
import { OrganisationLink } from './OrganisationLink';
import { ScoreRow } from './ScoreRow';
import { useTournamentDay } from './useTournamentDay';

/**
 * Derived from the hook, so a command added there reaches the components below without a second
 * declaration.
 */
type Day = ReturnType<typeof useTournamentDay>;

/**
 * Partial, so a lookup may give undefined. The match card then shows the raw status instead of a
 * blank.
 */
const STATUS_LABELS: Partial<Record<string, string>> = {
  scheduled: 'Programmé',
  live: 'En cours',
  delayed: 'Retardé',
  done: 'Terminé',
};

interface Props {
  event: ClubTournament;
  /**
   * Receives the updated event. The screen keeps no copy of its own, so the parent has to pass the
   * new event back in for the change to show.
   */
  onChange: (updated: ClubTournament) => void;
  onBack: () => void;
}

/** The organizer's panel on the day of the tournament. */
export function ClubTournamentLiveHub({ event, onChange, onBack }: Props) {
  // Called once for the whole screen and passed down. Its busy flag is therefore common to all
  // matches: while one action runs, the start, delay and forfeit buttons of the others are
  // disabled too.
  const day = useTournamentDay(event, onChange);
  // Loading is fixed at false because the event is already here when the screen opens; pulling
  // down still runs the refresh. The overview is the list's header, so it scrolls away with the
  // matches.
  return (
    <PageFrame header={<OrganisationLink onPress={onBack} />}>
      <List
        source={{ loading: false, refresh: day.refresh }}
        rows={event.fixtures}
        keyOf={({ id }) => id}
        renderRow={fixture => <FixtureCard fixture={fixture} day={day} />}
        empty={<KorvelText muted>Aucun match dans ce tournoi.</KorvelText>}
        header={<Overview event={event} day={day} />}
        contentStyle={styles.column}
      />
    </PageFrame>
  );
}

const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <KorvelSurface role="group" aria-label={title} variant="module" style={styles.card}>
    <KorvelText variant="section" accessibilityRole="header">
      {title}
    </KorvelText>
    {children}
  </KorvelSurface>
);

/**
 * Several matches may be live at once, so each gets a score row, while only one is offered as
 * next. Starting or delaying acts on that next match: starting needs just its id, delaying takes
 * the whole fixture.
 */
function Overview({ event, day }: { event: ClubTournament; day: Day }) {
  const live = liveFixtures(event);
  const next = nextFixture(event);
  return (
    <View style={styles.overview}>
      <View>
        <KorvelText variant="title" accessibilityRole="header">{`Live · ${event.name}`}</KorvelText>
        <KorvelText muted>{`${event.category} · saisie rapide scores / forfait / retard`}</KorvelText>
      </View>
      <KorvelButton
        icon="share"
        size="sm"
        variant="secondary"
        label="Partager QR / page publique"
        onPress={day.shareQr}
      />
      <Card title="Match en cours">
        {live.length === 0 && <KorvelText muted>Aucun match live — démarrez un match ci-dessous.</KorvelText>}
        {live.map(fixture => (
          <Score key={fixture.id} fixture={fixture} day={day} />
        ))}
      </Card>
      <Card title="Match suivant">
        {next ? (
          <>
            <KorvelText variant="caption">
              {`Terrain ${next.pitchIndex} · ${formatDate(next.startsAt, 'time')}`}
            </KorvelText>
            <KorvelText>{`${next.homeName} — ${next.awayName}`}</KorvelText>
            <View style={styles.actions}>
              <KorvelButton size="sm" label="Démarrer" disabled={day.isBusy} onPress={() => day.startMatch(next.id)} />
              <KorvelButton
                size="sm"
                variant="secondary"
                label="Retard…"
                disabled={day.isBusy}
                onPress={() => day.delayMatch(next)}
              />
            </View>
          </>
        ) : (
          <KorvelText muted>Donnée indisponible — plus de match programmé.</KorvelText>
        )}
      </Card>
      {event.pools.map(({ id, name }) => (
        <PoolTable key={id} title={`Classement · ${name}`} rows={computePoolTable(event.fixtures, id)} />
      ))}
      <KorvelText variant="section" accessibilityRole="header">
        Tous les matchs
      </KorvelText>
    </View>
  );
}

/**
 * The place is the position in the rows as they were computed, counted from 1, so two teams level
 * on points still get different numbers. A row with 6 points, 5 goals for and 2 against reads "6
 * pts (5-2)".
 */
const PoolTable = ({ title, rows }: { title: string; rows: ReturnType<typeof computePoolTable> }) => (
  <Card title={title}>
    {rows.length === 0 && <KorvelText muted>Donnée indisponible — saisissez des scores.</KorvelText>}
    {rows.map(({ teamId, name, pts, gf, ga }, index) => (
      <KorvelText key={teamId}>{`${index + 1}. ${name} — ${pts} pts (${gf}-${ga})`}</KorvelText>
    ))}
  </Card>
);

/** The key drops what was typed once a score is stored, which a forfeit or a colleague may also do. */
const Score = ({ fixture, day }: { fixture: ClubTournamentFixture; day: Day }) => (
  <ScoreRow
    key={`${fixture.home_score}-${fixture.away_score}`}
    fixture={fixture}
    busy={day.isBusy}
    onScore={(home, away) => day.setScore(fixture.id, home, away)}
  />
);

/**
 * Scores can be entered once both teams are known; until then the card just shows the two names.
 * Starting and declaring a forfeit also need the scheduled status, so those buttons go away when
 * the match starts. A live match has its score row here and another one in the overview.
 */
function FixtureCard({ fixture, day }: { fixture: ClubTournamentFixture; day: Day }) {
  const { id, pitchIndex, status, startsAt, homeName, awayName, roundLabel, phase } = fixture;
  const facts = [`T${pitchIndex}`, STATUS_LABELS[status] ?? status, formatDate(startsAt, 'time')];
  // Put in front, so a knockout match on pitch 2 starts with its round and then "T2". Pool matches
  // go without a round.
  if (phase === 'knockout') facts.unshift(roundLabel);
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="caption" accent={status === 'live'}>
        {facts.join(' · ')}
      </KorvelText>
      {hasTeams(fixture) ? (
        <Score fixture={fixture} day={day} />
      ) : (
        <KorvelText>{`${homeName} — ${awayName}`}</KorvelText>
      )}
      {status === 'scheduled' && hasTeams(fixture) && (
        <View style={styles.actions}>
          <KorvelButton
            size="sm"
            variant="secondary"
            label="Live"
            disabled={day.isBusy}
            onPress={() => day.startMatch(id)}
          />
          <KorvelButton
            size="sm"
            variant="secondary"
            label="Forfait…"
            disabled={day.isBusy}
            onPress={() => day.forfeit(fixture)}
          />
        </View>
      )}
    </KorvelSurface>
  );
}

/**
 * The bottom padding comes after the spread so that it wins over one in PAGE_COLUMN, and leaves
 * room for the tab bar under the last match.
 */
const styles = StyleSheet.create({
  column: { ...PAGE_COLUMN, paddingBottom: TAB_BAR_CONTENT_INSET },
  overview: { gap: spacing.lg },
  card: { gap: spacing.sm, padding: spacing.md },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
