/*
 * Draws the card of one event: a summary that opens it when pressed and, unless it is called off,
 * a control area for the carpool link, the answer row and late reports. The user's answer is
 * derived from the event on each render and nothing is stored here, so a tap goes out through the
 * callbacks and shows once the parent passes an updated event. The pending flag picks between two
 * forms of the card: one with answer buttons, the other with a line that says where the user
 * stands.
 */
import { StyleSheet, View } from 'react-native';
import { matchFactsOf } from '@/core/records/matchFacts';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchAccent, useMatchSkinTokens } from '@/kits/match/matchSkin';
import { PressableSpring } from '@/motion/PressableSpring';
import { isCalledOff } from '@/services/events/comingEvents';
import { eventTypeIn } from '@/services/events/eventLabels';
import { userRsvp } from '@/services/events/eventRules';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { AnswerRow } from '../components/AnswerRow';
import { LateReportControl } from '../LateReportControl';
import { lineupLine, scoreLine, standingLine } from './convocationLines';

interface Props {
  event: TeamEvent;
  /** The user whose answer it shows; empty for a guest. */
  profileUid: string;
  playerName?: string;
  /** It is listed among the convocations to answer, where the answer row also shows what was answered. */
  pending?: boolean;
  /**
   * Called without the press event, so the parent's handler receives no argument.
   */
  onOpen: () => void;
  /**
   * The answer row needs both this and pending; a card given only one of them shows no buttons.
   */
  onRsvp?: (answer: RsvpAnswer) => void;
  rsvpBusy?: boolean;
  /**
   * Without it the card has no carpool link.
   */
  onOpenCarpool?: () => void;
  onLateReported?: () => void;
  reportedByParent?: boolean;
}

/**
 * The facts, score, lineup and answer each take a line only when they have text. The answer is in
 * the warning tone when the event is called off, since standingLine then returns the called-off
 * line in place of an RSVP.
 */
function Summary({ event, accent, answer }: { event: TeamEvent; accent: string; answer?: string }) {
  const { t } = useTranslation();
  const { warn } = useMatchSkinTokens();
  // Rendered below through a ternary and not &&: were the facts an empty string, && would leave
  // that string directly inside a View, which React Native rejects.
  const facts = matchFactsOf(event);
  // Uses the current time by default, so the minute on show is that of the last render.
  const score = scoreLine(event);
  const lineup = lineupLine(event);
  return (
    <>
      <View style={styles.topRow}>
        <MatchText variant="eyebrow" tone={accent} style={styles.type}>
          {eventTypeIn(t, event.event_type)}
        </MatchText>
        <MatchText variant="caption">{formatCalendarDate(event.starts_at)}</MatchText>
      </View>
      <MatchText variant="section" numberOfLines={3}>
        {event.title}
      </MatchText>
      {facts ? <MatchText variant="caption">{facts}</MatchText> : null}
      <MatchText variant="caption" muted numberOfLines={1}>
        {`${event.organizer_name} · ${event.city}`}
      </MatchText>
      {score && <MatchText style={styles.strong}>{score}</MatchText>}
      {lineup && (
        <MatchText variant="caption" muted>
          {lineup}
        </MatchText>
      )}
      {answer && (
        <MatchText variant="caption" tone={isCalledOff(event) ? warn : accent} style={styles.strong}>
          {answer}
        </MatchText>
      )}
    </>
  );
}

/** One of the user's events, with a one-tap RSVP. */
export function MatchConvocationCard(props: Props) {
  const { event, profileUid, playerName, pending, onOpen, onRsvp, rsvpBusy, onOpenCarpool } = props;
  const { t } = useTranslation();
  const skin = useMatchSkinTokens();
  const accent = useMatchAccent();
  // Drives the colour of the bar together with pending. After a 'yes' on a card kept among those
  // to answer, pending is still true but the answer is no longer 'pending', so the bar goes from
  // the warning tone to the accent and the answer row receives 'yes' as its current choice.
  const answer = userRsvp(event, profileUid);
  // Removes the whole control area at once: an event that will not take place has no answers,
  // rides or late reports to offer.
  const isOff = isCalledOff(event);
  return (
    <View
      role="group"
      aria-label={event.title}
      style={[styles.card, { backgroundColor: skin.surface, borderColor: skin.border, borderRadius: skin.cardRadius }]}
    >
      <View style={[styles.bar, { backgroundColor: pending && answer === 'pending' ? skin.warn : accent }]} />
      {/* The controls are siblings of the card's button: nested inside it, a screen reader would miss them and the button would take their key presses. */}
      <PressableSpring accessibilityRole="button" haptic onPress={() => onOpen()} style={styles.summary}>
        <Summary event={event} accent={accent} answer={pending ? undefined : standingLine(t, event, profileUid)} />
      </PressableSpring>
      {!isOff && (
        <View style={styles.controls}>
          {onOpenCarpool && (
            <PressableSpring accessibilityRole="button" haptic onPress={() => onOpenCarpool()} style={styles.link}>
              <MatchText variant="caption" tone={accent} style={styles.strong}>
                {t('answer.ride')}
              </MatchText>
            </PressableSpring>
          )}
          {pending && onRsvp && <AnswerRow accent={accent} current={answer} busy={rsvpBusy} onChoose={onRsvp} />}
          <LateReportControl
            compact
            eventId={event.id}
            playerUid={profileUid}
            playerName={playerName}
            currentRsvp={answer}
            reportedByParent={props.reportedByParent}
            onReported={props.onLateReported}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The bar is laid over the left edge from top to bottom and takes no room in the layout, so only
 * the horizontal padding keeps the text clear of it. The card's hidden overflow clips it to the
 * rounded corners.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderWidth: StyleSheet.hairlineWidth },
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3 },
  summary: { gap: spacing.xs, paddingHorizontal: spacing.lg, paddingVertical: spacing.md, ...FOCUS_RING_INSIDE },
  topRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  type: { flex: 1 },
  strong: { fontWeight: '800' },
  controls: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.md },
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: TOUCH_TARGET },
});
