/*
 * Lets a player answer a post and shows where that answer stands. useApplication holds the letter,
 * its errors and the sent flag, while the components here only draw them and pass presses back.
 * The card shows exactly one of three things under its heading: the sent notice, a line saying the
 * post is closed, or the form. The profile feeds two hints as well, the fit with the post and how
 * complete the profile is, and neither of them stops a letter from going out.
 */
import { StyleSheet, View } from 'react-native';
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { useAppTheme } from '@/core/session/useProductLine';
import { Field } from '@/design/field/Field';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useKorvelBrain } from '@/services/brain/useKorvelBrain';
import { MAX_COVER_LETTER } from '@/services/recruitment/recruitmentRules';
import { getPostMercatoFit } from './postFit';
import { useApplication } from './useApplication';

/**
 * Compared with "less than": a profile at 79% gets the notice, one at 80% doesn't.
 */
const READY_PERCENT = 80;
/**
 * Each text also serves as its React key, so no two may be the same.
 */
const TIPS = [
  'Présentez votre poste et votre niveau actuel',
  'Mentionnez votre disponibilité et votre ville',
  'Restez concis. Le club lit des dizaines de profils',
];

interface Props {
  post: RecruitmentPost;
  profile: User;
  hasApplied: boolean;
}

/** Where a player answers a post, with a letter of their own or in one tap. */
export function ApplyBlock({ post, profile, hasApplied }: Props) {
  // Held here and not in the form, so that the letter and the sent flag outlive the form when the
  // notice takes its place.
  const application = useApplication({ post, profile, hasApplied });
  const { ai } = useKorvelBrain(profile, useAppTheme().productLine);
  // Undefined when there is no recommendation for this post, and the line about the fit is then
  // left out.
  const fit = getPostMercatoFit({ profile, post, pulseScore: ai.dynamicScore });
  // Sent is looked at before closed. Someone who applied to a post that has since closed still
  // sees that their application arrived, and not that the post takes no more.
  const isClosed = post.status !== 'OPEN';
  return (
    <KorvelSurface variant="elevated" accentBar style={styles.card}>
      <KorvelText variant="eyebrow" accent>
        Postuler
      </KorvelText>
      <KorvelText variant="title" accessibilityRole="header">
        Votre lettre de motivation
      </KorvelText>
      {fit && <KorvelText accent>{`Compatibilité ${fit.iaScore}%. ${fit.fitLabel}`}</KorvelText>}
      {application.isSent && <SentNotice />}
      {!application.isSent && isClosed && <KorvelText muted>Cette annonce n’accepte plus de candidatures.</KorvelText>}
      {!application.isSent && !isClosed && <LetterForm profile={profile} application={application} />}
    </KorvelSurface>
  );
}

/**
 * Stands in for the form both right after sending and on a later visit. The status role lets
 * assistive technology announce it.
 */
function SentNotice() {
  const { successBg, success } = useThemeColors();
  return (
    <View role="status" style={[styles.notice, { backgroundColor: successBg }]}>
      <Icon name="checkmark-circle" size={24} color={success} />
      <View style={styles.fill}>
        <KorvelText variant="section">Candidature envoyée</KorvelText>
        <KorvelText muted>Le club a reçu votre profil. Vous serez notifié en cas de réponse.</KorvelText>
      </View>
    </View>
  );
}

/**
 * The type is taken from the hook itself, so a change to what the hook returns is checked here
 * too.
 */
function LetterForm({ profile, application }: { profile: User; application: ReturnType<typeof useApplication> }) {
  // Only the first three missing items are named, to keep the notice to a short line.
  const { percent, missingLabels } = getProfileCompletion(profile);
  const { accentSoft } = useThemeColors();
  const ink = useAccentInk();
  // The field shows the prepared letter until the player types, so the first edit starts from that
  // text. Both buttons call the same sendLetter, and what leaves is what the field shows, trimmed.
  // The counter leaves out spaces at either end, while maxLength limits the raw text: a letter of
  // 50 characters with three trailing spaces reads as 50.
  const { letter, letterLength, isBusy } = application;
  return (
    <>
      {percent < READY_PERCENT && (
        <View style={[styles.notice, { backgroundColor: accentSoft }]}>
          <View style={styles.fill}>
            <KorvelText variant="section">{`Profil à ${percent}%. Complétez avant de postuler`}</KorvelText>
            <KorvelText variant="caption">{missingLabels.slice(0, 3).join(' · ')}</KorvelText>
          </View>
        </View>
      )}
      <View style={styles.tips}>
        {TIPS.map(tip => (
          <View key={tip} style={styles.tip}>
            <Icon name="football" size={14} color={ink} />
            <KorvelText variant="caption" style={styles.fill}>
              {tip}
            </KorvelText>
          </View>
        ))}
      </View>
      <KorvelButton
        variant="ghost"
        icon="mail"
        label="Candidature 1 clic. Lettre préremplie"
        disabled={isBusy}
        onPress={application.sendLetter}
      />
      <Field
        label="Votre lettre"
        multiline
        maxLength={MAX_COVER_LETTER}
        placeholder="Bonjour, je suis attaquant en R1, disponible dès la rentrée…"
        value={letter}
        onChangeText={application.setLetter}
        {...application.letterErrors}
      />
      <KorvelText variant="caption">{`${letterLength}/${MAX_COVER_LETTER} · min. 20 caractères`}</KorvelText>
      <KorvelButton icon="football" label="Envoyer ma candidature" loading={isBusy} onPress={application.sendLetter} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  notice: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md, borderRadius: radius.md },
  fill: { flex: 1 },
  tips: { gap: spacing.xs },
  tip: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
