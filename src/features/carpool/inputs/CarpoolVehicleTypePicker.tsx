/*
 * Shows the vehicle types as a grid of tiles, of which at most one is active, and reports the type
 * that is pressed. The selection lives with the caller, so a press changes nothing here until a
 * new `value` comes back. Each tile looks up the default seats of its type and shows them as dots
 * and as a count. The seats aren't passed on: `onChange` gives the type alone, and the caller has
 * to derive them.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { CARPOOL_VEHICLE_TYPES, type CarpoolVehicleType } from '@/core/records/eventCarpool';
import { Icon } from '@/design/Icon';
import { radius, spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { between } from '@/motion/between';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { korvelMotion } from '@/motion/tokens';
import { useActiveProgress } from '@/motion/useActiveProgress';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { CARPOOL_VEHICLE_DEFAULT_SEATS } from '@/services/carpool/vehicles';
import { CarpoolText } from '../kit/CarpoolText';
import { useCarpoolThemedStyles, useCarpoolUi } from '../look/CarpoolUiProvider';
import { type CarpoolPalette, carpoolInks } from '../look/carpoolPalette';

/**
 * Limits the row of dots to what a narrow tile can hold; further seats are shown as a number.
 */
const MAX_DOTS = 8;

interface Props {
  /**
   * Without a value no tile is active.
   */
  value?: CarpoolVehicleType;
  /** Also when the selected type is pressed again, so that its seats come back. */
  onChange: (type: CarpoolVehicleType) => void;
  disabled?: boolean;
}

/**
 * Passes each press on without comparing it with `value`, which is what lets a second press on the
 * same type get through.
 */
export function CarpoolVehicleTypePicker({ value, onChange, disabled = false }: Props) {
  const { t } = useTranslation();
  // The picker and its tiles build their styles from the same function, so both follow the carpool
  // palette.
  const styles = useCarpoolThemedStyles(stylesFor);
  return (
    <View style={styles.picker}>
      <CarpoolText variant="eyebrow" ink="inkMuted">
        {t('carpool.vehicle.label')}
      </CarpoolText>
      <CarpoolText variant="caption" ink="inkMuted">
        Touche pour choisir · places adaptées automatiquement
      </CarpoolText>
      <View style={styles.grid}>
        {CARPOOL_VEHICLE_TYPES.map(type => (
          <VehicleTile
            key={type}
            type={type}
            label={t(`carpool.vehicle.${type}`)}
            active={type === value}
            disabled={disabled}
            onPress={() => onChange(type)}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The tile gets its label translated and its state decided, so it needs to know nothing of the
 * other types.
 */
interface TileProps {
  type: CarpoolVehicleType;
  label: string;
  active: boolean;
  disabled: boolean;
  onPress: () => void;
}

function VehicleTile({ type, label, active, disabled, onPress }: TileProps) {
  // Needed besides the styles, because the icon takes its colour as a prop.
  const palette = useCarpoolUi();
  const styles = useCarpoolThemedStyles(stylesFor);
  // Drives the scale from 1 to 1.04 when the tile becomes active. A transform doesn't change the
  // layout, so the neighbours stay in place as it grows. The user's wish for less motion is passed
  // along.
  const growth = useActiveProgress(active, korvelMotion.spring.bouncy, useReducedMotion());
  // These are the defaults of the type, not the seats the user may have set elsewhere, so the
  // count on a tile stays the same.
  const seats = CARPOOL_VEHICLE_DEFAULT_SEATS[type];
  // Numbers from 0 that serve as keys. With 10 seats there would be 8 dots followed by `+2`; with
  // 8 or fewer there is a dot for each seat and no number.
  const dots = Array.from({ length: Math.min(seats, MAX_DOTS) }, (_, place) => place);
  return (
    <Animated.View style={[styles.slot, { transform: [{ scale: between(growth, 1, 1.04) }] }]}>
      <PressableSpring
        accessibilityRole="button"
        aria-pressed={active}
        accessibilityState={{ selected: active }}
        accessibilityLabel={`${label}, ${formatCount(seats, 'place')}`}
        disabled={disabled}
        haptic
        onPress={() => {
          // The feedback comes before the callback, so it doesn't wait for what the caller does.
          korvelHaptics.confirm();
          onPress();
        }}
        style={[styles.tile, active && styles.active, disabled && styles.disabled]}
      >
        <Icon
          name={type === 'minibus' || type === 'car' ? 'people' : 'car'}
          variant="filled"
          color={carpoolInks(palette)[active ? 'signalDeep' : 'inkMuted']}
        />
        <CarpoolText variant="caption" numberOfLines={2} style={styles.label}>
          {label}
        </CarpoolText>
        <View style={styles.dots}>
          {dots.map(place => (
            <View key={place} style={[styles.dot, active && styles.activeDot]} />
          ))}
          {seats > MAX_DOTS && (
            <CarpoolText ink="inkMuted" style={styles.more}>
              {`+${seats - MAX_DOTS}`}
            </CarpoolText>
          )}
        </View>
        <CarpoolText ink={active ? 'signalDeep' : 'inkMuted'} style={styles.more}>
          {formatCount(seats, 'place')}
        </CarpoolText>
      </PressableSpring>
    </Animated.View>
  );
}

/**
 * Tiles start at about a third of the row and grow to fill it; below 84 points they wrap instead
 * of shrinking further. The dots wrap too, within their tile.
 */
const stylesFor = ({ surfaceMuted, signal, signalSoft, lane, inkDim }: CarpoolPalette) =>
  StyleSheet.create({
    picker: { gap: spacing.xs },
    grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.xs },
    slot: { flexBasis: '30%', flexGrow: 1, minWidth: 84 },
    tile: {
      flex: 1,
      alignItems: 'center',
      gap: 4,
      padding: spacing.sm,
      borderWidth: 1,
      borderRadius: radius.md,
      borderColor: lane,
      backgroundColor: surfaceMuted,
    },
    active: { borderColor: signal, backgroundColor: signalSoft },
    disabled: { opacity: 0.55 },
    label: { fontWeight: '700', textAlign: 'center' },
    dots: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 3 },
    dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: inkDim },
    activeDot: { backgroundColor: signal },
    more: { fontSize: 11, lineHeight: 14 },
  });
