/*
 * Lists the selected child's events with a filter, a highlighted next event and cards that can be
 * answered in place. One hook supplies the events, the called-off ones, the answering and the
 * list's loading state; the rows, the hero and the counts are worked out from them on each render.
 * Opening an event fills the pane beside the list where there is room, and otherwise goes through
 * the shell. That pane holds a month of the same events until one is opened.
 */
import { useState } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { EventMonth } from '@/design/month/EventMonth';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { TeamEventDetailScreen } from '@/features/events/eventScreens';
import { LateReportControl } from '@/features/events/LateReportControl';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ChildSwitch } from '@/kits/parent/ChildSwitch';
import { ParentActionButton, ParentButtonRow } from '@/kits/parent/ParentCards';
import { NoChildSelected, ParentPageFrame } from '@/kits/parent/ParentPageFrame';
import { PARENT_COLUMN } from '@/kits/parent/ParentScroll';
import { useParentShell } from '@/kits/parent/ParentShell';
import { PARENT_PAGES } from '@/kits/parent/parentNav';
import { ListBesideDetail, useHasRoomBeside } from '@/navigation/screens/ListBesideDetail';
import { byStart, isCalledOff } from '@/services/events/comingEvents';
import type { LinkedChild } from '@/services/guardians/linkedChildren';
import { CalledOffCard } from '../events/CalledOffCard';
import { ChildAnswers } from '../events/ChildAnswers';
import { ParentRsvpEmptyCard, ParentRsvpEventHero } from '../events/ParentEventCards';
import {
  comingForParent,
  needsParentRsvpResponse,
  parentAgendaSubtitle,
  pickNextChildEvent,
  resolveChildRsvp,
} from '../events/parentEvents';
import { useChildEvents } from '../events/useChildEvents';
import { AgendaEventCard } from './AgendaEventCard';

const FILTERS = [
  { id: 'upcoming', label: 'matchs.center.upcoming' },
  { id: 'all', label: 'common.all' },
] as const;

/**
 * Derived from the list above, so a filter added there is accepted by the state as well.
 */
type Filter = (typeof FILTERS)[number]['id'];

function Agenda({ child }: { child: LinkedChild }) {
  const { uid, display_name: name } = child;
  const { t } = useTranslation();
  const shell = useParentShell();
  // Without room for both, the shell shows the event over all of its pages.
  const [besideId, openBeside] = useState<string>();
  // Both choices take an event id, so the cards, the hero and the month call openEvent without
  // knowing where the event will appear.
  const openEvent = useHasRoomBeside() ? openBeside : shell.openEvent;
  const closeBeside = () => openBeside(undefined);
  // What is left in `source` is handed whole to the list, and its refresh also runs after a
  // lateness report.
  const { events, calledOff, answer, isAnswering, ...source } = useChildEvents(child);
  const [filter, setFilter] = useState<Filter>('upcoming');
  // A single id, so at most one row has its report open: opening a second closes the first.
  const [lateEventId, setLateEventId] = useState<string>();

  // Sorting works in place, so the events are copied first and the hook's own array keeps its
  // order.
  const shown = filter === 'all' ? [...events].sort(byStart) : comingForParent(events);
  // The hero belongs to the upcoming filter. Under "all" there is none, and every event stays in
  // the rows.
  const next = filter === 'upcoming' ? pickNextChildEvent(events) : undefined;
  // Counted over `shown`, so the hero's event is included and the called-off ones are not.
  const pendingRsvpCount = shown.filter(event => needsParentRsvpResponse(resolveChildRsvp(event, uid))).length;

  const lateReport = (event: TeamEvent) => (
    <LateReportControl
      reportedByParent
      eventId={event.id}
      playerUid={uid}
      playerName={name}
      currentRsvp={resolveChildRsvp(event, uid)}
      onReported={source.refresh}
    />
  );
  // Shared by the hero and the rows, so that an event is answered and opened in the same way in
  // both places.
  const answersOf = (event: TeamEvent) => ({
    busy: isAnswering(event.id),
    // The answer's type is taken from the hook's own function, so the two cannot drift apart.
    onChoose: (given: Parameters<typeof answer>[1]) => answer(event.id, given),
    onOpen: () => openEvent(event.id),
  });

  // The hero's event is left out of the rows by identity, which relies on the helpers returning
  // the same objects and not copies. With A, B and C upcoming, A as the hero and X called off, the
  // rows are B, C and X in order of start. Called-off events are added under both filters.
  const rows = [...shown.filter(event => event !== next), ...calledOff].sort(byStart);
  // When the hero shows the one event there is, the rows are empty but the agenda is not, so no
  // empty card is passed.
  const empty = next ? undefined : <ParentRsvpEmptyCard childName={name} />;
  const renderRow = (event: TeamEvent) => {
    // Checked first, so a called-off event gets neither answer buttons nor a lateness report.
    if (isCalledOff(event)) return <CalledOffCard event={event} />;
    const isReportOpen = event.id === lateEventId;
    return (
      <AgendaEventCard
        event={event}
        answer={resolveChildRsvp(event, uid)}
        isReportOpen={isReportOpen}
        onToggleReport={() => setLateEventId(isReportOpen ? undefined : event.id)}
        report={isReportOpen && lateReport(event)}
        {...answersOf(event)}
      />
    );
  };

  // The month ignores the filter: it takes all the events and the called-off ones, and tells them
  // apart through isOff.
  const month = (
    <EventMonth
      items={[...events, ...calledOff].sort(byStart)}
      isOff={isCalledOff}
      onOpen={({ id }) => openEvent(id)}
    />
  );
  // The key makes a fresh screen for each event, so nothing typed or loaded for one carries over
  // to the next.
  const detail = besideId ? (
    <TeamEventDetailScreen key={besideId} eventId={besideId} onBack={closeBeside} Answers={ChildAnswers} />
  ) : undefined;
  return (
    <ListBesideDetail detail={detail} onBack={closeBeside} empty={month}>
      <List
        source={source}
        sections={[{ key: 'events', rows, empty }]}
        keyOf={({ id }) => id}
        renderRow={renderRow}
        gap={spacing.lg}
        refreshInCorner
        firstRows={2}
        contentStyle={PARENT_COLUMN}
        loading={<SkeletonList count={2} variant="card" />}
        header={
          <>
            <KorvelText variant="caption" muted>
              {parentAgendaSubtitle({ upcomingCount: shown.length, pendingRsvpCount })}
            </KorvelText>
            <ChildSwitch />
            <ParentButtonRow>
              {FILTERS.map(({ id, label }) => (
                <ParentActionButton
                  key={id}
                  label={t(label)}
                  tone={id === filter ? 'primary' : 'ghost'}
                  onPress={() => setFilter(id)}
                />
              ))}
            </ParentButtonRow>
            {next && (
              <ParentRsvpEventHero
                key={next.id}
                event={next}
                childName={name}
                childUid={uid}
                footer={lateReport(next)}
                {...answersOf(next)}
              />
            )}
          </>
        }
      />
    </ListBesideDetail>
  );
}

/** The child's events in the order of their dates, each to be answered in one tap. */
export function ParentAgendaScreen() {
  const { t } = useTranslation();
  const { selected } = useParentShell();
  // Keyed by child, so switching children resets the filter, the event opened beside the list and
  // the open report.
  return (
    <ParentPageFrame identity={PARENT_PAGES.agenda}>
      {selected ? <Agenda key={selected.uid} child={selected} /> : <NoChildSelected text={t('parent.selectChild')} />}
    </ParentPageFrame>
  );
}
