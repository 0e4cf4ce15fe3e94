/*
 * Draws the parent's card for a child's next event, and the card that takes its place when there
 * is nothing to answer. Both sit on the same tinted, animated surface. The event card derives the
 * child's answer from the event and uses it for the status pill, the line of text and the answer
 * row alike, so the three agree. Saving and navigation are left to callbacks.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { matchFactsOf } from '@/core/records/matchFacts';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { Icon } from '@/design/Icon';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnswerRow } from '@/features/events/components/AnswerRow';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ParentActionButton } from '@/kits/parent/ParentCards';
import { PARENT_SITE } from '@/kits/parent/parentSite';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { eventTypeIn, ownRsvpStatusIn } from '@/services/events/eventLabels';
import {
  childNameOr,
  formatParentEventWhen,
  needsParentRsvpResponse,
  type ParentRsvpTone,
  parentRsvpSuccessCopy,
  resolveChildRsvp,
  resolveParentRsvpTone,
} from './parentEvents';

/**
 * Being keyed by tone, this table stops compiling if a tone is added without a colour. Late shares
 * the colour of yes, since a late child still comes.
 */
const PILLS: Record<ParentRsvpTone, string> = {
  pending: 'rgba(251, 191, 36, 0.18)',
  yes: PARENT_SITE.accentSoft,
  late: PARENT_SITE.accentSoft,
  no: 'rgba(239, 68, 68, 0.18)',
  maybe: 'rgba(148, 163, 184, 0.2)',
};

const WASH = [PARENT_SITE.accentSoft, 'transparent'];

/**
 * The gradient comes before the children so that they are painted over it, and it ignores touches
 * so that it can't take a press. Without a `name` the group stays unlabelled, as on the empty
 * card.
 */
function WashedCard({ name, children }: { name?: string; children: ReactNode }) {
  const { surface, border } = useThemeColors();
  return (
    <AnimatedEntrance kind="fadeUp">
      <View role="group" aria-label={name} style={[styles.card, { backgroundColor: surface, borderColor: border }]}>
        <KorvelGradient colors={WASH} style={styles.wash} />
        {children}
      </View>
    </AnimatedEntrance>
  );
}

const CalendarBadge = () => (
  <View style={styles.badge}>
    <Icon name="calendar" size={20} color={PARENT_SITE.accent} />
  </View>
);

interface HeroProps {
  event: TeamEvent;
  childName: string;
  childUid: string;
  busy: boolean;
  /**
   * Receives the answer alone; the caller already knows which child and event it belongs to.
   */
  onChoose: (answer: RsvpAnswer) => void;
  onOpen: () => void;
  /**
   * Drawn inside the card, below the answers.
   */
  footer?: ReactNode;
}

/** The child's next event, to be answered in one tap. */
export function ParentRsvpEventHero({ event, childName, childUid, busy, onChoose, onOpen, footer }: HeroProps) {
  const { t } = useTranslation();
  // Undefined when the event holds no entry for this child. The pill then takes the pending tone.
  const answer = resolveChildRsvp(event, childUid);
  // Missing facts are dropped before the line is joined, so no separator is left dangling: with no
  // match facts, a location "Stade" and no city, only "Stade" follows the type and the date.
  const facts = [matchFactsOf(event), event.location_label, event.city].filter(Boolean);
  // Only the head opens the event. The answer row lies outside that pressable, so that answering
  // doesn't also navigate. Further down, the test for undefined looks redundant beside
  // needsParentRsvpResponse, but that function returns a plain boolean and narrows nothing: the
  // explicit test is what lets parentRsvpSuccessCopy accept `answer`.
  return (
    <WashedCard name={event.title}>
      <View style={styles.rail} />
      <PressableSpring accessibilityRole="button" haptic scaleTo={0.98} onPress={() => onOpen()} style={styles.head}>
        <CalendarBadge />
        <View style={styles.texts}>
          <View style={styles.top}>
            <KorvelText variant="eyebrow" numberOfLines={2} style={styles.kicker}>
              {t('answer.next', { name: childName })}
            </KorvelText>
            <KorvelText
              variant="caption"
              style={[styles.pill, { backgroundColor: PILLS[resolveParentRsvpTone(answer)] }]}
            >
              {ownRsvpStatusIn(t, answer)}
            </KorvelText>
          </View>
          <KorvelText variant="section" numberOfLines={2}>
            {event.title}
          </KorvelText>
          <KorvelText variant="caption" muted numberOfLines={3}>
            {[eventTypeIn(t, event.event_type), formatParentEventWhen(event.starts_at), ...facts].join(' · ')}
          </KorvelText>
        </View>
      </PressableSpring>
      {answer === undefined || needsParentRsvpResponse(answer) ? (
        <KorvelText variant="caption" muted>
          {t('answer.oneTap')}
        </KorvelText>
      ) : (
        <View style={styles.outcome}>
          <Icon name="checkmark-circle" size={16} color={PARENT_SITE.accent} />
          <KorvelText variant="caption" style={styles.outcomeText}>
            {parentRsvpSuccessCopy(t, answer, childName)}
          </KorvelText>
        </View>
      )}
      <AnswerRow accent={PARENT_SITE.accent} current={answer} busy={busy} onChoose={onChoose} />
      {footer}
    </WashedCard>
  );
}

interface EmptyProps {
  /**
   * A missing or blank name is replaced by the translated wording for "your child".
   */
  childName?: string;
  /**
   * Without it the card has no button.
   */
  onOpenAgenda?: () => void;
}

export function ParentRsvpEmptyCard({ childName, onOpenAgenda }: EmptyProps) {
  const { t } = useTranslation();
  return (
    <WashedCard>
      <View style={styles.head}>
        <CalendarBadge />
        <View style={styles.texts}>
          <KorvelText variant="section">{t('answer.nothing')}</KorvelText>
          <KorvelText variant="caption" muted>
            {t('answer.nothingHint', { name: childNameOr(t, childName) })}
          </KorvelText>
        </View>
      </View>
      {onOpenAgenda && <ParentActionButton label={t('physio.dashboard.viewAgenda')} onPress={onOpenAgenda} />}
    </WashedCard>
  );
}

/**
 * The card clips its content because the wash and the rail are positioned against its edges and
 * would otherwise show square corners outside the rounded border. In the top row the kicker asks
 * for 140 before it grows or shrinks, so the pill wraps below once it no longer fits beside that
 * width.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.md,
    padding: spacing.lg,
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
  },
  wash: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  rail: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4, backgroundColor: PARENT_SITE.accent },
  head: { ...FOCUS_RING_INSIDE, flexDirection: 'row', gap: spacing.md, borderRadius: radius.md },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: radius.md,
    backgroundColor: PARENT_SITE.accentSoft,
  },
  texts: { flex: 1, gap: 2 },
  // In a small window the answer goes below, so that the child's name isn't cut.
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', columnGap: spacing.sm, rowGap: 2 },
  kicker: { flexGrow: 1, flexShrink: 1, flexBasis: 140, letterSpacing: 0.6, color: PARENT_SITE.accent },
  pill: {
    overflow: 'hidden',
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderRadius: radius.pill,
    fontWeight: '700',
    color: PARENT_SITE.ink,
  },
  outcome: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  outcomeText: { flex: 1 },
});
