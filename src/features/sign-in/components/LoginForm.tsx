import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import type { CarouselPole } from '@/core/lines/carouselPoles';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useUniverse } from '@/features/onboarding/useUniverse';
import { LOGIN_COPY } from '../loginRules';
import { useLoginForm } from '../useLoginForm';
import { AuthInput } from './AuthInput';
import { AuthLink } from './AuthLink';
import { ChosenUniverse } from './ChosenUniverse';

interface Props {
  initialPole?: CarouselPole;
  onSignup: () => void;
}

export function LoginForm({ initialPole, onSignup }: Props) {
  const { field, message, clearMessage, handleLogin, isSigningIn } = useLoginForm();
  const { current, enter } = useUniverse();
  const passwordInput = useRef<TextInput>(null);
  // It changes the wording and grants nothing.
  const [isAdminMode, setAdminMode] = useState(initialPole === 'admin');
  const pole = isAdminMode ? 'admin' : current;
  const copy = LOGIN_COPY[pole];

  function choose(chosen: CarouselPole) {
    clearMessage();
    setAdminMode(chosen === 'admin');
    enter(chosen).catch(console.warn);
  }

  return (
    <>
      <View style={styles.heading}>
        <KorvelText variant="eyebrow">{copy.kicker}</KorvelText>
        <KorvelText variant="hero" accessibilityRole="header">
          {copy.title}
        </KorvelText>
        <KorvelText muted>{copy.subtitle}</KorvelText>
      </View>
      <View>
        {message ? <KorvelErrorBanner message={message} onDismiss={clearMessage} /> : null}
        <ChosenUniverse pole={pole} disabled={isSigningIn} onChoose={choose} />
      </View>
      <AuthInput
        {...field('email')}
        label="Email"
        icon="mail"
        placeholder="vous@exemple.fr"
        inputMode="email"
        autoComplete="email"
        textContentType="username"
        enterKeyHint="next"
        blurOnSubmit={false}
        onSubmitEditing={() => passwordInput.current?.focus()}
      />
      <AuthInput
        {...field('password')}
        ref={passwordInput}
        label="Mot de passe"
        icon="lock"
        placeholder="••••••••"
        secureToggle
        autoComplete="current-password"
        textContentType="password"
        enterKeyHint="go"
        blurOnSubmit={false}
        onSubmitEditing={() => handleLogin()}
      />
      <KorvelButton label={copy.button} loading={isSigningIn} onPress={handleLogin} style={styles.submit} />
      {!isAdminMode && (
        <AuthLink leading="Nouveau sur Korvel ?" label="Créer un compte" disabled={isSigningIn} onPress={onSignup} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { gap: spacing.sm },
  submit: { minHeight: 52, marginTop: spacing.sm },
});
