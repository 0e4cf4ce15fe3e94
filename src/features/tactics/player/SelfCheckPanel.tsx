/*
 * Asks the player for energy, sleep and muscles, and shows the availability that follows from the
 * answers. What is on screen comes from local changes first, then from the stored check-in, then
 * from a default. `useSelfCheck` supplies the stored answers and the sending, while
 * `playerHomeRules` does the arithmetic. Once the shown answers equal the stored ones, the button
 * locks until one of them is changed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { ChoicePills } from '@/kits/player/components/ChoicePills';
import { JoueurActionButton } from '@/kits/player/components/JoueurActionButton';
import { JoueurSectionCard } from '@/kits/player/components/JoueurSectionCard';
import { JoueurXpBar } from '@/kits/player/components/JoueurXpBar';
import { availabilityOf, type SelfCheck } from './playerHomeRules';
import { useSelfCheck } from './useSelfCheck';

/**
 * Typed by the answers themselves, so a new answer in `SelfCheck` doesn't compile until it has a
 * label here. The pills' options are written out separately.
 */
const ENERGIES: Record<SelfCheck['energy'], string> = { high: 'Top', medium: 'Normal', low: 'Faible' };
const MUSCLES: Record<SelfCheck['muscles'], string> = { fresh: 'Frais', sore: 'Courbatures', tight: 'Gêne' };

/**
 * Shown until there is something else to show. It gives an availability of 87 + 8 + 5 = 100, but
 * counts as validated only once it has been sent.
 */
const AT_BEST: SelfCheck = { energy: 'high', sleep: '8h+', muscles: 'fresh' };

interface Props {
  profile: User;
  rating: number;
  /** The day's answers are stored. */
  onStored: () => void;
}

/** How the player feels today: the check-in that the staff of their club reads. */
export function SelfCheckPanel({ profile, rating, onStored }: Props) {
  const { sent, send, isSending } = useSelfCheck(profile);
  // Undefined until the first press. From then on it holds a whole set of answers, since each pill
  // copies the current `check` and replaces one field.
  const [changed, setChanged] = useState<SelfCheck>();
  const check = changed ?? sent ?? AT_BEST;
  // Compares text, so both sides need their keys in the same order: energy, sleep, muscles.
  // Replacing a field through a spread keeps that order. Going back to the stored answers makes
  // the panel validated again without another send.
  const isValidated = sent !== undefined && JSON.stringify(sent) === JSON.stringify(check);
  return (
    <JoueurSectionCard kicker="TA FORME & BIEN-ÊTRE" title={profile.display_name}>
      <View style={styles.line}>
        <KorvelText variant="caption" accent={isValidated} style={styles.grow}>
          {isValidated ? '✓ Mis à jour' : 'À valider'}
        </KorvelText>
        <KorvelText variant="caption">NOTE</KorvelText>
        <KorvelText variant="title" accent>
          {rating}
        </KorvelText>
      </View>
      <JoueurXpBar label="Overall" value={rating} max={99} />
      <JoueurXpBar label="Disponibilité" value={availabilityOf(check)} />
      <KorvelText variant="section" style={styles.heading}>
        Auto-évaluation du jour :
      </KorvelText>
      <KorvelText variant="caption">
        {profile.profile.club_id
          ? 'Le staff vérifié de ton club lit ces réponses pour adapter tes séances.'
          : 'Sans club, ces réponses restent pour toi.'}
      </KorvelText>
      <KorvelText variant="caption">⚡ Énergie</KorvelText>
      <ChoicePills
        label="Énergie"
        options={['high', 'medium', 'low'] as const}
        labelOf={energy => ENERGIES[energy]}
        chosen={check.energy}
        onChoose={energy => setChanged({ ...check, energy })}
      />
      <KorvelText variant="caption">😴 Sommeil</KorvelText>
      <ChoicePills
        label="Sommeil"
        options={['8h+', '6-7h', '<6h'] as const}
        labelOf={sleep => sleep}
        chosen={check.sleep}
        onChoose={sleep => setChanged({ ...check, sleep })}
      />
      <KorvelText variant="caption">💪 Muscles</KorvelText>
      <ChoicePills
        label="Muscles"
        options={['fresh', 'sore', 'tight'] as const}
        labelOf={muscles => MUSCLES[muscles]}
        chosen={check.muscles}
        onChoose={muscles => setChanged({ ...check, muscles })}
      />
      <JoueurActionButton
        label={isValidated ? '✓ Forme synchronisée (+10 XP)' : 'Valider ma forme du jour (+10 XP)'}
        disabled={isValidated || isSending}
        onPress={() => void send(check, onStored)}
        style={styles.heading}
      />
    </JoueurSectionCard>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  grow: { flex: 1 },
  heading: { marginTop: spacing.sm },
});
