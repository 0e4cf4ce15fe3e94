/*
 * Lets a parent read and answer the match convocations of their linked children. The children are
 * loaded first, from the parent's e-mail address and `parent_of` list; one of them is then shown,
 * with chips to switch when there are several. For that child, a hook supplies the events and
 * sends each answer through the parent portal service. Loading, failure and an empty family each
 * end the render early, so the list below them can count on a child.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useLatest } from '@/core/useLatest';
import { InlineList } from '@/design/list/InlineList';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { EventChip } from '@/features/events/components/EventChip';
import { MatchConvocationCard } from '@/features/events/convocations/MatchConvocationCard';
import { otherEventsSection } from '@/features/events/convocations/otherEventsSection';
import { useConvocations } from '@/features/events/convocations/useConvocations';
import { MatchEmptyState } from '@/kits/match/MatchEmptyState';
import { MatchHeading } from '@/kits/match/MatchText';
import { CoachMatchSkinProvider } from '@/kits/match/matchSkin';
import { SkeletonList } from '@/motion/SkeletonList';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { parentPortalService } from './parentPortalService';

interface Opener {
  onOpenEvent: (eventId: string) => void;
}

/**
 * Everything here is read and answered under the child's uid, not the parent's. The rest object
 * `source` carries what the list needs for its own state, and its `refresh` runs again after a
 * late arrival is reported.
 */
function OfChild({ child: { uid, display_name: childName }, onOpenEvent }: Opener & { child: LinkedMinor }) {
  // Replaces the way an answer is sent: the hook calls this function with the event and the
  // answer, and the child's uid and name are added to them.
  const { pendingConvocations, myUpcomingEvents, otherEvents, onRsvp, isAnswering, ...source } = useConvocations(
    uid,
    (eventId, answer) => parentPortalService.updateChildRsvp(uid, eventId, answer, { childName }),
  );
  // In the order of their dates, so that a card stays under the finger that answers it.
  const events = [...new Set([...pendingConvocations, ...myUpcomingEvents])].sort(byStart);
  // `includes` compares by identity, which works because the merged list holds the same objects as
  // `pendingConvocations`. For the same reason the set above drops an event only when both lists
  // share the object: pending [A] and upcoming [A, B] give [A, B].
  return (
    <InlineList
      source={source}
      keyOf={({ id }) => id}
      header={<MatchHeading>{`Convocations de ${childName}`}</MatchHeading>}
      loading={<SkeletonList count={2} variant="card" />}
      sections={[
        {
          key: 'coming',
          rows: events,
          empty: <MatchEmptyState title="Tout est à jour" body="Aucune convocation pour le moment." />,
        },
        otherEventsSection(otherEvents, uid, onOpenEvent),
      ]}
      renderRow={event => (
        <MatchConvocationCard
          reportedByParent
          event={event}
          profileUid={uid}
          playerName={childName}
          pending={pendingConvocations.includes(event)}
          rsvpBusy={isAnswering(event.id)}
          onRsvp={answer => onRsvp(event.id, answer)}
          onOpen={() => onOpenEvent(event.id)}
          onLateReported={source.refresh}
        />
      )}
    />
  );
}

/**
 * Earliest first. Sorting happens in place, but on the array freshly spread from the set, so the
 * hook's own lists keep their order.
 */
const byStart = (a: TeamEvent, b: TeamEvent) => a.starts_at.getTime() - b.starts_at.getTime();

/**
 * Takes the entries of `parent_of` as separate strings and gathers them into an array again for
 * the service. Defined outside the component, it remains the same function from one render to the
 * next.
 */
const loadChildren = (email: string, ...parent_of: string[]) =>
  parentPortalService.listLinkedChildren({ email, parent_of });

/** The convocations of one child at a time, which the parent answers in the child's name. */
export function ChildrenConvocations({ parent, onOpenEvent }: Opener & { parent: User }) {
  const children = useLatest(loadChildren, parent.email, ...(parent.parent_of ?? []));
  // Stays undefined until a chip is tapped; the first child is shown meanwhile.
  const [chosenUid, choose] = useState<string>();
  if (children.status === 'loading') return <SkeletonList count={2} variant="card" />;
  if (children.status === 'failed') return <ReadFailedBanner error={children.error} onRetry={children.reload} />;

  // Looks the choice up in the current list each time, so a child who is no longer linked gives
  // way to the first one instead of leaving a dead selection.
  const child = children.value.find(({ uid }) => uid === chosenUid) ?? children.value[0];
  // Reached only when the list is empty, since any first entry would have been taken above.
  if (!child)
    return (
      <MatchEmptyState
        title="Aucun enfant lié"
        body="Ses convocations apparaîtront ici dès que son compte indiquera votre adresse e-mail."
      />
    );
  // The key on the child's uid remounts the list on a switch, so local state from one child's list
  // does not carry over to the next. A single child needs no chips.
  return (
    <>
      {children.value.length > 1 && (
        <View style={styles.names}>
          {children.value.map(({ uid, display_name }) => (
            <EventChip key={uid} label={display_name} chosen={uid === child.uid} onPress={() => choose(uid)} />
          ))}
        </View>
      )}
      {/* The only skin with round cards that keeps the line's accent. */}
      <CoachMatchSkinProvider enabled>
        <OfChild key={child.uid} child={child} onOpenEvent={onOpenEvent} />
      </CoachMatchSkinProvider>
    </>
  );
}

const styles = StyleSheet.create({ names: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
