/*
 * Holds the choices to remember an account and to sign in by biometrics, and carries them between
 * the screen and the device. Each use of the hook makes its own store, fills it from the device
 * after mounting and subscribes the component to it. Switching a choice on changes only that
 * store, and the writes wait for persistAfterLogin. Switching one off updates the store first and
 * then deletes what the device kept.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { bestEffort } from '@/core/bestEffort';
import { createStore, patchStore } from '@/core/store';
import { ANY_BIOMETRIC, getBiometricCapability } from './biometricCapability';
import {
  clearAllSavedAuth,
  isBiometricLoginEnabled,
  loadRememberedEmail,
  loadVaultCredentials,
  saveRememberedEmail,
  saveVaultCredentials,
  setBiometricLoginEnabled,
} from './savedAuth';

interface QuickLoginState {
  rememberMe: boolean;
  biometricEnabled: boolean;
  biometricLabel: string;
  biometricAvailable: boolean;
  /**
   * Stays false between switching biometrics on and the next successful sign-in, when the wish
   * exists but may have no vault behind it.
   */
  canQuickLogin: boolean;
  /** The device has answered, or failed to. */
  hydrated: boolean;
  savedEmail: string | undefined;
}

const NO_QUICK_LOGIN = { biometricEnabled: false, canQuickLogin: false };

/** No command rejects: a failed write is logged, and the user goes on. */
function createQuickLogin() {
  const state = createStore<QuickLoginState>({
    ...NO_QUICK_LOGIN,
    rememberMe: true,
    biometricLabel: ANY_BIOMETRIC,
    biometricAvailable: false,
    hydrated: false,
    savedEmail: undefined,
  });
  const hold = (changes: Partial<QuickLoginState>) => patchStore(state, changes);

  async function refreshQuickLoginState(): Promise<void> {
    await bestEffort('[sign-in] reading what the device remembers', async () => {
      // If one read rejects, the whole group does, so hold is skipped and the earlier values stay.
      const [savedEmail, biometricEnabled, { available, enrolled, label }] = await Promise.all([
        loadRememberedEmail(),
        isBiometricLoginEnabled(),
        getBiometricCapability(),
      ]);
      hold({
        savedEmail,
        rememberMe: savedEmail !== undefined,
        biometricEnabled,
        biometricLabel: label,
        biometricAvailable: available && enrolled,
        canQuickLogin: biometricEnabled && enrolled,
      });
    });
    // Placed after the guarded read, so a failed read ends the waiting too.
    hold({ hydrated: true });
  }

  /** Switched on, it stores nothing until a password has proved right. */
  async function setRememberMe(on: boolean): Promise<void> {
    if (on) return hold({ rememberMe: true });
    // The store changes before the device is asked, so the button goes at once, however the
    // deletion ends.
    hold({ ...NO_QUICK_LOGIN, rememberMe: false, savedEmail: undefined });
    await bestEffort('[sign-in] forgetting the account', clearAllSavedAuth);
  }

  async function setBiometricEnabled(on: boolean): Promise<void> {
    if (on) return hold({ rememberMe: true, biometricEnabled: true });
    hold(NO_QUICK_LOGIN);
    await bestEffort('[sign-in] switching the quick sign-in off', () => setBiometricLoginEnabled(false));
  }

  async function persistAfterLogin(email: string, password: string): Promise<void> {
    // Both choices are read before the first await, so a press during the writes doesn't alter
    // what this call stores.
    const { rememberMe, biometricEnabled } = state.get();
    // Declining to be remembered also deletes what an earlier sign-in left on the device.
    if (!rememberMe) return setRememberMe(false);
    try {
      await saveRememberedEmail(email);
      hold({ savedEmail: email.trim() });
      if (biometricEnabled) {
        await saveVaultCredentials({ email, password });
        // If this write fails, the catch leads on to the switch-off below, which deletes the vault
        // that was just written.
        await setBiometricLoginEnabled(true);
        // Returning here skips that switch-off, which would otherwise undo a successful save.
        return hold({ canQuickLogin: true });
      }
    } catch (failure) {
      console.warn('[sign-in] remembering the account:', failure);
    }
    // Also after a failure: an older vault would open another account than the one that the button names.
    await setBiometricEnabled(false);
  }

  // The label is read at the moment of the call, so the prompt names the kind that was found, as
  // in "Connexion avec Empreinte digitale".
  const performBiometricLogin = () => loadVaultCredentials(`Connexion avec ${state.get().biometricLabel}`);

  return {
    state,
    commands: { refreshQuickLoginState, setRememberMe, setBiometricEnabled, persistAfterLogin, performBiometricLogin },
  };
}

export type AuthQuickLogin = QuickLoginState & ReturnType<typeof createQuickLogin>['commands'];

export function useAuthQuickLogin(): AuthQuickLogin {
  // The factory is passed uncalled, so React keeps its first result. The commands keep their
  // identity, and the effect below doesn't run again on each render.
  const [{ state, commands }] = useState(createQuickLogin);
  useEffect(() => void commands.refreshQuickLoginState(), [commands]);
  return { ...useSyncExternalStore(state.subscribe, state.get), ...commands };
}
