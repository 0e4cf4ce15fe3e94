import type { StyleProp, ViewStyle } from 'react-native';
import { useLeave } from '@/core/typedArea';
import { ClubButton } from './ClubButton';

interface Props {
  onClose: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Closes the sheet that it is in, and asks before that drops what was typed there. */
export function ClubCancelButton({ onClose, ...button }: Props) {
  const leave = useLeave();
  return <ClubButton variant="ghost" label="Annuler" onPress={() => leave(onClose)} {...button} />;
}
