/*
 * Builds the guardian's home page around the child selected in the parent shell. That child's
 * events are loaded once, at the top, and handed down, so the refresh, the next event and the
 * called-off events share one source. What awaits an answer comes first, then the ways to other
 * pages, with alerts and screen time set aside. The block of answers and the screen-time card are
 * keyed by the child's uid, so that switching children starts their state afresh.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { InlineList } from '@/design/list/InlineList';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { LateReportControl } from '@/features/events/LateReportControl';
import { useGuardianNotices } from '@/features/parental/useGuardianNotices';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MessageKey } from '@/i18n/translate';
import { ChildSwitch } from '@/kits/parent/ChildSwitch';
import {
  ParentActionButton,
  ParentAlertChip,
  ParentButtonRow,
  ParentQuickGrid,
  ParentSectionCard,
} from '@/kits/parent/ParentCards';
import { ParentPageFrame } from '@/kits/parent/ParentPageFrame';
import { ParentScroll } from '@/kits/parent/ParentScroll';
import { useParentShell } from '@/kits/parent/ParentShell';
import { PARENT_PAGES, type ParentNavId } from '@/kits/parent/parentNav';
import { waitingContacts } from '@/services/guardians/guardianSettings';
import type { LinkedChild } from '@/services/guardians/linkedChildren';
import { CalledOffCard } from '../events/CalledOffCard';
import { ParentRsvpEmptyCard, ParentRsvpEventHero } from '../events/ParentEventCards';
import { needsParentRsvpResponse, pickNextChildEvent, resolveChildRsvp } from '../events/parentEvents';
import { type ChildEvents, useChildEvents } from '../events/useChildEvents';
import { InvitationsCard } from './InvitationsCard';
import { ParentUnlockCard } from './ParentUnlockCard';
import { ScreenTimeCard } from './ScreenTimeCard';

interface Opener {
  onOpenTab: (id: ParentNavId) => void;
}

/**
 * Offers two ways on when the list of children is empty: ask the shell to load it again, or go to
 * the settings tab.
 */
function NoChildren({ onOpenTab }: Opener) {
  const { t } = useTranslation();
  const { reload } = useParentShell();
  return (
    <ParentSectionCard title={t('parent.home.noChildren.title')} subtitle={t('parent.home.noChildren.body')}>
      <ParentButtonRow>
        <ParentActionButton label={t('parent.home.refresh')} icon="refresh" onPress={reload} />
        <ParentActionButton
          label={t('control.linkWithCode')}
          tone="ghost"
          icon="add"
          onPress={() => onOpenTab('reglages')}
        />
      </ParentButtonRow>
    </ParentSectionCard>
  );
}

interface OfChild extends Opener {
  child: LinkedChild;
  events: ChildEvents;
}

/**
 * Picks the event from the same list and with the same function as ToAnswer, so both mean the same
 * one.
 */
function NextEvent({ child, events, onOpenTab }: OfChild) {
  const { openEvent } = useParentShell();
  const { uid, display_name: name } = child;
  const next = pickNextChildEvent(events.events);
  // After a failed read, an empty list doesn't mean that there is nothing to come.
  if (!next)
    return events.error ? null : <ParentRsvpEmptyCard childName={name} onOpenAgenda={() => onOpenTab('agenda')} />;
  // Needed for the late report only; the hero is given the event and the child's uid instead.
  const answer = resolveChildRsvp(next, uid);
  // Keyed by the event, so that when another one becomes the next, the hero starts with fresh
  // state instead of keeping that of the one before.
  return (
    <ParentRsvpEventHero
      key={next.id}
      event={next}
      childName={name}
      childUid={uid}
      busy={events.isAnswering(next.id)}
      onChoose={given => events.answer(next.id, given)}
      onOpen={() => openEvent(next.id)}
      footer={
        <LateReportControl
          reportedByParent
          eventId={next.id}
          playerUid={uid}
          playerName={name}
          currentRsvp={answer}
          onReported={events.refresh}
        />
      }
    />
  );
}

/** What would have been the child's next event. */
function CalledOffEvents({ events: { events, calledOff } }: { events: ChildEvents }) {
  const next = pickNextChildEvent(events);
  // The next event in `events` is the cut-off: if it starts on the 12th, one called off on the
  // 10th is shown and one on the 14th is not. An equal start counts as shown. With nothing to
  // come, there is no cut-off and all of them are shown.
  return calledOff
    .filter(event => !next || event.starts_at <= next.starts_at)
    .map(event => <CalledOffCard key={event.id} event={event} />);
}

/**
 * The child's next event, and what else awaits the guardian's answer. The event is first if it is to be answered, and
 * stays there while the page is open.
 */
function ToAnswer(props: OfChild) {
  const { child, events } = props;
  const { children, guardianEmail } = useParentShell();
  // Covers all the linked children, whereas the time request and the events are those of the
  // selected child.
  const notices = useGuardianNotices(guardianEmail, children);
  const next = pickNextChildEvent(events.events);
  // useState reads this value on the first render only, so a later answer doesn't move the cards.
  // It therefore needs the events to be loaded at that moment, which is why the page shows a
  // skeleton until then: mounted earlier, `next` would be undefined and the event would stay
  // behind the requests.
  const [isEventFirst] = useState(next !== undefined && needsParentRsvpResponse(resolveChildRsvp(next, child.uid)));
  // The elements are created at each render, but one that `rows` doesn't name is not mounted, so
  // its hooks don't run.
  const blocks = {
    unlock: <ParentUnlockCard child={child} guardianEmail={guardianEmail} />,
    invitations: <InvitationsCard notices={notices} />,
    event: (
      <View style={styles.events}>
        <CalledOffEvents events={events} />
        <NextEvent {...props} />
      </View>
    ),
  };
  type Block = keyof typeof blocks;
  const requests: Block[] = [];
  // Without a guardian's address, both kinds of requests are left out and the event is the only
  // row.
  if (guardianEmail && child.settings.unlock_request?.status === 'pending') requests.push('unlock');
  if (guardianEmail && notices.unread.length > 0) requests.push('invitations');
  // With both kinds of requests open, the rows are event, unlock, invitations, or else unlock,
  // invitations, event. The event's row is there in either case, even when nothing is to come.
  const rows: Block[] = isEventFirst ? ['event', ...requests] : [...requests, 'event'];
  // `loading` can be a plain false, since the page mounts this list only after the events have
  // loaded.
  return (
    <InlineList
      source={{ loading: false, refresh: events.refresh }}
      sections={[{ key: 'answers', rows }]}
      keyOf={block => block}
      renderRow={block => blocks[block]}
      gap={spacing.lg}
    />
  );
}

function Alerts({ child, onOpenTab }: Opener & { child: LinkedChild }) {
  const { t } = useTranslation();
  const { alerts, display_name: name, settings } = child;
  // Counted from the settings, apart from `alerts`, whose lines arrive ready to show.
  const waiting = waitingContacts(settings).length;
  // This also hides the button for the contacts, which is part of the same card.
  if (alerts.length === 0) return null;
  // Each line serves as its own key, so the lines of one child have to differ from one another.
  return (
    <ParentSectionCard title={t('smartTactics.section.alerts')} subtitle={`Supervision de ${name}`}>
      {alerts.map(line => (
        <ParentAlertChip key={line} label={line} />
      ))}
      {waiting > 0 && (
        <ParentButtonRow>
          <ParentActionButton
            label={`Traiter ${formatCount(waiting, 'contact')}`}
            icon="chat"
            onPress={() => onOpenTab('messages')}
          />
        </ParentButtonRow>
      )}
    </ParentSectionCard>
  );
}

/** What waits for the guardian, then the ways to the other pages. */
export function ParentHomeScreen({ onOpenTab }: Opener) {
  const { t } = useTranslation();
  // `failure` matters when `children` is empty: after a failed load that doesn't mean that no
  // child is linked, so NoChildren is held back.
  const { children, selected, guardianEmail, failure } = useParentShell();
  // A hook can't stand behind a condition, so this one is called even while no child is selected.
  const events = useChildEvents(selected);
  // One entry of the quick grid. Its icon is taken from the page's own description, so the two
  // can't drift apart.
  const linkTo = (id: ParentNavId, label: MessageKey) => ({
    id,
    label: t(label),
    icon: PARENT_PAGES[id].icon,
    onPress: () => onOpenTab(id),
  });
  // A single child leaves nothing to switch to, so the card with the switch appears from two
  // children on.
  return (
    <ParentPageFrame identity={PARENT_PAGES.home}>
      <ParentScroll
        onRefresh={events.refresh}
        error={events.error}
        aside={
          selected && (
            <>
              <Alerts child={selected} onOpenTab={onOpenTab} />
              <ScreenTimeCard key={selected.uid} child={selected} guardianEmail={guardianEmail} onOpenTab={onOpenTab} />
            </>
          )
        }
      >
        {children.length === 0 && !failure && <NoChildren onOpenTab={onOpenTab} />}
        {selected && (
          <>
            {events.loading ? (
              <SkeletonList count={1} variant="card" />
            ) : (
              <ToAnswer key={selected.uid} child={selected} events={events} onOpenTab={onOpenTab} />
            )}
            {children.length > 1 && (
              <ParentSectionCard title={t('control.linkedChildren')} subtitle={t('control.switchHint')}>
                <ChildSwitch />
              </ParentSectionCard>
            )}
            <ParentQuickGrid
              items={[
                linkTo('agenda', 'parent.home.tab.agenda'),
                linkTo('enfant', 'parentNav.child'),
                linkTo('guide', 'parentNav.guideShort'),
                linkTo('plus', 'parentNav.menu'),
              ]}
            />
          </>
        )}
      </ParentScroll>
    </ParentPageFrame>
  );
}

const styles = StyleSheet.create({ events: { gap: spacing.lg } });
