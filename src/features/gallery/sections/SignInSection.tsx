/*
 * Gathers the sign-in kit: hero, progress, inputs, buttons, links, errors, quick login controls
 * and the success moment. The two input components are rendered through one loop with identical
 * props, which lets their looks be compared line by line. The remember and biometric choices are
 * the only state; they flow into the row as props and come back through its change callbacks.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AuthBiometricButton } from '@/features/sign-in/quickLogin/AuthBiometricButton';
import { AuthRememberRow } from '@/features/sign-in/quickLogin/AuthRememberRow';
import { AuthButton } from '@/kits/auth/AuthButton';
import { AuthError } from '@/kits/auth/AuthError';
import { AuthHero } from '@/kits/auth/AuthHero';
import { AuthInput } from '@/kits/auth/AuthInput';
import { AuthLink } from '@/kits/auth/AuthLink';
import { AuthPrimaryButton } from '@/kits/auth/AuthPrimaryButton';
import { AuthProgress } from '@/kits/auth/AuthProgress';
import { AuthSuccessMoment } from '@/kits/auth/AuthSuccessMoment';
import { AuthTextField } from '@/kits/auth/AuthTextField';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

export function SignInSection() {
  // Starts on while the biometric choice starts off, so the row first shows one of each.
  const [rememberMe, setRememberMe] = useState(true);
  // Kept apart from the remember choice: changing one here does not touch the other.
  const [biometricEnabled, setBiometricEnabled] = useState(false);
  // Shorthand properties turn each component into a pair of name and component, and the name
  // serves as the key and the specimen's title. The loop variable Field must keep its capital,
  // because JSX treats a lower-case tag as a built-in element. Since the props are shared, both
  // components have to accept them all: a plain field, a password field with a toggle and an
  // error, and a read-only one holding a long value.
  return (
    <>
      <Specimen name="AuthHero, AuthProgress">
        <AuthHero />
        <AuthProgress stepIndex={2} stepTotal={6} />
      </Specimen>
      {Object.entries({ AuthInput, AuthTextField }).map(([name, Field]) => (
        <Specimen key={name} name={name}>
          <View>
            <Field label="Ville" icon="location" placeholder="Ex. Paris, Lyon…" />
            <Field label="Mot de passe" icon="lock" secureToggle error="Mot de passe requis" />
            <Field label="Club" value={LONG_NAME} editable={false} />
          </View>
        </Specimen>
      ))}
      <Specimen name="AuthButton, AuthLink">
        {(['primary', 'secondary', 'ghost'] as const).map(variant => (
          <AuthButton key={variant} variant={variant} label="Continuer" onPress={nothing} />
        ))}
        <AuthButton label="Envoi" loading onPress={nothing} />
        <AuthLink leading="Déjà membre ?" label="Connexion" align="center" onPress={nothing} />
      </Specimen>
      <Specimen name="AuthPrimaryButton">
        <AuthPrimaryButton label="Lier Google" onPress={nothing} />
        <AuthPrimaryButton label="Lier Google" variant="solid" onPress={nothing} />
      </Specimen>
      <Specimen name="AuthError, AuthBiometricButton, AuthRememberRow">
        <View>
          <AuthError message={LONG_NAME} onDismiss={nothing} />
          <AuthBiometricButton email="karim@korvel.test" biometricLabel="Reconnaissance faciale" onPress={nothing} />
          <AuthRememberRow
            rememberMe={rememberMe}
            onRememberMeChange={setRememberMe}
            biometricEnabled={biometricEnabled}
            onBiometricChange={setBiometricEnabled}
            biometricLabel="Reconnaissance faciale"
            biometricAvailable
          />
        </View>
      </Specimen>
      <Specimen name="AuthSuccessMoment" height={440}>
        <AuthSuccessMoment displayName="Karim" subtitle={LONG_NAME} ctaLabel="Commencer" onCta={nothing} />
      </Specimen>
    </>
  );
}
