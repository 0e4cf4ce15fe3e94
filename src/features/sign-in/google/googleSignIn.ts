/** All that follows a press of Google's button. It is fetched while the button is shown. */
import { AuthLinkPasswordRequiredError, AuthNeedsProfileError, getAuthErrorMessage } from '@/core/auth/authErrors';
import { loadAuthService } from '@/core/auth/loadAuthService';
import type { GoogleAuthRequestConfig } from './googleOAuth';
import { type GoogleRequest, prepareGoogleRequest, promptGoogle, resolveGoogleIdToken } from './googleRequest';

export interface SocialProfile {
  email: string;
  displayName?: string;
}

/**
 * An attempt reports its end through these callbacks. Those that may return a promise are awaited,
 * so the attempt lasts until the parent has finished.
 */
export interface GoogleOutcomes {
  onSuccess: () => void | Promise<void>;
  /** The account is signed in, and has no record yet. */
  onNeedsProfile: (profile: SocialProfile) => void;
  onLinkPasswordRequired: (request: AuthLinkPasswordRequiredError) => void | Promise<void>;
  onError: (text: string) => void;
}

const UNAVAILABLE = 'La connexion Google est indisponible pour le moment. Connectez-vous avec votre email.';
const NO_TOKEN = 'La connexion Google n’a pas abouti. Réessayez, ou connectez-vous avec votre email.';

/**
 * Turns the text built by promptGoogle, "error : description", into a message for the user. Text
 * that matches no rule passes unchanged, which is how the message about a mismatched answer gets
 * through.
 */
function explainPromptError(message: string): string {
  // Tested before the refusal, because "access_denied : URI" matches both and concerns the
  // address.
  if (/redirect|uri/i.test(message)) {
    console.warn('[google] address refused: check EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID, then build again.');
    return UNAVAILABLE;
  }
  if (/access_denied/i.test(message)) return 'Connexion Google refusée.';
  if (/unknown reason|authorization attempt/i.test(message)) {
    console.warn('[google] broken off: the OAuth client must be of type iOS, for this application’s identifier.');
    return UNAVAILABLE;
  }
  // An error parameter that is present but empty arrives as an empty string and is told as a
  // cancellation.
  return message || 'Connexion Google annulée.';
}

/**
 * Goes from the page to the ID token to the auth service, and stops at the first step that yields
 * nothing.
 */
async function signInWithGoogle(request: GoogleRequest, outcomes: GoogleOutcomes): Promise<void> {
  try {
    const result = await promptGoogle(request);
    if (result.type === 'dismiss') return;
    if (result.type === 'error') return outcomes.onError(explainPromptError(result.message));
    const token = await resolveGoogleIdToken(result, request);
    if (!token) return outcomes.onError(NO_TOKEN);
    await (await loadAuthService()).signInWithGoogleIdToken(token);
    // Inside the try, so a rejection by the parent's handler is reported through onError.
    await outcomes.onSuccess();
  } catch (failure) {
    // These two errors carry data for a next step, a sign-up or a link, so they must be told apart
    // before the general message.
    if (failure instanceof AuthNeedsProfileError)
      outcomes.onNeedsProfile({ email: failure.email, displayName: failure.displayName });
    else if (failure instanceof AuthLinkPasswordRequiredError) await outcomes.onLinkPasswordRequired(failure);
    else outcomes.onError(getAuthErrorMessage(failure));
  }
}

/** Never rejects: it calls one of the outcomes, unless the user closed the page. */
export type GoogleAttempt = (outcomes: GoogleOutcomes) => Promise<void>;

/**
 * Does the asynchronous work before the press. The returned function is bound to one request, so
 * call it once and prepare another for the next attempt.
 */
export async function prepareGoogleAttempt(config: GoogleAuthRequestConfig): Promise<GoogleAttempt> {
  const request = await prepareGoogleRequest(config);
  return outcomes => signInWithGoogle(request, outcomes);
}
