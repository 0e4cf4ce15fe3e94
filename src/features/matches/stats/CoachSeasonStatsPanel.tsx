/*
 * Shows the season of a squad: the totals, the number of players and the latest matches. All
 * figures come from the match sheets of the events passed in, added up by `aggregateTeamStats`.
 * The profile only decides the caption at the top, so a coach without a club still sees the
 * figures of whatever events there are.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { spacing } from '@/design/tokens';
import { formatCount, formatDate } from '@/i18n/format';
import { CoachKpiRow } from '@/kits/coach/components/CoachKpiRow';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import type { SeasonStatsProps } from './MatchSeasonStatsPanel';
import { aggregateTeamStats, goalsAndAssists, sheetLines } from './seasonStats';

/**
 * One match that has a sheet. The figure on the right adds up all lines of that sheet, apart from
 * the score, which comes from `live_state`; nothing makes the two agree.
 */
function RecentMatch({ event }: { event: TeamEvent }) {
  const { border } = useCoachTokens();
  const { title, starts_at, live_state } = event;
  // Without a live state the date stands alone. With one it reads like "13 mars 2026 · 1 – 0".
  const score = live_state ? ` · ${live_state.home_score} – ${live_state.away_score}` : '';
  return (
    <View accessible style={[styles.row, { borderColor: border }]}>
      <View style={styles.match}>
        <CoachText numberOfLines={2} style={styles.strong}>
          {title}
        </CoachText>
        <CoachText variant="caption" muted>
          {`${formatDate(starts_at, 'dayYear')}${score}`}
        </CoachText>
      </View>
      <CoachText accent style={styles.strong}>
        {goalsAndAssists(sheetLines(event))}
      </CoachText>
    </View>
  );
}

/** The season of a coach's squads. */
export function CoachSeasonStatsPanel({ events, profile }: SeasonStatsProps) {
  const { accent } = useCoachTokens();
  // Recomputed when the array itself changes, so a parent that builds a new one at each render has
  // everything sorted and summed again. `recent` is already cut to its maximum, while the totals
  // cover every sheet.
  const { played, goals, assists, avgRating, players, recent } = useMemo(() => aggregateTeamStats(events), [events]);
  // The keys are the labels, and their order here is the order of the tiles. The rating is already
  // text, with a dash when nobody was rated.
  const figures = { Matchs: played, Buts: goals, Passes: assists, 'Note moy.': avgRating };
  return (
    <View style={styles.column}>
      <CoachText variant="caption" muted>
        {profile?.profile.club_id
          ? 'Synthèse saison · feuilles de match renseignées par le staff.'
          : 'Rattachez un club pour suivre les stats collectives.'}
      </CoachText>
      <CoachKpiRow
        upperCase
        items={Object.entries(figures).map(([label, value]) => ({ label, value, tone: accent }))}
      />
      <CoachSectionCard
        kicker="Effectif"
        title={formatCount(players, 'joueur noté', 'joueurs notés')}
        body="Les stats proviennent des feuilles Korvel après match."
      />
      <CoachText variant="caption" muted accessibilityRole="header" style={styles.heading}>
        Derniers matchs
      </CoachText>
      {recent.length === 0 ? (
        <CoachSectionCard
          title="Pas encore de feuille"
          body="Après un match, renseignez les notes et buts depuis le centre match ou la gestion."
        />
      ) : (
        <View>
          {recent.map(event => (
            <RecentMatch key={event.id} event={event} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: spacing.md },
  heading: { marginTop: spacing.sm, fontWeight: '700', letterSpacing: 1, textTransform: 'uppercase' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  match: { flex: 1 },
  strong: { fontWeight: '700' },
});
