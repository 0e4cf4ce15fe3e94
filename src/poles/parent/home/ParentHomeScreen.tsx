import { SkeletonList } from '@/design/SkeletonList';
import { LateReportControl } from '@/features/events/LateReportControl';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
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
import { pickNextChildEvent, resolveChildRsvp } from '../events/parentEvents';
import { type ChildEvents, useChildEvents } from '../events/useChildEvents';
import { InvitationsCard } from './InvitationsCard';
import { ParentUnlockCard } from './ParentUnlockCard';
import { ScreenTimeCard } from './ScreenTimeCard';

interface Opener {
  onOpenTab: (id: ParentNavId) => void;
}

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

function NextEvent({ child, events, onOpenTab }: Opener & { child: LinkedChild; events: ChildEvents }) {
  const { openEvent } = useParentShell();
  const { uid, display_name: name } = child;
  const next = pickNextChildEvent(events.events);
  if (events.loading) return <SkeletonList count={1} variant="card" />;
  // After a failed read, an empty list doesn't mean that there is nothing to come.
  if (!next)
    return events.error ? null : <ParentRsvpEmptyCard childName={name} onOpenAgenda={() => onOpenTab('agenda')} />;
  const answer = resolveChildRsvp(next, uid);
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
  return calledOff
    .filter(event => !next || event.starts_at <= next.starts_at)
    .map(event => <CalledOffCard key={event.id} event={event} />);
}

function Alerts({ child, onOpenTab }: Opener & { child: LinkedChild }) {
  const { t } = useTranslation();
  const { alerts, display_name: name, settings } = child;
  const waiting = waitingContacts(settings).length;
  if (alerts.length === 0) return null;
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

/** The next answer to give for the child, and what waits for the guardian. */
export function ParentHomeScreen({ onOpenTab }: Opener) {
  const { t } = useTranslation();
  const { children, selected, guardianEmail, failure } = useParentShell();
  const events = useChildEvents(selected);
  const linkTo = (id: ParentNavId, label: string) => ({
    id,
    label,
    icon: PARENT_PAGES[id].icon,
    onPress: () => onOpenTab(id),
  });
  return (
    <ParentPageFrame identity={PARENT_PAGES.home}>
      <ParentScroll
        onRefresh={events.refresh}
        error={events.error}
        aside={
          selected && (
            <>
              <Alerts child={selected} onOpenTab={onOpenTab} />
              {guardianEmail !== '' && <InvitationsCard />}
              <ScreenTimeCard key={selected.uid} child={selected} guardianEmail={guardianEmail} onOpenTab={onOpenTab} />
            </>
          )
        }
      >
        {children.length === 0 && !failure && <NoChildren onOpenTab={onOpenTab} />}
        {selected && (
          <>
            <ParentQuickGrid
              items={[
                linkTo('agenda', 'Agenda'),
                linkTo('enfant', 'Enfant'),
                linkTo('guide', 'Guide'),
                linkTo('plus', 'Menu'),
              ]}
            />
            {children.length > 1 && (
              <ParentSectionCard title={t('control.linkedChildren')} subtitle={t('control.switchHint')}>
                <ChildSwitch />
              </ParentSectionCard>
            )}
            <CalledOffEvents events={events} />
            <NextEvent child={selected} events={events} onOpenTab={onOpenTab} />
            {guardianEmail !== '' && (
              <ParentUnlockCard key={selected.uid} child={selected} guardianEmail={guardianEmail} />
            )}
          </>
        )}
      </ParentScroll>
    </ParentPageFrame>
  );
}
