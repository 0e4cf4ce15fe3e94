/*
 * Assembles the first chapter of the match hub from panels that mostly work on their own. The
 * event goes to nearly all of them, and the viewer's flags decide which ones appear: the opponent
 * sheet and the staff card are for staff, the answer block for those who may answer, and the
 * carpool panel for those who see it. Moving to another chapter is left to the callbacks from the
 * parent. The line-up summary and the shortcut row share the same callback, so both lead to the
 * same place.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEventLineup } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { EventCarpoolPanel } from '@/features/carpool/EventCarpoolPanel';
import { AnswerBlock } from '@/features/events/components/AnswerBlock';
import { EventFacts } from '@/features/events/components/EventFacts';
import type { EventViewer } from '@/features/events/eventViewer';
import { splitLineup } from '@/features/events/lineupRules';
import { EventCommands } from '@/features/events/manage/EventCommands';
import { useConvocationCommands } from '@/features/events/useConvocationCommands';
import { formatCount } from '@/i18n/format';
import { EventBox } from '@/kits/event/EventBox';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { isCoachMatchEvent } from '@/services/events/eventRules';
import { OpponentMatchDaySheet } from './OpponentMatchDaySheet';
import { StaffCard } from './StaffCard';

interface Props {
  event: TeamEvent;
  profile: User;
  viewer: EventViewer;
  onOpenLineup: () => void;
  onOpenLive: () => void;
  /**
   * Optional: leaving it out is how the parent removes the 'Trajet' shortcut. The carpool panel
   * depends on `viewer.seesCarpool` instead, so the two are decided separately.
   */
  onOpenCarpool?: () => void;
}

/** The event at a glance, and the viewer's own answer. */
export function MatchHubOverviewTab({ event, profile, viewer, onOpenLineup, onOpenLive, onOpenCarpool }: Props) {
  // Created here at every render, even for a viewer who may not answer, since a hook can't be
  // called behind `viewer.mayAnswer`.
  const commands = useConvocationCommands(event);
  // An entry without `onPress` is skipped when the row is drawn. It is the last one, so a missing
  // 'Trajet' leaves no gap in the indexes 0 and 1 that stagger the others.
  const links: { label: string; icon: IconName; onPress?: () => void }[] = [
    { label: 'Direct', icon: 'time', onPress: onOpenLive },
    { label: 'Compo', icon: 'football', onPress: onOpenLineup },
    { label: 'Trajet', icon: 'car', onPress: onOpenCarpool },
  ];
  // `EventCommands` gets no viewer, so this tab doesn't narrow what it offers. The opponent sheet
  // has two conditions: being staff isn't enough if the event isn't a coach match.
  return (
    <>
      <View style={styles.links}>
        {links.map(
          ({ label, icon, onPress }, index) =>
            onPress && (
              <StaggerReveal key={label} index={index}>
                <KorvelButton
                  variant="ghost"
                  size="sm"
                  icon={icon}
                  label={label}
                  onPress={onPress}
                  style={styles.link}
                />
              </StaggerReveal>
            ),
        )}
      </View>
      <EventFacts event={event} />
      <EventCommands event={event} />
      {viewer.isStaff && isCoachMatchEvent(event) && <OpponentMatchDaySheet event={event} />}
      {event.lineup && <PublishedLineup lineup={event.lineup} onOpen={onOpenLineup} />}
      {viewer.isStaff && <StaffCard event={event} />}
      {viewer.mayAnswer && <AnswerBlock event={event} profile={profile} commands={commands} />}
      {viewer.seesCarpool && <EventCarpoolPanel event={event} profile={profile} isStaff={viewer.isStaff} />}
    </>
  );
}

function PublishedLineup({ lineup, onOpen }: { lineup: TeamEventLineup; onOpen: () => void }) {
  // The counts come from the split, not from the number of slots: a line-up that splits into 11
  // starters and 5 substitutes shows 11 and 5 after its formation.
  const { starters, substitutes } = splitLineup(lineup.slots);
  return (
    <EventBox icon="shirt" title="Composition publiée">
      <KorvelText>
        {`${lineup.formation} · ${formatCount(starters.length, 'titulaire')} · ${formatCount(substitutes.length, 'remplaçant')}`}
      </KorvelText>
      <KorvelButton variant="ghost" size="sm" label="Voir le terrain →" onPress={onOpen} />
    </EventBox>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  link: { paddingHorizontal: spacing.lg },
});
