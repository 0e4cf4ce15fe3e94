/*
 * Draws a warning strip with a refresh action while `visible` is true, and nothing otherwise; it
 * keeps no state, so the caller decides when the strip goes away.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { spacing } from '@/design/tokens';

interface Props {
  visible: boolean;
  /**
   * Left out, the banner gets an undefined action; given, it is called without arguments.
   */
  onRefresh?: () => void;
  message?: string;
}

/** Says that the calendar on screen is the device's copy. */
export const OfflineCacheBanner = ({
  visible,
  onRefresh,
  message = 'Données hors ligne. Dernière synchro enregistrée',
}: Props) =>
  visible ? (
    <View style={styles.strip}>
      <KorvelErrorBanner
        variant="warning"
        message={message}
        actionLabel="Actualiser"
        onAction={onRefresh && (() => onRefresh())}
      />
    </View>
  ) : null;

const styles = StyleSheet.create({ strip: { paddingHorizontal: spacing.lg } });
