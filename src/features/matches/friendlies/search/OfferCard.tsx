/*
 * Shows one offered friendly as a card, with the club's crest and name, the town and level, and
 * the date. It keeps no state: the caller decides through the action whether a button appears or
 * the note that the offer is the user's own.
 */
import { StyleSheet, View } from 'react-native';
import type { Club } from '@/core/records/club';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { ClubCrest } from '@/features/clubs/ClubCrest';
import { formatMatchDateTime } from '@/services/friendlies/friendlyFormat';
import { type Action, ActionBtn } from '../page/ActionBtn';
import { PageCard } from '../page/PageCard';

interface Props {
  offer: FriendlyMatch;
  /** The club that offers it, once it is known. */
  club?: Club;
  /** Undefined on an offer of the user's own club. */
  action: Action | undefined;
}

/**
 * Missing parts of the caption are dropped before joining, so a match in Bron without a level but
 * of type loisir reads 'Bron · loisir', with no stray separator.
 */
export function OfferCard({ offer, club, action }: Props) {
  const { text } = useThemeColors();
  // Taken from the offer and not from the club, so the card can be read before the club is known.
  // Until then the crest gets just this name.
  const name = offer.requester_club_name;
  return (
    <PageCard name={name}>
      <View style={styles.row}>
        <ClubCrest club={club ?? { name }} />
        <View style={styles.texts}>
          <KorvelText variant="section">{name}</KorvelText>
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

/**
 * The texts take the width that the crest or the button leaves, so a long name doesn't push them
 * off the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
});
