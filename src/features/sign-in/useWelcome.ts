import { useState } from 'react';
import { bestEffort } from '@/core/bestEffort';
import { useAuth } from '@/core/session/useAuth';
import { useOnce } from '@/core/useOnce';
import { prefetchSpacePicker, useLaunchIntro } from '@/features/onboarding/LaunchIntroProvider';
import { useTabNavigation } from '@/navigation/tabNavigation';

/**
 * The steps after a successful sign-in: the reveal, then the profile, the universes and the home
 * tab.
 */
export function useWelcome(onEnd?: () => void) {
  const { refreshProfile } = useAuth();
  const { openSpacePicker } = useLaunchIntro();
  const { setActiveTab } = useTabNavigation();
  const [step, setStep] = useState<'revealing' | 'entering' | 'ended'>();

  const [finishSignIn] = useOnce(async () => {
    setStep('entering');
    await bestEffort('[sign-in] reading the profile', async () => {
      await refreshProfile();
      openSpacePicker();
      setActiveTab('home');
    });
    setStep('ended');
    onEnd?.();
  });

  return {
    step,
    /** The command that signed in and the profile's arrival both ask for it, in either order. */
    startReveal() {
      void prefetchSpacePicker();
      setStep(before => (before === 'entering' ? before : 'revealing'));
    },
    finishSignIn,
  };
}
