/** No screen uses this yet. */
import { StyleSheet, View } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CarpoolCard } from './CarpoolCard';
import { CarpoolCardAccent } from './CarpoolCardAccent';
import { CarpoolText } from './CarpoolText';

/**
 * Neither callback is optional, because both buttons are drawn whatever the count is.
 */
interface Props {
  /** Tomorrow's events without a ride. */
  count: number;
  onReserve: () => void;
  onPropose: () => void;
}

/** The long form of the hub's reminder: find a seat, or offer one. */
export function CarpoolReminderBanner({ count, onReserve, onPropose }: Props) {
  // The count is printed as given: a 0 would stand there in large type with both buttons under it.
  // A caller with nothing to remind of has to leave the banner out itself, unlike with
  // `CoachCarpoolReminder`, which draws nothing at 0.
  const { t } = useTranslation();
  return (
    <CarpoolCard>
      <CarpoolCardAccent />
      <View style={styles.row}>
        <CarpoolText variant="hero" ink="signalDeep">
          {count}
        </CarpoolText>
        <View style={styles.grow}>
          <CarpoolText variant="section">{t('carpool.reminder.title')}</CarpoolText>
          <CarpoolText variant="caption" ink="inkMuted">
            {t('carpool.reminder.hint')}
          </CarpoolText>
        </View>
      </View>
      <View style={styles.row}>
        <KorvelButton label={t('carpool.reminder.reserve')} onPress={onReserve} style={styles.grow} />
        <KorvelButton
          variant="secondary"
          label={t('carpool.reminder.propose')}
          onPress={onPropose}
          style={styles.grow}
        />
      </View>
    </CarpoolCard>
  );
}

/**
 * `grow` serves both rows: it gives the two texts the width left beside the number, and it asks
 * for equal shares for the two buttons.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
});
