/*
 * Draws one event as a card: a pressable head that opens it, the child's current answer with the
 * row to change it, and buttons for the lateness report and the map. The card keeps no state of
 * its own. The answer, the busy flag and the open report come in as props, and each press goes
 * back out through a callback, so a change shows once the owner renders again with new props.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { matchFactsOf } from '@/core/records/matchFacts';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { Icon } from '@/design/Icon';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnswerRow } from '@/features/events/components/AnswerRow';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ParentActionButton, ParentButtonRow } from '@/kits/parent/ParentCards';
import { PARENT_SITE } from '@/kits/parent/parentSite';
import { PressableSpring } from '@/motion/PressableSpring';
import { openLink } from '@/platform/links';
import { eventTypeIn, ownRsvpStatusIn } from '@/services/events/eventLabels';
import { formatParentEventWhen } from '../events/parentEvents';

interface Props {
  event: TeamEvent;
  answer?: RsvpAnswer;
  busy: boolean;
  onChoose: (answer: RsvpAnswer) => void;
  onOpen: () => void;
  /**
   * Picks the label of the toggle and nothing else. The owner must pass `report` in step with it,
   * because the card draws whatever it is given there.
   */
  isReportOpen: boolean;
  onToggleReport: () => void;
  /** The lateness report, while it is open. */
  report: ReactNode;
}

/**
 * Encoding keeps spaces, commas and ampersands inside the one parameter: "Stade Nord, Lyon"
 * becomes q=Stade%20Nord%2C%20Lyon.
 */
const mapSearchOf = (place: string) => `https://www.google.com/maps?q=${encodeURIComponent(place)}`;

/** One of the child's events, with its answer. */
export function AgendaEventCard(props: Props) {
  const { event, answer, busy, onChoose, onOpen, isReportOpen, onToggleReport, report } = props;
  const { t } = useTranslation();
  const { textMuted } = useThemeColors();
  const { title, city, location_label: label } = event;
  // Missing parts drop out before joining, so a label without a city gives the label alone, with
  // no stray comma. With neither, the result is an empty string, which hides the map button below.
  const place = [label, city].filter(Boolean).join(', ');
  // The pressable wraps the head alone, which keeps the answers and the two buttons from being
  // nested inside another button. The caption filters its parts in the same way as the place, so
  // an event without match facts or a city leaves no doubled separator.
  return (
    <KorvelSurface variant="module" role="group" aria-label={title} style={styles.card}>
      <PressableSpring accessibilityRole="button" haptic scaleTo={0.98} onPress={() => onOpen()} style={styles.head}>
        <View style={styles.texts}>
          <KorvelText variant="section" numberOfLines={2}>
            {title}
          </KorvelText>
          <KorvelText variant="caption" muted>
            {[eventTypeIn(t, event.event_type), formatParentEventWhen(event.starts_at), matchFactsOf(event), city]
              .filter(Boolean)
              .join(' · ')}
          </KorvelText>
          {label ? (
            <KorvelText variant="caption" muted>
              {label}
            </KorvelText>
          ) : null}
        </View>
        <Icon name="chevron-forward" size={16} color={textMuted} />
      </PressableSpring>
      <KorvelText variant="caption">{t('parent.agenda.rsvp', { status: ownRsvpStatusIn(t, answer) })}</KorvelText>
      <AnswerRow accent={PARENT_SITE.accent} current={answer} busy={busy} onChoose={onChoose} />
      <ParentButtonRow>
        <ParentActionButton
          label={t(isReportOpen ? 'late.hide' : 'late.open')}
          tone="ghost"
          icon="warning"
          onPress={onToggleReport}
        />
        {place !== '' && (
          <ParentActionButton
            label={t('control.openMaps')}
            tone="ghost"
            icon="location"
            onPress={() => void openLink(mapSearchOf(place))}
          />
        )}
      </ParentButtonRow>
      {report}
    </KorvelSurface>
  );
}

/**
 * The texts take the width that the chevron leaves, so a long title wraps within its two lines
 * instead of pushing the icon out.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  head: { ...FOCUS_RING_INSIDE, flexDirection: 'row', alignItems: 'center', gap: spacing.md, borderRadius: radius.md },
  texts: { flex: 1, gap: 2 },
});
