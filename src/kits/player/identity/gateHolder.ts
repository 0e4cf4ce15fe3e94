/**
 * A store, outside React, for one player's gate answer, kept in sync with the device and the
 * profile.
 */
import { latest } from '@/core/latest';
import type { User } from '@/core/records/user';
import { createStore, keptIfSame, patchStore } from '@/core/store';
import { dayKey } from '@/core/time';
import type { JoueurGate } from '@/design/joueurSession';
import { type GateCorrections, gateCorrections, msUntilRecheck } from './gateRules';
import { hydrateJoueurGate, readJoueurGate, writeJoueurGate } from './joueurGateStorage';

export interface HeldGate {
  ready: boolean;
  gate: JoueurGate | undefined;
  /** Ages are recomputed when the day changes. */
  day: string;
}

export function createGateHolder(uid: string) {
  const state = createStore<HeldGate>({ ready: false, gate: undefined, day: dayKey() });
  const start = latest();
  let followed: User | undefined;
  let lastSent: string | undefined;

  function hold(gate: JoueurGate | undefined): void {
    patchStore(state, { ready: true, gate: keptIfSame(state.get().gate, gate), day: dayKey() });
  }

  /** Once a day: on a birthday, two phones in different time zones would correct each other without end. */
  async function send(patch: NonNullable<GateCorrections['forProfile']>): Promise<void> {
    const sending = JSON.stringify([dayKey(), patch]);
    if (sending === lastSent) return;
    lastSent = sending;
    try {
      // Needed about once a year, so it is imported lazily.
      const { profileService } = await import('@/core/accounts/profileService');
      await profileService.updateProfile(uid, patch);
    } catch {
      lastSent = undefined; // the next check tries again
    }
  }

  async function synchronise(isNewest: () => boolean): Promise<void> {
    if (!followed) return;
    const { forDevice, forProfile } = gateCorrections(followed, state.get().gate);
    if (forDevice) {
      const written = await writeJoueurGate(uid, forDevice).catch(() => undefined);
      if (!written || !isNewest()) return;
      hold(written);
    }
    if (forProfile) await send(forProfile);
  }

  /**
   * Resolves once the device's copy is read, without waiting for the corrections, which need the
   * network.
   */
  async function refreshGate(): Promise<void> {
    const isNewest = start();
    const stored = await readJoueurGate(uid);
    if (!isNewest()) return;
    hold(stored);
    void synchronise(isNewest);
  }

  function completeGate(gate: JoueurGate): void {
    hold(hydrateJoueurGate(gate));
    void synchronise(start());
  }

  /**
   * Checks the gate against this profile now and periodically, until the returned function is
   * called.
   */
  function follow(user: User): () => void {
    let timer: ReturnType<typeof setTimeout>;
    const check = () => {
      timer = setTimeout(check, msUntilRecheck());
      void refreshGate();
    };
    followed = user;
    check();
    return () => {
      followed = undefined;
      clearTimeout(timer);
      start(); // drops the results still in flight
    };
  }

  return { state, follow, refreshGate, completeGate };
}
