import { lateComponent } from '@/navigation/lateComponent';

const persistence = lateComponent<object>(async () => (await import('./BrainPersistence')).BrainPersistence);

/** Restores and saves what the recommendations have learnt about the signed-in user. */
export function KorvelBrainBridge() {
  const { Component } = persistence.useArrival(true);
  return Component ? <Component /> : null;
}
