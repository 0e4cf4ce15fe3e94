import { FullScreenLayer } from '@/design/FullScreenLayer';
import type { AuthIntent } from '@/navigation/tabNavigation';
import { AuthScreen, type AuthScreenProps } from './AuthScreen';

interface Props extends Omit<AuthScreenProps, 'initialIntent'> {
  intent: AuthIntent;
  onDismiss: () => void;
}

/** The sign-in screen above whatever a guest was looking at. Another intent or pole brings a fresh one. */
export function AuthOverlayHost({ intent, ...screen }: Props) {
  return (
    <FullScreenLayer label="Connexion" onRequestClose={screen.onDismiss}>
      <AuthScreen key={`${intent}-${screen.initialPole ?? 'default'}`} initialIntent={intent} {...screen} />
    </FullScreenLayer>
  );
}
