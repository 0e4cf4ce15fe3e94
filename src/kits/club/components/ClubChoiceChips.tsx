import { View } from 'react-native';
import { Choices, type Option } from '@/design/Choices';
import { clubSpace } from '../look/clubDesignSystem';
import { ClubText } from './ClubText';

interface Props<Id extends string> {
  /** Above the chips, and the group's name for screen readers. */
  label: string;
  options: readonly Option<Id>[];
  value: NoInfer<Id> | undefined;
  onChange: (id: Id) => void;
}

/** One of several choices, under its label. */
export const ClubChoiceChips = <Id extends string>({ label, options, value, onChange }: Props<Id>) => (
  <View style={{ gap: clubSpace.xs }}>
    <ClubText variant="caption" muted>
      {label}
    </ClubText>
    <Choices name={label} options={options} chosen={value} onChoose={onChange} />
  </View>
);
