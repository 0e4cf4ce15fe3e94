import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { CarouselPole } from '@/core/lines/carouselPoles';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { ClosablePage } from '@/design/ClosablePage';
import { KorvelText } from '@/design/KorvelText';
import { KorvelConfigNotice } from '@/features/configuration/KorvelConfigNotice';
import { type AuthIntent, useTabNavigation } from '@/navigation/tabNavigation';
import { AuthLink } from './components/AuthLink';
import { LoginForm } from './components/LoginForm';

export interface AuthScreenProps {
  initialIntent?: AuthIntent;
  initialPole?: CarouselPole;
  /** These two are a sign-up's presets. Signing in goes by the device's line, which is the one that the gate judges. */
  signupProductLine?: ProductLine;
  signupInitialRole?: UserRole;
  /** Without it, the way out leads to the home tab. */
  onDismiss?: () => void;
}

function SignupNotice({ onLogin }: { onLogin: () => void }) {
  return (
    <>
      <KorvelText variant="hero" accessibilityRole="header" style={styles.centred}>
        Créer un compte
      </KorvelText>
      <KorvelText muted style={styles.centred}>
        Cette version de Korvel ne permet pas encore de créer un compte.
      </KorvelText>
      <AuthLink leading="Déjà membre ?" label="Connexion" onPress={onLogin} />
    </>
  );
}

export function AuthScreen({ initialIntent = 'login', initialPole, onDismiss }: AuthScreenProps) {
  const { configured } = useAuth();
  const { setActiveTab } = useTabNavigation();
  const [mode, setMode] = useState(initialPole === 'admin' ? 'login' : initialIntent);
  return (
    <ClosablePage closeLabel="Retour à l'accueil" onClose={() => (onDismiss ? onDismiss() : setActiveTab('home'))}>
      {!configured && <KorvelConfigNotice blockingOnly />}
      {configured && mode === 'signup' && <SignupNotice onLogin={() => setMode('login')} />}
      {configured && mode === 'login' && <LoginForm initialPole={initialPole} onSignup={() => setMode('signup')} />}
    </ClosablePage>
  );
}

const styles = StyleSheet.create({ centred: { textAlign: 'center' } });
