/*
 * Offers a list of texts as wrapping chips, either for one choice or for several. Both pickers put
 * the same Chips into a ChoiceField, which shows the label and the error. Chips knows nothing of
 * how the choice is stored: it asks isChosen about an option and reports a press with the option's
 * text, and the caller's new props then change the look.
 */
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import type { ChoiceRole } from '@/design/choiceTraits';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AUTH_XP, whiteAt } from '@/kits/auth/authLook';
import { ChoiceField } from './ChoiceField';

interface ChipsProps {
  /**
   * Has to agree with the frame: 'radio' goes with isSingle, which makes ChoiceField a radio
   * group, and 'checkbox' with a plain group.
   */
  role: ChoiceRole;
  /**
   * A text is the React key, the label and the reported value at once. Texts must therefore be
   * unique within a list, and rewording one also changes what the caller receives.
   */
  options: readonly string[];
  isChosen: (option: string) => boolean;
  onPress: (option: string) => void;
}

const Chips = ({ role, options, isChosen, onPress }: ChipsProps) => (
  <View style={styles.row}>
    {options.map(option => {
      // A stored value that is no longer among the options matches no chip, so the question then
      // looks unanswered.
      const chosen = isChosen(option);
      return (
        <Chip
          key={option}
          role={role}
          selected={chosen}
          onPress={() => onPress(option)}
          pillStyle={[styles.pill, chosen && styles.chosen]}
        >
          <KorvelText style={[styles.text, chosen && styles.chosenText]}>{option}</KorvelText>
        </Chip>
      );
    })}
  </View>
);

interface Props {
  label: string;
  /** Shown as they are. */
  options: readonly string[];
  error?: string;
}

/** One of several texts. A choice can be changed, but not taken back. */
export const SignupOptionPicker = ({
  label,
  options,
  value,
  onChange,
  error,
}: Props & { value: string; onChange: (option: string) => void }) => (
  <ChoiceField isSingle label={label} error={error}>
    <Chips role="radio" options={options} isChosen={option => option === value} onPress={onChange} />
  </ChoiceField>
);

/** Any number of texts. */
export const SignupChipMultiPicker = ({
  label,
  options,
  selected,
  onToggle,
  error,
}: Props & { selected: readonly string[]; onToggle: (option: string) => void }) => (
  <ChoiceField label={label} error={error}>
    <Chips role="checkbox" options={options} isChosen={option => selected.includes(option)} onPress={onToggle} />
  </ChoiceField>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
  pill: { minHeight: 36, borderColor: AUTH_XP.border, backgroundColor: whiteAt(0.08) },
  chosen: { borderColor: AUTH_XP.goldBright, backgroundColor: AUTH_XP.goldBright },
  text: { color: AUTH_XP.text, fontSize: 13, lineHeight: 18, fontWeight: '600' },
  chosenText: { color: AUTH_XP.black, fontWeight: '700' },
});
