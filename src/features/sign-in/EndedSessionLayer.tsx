/*
 * Lays a sign-in form over the current screen and swaps it for the password reset screen on
 * demand. The form state comes from useLoginForm, and the password form and the Google button both
 * report their messages through it. The success callbacks do nothing here, so taking the layer
 * away is up to whatever renders it.
 */
import { useState } from 'react';
import { useAuth } from '@/core/session/useAuth';
import { FullScreenLayer } from '@/design/FullScreenLayer';
import { AuthExperienceShell } from '@/kits/auth/AuthExperienceShell';
import { AuthLink } from '@/kits/auth/AuthLink';
import { GoogleEntry } from './components/GoogleEntry';
import { LoginForm } from './components/LoginForm';
import { ForgotPasswordScreen } from './ForgotPasswordScreen';
import { isGoogleAuthConfigured } from './google/googleOAuth';
import { useLoginForm } from './useLoginForm';

const COPY = {
  kicker: 'SESSION EXPIRÉE',
  title: 'Reconnectez-vous',
  subtitle: 'Votre session a pris fin. Vous retrouverez votre écran et ce que vous y avez saisi.',
  button: 'Reprendre',
};

/**
 * Also answers the layer's close request, so that asking to close it leaves it open.
 */
const stay = () => undefined;

/** Above the screen of somebody whose session the server has ended, until they are signed in again or leave. */
export function EndedSessionLayer() {
  const { profile, signOut } = useAuth();
  // Called above the switch between the two screens, so what was typed survives a detour through
  // the password reset, which in turn starts from form.email. Without a profile the address is
  // undefined.
  const form = useLoginForm(stay, stay, profile?.email);
  const [hasForgotten, setForgotten] = useState(false);
  return (
    <FullScreenLayer label="Session expirée" onRequestClose={stay}>
      {hasForgotten ? (
        <ForgotPasswordScreen initialEmail={form.email} onBack={() => setForgotten(false)} />
      ) : (
        <AuthExperienceShell brandCopy={false}>
          <LoginForm form={form} copy={COPY} onForgotPassword={() => setForgotten(true)}>
            {isGoogleAuthConfigured() && (
              <GoogleEntry
                disabled={form.isSigningIn}
                onSuccess={stay}
                onNeedsProfile={() => form.setMessage('Ce compte Google n’est pas celui de votre session.')}
                onError={form.setMessage}
              />
            )}
            <AuthLink
              label="Me déconnecter"
              align="center"
              disabled={form.isSigningIn}
              onPress={() => void signOut()}
            />
          </LoginForm>
        </AuthExperienceShell>
      )}
    </FullScreenLayer>
  );
}
