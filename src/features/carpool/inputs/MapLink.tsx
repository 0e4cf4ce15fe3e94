/*
 * Renders a text link that hands a point to the phone's map app. It shows `label` if there is one,
 * otherwise the formatted coordinates with the word for map. A place of spaces alone counts as no
 * name, so the pin then gets none.
 */
import { StyleSheet } from 'react-native';
import type { GeoPoint } from '@/core/geo';
import { TOUCH_TARGET } from '@/design/tokens';
import { formatCoordinates } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { openMap } from '@/platform/links';
import { CarpoolText } from '../kit/CarpoolText';

interface Props {
  point: GeoPoint;
  /** The name of the pin. */
  place?: string;
  /** The coordinates, without one. */
  label?: string;
  /**
   * Blocks the press but leaves the text as it is.
   */
  disabled?: boolean;
}

/** Opens a point in the phone's own map. */
export function MapLink({ point, place, label, disabled }: Props) {
  const { t } = useTranslation();
  return (
    <PressableSpring
      accessibilityRole="link"
      disabled={disabled}
      haptic
      onPress={() => void openMap(point, place?.trim() || undefined)}
      style={styles.link}
    >
      <CarpoolText variant="caption" ink="signalDeep" style={styles.text}>
        {label ?? `${formatCoordinates(point)} · ${t('carpool.location.map')}`}
      </CarpoolText>
    </PressableSpring>
  );
}

/**
 * The link is as wide as its text, so the empty space beside it doesn't react, yet tall enough for
 * a finger.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: TOUCH_TARGET },
  text: { textDecorationLine: 'underline' },
});
