/*
 * Draws a coach's profile as three cards: facts and specialties, experiences, and diplomas.
 * Everything is read from the user passed in, and the panel keeps no state of its own. The diploma
 * rows come from diplomasOf, which can fall back on the single diploma named in the profile. The
 * edit button and the calls to action of both empty cards lead to the same onEdit, while
 * onPublicProfile has one button.
 */
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { radius, spacing } from '@/design/tokens';
import { CoachActionRow } from '@/kits/coach/components/CoachActionRow';
import { CoachDiplomaRows } from '@/kits/coach/components/CoachDiplomaRows';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { CoachTags } from './CoachTags';
import { diplomasOf } from './coachProfileStats';

interface Props {
  profile: User;
  onEdit: () => void;
  onPublicProfile: () => void;
}

/** What clubs and players read of a coach. */
export function CoachVitrinePanel({ profile: user, onEdit, onPublicProfile }: Props) {
  const { accent, border } = useCoachTokens();
  // The defaults stand in for undefined lists only, so that the length checks and the map below
  // need no guard. A null would pass through and break them.
  const { job_title, diploma, license_number, bio, specialties = [], experiences = [] } = user.profile;
  // The first card shows the diploma field itself, the last card this list. With no stored list
  // and the diploma 'BEF', both show BEF; with a stored empty list, the first still shows BEF
  // while the last shows its empty state.
  const diplomas = diplomasOf(user);
  return (
    <>
      <CoachSectionCard
        kicker="Vitrine"
        title="Parcours coach"
        body="Ce que les clubs et joueurs voient sur votre profil public."
      >
        <Fact label="Titre" value={job_title} />
        <Fact label="Diplôme" value={diploma} />
        <Fact label="Licence" value={license_number} />
        <Fact label="Bio" value={bio} />
        {specialties.length > 0 && <CoachTags texts={specialties} />}
        <CoachActionRow primary="Éditer" onPrimary={onEdit} secondary="Voir public" onSecondary={onPublicProfile} />
      </CoachSectionCard>
      <CoachSectionCard kicker="Expérience" title="Clubs & missions">
        {experiences.length === 0 && (
          <CoachEmptyState
            title="Aucune expérience"
            body="Ajoutez vos clubs entraînés et vos missions pour renforcer votre vitrine."
            cta="Compléter"
            onPress={onEdit}
          />
        )}
        {experiences.map(({ id, title, organization, period }, place) => (
          <View key={id} style={[styles.entry, place > 0 && [styles.divided, { borderTopColor: border }]]}>
            <View style={[styles.dot, { backgroundColor: accent }]} />
            <View style={styles.fill}>
              <CoachText style={styles.heavy}>{title}</CoachText>
              <CoachText variant="caption">{organization}</CoachText>
              <CoachText variant="caption" muted>
                {period}
              </CoachText>
            </View>
          </View>
        ))}
      </CoachSectionCard>
      <CoachSectionCard kicker="Certifications" title="Diplômes">
        {diplomas.length === 0 && (
          <CoachEmptyState
            title="Aucun diplôme listé"
            body="BEF, UEFA B/A, BMF… renseignez vos certifications."
            cta="Ajouter"
            onPress={onEdit}
          />
        )}
        <CoachDiplomaRows diplomas={diplomas} />
      </CoachSectionCard>
    </>
  );
}

/**
 * A missing, empty or blank value shows a dash, so each label keeps its row: '  ' trims to '',
 * which is falsy. Other values are shown trimmed.
 */
const Fact = ({ label, value }: { label: string; value?: string }) => (
  <View>
    <CoachText variant="caption" accent style={styles.label}>
      {label}
    </CoachText>
    <CoachText>{value?.trim() || '—'}</CoachText>
  </View>
);

const styles = StyleSheet.create({
  label: { fontSize: 11, letterSpacing: 0.8, textTransform: 'uppercase' },
  entry: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md, paddingVertical: spacing.sm },
  divided: { borderTopWidth: StyleSheet.hairlineWidth },
  dot: { width: 10, height: 10, marginTop: 6, borderRadius: radius.pill },
  fill: { flex: 1 },
  heavy: { fontWeight: '700' },
});
