/*
 * Presents one fixture as an encounter card, with its state, matchday, score and date. The wording
 * comes from competitionLabels and the colours from the match skin, and a press is left to the
 * parent.
 */
import type { CompetitionFixture } from '@/core/records/competitionResults';
import { EncounterCard } from '@/kits/match/EncounterCard';
import { useMatchAccent, useMatchSkinTokens } from '@/kits/match/matchSkin';
import { LivePulseDot } from '@/motion/LivePulseDot';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { competitionFixtureScoreLine, competitionFixtureStatusLabel } from './competitionLabels';

export function MatchCompetitionFixtureCard({
  fixture,
  onPress,
}: {
  fixture: CompetitionFixture;
  onPress: () => void;
}) {
  const { live, warn, muted } = useMatchSkinTokens();
  const accent = useMatchAccent();
  const { status, home_name, away_name, kickoff_at, source, matchday } = fixture;
  // Only these three statuses have a colour of their own; the rest, such as 'scheduled' or 'void',
  // fall back to muted. The map is built inside the component because the colours come from hooks.
  const colours: Partial<Record<typeof status, string>> = { live, contested: warn, validated: accent };
  return (
    <EncounterCard
      status={competitionFixtureStatusLabel(status)}
      colour={colours[status] ?? muted}
      dot={status === 'live' && <LivePulseDot active size={6} color={live} />}
      detail={`J${matchday}`}
      title={`${home_name} ${competitionFixtureScoreLine(fixture)} ${away_name}`}
      captions={[formatCalendarDate(kickoff_at) + (source === 'external' ? ' · Ext.' : '')]}
      link="Ouvrir le match →"
      onPress={onPress}
    />
  );
}
