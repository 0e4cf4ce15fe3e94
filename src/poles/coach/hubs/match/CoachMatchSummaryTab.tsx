/*
 * Gathers the match day on one page: the facts, the commands, the opponent, the talk, the
 * convocation, the lineup and shortcuts to the other chapters. It holds no state and reads what it
 * shows from the event, so it changes when the parent passes a newer one. Navigation goes out
 * through callbacks, with `onOpenChapter` moving the hub's pager. Sharing is the one action
 * started here, and it builds its text from the event at the moment of the press.
 */
import { StyleSheet } from 'react-native';
import { bestEffort } from '@/core/bestEffort';
import type { TeamEventLineup } from '@/core/records/eventMatch';
import { matchFactsOf } from '@/core/records/matchFacts';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { spacing } from '@/design/tokens';
import { splitLineup } from '@/features/events/lineupRules';
import { EventCommands } from '@/features/events/manage/EventCommands';
import type { MatchHubChapterId } from '@/features/matches/hub/hubChapters';
import { OpponentMatchDaySheet } from '@/features/matches/hub/overview/OpponentMatchDaySheet';
import { formatCount, formatDate } from '@/i18n/format';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachSettingsGroup, CoachSettingsRow } from '@/kits/coach/components/CoachSettingsGroup';
import { CoachText } from '@/kits/coach/components/CoachText';
import { share } from '@/platform/share';
import { eventTypeLabel } from '@/services/events/eventLabels';
import { countRsvpYes, getPendingInviteeUids } from '@/services/events/eventRules';
import { convocationText } from './convocationText';
import { MatchTalkPanel } from './MatchTalkPanel';

interface Props {
  event: TeamEvent;
  profile: User;
  /**
   * Takes a chapter id of the hub, so a misspelt one fails to compile.
   */
  onOpenChapter: (chapter: MatchHubChapterId) => void;
  /**
   * When absent, the rides row is left out and the statistics row becomes the last of its group,
   * so exactly one row is marked as last.
   */
  onOpenCarpool?: () => void;
}

/** What a coach needs on the day of the match, on one page. */
export function CoachMatchSummaryTab({ event, profile, onOpenChapter, onOpenCarpool }: Props) {
  const { starts_at, location_label, city, description, organizer_name, club_name, lineup } = event;
  // Joins the organizer and the club, or gives whichever exists. The line is drawn only if there
  // is an organizer's name, so a club alone doesn't appear.
  const organizer = [organizer_name, club_name].filter(Boolean).join(' · ');
  // A dismissed share sheet is no failure.
  const shareConvocation = () => void bestEffort('[matchHub] share', () => share({ message: convocationText(event) }));
  // Missing facts are filtered out before the lines are joined, so the first card has no blank
  // lines. The confirmed and pending counts use the same functions as the hub's heading, which
  // keeps the two in agreement. The lineup card needs a lineup, but the `Composition` row is there
  // without one, so that chapter can be reached before a lineup exists.
  return (
    <>
      <CoachSectionCard
        kicker={eventTypeLabel(event.event_type)}
        title={event.title}
        body={[formatDate(starts_at, 'weekdayTime'), matchFactsOf(event), location_label, city]
          .filter(Boolean)
          .join('\n')}
      >
        {description ? <CoachText>{description}</CoachText> : null}
        {organizer_name ? <CoachText variant="caption" muted>{`Organisateur · ${organizer}`}</CoachText> : null}
      </CoachSectionCard>
      <EventCommands event={event} />
      <OpponentMatchDaySheet event={event} />
      <MatchTalkPanel event={event} profile={profile} />
      <CoachSectionCard
        kicker="Convocation"
        title={`${formatCount(countRsvpYes(event), 'confirmé')} · ${getPendingInviteeUids(event).length} en attente`}
        body="Partagez la convocation ou ouvrez le pointage effectif."
      >
        <CoachButton secondary label="Partager la convocation" onPress={shareConvocation} style={styles.action} />
      </CoachSectionCard>
      {lineup && <LineupCard lineup={lineup} onOpen={() => onOpenChapter('composition')} />}
      <CoachSettingsGroup>
        <CoachSettingsRow icon="people" label="Pointage effectif" onPress={() => onOpenChapter('effectif')} />
        <CoachSettingsRow icon="shirt" label="Composition" onPress={() => onOpenChapter('composition')} />
        <CoachSettingsRow icon="football" label="Direct & score" onPress={() => onOpenChapter('live')} />
        <CoachSettingsRow
          icon="stats-chart"
          label="Stats & rapport"
          onPress={() => onOpenChapter('stats')}
          last={!onOpenCarpool}
        />
        {onOpenCarpool && <CoachSettingsRow icon="car" label="Covoiturage" onPress={onOpenCarpool} last />}
      </CoachSettingsGroup>
    </>
  );
}

/**
 * Rendered only with a lineup, so it needs no empty case. The slots are split first and each part
 * is counted by itself: 11 starters and 5 substitutes give two counts, not one of 16.
 */
function LineupCard({ lineup, onOpen }: { lineup: TeamEventLineup; onOpen: () => void }) {
  const { starters, substitutes } = splitLineup(lineup.slots);
  return (
    <CoachSectionCard
      kicker="Composition"
      title={`${lineup.formation} publiée`}
      body={`${formatCount(starters.length, 'titulaire')} · ${formatCount(substitutes.length, 'remplaçant')}`}
    >
      <CoachButton secondary label="Voir la compo →" onPress={onOpen} style={styles.action} />
    </CoachSectionCard>
  );
}

/**
 * Keeps the buttons at the width of their label instead of stretching across the card.
 */
const styles = StyleSheet.create({ action: { alignSelf: 'flex-start', marginTop: spacing.xs } });
