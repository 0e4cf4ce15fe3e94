import { korvelHaptics } from '@/motion/haptics';
import { BackCircle } from './shell/BackCircle';

interface Props {
  onPress: () => void;
  /** Defaults to "Retour", in the user's language. */
  accessibilityLabel?: string;
}

/** The back button of a sub-screen, for the `left` slot of the tab screen shell. */
export function ScreenBackButton({ onPress, accessibilityLabel }: Props) {
  const goBack = () => {
    korvelHaptics.press();
    onPress();
  };
  return <BackCircle onPress={goBack} accessibilityLabel={accessibilityLabel} />;
}
