/*
 * Draws a car's seats as numbered tiles above a minus and plus stepper, and reports the chosen
 * total through onChange. The parent owns the number: a press changes nothing on screen until a
 * new seats value comes back. Seats already taken affect the marks on the tiles and the free
 * count, not what a press reports.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { CarpoolText } from '../kit/CarpoolText';
import { useCarpoolThemedStyles, useCarpoolUi } from '../look/CarpoolUiProvider';
import { type CarpoolPalette, carpoolInks } from '../look/carpoolPalette';

interface Props {
  seats: number;
  /**
   * Also the number of tiles drawn, and the point where the plus button stops.
   */
  maxSeats?: number;
  /** By confirmed passengers. */
  taken?: number;
  /**
   * Receives the new total, not a difference: tile 3 reports 3 whatever was chosen before.
   */
  onChange: (seats: number) => void;
}

/** The seats of a car, to tap or to count. */
export function CarpoolSeatPicker({ seats, maxSeats = 4, taken = 0, onChange }: Props) {
  const { t } = useTranslation();
  const palette = useCarpoolUi();
  const styles = useCarpoolThemedStyles(stylesFor);
  return (
    <View style={styles.picker}>
      <CarpoolText variant="eyebrow" ink="inkMuted">
        {t('carpool.hub.seatsTitle')}
      </CarpoolText>
      <View style={styles.cabin}>
        {Array.from({ length: maxSeats }, (_, place) => place + 1).map(seat => {
          // Lit up to the larger of the two numbers, so a taken seat shows even when fewer are
          // offered. With seats 3 and taken 1, tile 1 has a person and tiles 2 and 3 a check mark.
          // With seats 1 and taken 2, tiles 1 and 2 both have a person, and the free count stops
          // at 0 instead of -1.
          const isOn = seat <= Math.max(seats, taken);
          return (
            <PressableSpring
              key={seat}
              accessibilityRole="button"
              aria-pressed={isOn}
              accessibilityLabel={formatCount(seat, 'place')}
              haptic
              onPress={() => onChange(seat)}
              style={[styles.seat, isOn && styles.on]}
            >
              {isOn && (
                <Icon
                  name={seat <= taken ? 'person' : 'checkmark-circle'}
                  size={14}
                  color={carpoolInks(palette).onSignal}
                />
              )}
              <CarpoolText variant="caption" ink={isOn ? 'onSignal' : 'inkMuted'}>
                {seat}
              </CarpoolText>
            </PressableSpring>
          );
        })}
      </View>
      <View style={styles.stepper}>
        <KorvelButton
          size="sm"
          variant="secondary"
          label="−"
          accessibilityLabel="Une place de moins"
          onPress={() => onChange(Math.max(1, seats - 1))}
        />
        <CarpoolText variant="title">{seats}</CarpoolText>
        <KorvelButton
          size="sm"
          variant="secondary"
          label="+"
          accessibilityLabel="Une place de plus"
          onPress={() => onChange(Math.min(maxSeats, seats + 1))}
        />
      </View>
      <CarpoolText variant="caption" ink="inkMuted">
        {t('carpool.hub.seatsMeta', { seats, free: Math.max(0, seats - taken) })}
      </CarpoolText>
    </View>
  );
}

/**
 * Defined outside the component so that its identity stays the same between renders; the memoised
 * styles depend on it as well as on the palette.
 */
const stylesFor = ({ signal, surfaceMuted, lane }: CarpoolPalette) =>
  StyleSheet.create({
    picker: { gap: spacing.sm },
    cabin: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    seat: {
      alignItems: 'center',
      justifyContent: 'center',
      width: TOUCH_TARGET,
      height: TOUCH_TARGET + 4,
      borderWidth: 1,
      borderRadius: radius.md,
      borderColor: lane,
      backgroundColor: surfaceMuted,
    },
    on: { borderColor: signal, backgroundColor: signal },
    stepper: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  });
