/*
 * Lays out one ride as a card: day and distance on top, then driver and seats, then the way from
 * start to destination. It holds no state and knows nothing of bookings; callers pass finished
 * texts and put their own buttons in the footer. Colours come from the palette of the surrounding
 * carpool provider, so the same ticket fits each shell.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { radius, spacing } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { CarpoolCard } from '../kit/CarpoolCard';
import { CarpoolText } from '../kit/CarpoolText';
import { useCarpoolThemedStyles, useCarpoolUi } from '../look/CarpoolUiProvider';
import { type CarpoolPalette, carpoolInks } from '../look/carpoolPalette';

interface Props {
  /**
   * Heads the ticket on the left; the caller decides what it says, such as the day and the event's
   * title.
   */
  meta?: string;
  metaRight?: string;
  from: string;
  to: string;
  driver: string;
  seatsLabel?: string;
  timeLabel?: string;
  /**
   * Without it the ticket is plain content and not announced as a button.
   */
  onPress?: () => void;
  /** What the viewer can do. */
  footer?: ReactNode;
}

/** One ride: its day, its driver and its way. */
export function CarpoolTripTicket({ meta, metaRight, from, to, driver, seatsLabel, timeLabel, ...props }: Props) {
  // The icon takes its colour as a prop, so the palette is needed here besides the themed styles.
  const palette = useCarpoolUi();
  const styles = useCarpoolThemedStyles(stylesFor);
  // Built once and used in either branch below, so the pressable and the plain ticket can't drift
  // apart.
  const ticket = (
    <View style={styles.ticket}>
      <View style={styles.row}>
        <CarpoolText variant="eyebrow" ink="signalDeep" style={styles.grow}>
          {meta}
        </CarpoolText>
        {metaRight && (
          <CarpoolText variant="caption" ink="inkMuted">
            {metaRight}
          </CarpoolText>
        )}
      </View>
      <View style={styles.row}>
        <CarpoolText variant="section" style={styles.grow}>
          {driver}
        </CarpoolText>
        {seatsLabel && (
          <View style={styles.seats}>
            <Icon name="person" size={13} color={carpoolInks(palette).onSignal} />
            <CarpoolText variant="caption" ink="onSignal">
              {seatsLabel}
            </CarpoolText>
          </View>
        )}
      </View>
      <View style={styles.way}>
        <View style={styles.line}>
          <View style={styles.start} />
          <View style={styles.lane} />
          <View style={styles.end} />
        </View>
        <View style={styles.stops}>
          <View>
            <CarpoolText variant="caption" ink="inkMuted">
              {timeLabel ?? '--:--'}
            </CarpoolText>
            <CarpoolText numberOfLines={2}>{from}</CarpoolText>
          </View>
          <CarpoolText numberOfLines={2} style={styles.strong}>
            {to}
          </CarpoolText>
        </View>
      </View>
    </View>
  );
  // The footer lies outside the pressable part, so its buttons aren't nested in another button and
  // a tap on them doesn't open the ride. The divider above it is part of the footer's own style
  // and disappears with it.
  return (
    <CarpoolCard>
      {props.onPress ? (
        <PressableSpring accessibilityRole="button" haptic onPress={props.onPress}>
          {ticket}
        </PressableSpring>
      ) : (
        ticket
      )}
      {props.footer && <View style={styles.footer}>{props.footer}</View>}
    </CarpoolCard>
  );
}

/**
 * Kept outside the component, so it is the same function on every render. The way is drawn as an
 * open ring for the start, a line and a filled dot for the end. The line has no fixed height: it
 * stretches with the texts beside it, so stops that run over two lines still reach from ring to
 * dot.
 */
const stylesFor = ({ signal, ink, lane }: CarpoolPalette) =>
  StyleSheet.create({
    ticket: { gap: spacing.sm },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    grow: { flex: 1 },
    strong: { fontWeight: '700' },
    seats: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      paddingHorizontal: spacing.sm,
      paddingVertical: 2,
      borderRadius: radius.pill,
      backgroundColor: signal,
    },
    way: { flexDirection: 'row', gap: spacing.md },
    line: { alignItems: 'center', paddingVertical: 6 },
    start: { width: 10, height: 10, borderWidth: 2, borderRadius: 5, borderColor: ink },
    lane: { flex: 1, width: 2, backgroundColor: lane },
    end: { width: 10, height: 10, borderRadius: 5, backgroundColor: signal },
    stops: { flex: 1, gap: spacing.sm },
    footer: { gap: spacing.sm, paddingTop: spacing.md, borderTopWidth: 1, borderColor: lane },
  });
