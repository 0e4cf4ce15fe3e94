import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { Chip } from '@/design/Chip';
import { spacing } from '@/design/tokens';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachFormField } from '@/kits/coach/components/CoachFormField';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { coachChipContainerStyle, coachChipTextProps } from '@/kits/coach/components/coachChips';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import {
  COLLECTIVE_DURATIONS,
  COLLECTIVE_OBJECTIVES,
  TRAINING_LEVEL_LABELS,
  TRAINING_OBJECTIVE_LABELS,
  type TrainingLevel,
} from '@/services/training/trainingTables';
import { SessionResultCard } from './SessionResultCard';
import { useSessionGenerator } from './useSessionGenerator';
import type { SessionPlanFields } from './useSessionPlan';

const LEVELS = Object.keys(TRAINING_LEVEL_LABELS) as TrainingLevel[];

/** A session written on request, for the coach to look at before it goes into the plan. */
export function SessionGenerator({ plan, profile }: { plan: SessionPlanFields; profile: User }) {
  const generator = useSessionGenerator(plan, profile);
  const { session, isOpen, wish } = generator;
  return (
    <CoachSectionCard title="Séance IA">
      {session && (
        <SessionResultCard
          session={session}
          prompt={wish.prompt}
          isApplying={generator.isApplying}
          onApply={generator.apply}
          onClose={generator.close}
        />
      )}
      {!session && !isOpen && <CoachButton label="Générer une séance IA" onPress={generator.open} />}
      {!session && isOpen && <WishForm {...generator} />}
    </CoachSectionCard>
  );
}

function WishForm(generator: ReturnType<typeof useSessionGenerator>) {
  const { wish, change, isGenerating } = generator;
  return (
    <View style={styles.form}>
      <Choice
        label="Objectif"
        values={COLLECTIVE_OBJECTIVES}
        chosen={wish.objective}
        labelOf={objective => TRAINING_OBJECTIVE_LABELS[objective]}
        onChoose={objective => change({ objective })}
      />
      <Choice
        label="Durée"
        values={COLLECTIVE_DURATIONS}
        chosen={wish.duration}
        labelOf={minutes => `${minutes} min`}
        onChoose={duration => change({ duration })}
      />
      <Choice
        label="Niveau"
        values={LEVELS}
        chosen={wish.level}
        labelOf={level => TRAINING_LEVEL_LABELS[level]}
        onChoose={level => change({ level })}
      />
      <CoachFormField label="Joueurs" kind="count" value={wish.players} onChangeText={players => change({ players })} />
      <CoachFormField
        multiline
        label="Notes (thème libre)"
        placeholder="Ex. crée une séance bloc bas, bas du corps…"
        value={wish.prompt}
        onChangeText={prompt => change({ prompt })}
      />
      <CoachButton label="Générer" busy={isGenerating} onPress={generator.generate} />
      <CoachButton
        secondary
        label="Brouillon local (sans cloud)"
        disabled={isGenerating}
        onPress={generator.draftLocally}
      />
      <CoachButton secondary label="Annuler" onPress={generator.cancel} />
    </View>
  );
}

interface ChoiceProps<Value> {
  label: string;
  values: readonly Value[];
  chosen: Value;
  labelOf: (value: Value) => string;
  onChoose: (value: Value) => void;
}

function Choice<Value extends string | number>({ label, values, chosen, labelOf, onChoose }: ChoiceProps<Value>) {
  const tokens = useCoachTokens();
  return (
    <View role="radiogroup" aria-label={label}>
      <CoachText variant="caption" muted>
        {label}
      </CoachText>
      <View style={styles.chips}>
        {values.map(value => {
          const isChosen = value === chosen;
          return (
            <Chip
              key={value}
              role="radio"
              selected={isChosen}
              onPress={() => onChoose(value)}
              pillStyle={coachChipContainerStyle(isChosen, tokens)}
            >
              <CoachText variant="caption" {...coachChipTextProps(isChosen, tokens)}>
                {labelOf(value)}
              </CoachText>
            </Chip>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xs },
});
