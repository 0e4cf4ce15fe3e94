/*
 * Renders a row of chips that acts as a radio group, with the choice held by the caller. The chip
 * whose id equals `value` is filled with the signal colour, and a press reports the id of its
 * chip.
 */
import { Chip, ChipStrip } from '@/design/Chip';
import { useCarpoolUi } from '../look/CarpoolUiProvider';
import { CarpoolText } from './CarpoolText';

/**
 * `Id` can be a union of literals, so that `onChange` hands back one of the known ids instead of a
 * plain string.
 */
export interface CarpoolFilterOption<Id extends string = string> {
  id: Id;
  label: string;
}

interface Props<Id extends string> {
  options: readonly CarpoolFilterOption<Id>[];
  value: Id;
  onChange: (id: Id) => void;
}

export function CarpoolFilterChips<Id extends string>({ options, value, onChange }: Props<Id>) {
  const { signal, surface, lane } = useCarpoolUi();
  return (
    <ChipStrip accessibilityRole="radiogroup">
      {options.map(({ id, label }) => {
        // If `value` matches no option, no chip is selected.
        const isOn = id === value;
        return (
          <Chip
            key={id}
            role="radio"
            selected={isOn}
            scaleTo={0.95}
            onPress={() => onChange(id)}
            pillStyle={{ backgroundColor: isOn ? signal : surface, borderColor: isOn ? signal : lane }}
          >
            <CarpoolText variant="caption" ink={isOn ? 'onSignal' : 'inkMuted'} style={isOn && { fontWeight: '800' }}>
              {label}
            </CarpoolText>
          </Chip>
        );
      })}
    </ChipStrip>
  );
}
