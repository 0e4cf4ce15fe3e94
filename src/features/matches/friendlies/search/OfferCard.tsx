import { StyleSheet, View } from 'react-native';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatMatchDateTime } from '@/services/friendlies/friendlyFormat';
import { type Action, ActionBtn } from '../page/ActionBtn';
import { PageCard } from '../page/PageCard';

interface Props {
  offer: FriendlyMatch;
  /** Undefined on an offer of the user's own club. */
  action: Action | undefined;
}

export function OfferCard({ offer, action }: Props) {
  const { brandSoft, text } = useThemeColors();
  const club = offer.requester_club_name;
  const [initial = ''] = club.trim(); // a whole character, also when it is an emoji
  return (
    <PageCard name={club}>
      <View style={styles.row}>
        <View aria-hidden style={[styles.square, { backgroundColor: brandSoft }]}>
          <KorvelText variant="section">{initial.toUpperCase()}</KorvelText>
        </View>
        <View style={styles.texts}>
          <KorvelText variant="section">{club}</KorvelText>
          <KorvelText variant="caption">
            {[offer.city, offer.level, offer.level_type].filter(Boolean).join(' · ')}
          </KorvelText>
        </View>
      </View>
      <View style={styles.row}>
        <KorvelText variant="caption" style={[styles.texts, { color: text }]}>
          {`Disponible le ${formatMatchDateTime(offer.date, offer.time_label)}`}
        </KorvelText>
        {action ? <ActionBtn {...action} /> : <KorvelText variant="caption">Votre proposition</KorvelText>}
      </View>
    </PageCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    aspectRatio: 1,
    borderRadius: radius.md,
  },
  texts: { flex: 1 },
});
