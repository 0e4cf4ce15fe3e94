/*
 * Offers a ready-made session, built from the team's events and the players' wellness answers. The
 * hook gathers the readings and hands them to the composer once they suffice; the component shows
 * the resulting title and reason, and passes the whole plan to `onChoose` when the coach wants to
 * see it. Nothing is stored here.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { now } from '@/core/time';
import { useReading } from '@/core/useReading';
import { spacing } from '@/design/tokens';
import { eventBelongsToTeam, teamPlayerUids } from '@/kits/coach/coachTeams';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { nextEvent } from '@/kits/coach/insights/coachAiInput';
import { buildRecommendedSession, type CoachComposedPlan } from '@/kits/coach/insights/coachComposedPlan';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { seasonSoFarReading, wellnessReading } from '@/kits/coach/squad/squadReadings';
import { useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { teamEventsReading } from '@/services/dashboard/teamEventsReading';
import { isCoachTrainingEvent } from '@/services/events/eventRules';

/** What the calendar, the last match and the players' form call for. The portal's screens share these readings. */
function useRecommendedPlan({ uid }: User, clubId: string): CoachComposedPlan | undefined {
  const { teamId } = useCoachTheme();
  const { memberships, teamMembers, isRead } = useCoachSquad(clubId);
  const { value: coming } = useReading(teamEventsReading(uid, clubId));
  const { value: played } = useReading(seasonSoFarReading(uid, clubId, teamId));
  const { value: wellnessByUid, loading } = useReading(wellnessReading(clubId));
  return useMemo(() => {
    // The squad and both event lists are required. Wellness is only waited for while it loads: if
    // that reading ends without a value, the plan is composed without it.
    if (!isRead || !coming || !played || (loading && !wellnessByUid)) return undefined;
    const players = teamPlayerUids(memberships, teamId);
    // Both lists are read for the club, so events of its other teams are filtered out before the
    // next one is chosen.
    const events = [...played, ...coming].filter(event => eventBelongsToTeam(event, teamId, players));
    // `now()` is read inside the memo, so the target moves on only when one of the dependencies
    // changes.
    const targetEvent = nextEvent(events, now(), isCoachTrainingEvent);
    return buildRecommendedSession({ events, members: teamMembers, wellnessByUid, hasClub: true, targetEvent });
  }, [isRead, coming, played, loading, wellnessByUid, memberships, teamMembers, teamId]);
}

interface Props {
  profile: User;
  clubId: string;
  onChoose: (plan: CoachComposedPlan) => void;
}

/** A session to start from without a request. It takes no room while nothing is planned. */
export function RecommendedSession({ profile, clubId, onChoose }: Props) {
  const plan = useRecommendedPlan(profile, clubId);
  // Covers both a plan that is still being read and one whose blocks take no time.
  if (!plan || plan.totalMinutes === 0) return null;
  return (
    <CoachSectionCard title={plan.title} body={plan.reason}>
      <View style={styles.action}>
        <CoachButton label="Voir cette séance" onPress={() => onChoose(plan)} />
      </View>
    </CoachSectionCard>
  );
}

const styles = StyleSheet.create({ action: { marginTop: spacing.md } });
