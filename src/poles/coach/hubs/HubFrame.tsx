/*
 * Lays out the page around an event's hub and the pages that stand in when there is no hub to
 * show. HubFrame joins the way back and an optional heading into one header and hands it to
 * PageFrame with the notice and the body. The loading, restricted, incomplete and unread pages are
 * built on the same frame, so the user can leave from each of them. HubHeading is separate and is
 * passed in as the heading by a hub that has an event to describe.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { isRefusal } from '@/core/backend/failures';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useLeave } from '@/core/typedArea';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { PageFrame } from '@/design/page/Page';
import { PAGE_COLUMN, useIsLowWindow } from '@/design/page/pageLayout';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useHeaderInset } from '@/design/statusBarInset';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { type CoachKpiItem, CoachKpiRow } from '@/kits/coach/components/CoachKpiRow';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import { eventTypeLabel } from '@/services/events/eventLabels';

export interface HubExit {
  /** Where the way back leads. */
  backLabel: string;
  onBack: () => void;
}

/**
 * The press hands `onBack` to the function from `useLeave` instead of calling it, so the exit goes
 * through that hook. The row's minimum height keeps it easy to hit although the icon is only 20
 * high.
 */
function BackRow({ backLabel, onBack }: HubExit) {
  const leave = useLeave();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={backLabel}
      onPress={() => leave(onBack)}
      style={styles.back}
    >
      <Icon name="arrow-back" size={20} color={useCoachTokens().accentInk} />
      <CoachText variant="section" accent>
        {backLabel}
      </CoachText>
    </PressableSpring>
  );
}

interface Props extends HubExit {
  /**
   * May be empty: after a failed read, HubUnread leaves the body blank and shows the notice alone.
   */
  children?: ReactNode;
  /** Below the way back. */
  heading?: ReactNode;
  /**
   * Passed to PageFrame apart from the header and the body; the hubs put the banner for a failed
   * read here.
   */
  notice?: ReactNode;
}

/** An event's hub: the way back and a heading, above a body that scrolls by itself. */
export function HubFrame({ heading, notice, children, ...exit }: Props) {
  // `useHeaderInset` here and `useCoachTokens` below are hooks called inside the markup. They must
  // run on each render, so neither piece can be put behind a condition as it stands.
  const header = (
    <View style={[styles.header, { paddingTop: useHeaderInset() }]}>
      <BackRow {...exit} />
      {heading}
    </View>
  );
  return (
    <PageFrame background={useCoachTokens().bg} header={header} notice={notice}>
      {children}
    </PageFrame>
  );
}

/**
 * `place` may be an empty string: the heading filters it out before joining, so no separator is
 * left hanging after the date.
 */
interface HeadingProps {
  event: TeamEvent;
  /** Below the date. */
  place: string;
  /**
   * Undefined draws no pill. Its text is a polite live region, so a new score is announced without
   * interrupting.
   */
  badge?: string;
  figures: readonly CoachKpiItem[];
  /** For a hub that says the whole title below. */
  isShort?: boolean;
}

/** What the event is, and its figures. A low window has room for the name and the date only. */
export function HubHeading({ event, place, badge, figures, isShort }: HeadingProps) {
  // A low window cuts the title and the date to one line each and drops the figures. `isShort`
  // cuts the title alone, so a short heading in a tall window keeps its figures and up to two
  // lines of date and place.
  const isLow = useIsLowWindow();
  const { soft } = useCoachTokens();
  return (
    <>
      <View>
        <View style={styles.type}>
          <CoachText variant="eyebrow" accent>
            {eventTypeLabel(event.event_type)}
          </CoachText>
          {badge && (
            <View style={[styles.badge, { backgroundColor: soft }]}>
              <CoachText variant="caption" accent aria-live="polite" style={styles.badgeText}>
                {badge}
              </CoachText>
            </View>
          )}
        </View>
        <CoachText variant="title" accessibilityRole="header" numberOfLines={isLow || isShort ? 1 : 2}>
          {event.title}
        </CoachText>
        <CoachText variant="caption" muted numberOfLines={isLow ? 1 : 2}>
          {[formatDate(event.starts_at, 'weekdayTime'), place].filter(Boolean).join(' · ')}
        </CoachText>
      </View>
      {!isLow && <CoachKpiRow items={figures} />}
    </>
  );
}

/**
 * The texts are shown as given. HubPanel translates nothing, so a caller passes the final wording.
 */
interface PanelProps extends HubExit {
  icon: IconName;
  title: string;
  body: string;
}

/** In place of a hub that can't be shown. */
export function HubPanel({ icon, title, body, ...exit }: PanelProps) {
  // No heading is passed to the frame, so the panel's own title takes the header role for screen
  // readers.
  return (
    <HubFrame {...exit}>
      <View style={styles.panel}>
        <Icon name={icon} size={32} color={useCoachTokens().muted} />
        <CoachText variant="section" accessibilityRole="header" style={styles.centred}>
          {title}
        </CoachText>
        <CoachText muted style={styles.centred}>
          {body}
        </CoachText>
      </View>
    </HubFrame>
  );
}

/**
 * Shown both for a read that the backend refuses and by the match hub when its own access check
 * fails. The exit is spread first, so it can't replace the icon or the texts.
 */
export const HubRestricted = (exit: HubExit) => (
  <HubPanel {...exit} icon="lock" title="Accès restreint" body="Réservé au staff ou aux personnes convoquées." />
);

/**
 * Takes only `onBack`, since the label of the way back is fixed to the planning.
 */
export function HubIncomplete({ onBack }: Pick<HubExit, 'onBack'>) {
  const { t } = useTranslation();
  return (
    <HubPanel
      backLabel={t('coach.portal.eventHub.backPlanning')}
      onBack={onBack}
      icon="alert-circle"
      title={t('coach.portal.planning.hubIncompleteTitle')}
      body={t('coach.portal.planning.hubIncompleteBody')}
    />
  );
}

/**
 * The header is drawn while the event loads, so a slow read doesn't trap the user. The spinner
 * fills the remaining height, which centres it.
 */
export const HubLoading = (exit: HubExit) => (
  <HubFrame {...exit}>
    <ActivityIndicator size="large" color={useCoachTokens().accent} style={styles.spinner} />
  </HubFrame>
);

/** Without an error, there is no such event. */
export function HubUnread({ error, onRetry, ...exit }: HubExit & { error?: unknown; onRetry: () => void }) {
  // Three outcomes, in this order: a refusal gives the restricted page without a retry, another
  // error gives the banner with one, and no error gives the text for a missing event. The
  // translation hook comes before the early return so that the order of hooks stays the same when
  // the error changes.
  const { t } = useTranslation();
  if (isRefusal(error)) return <HubRestricted {...exit} />;
  return (
    <HubFrame {...exit} notice={<ReadFailedBanner error={error} onRetry={onRetry} />}>
      {!error && (
        <CoachText muted style={styles.missing}>
          {t('coach.portal.eventHub.notFound')}
        </CoachText>
      )}
    </HubFrame>
  );
}

/**
 * The badge's radius is far more than half its height, which rounds its ends fully.
 */
const styles = StyleSheet.create({
  header: { ...PAGE_COLUMN, gap: spacing.sm, paddingBottom: spacing.sm },
  back: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.xs,
    minHeight: TOUCH_TARGET,
    paddingRight: spacing.md,
  },
  type: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  badge: { paddingHorizontal: spacing.sm, paddingVertical: 2, borderRadius: 999 },
  badgeText: { fontWeight: '800' },
  panel: { alignItems: 'center', gap: spacing.sm, padding: spacing.xxl },
  centred: { maxWidth: 480, textAlign: 'center' },
  spinner: { flex: 1 },
  missing: { padding: spacing.xl, textAlign: 'center' },
});
