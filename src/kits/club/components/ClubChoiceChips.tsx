import { StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import { clubSpace } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';
import { ClubText } from './ClubText';

interface Props<Id> {
  /** Above the chips, and the group's name for screen readers. */
  label: string;
  hideLabel?: boolean;
  options: readonly { id: Id; label: string }[];
  value: NoInfer<Id> | undefined;
  onChange: (id: Id) => void;
}

/** One of several choices, on as many lines as they need. */
export function ClubChoiceChips<Id extends string>({ label, hideLabel, options, value, onChange }: Props<Id>) {
  const { accent, onAccent, foreground, elevated, border } = useClubTokens();
  return (
    <View role="radiogroup" aria-label={label} style={styles.group}>
      {!hideLabel && (
        <ClubText variant="caption" muted>
          {label}
        </ClubText>
      )}
      <View style={styles.chips}>
        {options.map(option => {
          const isChosen = option.id === value;
          return (
            <Chip
              key={option.id}
              role="radio"
              selected={isChosen}
              onPress={() => onChange(option.id)}
              pillStyle={{
                backgroundColor: isChosen ? accent : elevated,
                borderColor: isChosen ? accent : border,
                borderWidth: 1,
              }}
            >
              <ClubText variant="caption" style={{ color: isChosen ? onAccent : foreground, fontWeight: '700' }}>
                {option.label}
              </ClubText>
            </Chip>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: clubSpace.xs },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: clubSpace.sm },
});
