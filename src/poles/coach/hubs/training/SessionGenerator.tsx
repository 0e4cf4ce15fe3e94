/*
 * Lets a coach describe a session, have it generated or drafted without AI, and look at it before
 * applying it to the plan. One of three views shows at a time: the result, the form, or the button
 * that opens the form. The state comes from a single call of useSessionGenerator, which is also
 * given the plan; the components here display it and pass the coach's choices back.
 */
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { Choices, type Option, optionsOf } from '@/design/Choices';
import { spacing } from '@/design/tokens';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachFormField } from '@/kits/coach/components/CoachFormField';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import {
  COLLECTIVE_DURATIONS,
  COLLECTIVE_OBJECTIVES,
  TRAINING_LEVEL_LABELS,
  TRAINING_OBJECTIVE_LABELS,
} from '@/services/training/trainingTables';
import { SessionResultCard } from './SessionResultCard';
import { useSessionGenerator } from './useSessionGenerator';
import type { SessionPlanFields } from './useSessionPlan';

const OBJECTIVES = COLLECTIVE_OBJECTIVES.map(id => ({ id, label: TRAINING_OBJECTIVE_LABELS[id] }));
/**
 * Choices works with text ids, so minutes become text here and a number again in WishForm. A
 * duration of 90 gets the id '90' and the label '90 min', and choosing it writes 90 into the wish.
 */
const DURATIONS = COLLECTIVE_DURATIONS.map(minutes => ({ id: `${minutes}`, label: `${minutes} min` }));

/** A session written on request, for the coach to look at before it goes into the plan. */
export function SessionGenerator({ plan, profile }: { plan: SessionPlanFields; profile: User }) {
  const generator = useSessionGenerator(plan, profile);
  // The session is tested first, so a result takes the place of the form even while `isOpen` is
  // true. Once there is no session, `isOpen` alone decides between the form and the button.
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

/**
 * Takes what the hook returned to the parent as its props. Calling the hook again here would
 * create a second state, and the result card would not see what was typed in this form.
 */
function WishForm(generator: ReturnType<typeof useSessionGenerator>) {
  // While a session is being generated, the draft without AI is disabled so that it can't be
  // started beside the request, but cancelling stays possible.
  const { wish, change, isGenerating } = generator;
  return (
    <View style={styles.form}>
      <Choice
        label="Objectif"
        options={OBJECTIVES}
        chosen={wish.objective}
        onChoose={objective => change({ objective })}
      />
      <Choice
        label="Durée"
        options={DURATIONS}
        chosen={`${wish.duration}`}
        onChoose={duration => change({ duration: Number(duration) })}
      />
      <Choice
        label="Niveau"
        options={optionsOf(TRAINING_LEVEL_LABELS)}
        chosen={wish.level}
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
      <CoachButton secondary label="Brouillon sans IA" disabled={isGenerating} onPress={generator.draftLocally} />
      <CoachButton secondary label="Annuler" onPress={generator.cancel} />
    </View>
  );
}

interface ChoiceProps<Id extends string> {
  label: string;
  options: readonly Option<Id>[];
  /**
   * NoInfer keeps this value from widening Id. The options settle which ids exist, and a chosen id
   * outside them is a type error instead of quietly becoming one more allowed id.
   */
  chosen: NoInfer<Id>;
  onChoose: (id: Id) => void;
}

/**
 * The label serves twice, as the visible caption and as the name given to Choices, so the two
 * can't differ.
 */
const Choice = <Id extends string>({ label, ...choices }: ChoiceProps<Id>) => (
  <View>
    <CoachText variant="caption" muted>
      {label}
    </CoachText>
    <Choices name={label} {...choices} />
  </View>
);

const styles = StyleSheet.create({ form: { gap: spacing.md } });
