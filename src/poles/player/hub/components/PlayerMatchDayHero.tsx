/*
 * Draws the card for the event that matters most in the player's day. The stored answer is looked
 * up in the event by the player's uid, and from it follow the status chip, the prompt or the
 * confirmation, and how strongly the last button stands out. A live event replaces the accent with
 * red on the rail, the badge and the chip. The card stores nothing: opening and answering go out
 * through callbacks, and a new answer shows once the parent passes an updated event.
 */
import { StyleSheet, View } from 'react-native';
import { matchFactsOf } from '@/core/records/matchFacts';
import type { TeamEvent } from '@/core/records/teamEvent';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { JOUEUR_RADIUS } from '@/design/joueurIdentity';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { spacing } from '@/design/tokens';
import { AnswerRow, type GivenAnswer } from '@/features/events/components/AnswerRow';
import { useTranslation } from '@/i18n/LocaleProvider';
import {
  formatPlayerEventWhen,
  needsPlayerRsvpResponse,
  type PlayerDayPriority,
  playerDayPriorityKicker,
  playerRsvpSuccessCopy,
  resolvePlayerEventRsvp,
} from '@/kits/player/day/playerDay';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { eventTypeIn, ownRsvpStatusIn } from '@/services/events/eventLabels';
import { dayCard, HubPill } from './dayCard';

/**
 * The plain red fills the rail and tints the badge. The lighter one below is for the icon, which
 * is drawn on that tint.
 */
const LIVE = '#FF3B30';
const LIVE_INK = '#FF6961';

interface Props {
  /**
   * Narrowed to a priority that has an event, so the caller must rule out an empty day before
   * rendering this card.
   */
  priority: PlayerDayPriority & { event: TeamEvent };
  playerUid: string;
  accent: string;
  busy: boolean;
  onOpen: () => void;
  /**
   * Answering needs both this and `showRsvp`. If either is lacking, the whole answer block is left
   * out and the card only opens the event.
   */
  onChooseRsvp?: (answer: GivenAnswer) => void;
  showRsvp: boolean;
}

/**
 * Drops whichever part is missing, so no separator is left dangling: "Stade" and "Lyon" give
 * "Stade · Lyon", the city alone gives "Lyon", and neither gives an empty string, which the list
 * of facts filters out in turn.
 */
const placeOf = ({ location_label, city }: TeamEvent) => [location_label, city].filter(Boolean).join(' · ');

/** What the player's day is about, with a one-tap answer. */
export function PlayerMatchDayHero(props: Props) {
  const { t } = useTranslation();
  const { priority, playerUid, accent, busy, onOpen, onChooseRsvp, showRsvp } = props;
  const { kind, event } = priority;
  const isLive = kind === 'live';
  const current = resolvePlayerEventRsvp(event, playerUid);
  // True only while the player can answer here and still has to. It swaps the confirmation for the
  // prompt and takes the fill off the details button. The answer buttons stay in both cases, so a
  // stored answer can still be changed.
  const asksAnswer = showRsvp && onChooseRsvp !== undefined && needsPlayerRsvpResponse(current);
  const ink = accentInk(accent);
  // Type, time, match facts and place, in reading order. Empty entries are filtered out before
  // joining, so an event without a place simply ends earlier.
  const facts = [
    eventTypeIn(t, event.event_type),
    formatPlayerEventWhen(event.starts_at),
    matchFactsOf(event),
    placeOf(event),
  ];
  return (
    <AnimatedEntrance kind="fadeUp">
      <View style={dayCard.card}>
        <KorvelGradient colors={[withAlpha(accent, 0.14), withAlpha(accent, 0)]} style={StyleSheet.absoluteFill} />
        <View style={[styles.rail, { backgroundColor: isLive ? LIVE : accent }]} />
        <PressableSpring accessibilityRole="button" haptic onPress={onOpen} style={styles.head}>
          <View style={[dayCard.badge, { backgroundColor: withAlpha(isLive ? LIVE : accent, 0.16) }]}>
            <Icon name={kind === 'training' ? 'football' : 'trophy'} size={22} color={isLive ? LIVE_INK : ink} />
          </View>
          <View style={styles.texts}>
            <View style={styles.line}>
              <KorvelText variant="caption" style={[styles.kicker, { color: ink }]}>
                {playerDayPriorityKicker(kind)}
              </KorvelText>
              <View style={[styles.status, isLive ? styles.live : { borderColor: accent }]}>
                <KorvelText variant="caption" style={[styles.statusText, { color: isLive ? '#FFFFFF' : ink }]}>
                  {isLive ? 'LIVE' : ownRsvpStatusIn(t, current)}
                </KorvelText>
              </View>
            </View>
            <KorvelText variant="section" numberOfLines={2} style={styles.title}>
              {event.title}
            </KorvelText>
            <KorvelText variant="caption" numberOfLines={3} style={styles.facts}>
              {facts.filter(Boolean).join(' · ')}
            </KorvelText>
          </View>
        </PressableSpring>
        {showRsvp && onChooseRsvp && (
          <View style={styles.answer}>
            {asksAnswer ? (
              <KorvelText variant="caption" style={styles.facts}>
                {t('answer.oneTapPlayer')}
              </KorvelText>
            ) : (
              <View role="status" style={styles.stored}>
                <Icon name="checkmark-circle" size={18} color={ink} />
                <KorvelText variant="caption" style={styles.storedText}>
                  {playerRsvpSuccessCopy(t, current)}
                </KorvelText>
              </View>
            )}
            <AnswerRow current={current} accent={accent} busy={busy} onChoose={onChooseRsvp} />
          </View>
        )}
        {/* While an answer is awaited, nothing competes with its buttons. */}
        <HubPill
          filled={!asksAnswer}
          accent={accent}
          icon="chevron-forward"
          label={t(isLive ? 'answer.openLive' : 'answer.details')}
          onPress={onOpen}
        />
      </View>
    </AnimatedEntrance>
  );
}

/**
 * The rail is taken out of the flow and stretched from top to bottom, so it follows the card's
 * height. The card's hidden overflow clips it, and the gradient, to the rounded corners.
 */
const styles = StyleSheet.create({
  rail: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
  head: { flexDirection: 'row', gap: spacing.md, borderRadius: JOUEUR_RADIUS.sm },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  kicker: { flexShrink: 1, fontWeight: '900', letterSpacing: 1.6, textTransform: 'uppercase' },
  status: { paddingHorizontal: spacing.sm, borderWidth: 1, borderRadius: JOUEUR_RADIUS.pill },
  live: { backgroundColor: '#D70015', borderColor: '#D70015' },
  statusText: { fontWeight: '800' },
  title: { fontSize: 19, lineHeight: 25, fontWeight: '900', color: PLAYER_DARK.text },
  facts: { color: PLAYER_DARK.textMuted },
  answer: { gap: spacing.sm },
  stored: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  storedText: { flex: 1, color: PLAYER_DARK.text },
});
