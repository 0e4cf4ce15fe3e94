/*
 * Shows the formation with its count of filled places and, when `onChange` is given, two ways to
 * choose another: preset chips and a text field. Both end in the same callback, and the chosen
 * formation comes back as a prop rather than being kept here. The only state belongs to the text
 * field: what is typed, the error and a count of refusals.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isValidFormation } from '@/core/tactics/pitchGeometry';
import { SMART_TACTICS_PRESET_FORMATIONS } from '@/core/tactics/smartTacticsConstants';
import { ChipStrip } from '@/design/Chip';
import { Field } from '@/design/field/Field';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SmartTacticsChip } from '../skin/SmartTacticsChip';
import { SmartTacticsPressable } from '../skin/SmartTacticsPressable';
import { SmartTacticsAccentText, SmartText } from '../skin/SmartText';

interface Props {
  formation: string;
  filled: number;
  placeCount: number;
  /** Without it, the line-up is only read. */
  onChange?: (formation: string) => void;
}

/** The formation, how much of it is filled, and the others to choose from. */
export const BoardTopBar = memo(({ formation, filled, placeCount, onChange }: Props) => (
  <View style={styles.bar}>
    <View>
      <SmartText variant="eyebrow" muted>
        {onChange ? 'Composition' : 'Composition publiée'}
      </SmartText>
      <SmartText variant="title" accessibilityRole="header">
        {formation}
        <SmartText variant="caption" muted>{`  XI ${filled}/${placeCount}`}</SmartText>
      </SmartText>
    </View>
    {onChange && <PresetFormations formation={formation} onChange={onChange} />}
    {onChange && <CustomFormation onChange={onChange} />}
  </View>
));

interface ChoiceProps {
  formation: string;
  onChange: (formation: string) => void;
}

/**
 * `active` compares the strings exactly, so a formation typed by hand that matches no preset
 * leaves the strip without an active chip.
 */
const PresetFormations = memo(({ formation, onChange }: ChoiceProps) => (
  <ChipStrip role="radiogroup" aria-label="Formation">
    {SMART_TACTICS_PRESET_FORMATIONS.map(preset => (
      <SmartTacticsChip
        key={preset}
        role="radio"
        label={preset}
        active={preset === formation}
        onPress={() => onChange(preset)}
      />
    ))}
  </ChipStrip>
));

/**
 * Takes no `formation`, so with a stable `onChange` the memo spares it a render when the formation
 * changes.
 */
const CustomFormation = memo(({ onChange }: Pick<ChoiceProps, 'onChange'>) => {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  // Submitting the same bad text twice sets the same error again, so this count is what differs
  // between the two refusals.
  const [refusals, setRefusals] = useState(0);
  const [error, setError] = useState<string>();
  const label = t('smartTactics.customFormation');

  // Runs from the keyboard's submit key and from the OK button. Spaces around the text are dropped
  // first, so " 3-4-3 " is checked and passed on as "3-4-3". The text stays in the field after a
  // success.
  const applyCustom = () => {
    const formation = text.trim();
    if (isValidFormation(formation)) return onChange(formation);
    setRefusals(refusals + 1);
    setError('Écrivez 2 à 5 lignes, comme 3-4-3, avec 7 à 10 joueurs de champ.');
  };
  return (
    <View style={styles.custom}>
      <Field
        label={label}
        hideLabel
        placeholder={label}
        value={text}
        onChangeText={next => {
          // Typing clears the error at once but leaves the refusal count, which only grows while
          // the field is mounted.
          setText(next);
          setError(undefined);
        }}
        onSubmitEditing={applyCustom}
        inputMode="text"
        maxLength={20}
        error={error}
        refusals={refusals}
        beside={
          <SmartTacticsPressable accessibilityLabel={`${label} : OK`} onPress={applyCustom} style={styles.ok}>
            <SmartTacticsAccentText variant="caption">OK</SmartTacticsAccentText>
          </SmartTacticsPressable>
        }
      />
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { gap: spacing.sm },
  custom: { width: '100%', maxWidth: 420 },
  ok: { alignItems: 'center', justifyContent: 'center', minWidth: TOUCH_TARGET, minHeight: TOUCH_TARGET },
});
