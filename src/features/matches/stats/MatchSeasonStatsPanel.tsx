/*
 * Shows a player their own season, or asks a guest to log in or sign up. The choice is made before
 * any season is computed, so `OwnSeason` can count on a profile. It picks the player's lines out
 * of the events' match sheets through `aggregatePlayerStats`, then prefers the totals stored in
 * the profile for matches, goals and assists. Rating, minutes and history come from the sheets
 * alone.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlayerMatchStatLine } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount, formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { MatchChapterIntro } from '@/kits/match/MatchChapterIntro';
import { MatchEmptyState } from '@/kits/match/MatchEmptyState';
import { MatchKpiRow } from '@/kits/match/MatchKpiRow';
import { MatchLightPanel } from '@/kits/match/MatchSectionCard';
import { MatchHeading, MatchText } from '@/kits/match/MatchText';
import { MATCH_SITE } from '@/kits/match/matchSkin';
import { PressableSpring } from '@/motion/PressableSpring';
import { useTabCommands } from '@/navigation/tabNavigation';
import { aggregatePlayerStats, averageRating, goalsAndAssists } from './seasonStats';

/**
 * Stands for a missing rating, both in the season's tile and in a row of the history.
 */
const UNRATED = '…';

/**
 * Shared with the coach's panel, so that either can be drawn from the same season and profile.
 */
export interface SeasonStatsProps {
  /** The whole season's, which `WithSeasonEvents` gives. */
  events: readonly TeamEvent[];
  /** Undefined for a guest. */
  profile: User | undefined;
}

/**
 * Both ways in go through `openAuth`: the main button asks for 'login', the link below it for
 * 'signup'.
 */
function GuestPrompt() {
  const { t } = useTranslation();
  const { openAuth } = useTabCommands();
  const title = t('matchs.stats.intro.title');
  return (
    <View style={styles.column}>
      <MatchChapterIntro
        kicker="Stats"
        title={title}
        subtitle="Connectez-vous pour suivre buts, passes et notes de match."
      />
      <MatchEmptyState
        title={title}
        body="Vos stats de saison apparaissent ici après connexion."
        cta={t('common.login')}
        onPress={() => openAuth('login')}
      />
      <PressableSpring accessibilityRole="button" onPress={() => openAuth('signup')} style={styles.link}>
        <MatchText variant="caption" accent>
          {t('common.guest.signup')}
        </MatchText>
      </PressableSpring>
    </View>
  );
}

/**
 * Gives the season's helpers a list of one line, so a match is written just like a total: a rating
 * of 8 with one assist and no goals reads "8.0" and "0B · 1P".
 */
const SheetRow = ({ event, line }: { event: TeamEvent; line: PlayerMatchStatLine }) => (
  <MatchLightPanel style={styles.row}>
    <View style={styles.match}>
      <MatchText variant="section" numberOfLines={2} style={styles.title}>
        {event.title}
      </MatchText>
      <MatchText variant="caption" muted>
        {formatDate(event.starts_at, 'dayYear')}
      </MatchText>
    </View>
    <View style={styles.figures}>
      <MatchText variant="section" accent>
        {averageRating([line]) ?? UNRATED}
      </MatchText>
      <MatchText variant="caption" muted>
        {goalsAndAssists([line])}
      </MatchText>
    </View>
  </MatchLightPanel>
);

/**
 * Each stored total falls back to the sheets by itself, and only when it is null or undefined, so
 * a stored 0 stands. With 5 matches, 0 goals and 4 assists stored, and one sheet with 2 goals, the
 * tiles read 5, 0 and 4 while the history lists that one match with its 2 goals. The tiles and the
 * history therefore needn't add up.
 */
function OwnSeason({ events, profile }: SeasonStatsProps & { profile: User }) {
  const { t } = useTranslation();
  const { accent } = useThemeColors();
  // Depends on the uid rather than the profile, so another copy of the same person's profile
  // doesn't repeat the sums.
  const season = useMemo(() => aggregatePlayerStats(events, profile.uid), [events, profile.uid]);
  const stored = profile.profile.season_stats;
  return (
    <View style={styles.column}>
      <MatchChapterIntro
        kicker="Stats"
        title={t('matchs.stats.intro.title')}
        subtitle={t('matchs.stats.intro.subtitle')}
      />
      <MatchKpiRow
        items={[
          { label: 'Matchs', value: stored?.matches ?? season.matches, tone: accent },
          { label: 'Buts', value: stored?.goals ?? season.goals, tone: MATCH_SITE.warn },
          { label: 'Passes', value: stored?.assists ?? season.assists },
          { label: 'Note', value: season.avgRating ?? UNRATED },
        ]}
      />
      {season.minutes > 0 && (
        <MatchText variant="caption" muted style={styles.minutes}>
          {`${formatCount(season.minutes, 'minute(s) jouée(s)')} (feuilles Korvel)`}
        </MatchText>
      )}
      <MatchHeading tone={accent}>{t('matchs.stats.history')}</MatchHeading>
      {season.history.length === 0 && (
        <MatchEmptyState
          title="Pas encore de feuille"
          body="Jouez des matchs convoqués. Le staff renseignera notes et stats ici."
        />
      )}
      {season.history.map(sheet => (
        <SheetRow key={sheet.event.id} {...sheet} />
      ))}
    </View>
  );
}

/** A player's own season. */
export const MatchSeasonStatsPanel = ({ events, profile }: SeasonStatsProps) =>
  profile ? <OwnSeason events={events} profile={profile} /> : <GuestPrompt />;

/**
 * The minimum height keeps the sign-up link easy to hit, although its text is small.
 */
const styles = StyleSheet.create({
  column: { gap: spacing.md },
  link: { alignSelf: 'center', justifyContent: 'center', minHeight: TOUCH_TARGET, paddingHorizontal: spacing.lg },
  minutes: { textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  match: { flex: 1 },
  title: { fontSize: 14 },
  figures: { alignItems: 'flex-end' },
});
