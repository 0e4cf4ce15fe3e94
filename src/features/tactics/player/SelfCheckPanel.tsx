import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { ChoicePills } from '@/kits/player/components/ChoicePills';
import { JoueurActionButton } from '@/kits/player/components/JoueurActionButton';
import { JoueurSectionCard } from '@/kits/player/components/JoueurSectionCard';
import { JoueurXpBar } from '@/kits/player/components/JoueurXpBar';
import { availabilityOf, type SelfCheck } from './playerHomeRules';

const ENERGIES: Record<SelfCheck['energy'], string> = { high: 'Top', medium: 'Normal', low: 'Faible' };
const MUSCLES: Record<SelfCheck['muscles'], string> = { fresh: 'Frais', sore: 'Courbatures', tight: 'Gêne' };

interface Props {
  name: string;
  rating: number;
  onValidate: () => void;
}

/** How the player feels today. The answers stay on this page: nobody else sees them. */
export function SelfCheckPanel({ name, rating, onValidate }: Props) {
  const [check, setCheck] = useState<SelfCheck>({ energy: 'high', sleep: '8h+', muscles: 'fresh' });
  const [isValidated, setValidated] = useState(false);
  return (
    <JoueurSectionCard kicker="TA FORME & BIEN-ÊTRE" title={name}>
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
      <KorvelText variant="caption">⚡ Énergie</KorvelText>
      <ChoicePills
        label="Énergie"
        options={['high', 'medium', 'low'] as const}
        labelOf={energy => ENERGIES[energy]}
        chosen={check.energy}
        onChoose={energy => setCheck({ ...check, energy })}
      />
      <KorvelText variant="caption">😴 Sommeil</KorvelText>
      <ChoicePills
        label="Sommeil"
        options={['8h+', '6-7h', '<6h'] as const}
        labelOf={sleep => sleep}
        chosen={check.sleep}
        onChoose={sleep => setCheck({ ...check, sleep })}
      />
      <KorvelText variant="caption">💪 Muscles</KorvelText>
      <ChoicePills
        label="Muscles"
        options={['fresh', 'sore', 'tight'] as const}
        labelOf={muscles => MUSCLES[muscles]}
        chosen={check.muscles}
        onChoose={muscles => setCheck({ ...check, muscles })}
      />
      <JoueurActionButton
        label={isValidated ? '✓ Forme validée (+10 XP)' : 'Valider ma forme du jour (+10 XP)'}
        onPress={() => {
          setValidated(true);
          onValidate();
        }}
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
