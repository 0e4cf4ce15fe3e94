/*
 * Offers the Google button when this build is configured for it, and holds the state that the
 * button and the link sheet need. Most outcomes pass straight to the parent; a request for a
 * password is kept here and opens the sheet. The sheet's code is loaded separately, and the
 * request is set once that code is there.
 */
import { useState } from 'react';
import type { OAuthProviderName } from '@/core/auth/accountState';
import { type AuthLinkPasswordRequiredError, mapAuthError } from '@/core/auth/authErrors';
import { lateComponent } from '@/navigation/lateComponent';
import { GoogleSignInButton } from './GoogleSignInButton';
import { getGoogleAuthRequestConfig } from './googleOAuth';
import type { GoogleOutcomes } from './googleSignIn';

const linkModal = lateComponent(async () => (await import('./AuthOAuthLinkModal')).AuthOAuthLinkModal);

interface Props extends Omit<GoogleOutcomes, 'onLinkPasswordRequired'> {
  /** While the parent's own sign-in runs. */
  disabled?: boolean;
  /** Only Google has a button. */
  providers?: readonly OAuthProviderName[];
}

/**
 * The sign-in methods besides the password, and the sheet that links one of them to an account that
 * has a password.
 */
export function AuthSocialButtons({ disabled, providers = ['google'], onSuccess, onNeedsProfile, onError }: Props) {
  // Kept here because the button is controlled: it reports the start and end of an attempt and
  // reads the result back as a prop.
  const [isBusy, setBusy] = useState(false);
  const [linkRequest, setLinkRequest] = useState<AuthLinkPasswordRequiredError>();
  const { Component: LinkModal } = linkModal.useArrival(false);
  const config = getGoogleAuthRequestConfig();

  async function askForPassword(request: AuthLinkPasswordRequiredError): Promise<void> {
    // Without the sheet's code a stored request would show nothing, so a failed load is told as a
    // network error. The sign-in awaits this function, which keeps the button busy meanwhile.
    if (await linkModal.fetch()) setLinkRequest(request);
    else onError(mapAuthError('auth/network-request-failed'));
  }

  return (
    <>
      {config && providers.includes('google') ? (
        <GoogleSignInButton
          config={config}
          disabled={disabled}
          busy={isBusy}
          onBusyChange={setBusy}
          onSuccess={onSuccess}
          onNeedsProfile={onNeedsProfile}
          onError={onError}
          onLinkPasswordRequired={askForPassword}
        />
      ) : null}
      {LinkModal ? (
        <LinkModal
          request={linkRequest}
          onClose={() => setLinkRequest(undefined)}
          onSuccess={() => {
            // Closes the sheet before the parent reacts; returning the promise lets the sheet's
            // handler wait for the parent.
            setLinkRequest(undefined);
            return onSuccess();
          }}
          onError={onError}
        />
      ) : null}
    </>
  );
}
