/*
 * Heads the minor's own screen with the state of their supervision: who they are, which guardians
 * are recorded and, once it's ready, the family code. It only displays what the supervision hook
 * and the user record give it. All colours come from one blended fill and an ink chosen to be
 * readable on it, so the card follows the theme and the accent without fixed colours.
 */
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { blendHex, readableInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import type { OwnSupervision } from './useOwnSupervision';

/**
 * The email is tested with a ternary and not with &&, which would pass an empty string on as a
 * child of the View, where React Native doesn't accept text. A guardian known by name alone gets a
 * single line.
 */
const Guardian = ({ name, email, ink }: { name: string; email?: string; ink: string }) => (
  <View style={[styles.block, styles.guardian, { backgroundColor: withAlpha(ink, 0.1) }]}>
    <Icon name="person" size={20} color={ink} />
    <View style={styles.texts}>
      <KorvelText style={[styles.strong, { color: ink }]}>{name}</KorvelText>
      {email ? (
        <KorvelText variant="caption" numberOfLines={1} style={{ color: ink }}>
          {email}
        </KorvelText>
      ) : null}
    </View>
  </View>
);

/** Who answers for the minor, and the code with which a second guardian joins. */
export function FamilyCard({ user, supervision: { settings, code } }: { user: User; supervision: OwnSupervision }) {
  // The accent itself would be louder than everything below it.
  const fill = blendHex(useThemeColors().surface, useAccent(), 0.28);
  // Derived from the blended fill and not from the theme's text colour, as the fill changes with
  // the accent. Text, icons and the pale patches use this one ink, so a change to the fill carries
  // through to all of them.
  const ink = readableInk(fill);
  const inInk = { color: ink };
  const patch = { backgroundColor: withAlpha(ink, 0.1) };
  // Name and email may each be missing. An email alone is shown under "Tuteur enregistré", a name
  // alone without a second line.
  const { guardian_name: guardian, guardian_email: email, supervision_enabled } = settings;
  const coGuardian = settings.guardian_email_secondary;
  const { age } = user.profile;
  // An age of 15 gives "Anne, 15 ans". Without an age the name stands alone, so no "undefined ans"
  // can appear.
  const who = age ? `${user.display_name}, ${age} ans` : user.display_name;
  // The sentence about a missing guardian needs all three fields to be empty: with only a
  // co-guardian recorded, their block shows and the sentence doesn't. The "Protégé" badge depends
  // on supervision_enabled alone, not on whether a guardian is recorded. The code block waits for
  // 'ready', so neither a loading code nor a failed one leaves an empty frame.
  return (
    <View style={[styles.card, { backgroundColor: fill }]}>
      <View style={styles.badges}>
        <Icon name="shield" size={24} color={ink} />
        <KorvelText variant="caption" style={[styles.badge, patch, inInk]}>
          Compte mineur
        </KorvelText>
        {supervision_enabled && (
          <KorvelText variant="caption" style={[styles.badge, { backgroundColor: ink, color: fill }]}>
            Protégé
          </KorvelText>
        )}
      </View>
      <View>
        <KorvelText variant="title" accessibilityRole="header" style={inInk}>
          Espace famille Korvel
        </KorvelText>
        <KorvelText style={inInk}>{`${who}. Votre compte est encadré pour un usage sportif sûr.`}</KorvelText>
      </View>
      {guardian || email ? <Guardian name={guardian || 'Tuteur enregistré'} email={email} ink={ink} /> : null}
      {coGuardian ? <Guardian name="Co-tuteur" email={coGuardian} ink={ink} /> : null}
      {!guardian && !email && !coGuardian && (
        <KorvelText style={inInk}>
          Aucun tuteur enregistré. Demandez à un parent de compléter l’inscription familiale.
        </KorvelText>
      )}
      {code.status === 'ready' && (
        <View style={[styles.block, patch]}>
          <KorvelText variant="caption" style={inInk}>
            Code famille (co-tuteur)
          </KorvelText>
          <KorvelText selectable style={[styles.code, inInk]}>
            {code.value}
          </KorvelText>
          <KorvelText variant="caption" style={inInk}>
            Partagez ce code à 6 chiffres pour qu’un second tuteur lie votre compte.
          </KorvelText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg, borderRadius: radius.lg },
  badges: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: spacing.sm },
  badge: { overflow: 'hidden', paddingHorizontal: spacing.sm, paddingVertical: 2, borderRadius: radius.pill },
  block: { gap: 2, padding: spacing.md, borderRadius: radius.md },
  guardian: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  strong: { fontWeight: '700' },
  code: { fontSize: 30, lineHeight: 40, letterSpacing: 8, fontWeight: '800', fontVariant: ['tabular-nums'] },
});
