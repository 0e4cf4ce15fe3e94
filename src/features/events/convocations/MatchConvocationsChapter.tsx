/*
 * Lays out the convocations page as one list: an intro with figures, the events to answer, those
 * to come and, at the end, the others. The parent owns the data and the requests, while this
 * component decides in which section an event appears. The lists go through useKeptInPlace first,
 * so that an event just answered stays in the first section and is taken out of the later ones.
 * The first two sections share the same card, with answer buttons in the first only.
 */
import type { ReactNode } from 'react';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { entranceTurn } from '@/kits/match/listEntrance';
import { MatchChapterIntro } from '@/kits/match/MatchChapterIntro';
import { MatchChapterList } from '@/kits/match/MatchChapterList';
import { MatchEmptyState } from '@/kits/match/MatchEmptyState';
import { MatchKpiRow } from '@/kits/match/MatchKpiRow';
import { MatchHeading } from '@/kits/match/MatchText';
import { MATCH_SITE } from '@/kits/match/matchSkin';
import { InteractiveListItem } from '@/motion/InteractiveListItem';
import { byStart } from '@/services/events/comingEvents';
import { MatchConvocationCard } from './MatchConvocationCard';
import { otherEventsSection } from './otherEventsSection';
import { useKeptInPlace } from './useKeptInPlace';

export interface MatchConvocationsChapterProps {
  /** Undefined for a guest. */
  profile: User | undefined;
  pendingConvocations: readonly TeamEvent[];
  myUpcomingEvents: readonly TeamEvent[];
  /** Listed among the coming ones, where they stood. */
  calledOff: readonly TeamEvent[];
  /** Listed last, without answer buttons. */
  otherEvents?: readonly TeamEvent[];
  loadingCalendar: boolean;
  /** The load error. With one, the chapter must not say that all is up to date. */
  loadError?: unknown;
  /**
   * Asked for each event, so an answer under way marks only its own card as busy.
   */
  isAnswering: (eventId: string) => boolean;
  refreshing: boolean;
  onRefresh: () => void;
  onOpenEvent: (eventId: string) => void;
  onRsvp: (eventId: string, answer: RsvpAnswer) => void;
  onOpenCarpoolForEvent?: (eventId: string) => void;
  onLogin: () => void;
  /** Between the figures and the lists. */
  actions?: ReactNode;
  /** Below the lists. */
  children?: ReactNode;
}

/** The convocations that await an answer, then the events where the user is expected. */
export function MatchConvocationsChapter(props: MatchConvocationsChapterProps) {
  const { profile, pendingConvocations, myUpcomingEvents, otherEvents = [], onRefresh, onOpenCarpoolForEvent } = props;
  const { t } = useTranslation();
  const { accent } = useThemeColors();
  const isLow = useIsLowWindow();
  // Counts what is still owed, not the cards on show: with three to answer, one 'yes' brings the
  // heading to 2 while three cards remain. At 0 the heading turns to the up-to-date text, even
  // above cards kept from this visit.
  const waiting = pendingConvocations.length;
  // Both lists are searched for answered events, because an answer can move an event to either of
  // them, a declined one to otherEvents. Each list must then pass through others before it is
  // shown, or a kept event would appear twice.
  const { toAnswer, others } = useKeptInPlace(pendingConvocations, [...myUpcomingEvents, ...otherEvents]);

  // pending defaults to false because the list also takes cardOf itself as its renderRow. The RSVP
  // props are spread in only when it is true, so the other cards get no onRsvp and therefore no
  // answer row. A late report calls onRefresh to have the events read again.
  const cardOf = (event: TeamEvent, index: number, pending = false) => (
    <InteractiveListItem index={entranceTurn(index)}>
      <MatchConvocationCard
        event={event}
        profileUid={profile?.uid ?? ''}
        playerName={profile?.display_name}
        onOpen={() => props.onOpenEvent(event.id)}
        onOpenCarpool={onOpenCarpoolForEvent && (() => onOpenCarpoolForEvent(event.id))}
        onLateReported={onRefresh}
        {...(pending && {
          pending,
          rsvpBusy: props.isAnswering(event.id),
          onRsvp: answer => props.onRsvp(event.id, answer),
        })}
      />
    </InteractiveListItem>
  );

  // Handed to the upcoming section below. A signed-in user reads that everything is up to date,
  // whereas a guest, who has no events of their own here, is offered the login.
  const empty = profile ? (
    <MatchEmptyState title={t('matchs.convocations.empty.upToDate')} body={t('match.convocations.empty.auth')} />
  ) : (
    <MatchEmptyState
      title={t('matchs.chapter.convocations')}
      body={t('match.convocations.empty.guest')}
      cta={t('common.login')}
      onPress={props.onLogin}
    />
  );

  // The second figure is the full length of myUpcomingEvents: called-off events are not in it
  // although they are listed with the others, and an event kept in the first section still is.
  const header = (
    <>
      <MatchChapterIntro
        kicker={t('matchs.chapter.convocations')}
        title={t('matchs.chapter.convocations')}
        subtitle={t('matchs.convocations.intro.subtitle')}
      />
      {/* In a low window the first answer needs this room. */}
      {!isLow && (
        <MatchKpiRow
          items={[
            {
              label: t('matchs.convocations.pending'),
              value: waiting,
              tone: MATCH_SITE[waiting > 0 ? 'warn' : 'muted'],
            },
            { label: t('matchs.center.upcoming'), value: myUpcomingEvents.length, tone: accent },
          ]}
        />
      )}
      {props.actions}
    </>
  );

  // Upcoming and called-off events are merged into a new array before sorting, since sort works in
  // place and the props are read-only. While the calendar loads, these rows are held back. Once it
  // has loaded, the empty state is withheld if the first section has cards, as the page then has
  // something to show.
  return (
    <MatchChapterList
      source={{
        loading: props.loadingCalendar,
        error: props.loadError,
        refresh: onRefresh,
        refreshing: props.refreshing,
      }}
      keyOf={({ id }) => id}
      renderRow={cardOf}
      header={header}
      sections={[
        {
          key: 'pending',
          heading: (
            <MatchHeading tone={waiting > 0 ? MATCH_SITE.warn : accent}>
              {waiting > 0
                ? `${t('matchs.convocations.pending')} · ${waiting}`
                : t('matchs.convocations.empty.upToDate')}
            </MatchHeading>
          ),
          rows: toAnswer,
          renderRow: (event, index) => cardOf(event, index, true),
        },
        {
          key: 'upcoming',
          heading: <MatchHeading tone={accent}>{t('answer.coming')}</MatchHeading>,
          rows: props.loadingCalendar ? [] : [...others(myUpcomingEvents), ...props.calledOff].sort(byStart),
          empty: toAnswer.length > 0 && !props.loadingCalendar ? undefined : empty,
        },
        otherEventsSection(t, others(otherEvents), profile?.uid ?? '', props.onOpenEvent),
      ]}
      footer={props.children}
    />
  );
}
