import { Field, type FieldProps } from '@/design/field/Field';
import { useCarpoolUi } from '../look/CarpoolUiProvider';
import { carpoolInks } from '../look/carpoolPalette';

/** The shared field, on the fill that the carpool's cards give to inputs. */
export function CarpoolField(props: FieldProps) {
  const palette = useCarpoolUi();
  const { inkMuted } = carpoolInks(palette);
  const look = {
    box: { backgroundColor: palette.surfaceMuted, borderColor: palette.lane, color: palette.ink },
    label: { color: inkMuted },
    placeholderInk: inkMuted,
  };
  return <Field {...props} look={look} />;
}
