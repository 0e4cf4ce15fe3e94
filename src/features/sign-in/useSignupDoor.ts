/*
 * Decides whether the sign-in screen stands at the login or the teaser, whether the sign-up is
 * open, and for whom. The administrator mode and the registration flag guard each way in, and
 * messages go to the login form through the setters passed in.
 */
import { useState } from 'react';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import type { AuthIntent } from '@/navigation/tabNavigation';
import type { LoginFormState, Newcomer } from './useLoginForm';

interface Door {
  /**
   * Independent of isOpen: openSignup gives the teaser with isOpen false while registration is
   * closed.
   */
  mode: 'login' | 'signupTeaser';
  isOpen: boolean;
  newcomer?: Newcomer;
}

const AT_LOGIN: Door = { mode: 'login', isOpen: false };

/**
 * Opens and closes the sign-up from the sign-in screen, as long as the operators keep registration
 * open.
 */
export function useSignupDoor(
  intent: AuthIntent,
  isAdminMode: boolean,
  { setMessage, clearErrors }: Pick<LoginFormState, 'setMessage' | 'clearErrors'>,
) {
  const { isEnabled, disabledCopy } = usePlatformFeatureFlags();
  const isRegistrationOpen = isEnabled('registration_open');
  const closedMessage = disabledCopy('registration_open').message;
  // The initial value counts on the first render only, so a later change of intent doesn't move
  // the door.
  const [door, setDoor] = useState<Door>(
    intent === 'signup' && isRegistrationOpen && !isAdminMode ? { mode: 'signupTeaser', isOpen: true } : AT_LOGIN,
  );

  const [wasRegistrationOpen, setWasRegistrationOpen] = useState(isRegistrationOpen);
  // Setting state during render makes React render again before any child sees the outdated door.
  // Storing the new flag first ends the loop after one pass. A closing shuts an open sign-up,
  // while a reopening leaves the door as it is.
  if (wasRegistrationOpen !== isRegistrationOpen) {
    setWasRegistrationOpen(isRegistrationOpen);
    if (!isRegistrationOpen) setDoor(AT_LOGIN);
  }

  function open(newcomer?: Newcomer): void {
    clearErrors();
    // The mode is kept, but newcomer is replaced even by undefined, so a plain opening forgets an
    // earlier one.
    setDoor(({ mode }) => ({ mode, isOpen: true, newcomer }));
  }

  return {
    ...door,
    isRegistrationOpen,
    openSignup(): void {
      if (isAdminMode) return;
      if (isRegistrationOpen) open();
      else setDoor({ mode: 'signupTeaser', isOpen: false });
    },
    openSignupFor(newcomer: Newcomer): void {
      if (isAdminMode) setMessage('Accès administrateur non autorisé pour ce compte.');
      else if (isRegistrationOpen) open(newcomer);
      else setMessage(closedMessage);
    },
    backToLogin(): void {
      clearErrors();
      setDoor(AT_LOGIN);
    },
  };
}
