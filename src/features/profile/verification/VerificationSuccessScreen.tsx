/*
 * Draws the page for an accepted proof: a large tick with the title, a card with what
 * certificateOf finds on the account, and a list of what comes next. The role, through
 * provesDiploma, chooses between the wording for a diploma and a more general one. The page reads
 * nothing itself and doesn't check the status, so its caller must show it for verified accounts
 * only, as VerificationFlowScreen does.
 */
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { radius, spacing } from '@/design/tokens';
import { useThemedScreen } from '@/design/useThemedScreen';
import { certificateOf, provesDiploma } from './verificationSteps';

interface Props {
  user: User;
  /**
   * Required here, unlike on the flow screen, because both the page header and the footer button
   * use it.
   */
  onBack: () => void;
}

/** The certificate of an accepted proof, and what it opens. What the account doesn't say is left out. */
export function VerificationSuccessScreen({ user, onBack }: Props) {
  // Here isWoman only chooses between "joueuses" and "joueurs" in the second of the next steps.
  const { colors, isWoman } = useThemedScreen();
  const success = accentInk(colors.success, colors);
  // Any of the three may be undefined, and its line is then dropped. The icon and the "Vérifié"
  // pill stay even when all three are missing.
  const { diplomaName, institution, verifiedAt } = certificateOf(user);
  const hasDiploma = provesDiploma(user.role);
  const title = hasDiploma ? 'Diplôme vérifié' : 'Profil vérifié';
  // Holds three sentences for a role that proves a diploma and two for the others, since an empty
  // array spreads to nothing. Each sentence is also its row's React key, so no two may be the
  // same.
  const nextSteps = [
    hasDiploma ? 'Votre profil coach/agent affiche le badge vert.' : 'Votre profil affiche le badge vert.',
    `Vous pouvez contacter les ${isWoman ? 'joueuses' : 'joueurs'} et clubs.`,
    ...(hasDiploma ? ['Vos diplômes restent visibles dans l’onglet Parcours.'] : []),
  ];
  return (
    <Page title={title} onBack={onBack} footer={<KorvelButton label="Retour au profil" onPress={onBack} />}>
      <View style={styles.hero}>
        <View style={[styles.disc, { backgroundColor: colors.successBg }]}>
          <Icon name="checkmark-circle" variant="filled" size={48} color={success} />
        </View>
        <KorvelText variant="title" style={styles.centred}>
          {title}
        </KorvelText>
        <KorvelText style={styles.centred}>
          Votre document a été validé par l'équipe Korvel. Le badge vert est actif sur votre profil et la messagerie est
          débloquée.
        </KorvelText>
      </View>
      <KorvelSurface variant="module" style={styles.certificate}>
        <Icon name="school" size={26} color={accentInk(colors.brand, colors)} />
        <View style={styles.texts}>
          {diplomaName ? <KorvelText variant="section">{diplomaName}</KorvelText> : null}
          {institution ? <KorvelText variant="caption">{institution}</KorvelText> : null}
          {verifiedAt ? <KorvelText variant="caption">{`Validé le ${verifiedAt}`}</KorvelText> : null}
        </View>
        <View style={[styles.pill, { backgroundColor: colors.successBg }]}>
          <KorvelText variant="caption" style={{ color: success }}>
            Vérifié
          </KorvelText>
        </View>
      </KorvelSurface>
      <KorvelSurface variant="module" style={styles.next}>
        <KorvelText variant="section" accessibilityRole="header">
          Prochaines étapes
        </KorvelText>
        {nextSteps.map(step => (
          <View key={step} style={styles.line}>
            <Icon name="checkmark-circle" size={18} color={success} />
            <KorvelText style={styles.texts}>{step}</KorvelText>
          </View>
        ))}
      </KorvelSurface>
    </Page>
  );
}

/**
 * The hero centres its children as boxes, but a text that wraps also needs textAlign to centre its
 * lines. In both rows that use it, texts takes the width left over, so long wording wraps beside
 * the icon.
 */
const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: spacing.sm },
  disc: { alignItems: 'center', justifyContent: 'center', width: 88, height: 88, borderRadius: radius.pill },
  centred: { textAlign: 'center' },
  certificate: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.lg },
  texts: { flex: 1 },
  pill: { paddingHorizontal: spacing.md, paddingVertical: 3, borderRadius: radius.pill },
  next: { gap: spacing.md, padding: spacing.lg },
  line: { flexDirection: 'row', gap: spacing.sm },
});
