/*
 * Shows one invitation as a sentence with a button to decline and one to accept. It keeps no state
 * and runs no command: the parent passes the handlers and says when an answer is under way.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';

interface Props {
  clubName: string;
  /**
   * While true, declining is disabled and accepting shows its progress, so the two answers can't
   * be sent against each other.
   */
  busy: boolean;
  onAccept: () => void;
  onDecline: () => void;
}

/** A club's invitation, which only the invited player can settle. */
export function InvitationCard({ clubName, busy, onAccept, onDecline }: Props) {
  const { t } = useTranslation();
  const { brandSoft, borderMedium } = useThemeColors();
  // Used twice, as the visible sentence and as the group's label, so that the two buttons are tied
  // to the club they concern when several invitations are listed.
  const text = t('joinClub.invitation.current', { name: clubName });
  return (
    <View
      role="group"
      aria-label={text}
      style={[styles.card, { backgroundColor: brandSoft, borderColor: borderMedium }]}
    >
      <KorvelText style={styles.text}>{text}</KorvelText>
      <View style={styles.buttons}>
        <KorvelButton
          size="sm"
          variant="secondary"
          label={t('joinClub.invitation.decline')}
          disabled={busy}
          onPress={onDecline}
        />
        <KorvelButton size="sm" label={t('joinClub.invitation.accept')} loading={busy} onPress={onAccept} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
  text: { fontWeight: '700' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: spacing.sm },
});
