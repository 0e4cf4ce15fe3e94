/*
 * Lets the user describe a place by typing it or by taking the device's position. The component
 * keeps neither value itself: text and point come in as props and go back through their two
 * callbacks. A known point also gets a link to the map.
 */
import { StyleSheet, View } from 'react-native';
import type { GeoPoint } from '@/core/geo';
import { useCommand } from '@/core/useCommand';
import { KorvelButton } from '@/design/KorvelButton';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { captureCurrentLocation } from '@/kits/maps/location/currentLocation';
import { CarpoolField } from '../kit/CarpoolField';
import { CarpoolColors } from '../look/CarpoolUiProvider';
import { MapLink } from './MapLink';

interface Props {
  label: string;
  place: string;
  /**
   * While it is missing, the map link isn't shown.
   */
  location?: GeoPoint;
  onPlaceChange: (place: string) => void;
  onLocationChange: (location: GeoPoint) => void;
  /**
   * Locks the field, the button and the map link together.
   */
  disabled?: boolean;
  /**
   * Drops the margin above the block.
   */
  compact?: boolean;
}

/** A place, as a text and as a point of the device's position. */
export function CarpoolLocationCapture(props: Props) {
  const { label, place, location, onPlaceChange, onLocationChange, disabled = false, compact = false } = props;
  const { t } = useTranslation();
  const { run, isBusy } = useCommand();
  // Runs as a command, whose busy state shows on the button and which carries the title and
  // fallback text for a failure.
  const capture = () =>
    run({ title: t('carpool.location.title'), fallback: t('carpool.location.failed') }, async () => {
      // The point is reported once the position is there; if the capture fails, neither callback
      // runs and the old place stays.
      onLocationChange(await captureCurrentLocation());
      // Text that the user has typed is kept; a blank one, even of spaces, gets the label for the
      // current position.
      if (!place.trim()) onPlaceChange(t('carpool.location.currentPosition'));
    });
  return (
    <CarpoolColors>
      <View style={[styles.block, !compact && styles.apart]}>
        <CarpoolField
          label={label}
          value={place}
          onChangeText={onPlaceChange}
          placeholder={t('carpool.location.addressPlaceholder')}
          readOnly={disabled}
          maxLength={200}
        />
        <KorvelButton
          variant="ghost"
          size="sm"
          icon="location"
          label={t('carpool.location.useCurrent')}
          onPress={capture}
          disabled={disabled}
          loading={isBusy}
        />
        {location && <MapLink point={location} place={place} disabled={disabled} />}
      </View>
    </CarpoolColors>
  );
}

const styles = StyleSheet.create({ block: { gap: spacing.sm }, apart: { marginTop: spacing.md } });
