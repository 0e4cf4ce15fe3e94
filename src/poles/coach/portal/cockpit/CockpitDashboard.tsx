/*
 * Composes the cockpit's start page: greeting, next event, things to do, shortcuts and key
 * figures. The portal supplies events and members, and the wellness check-ins are read separately
 * for the club. Two sets of events are in use: the next event and the tasks start from what
 * `useTeamEvents` returns, while the match count takes all the portal's events. Everything stands
 * inside `CoachPortalBody`, which receives the portal's loading state.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { now } from '@/core/time';
import { useReading } from '@/core/useReading';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { CoachKpiRow } from '@/kits/coach/components/CoachKpiRow';
import { CoachLightPanel } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { CoachPortalBody } from '@/kits/coach/portal/CoachPortalBody';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { wellnessReading } from '@/kits/coach/squad/squadReadings';
import { isCoachMatchEvent } from '@/services/events/eventRules';
import { useTeamEvents } from '../useTeamEvents';
import { CockpitPriorities } from './CockpitPriorities';
import { CockpitShortcuts } from './CockpitShortcuts';
import { greetingOf, headlineEvent, squadForm } from './cockpitRules';
import { NextEventCard } from './NextEventCard';

const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.section}>
    <CoachText variant="section" accessibilityRole="header">
      {title}
    </CoachText>
    {children}
  </View>
);

export function CockpitDashboard(portal: CoachPortalChapterProps) {
  const { profile, events, members } = portal;
  const clubId = profile?.profile.club_id;
  // Without a club there is nothing to read. `checkins` can be undefined then, as well as before
  // the reading arrives, and `squadForm` has to cope with that.
  const { value: checkins } = useReading(clubId ? wellnessReading(clubId) : undefined);
  const { accent } = useCoachTokens();
  // Undefined outside the coach's shell, where the shortcuts would have nowhere to lead.
  const shell = useCoachShellNav();
  const ofTeam = useTeamEvents(portal);
  const isLow = useIsLowWindow();
  // Gets both lists, the team's and the full one, and the current time. The time is taken at each
  // render, so the choice moves on only when something renders the dashboard again.
  const next = headlineEvent(ofTeam, events, now());
  // A low window drops the greeting to leave room for the next event. In the tasks, `events` must
  // come after the spread, or the portal's full list would replace the team's.
  return (
    <CoachPortalBody {...portal}>
      {!isLow && (
        <View>
          <CoachText variant="title" accessibilityRole="header">
            {greetingOf(profile?.display_name)}
          </CoachText>
          <CoachText muted>Prêt pour une nouvelle semaine de succès ?</CoachText>
        </View>
      )}
      <Section title="Prochaine échéance">
        {next ? (
          <NextEventCard event={next} />
        ) : (
          <CoachLightPanel>
            <CoachText muted>Aucun événement prévu.</CoachText>
          </CoachLightPanel>
        )}
      </Section>
      <Section title="À faire">
        <CockpitPriorities {...portal} events={ofTeam} />
      </Section>
      {/* Elsewhere the portal's rail leads to the same chapters. */}
      {shell && (
        <Section title="Raccourcis">
          <CockpitShortcuts onSelect={shell.requestNav} />
        </Section>
      )}
      <Section title="Vue d'ensemble">
        <CoachKpiRow
          items={[
            { label: 'Joueurs', value: members.length },
            { label: 'Matchs', value: events.filter(isCoachMatchEvent).length },
            { label: 'Forme', value: squadForm(checkins), tone: accent },
          ]}
        />
      </Section>
    </CoachPortalBody>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.sm, marginTop: spacing.md } });
