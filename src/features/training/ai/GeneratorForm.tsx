/*
 * Draws the five steps of choices for an AI session and the button that generates it. It keeps no
 * choice of its own: each press calls a handler from the props, and the new value comes back on
 * the next render. Objective, duration, intensity and players each take one answer, while
 * equipment takes several. Colours are computed from the accent or from the level's own colour, so
 * that text stays readable on both filled and tinted backgrounds.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import { choiceTraits } from '@/design/choiceTraits';
import { accentInk, readableInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { ChoicePills } from '@/kits/player/components/ChoicePills';
import { PressableSpring } from '@/motion/PressableSpring';
import {
  EQUIPMENT_OPTIONS,
  type Equipment,
  INDIVIDUAL_DURATIONS,
  INDIVIDUAL_OBJECTIVES,
  type IndividualObjective,
  TRAINING_OBJECTIVE_LABELS,
  type TrainingLevel,
} from '@/services/training/trainingTables';
import { INTENSITIES, OBJECTIVE_TILES } from './aiDraft';

/**
 * Values and handlers come in pairs, and the parent must pass the changed value back or the press
 * shows nothing. AiTrainingGeneratorView extends this type and spreads the rest of its props into
 * the form.
 */
export interface GeneratorFormProps {
  objective: IndividualObjective;
  onObjectiveChange: (objective: IndividualObjective) => void;
  duration: number;
  onDurationChange: (minutes: number) => void;
  level: TrainingLevel;
  onLevelChange: (level: TrainingLevel) => void;
  equipment: readonly Equipment[];
  /**
   * Receives the one item pressed, not the new list: the parent adds or removes it.
   */
  onToggleEquipment: (item: Equipment) => void;
  partner: boolean;
  onPartnerChange: (partner: boolean) => void;
  generating: boolean;
  onGenerate: () => void;
}

/**
 * The order here is the order on screen. The const assertion keeps the literal types, so that each
 * entry can index INTENSITIES and be passed to onLevelChange.
 */
const LEVELS = ['beginner', 'intermediate', 'advanced'] as const;

/**
 * Puts a title above one group of choices. The header role lets screen reader users jump from step
 * to step.
 */
const Step = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.step}>
    <KorvelText variant="section" accessibilityRole="header">
      {title}
    </KorvelText>
    {children}
  </View>
);

/**
 * The objectives spread their entry of OBJECTIVE_TILES into these props, while the two player
 * cards pass theirs by hand and have no subtitle.
 */
interface ChoiceCardProps {
  icon: IconName;
  label: string;
  subtitle?: string;
  chosen: boolean;
  onPress: () => void;
}

/**
 * One answer of a radio group. It doesn't know its neighbours: the parent must give chosen to a
 * single card, as with key === objective or the pair partner and !partner.
 */
function ChoiceCard({ icon, label, subtitle, chosen, onPress }: ChoiceCardProps) {
  const accent = useAccent();
  const colors = useThemeColors();
  // A chosen card is filled with the accent, so its text takes a colour that reads on that fill.
  // The icon follows it when chosen, and otherwise takes an accent tone that suits the theme.
  const ink = chosen ? readableInk(accent) : colors.text;
  return (
    <PressableSpring
      accessibilityLabel={label}
      {...choiceTraits('radio', chosen, onPress)}
      haptic
      style={[
        styles.card,
        { backgroundColor: chosen ? accent : colors.surface, borderColor: chosen ? accent : colors.border },
      ]}
    >
      <Icon name={icon} size={20} color={chosen ? ink : accentInk(accent, colors)} />
      <KorvelText style={[styles.strong, { color: ink }]}>{label}</KorvelText>
      {subtitle ? (
        <KorvelText variant="caption" style={chosen && { color: ink }}>
          {subtitle}
        </KorvelText>
      ) : null}
    </PressableSpring>
  );
}

export function GeneratorForm(props: GeneratorFormProps) {
  // While generating, only the button changes, to its loading state. The choices can still be
  // pressed.
  const { objective, duration, level, equipment, partner, generating } = props;
  const accent = useAccent();
  const colors = useThemeColors();
  return (
    <PageScroll contentContainerStyle={styles.form}>
      <View>
        <KorvelText variant="title" accessibilityRole="header">
          Générateur Korvel IA
        </KorvelText>
        <KorvelText muted>Séance sur-mesure calibrée selon ta forme et tes objectifs.</KorvelText>
      </View>
      <Step title="1. Thématique de travail">
        <View role="radiogroup" aria-label="Thématique de travail" style={styles.cards}>
          {INDIVIDUAL_OBJECTIVES.map(key => (
            <ChoiceCard
              key={key}
              {...OBJECTIVE_TILES[key]}
              label={TRAINING_OBJECTIVE_LABELS[key]}
              chosen={key === objective}
              onPress={() => props.onObjectiveChange(key)}
            />
          ))}
        </View>
      </Step>
      <Step title="2. Durée">
        <ChoicePills
          label="Durée"
          options={INDIVIDUAL_DURATIONS}
          labelOf={minutes => `${minutes} min`}
          chosen={duration}
          onChoose={props.onDurationChange}
        />
      </Step>
      <Step title="3. Intensité">
        <View role="radiogroup" aria-label="Intensité" style={styles.cards}>
          {LEVELS.map(key => {
            // Each level has its own colour, used here in place of the accent.
            const { label, color } = INTENSITIES[key];
            // The chosen level is filled with its full colour. The others get the same colour at
            // 12 % with a border at 35 %, so their text needs accentInk, which also takes the
            // theme's colours, where the filled one uses readableInk.
            const isChosen = key === level;
            return (
              <PressableSpring
                key={key}
                {...choiceTraits('radio', isChosen, () => props.onLevelChange(key))}
                haptic
                style={[
                  styles.level,
                  { backgroundColor: isChosen ? color : withAlpha(color, 0.12), borderColor: withAlpha(color, 0.35) },
                ]}
              >
                <KorvelText
                  variant="caption"
                  style={{ color: isChosen ? readableInk(color) : accentInk(color, colors) }}
                >
                  {label}
                </KorvelText>
              </PressableSpring>
            );
          })}
        </View>
      </Step>
      <Step title="4. Matériel sur place">
        <View style={styles.cards}>
          {EQUIPMENT_OPTIONS.map(item => {
            // Checkboxes, unlike the radio groups above: any number of items may be chosen, even
            // none. The icon changes along with the colours, from a plus to a check mark, so the
            // state doesn't rest on colour alone.
            const isChosen = equipment.includes(item);
            return (
              <Chip
                key={item}
                role="checkbox"
                selected={isChosen}
                onPress={() => props.onToggleEquipment(item)}
                pillStyle={[
                  styles.tag,
                  { borderColor: isChosen ? accent : colors.border },
                  isChosen && { backgroundColor: withAlpha(accent, 0.14) },
                ]}
              >
                <Icon
                  name={isChosen ? 'checkmark-circle' : 'add'}
                  size={16}
                  color={isChosen ? accentInk(accent, colors) : colors.textMuted}
                />
                <KorvelText variant="caption" accent={isChosen}>
                  {item}
                </KorvelText>
              </Chip>
            );
          })}
        </View>
      </Step>
      <Step title="5. Joueurs">
        <View role="radiogroup" aria-label="Joueurs" style={styles.cards}>
          <ChoiceCard
            icon="person"
            label="Solo (Seul)"
            chosen={!partner}
            onPress={() => props.onPartnerChange(false)}
          />
          <ChoiceCard
            icon="people"
            label="Avec un coéquipier"
            chosen={partner}
            onPress={() => props.onPartnerChange(true)}
          />
        </View>
      </Step>
      <KorvelButton label="Générer mon programme IA" loading={generating} onPress={props.onGenerate} />
    </PageScroll>
  );
}

/**
 * Cards start at 44 % of the row: two take 88 % and leave 12 % for the gap, while a third would
 * need 132 % and wraps. They then grow to fill the row, so a card left alone in the last row spans
 * its full width. Cards and levels keep the minimum touch height even with a short label.
 */
const styles = StyleSheet.create({
  form: { gap: spacing.xl },
  step: { gap: spacing.sm },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  // Two in a row on every phone.
  card: {
    flexGrow: 1,
    flexBasis: '44%',
    gap: 2,
    minHeight: TOUCH_TARGET,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  strong: { fontWeight: '800' },
  level: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  tag: { flexDirection: 'row', gap: spacing.xs },
});
