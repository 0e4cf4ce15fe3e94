/*
 * Lays out the statistics chapter of a match: the user's own card, the ranked table of the team,
 * the staff debrief and the vote. MatchHubStatsTab takes the user's line and the ranked lines from
 * the event, and the season totals from the profile, then hands them to MyCard and MatchTable. The
 * debrief and vote panels get the event itself and decide on their own whether to render.
 */
import { StyleSheet, View } from 'react-native';
import type { PlayerMatchStatLine } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import type { SeasonStats } from '@/core/records/userProfile';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { EventRow, EventRows } from '@/features/events/components/EventRows';
import { formatCount } from '@/i18n/format';
import { EventSection } from '@/kits/event/EventPage';
import { getMyMatchStat } from '@/services/events/eventRules';
import { CoachMatchDebriefPanel } from './CoachMatchDebriefPanel';
import { MotmVotePanel } from './MotmVotePanel';
import { formatRating, rankLines } from './matchTable';

interface Props {
  event: TeamEvent;
  profile: User;
}

/** What each player did, the staff's debrief and the vote for the best player. */
export function MatchHubStatsTab({ event, profile }: Props) {
  const mine = getMyMatchStat(event, profile.uid);
  const season = profile.profile.season_stats;
  // rankLines turns a missing sheet into an empty list, so an event without statistics falls
  // through to the explanatory text.
  const lines = rankLines(event.player_match_stats);
  return (
    <>
      {(mine || season) && <MyCard line={mine} season={season} />}
      <EventSection title="Feuille de match équipe">
        {lines.length > 0 ? (
          <MatchTable lines={lines} ownUid={profile.uid} />
        ) : (
          <KorvelText muted>
            Les notes et statistiques seront renseignées par le staff après ou pendant le match.
          </KorvelText>
        )}
      </EventSection>
      <CoachMatchDebriefPanel event={event} profile={profile} />
      <MotmVotePanel event={event} voterUid={profile.uid} />
    </>
  );
}

/**
 * Rendered when at least one of the two props is present. A season without a match line shows the
 * "Pas encore" text above the totals.
 */
function MyCard({ line, season }: { line?: PlayerMatchStatLine; season?: SeasonStats }) {
  // A missing rating or playing time shows '…' because it is unknown, while missing goals, assists
  // and cards count as 0. The keys serve as captions, and Object.entries keeps their order, so
  // reordering them here reorders the card.
  const figures = line && {
    Note: formatRating(line.rating),
    Min: line.minutes_played ?? '…',
    Buts: line.goals ?? 0,
    Passes: line.assists ?? 0,
    J: line.yellow_cards ?? 0,
    R: line.red_cards ?? 0,
  };
  return (
    <KorvelSurface variant="accent" style={styles.card}>
      <KorvelText variant="section" accessibilityRole="header">
        Ma fiche
      </KorvelText>
      {figures ? (
        <View style={styles.figures}>
          {Object.entries(figures).map(([label, value]) => (
            <View key={label} accessible style={styles.figure}>
              <KorvelText variant="title">{value}</KorvelText>
              <KorvelText variant="caption">{label}</KorvelText>
            </View>
          ))}
        </View>
      ) : (
        <KorvelText muted>Pas encore de feuille de match individuelle pour ce match.</KorvelText>
      )}
      {season && (
        <KorvelText variant="caption">
          {`Saison : ${formatCount(season.matches, 'match')} · ${formatCount(season.goals, 'but')} · ${formatCount(season.assists, 'passe')}`}
        </KorvelText>
      )}
    </KorvelSurface>
  );
}

/**
 * The lines arrive ranked and are drawn in that order. The user's own row is picked out by uid and
 * tinted.
 */
function MatchTable({ lines, ownUid }: { lines: readonly PlayerMatchStatLine[]; ownUid: string }) {
  const { accentSoft } = useThemeColors();
  // The header and the player rows share this function, so their columns line up. Column 0 takes
  // the remaining width and the others are fixed cells; a new column needs a value in both calls,
  // at the same place.
  const row = (cells: readonly (string | number)[]) =>
    cells.map((cell, column) => (
      <KorvelText
        // biome-ignore lint/suspicious/noArrayIndexKey: the columns never move
        key={column}
        numberOfLines={1}
        variant={column === 0 ? 'body' : 'caption'}
        style={column === 0 ? styles.player : styles.cell}
      >
        {cell}
      </KorvelText>
    ));
  // A player with only a name on the sheet reads '…', '…', 0, 0 after it.
  return (
    <EventRows>
      <EventRow isFirst>{row(['Joueur', 'Note', 'Min', 'B', 'P'])}</EventRow>
      {lines.map(({ uid, player_name, rating, minutes_played = '…', goals = 0, assists = 0 }) => (
        <EventRow key={uid} isFirst={false} style={uid === ownUid && { backgroundColor: accentSoft }}>
          {row([player_name, formatRating(rating), minutes_played, goals, assists])}
        </EventRow>
      ))}
    </EventRows>
  );
}

/**
 * The fixed width of cell and its equal-width digits keep the numbers aligned from row to row,
 * whatever the length of the name.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  figures: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center' },
  player: { flex: 1, fontWeight: '700' },
  cell: { width: 40, textAlign: 'center', fontVariant: ['tabular-nums'] },
});
