/*
 * Mounts the welcome reveal while active and hands it onDone for its completion.
 */
import { LateSessionReveal } from '@/features/onboarding/LateSessionReveal';

export const AuthPostLoginReveal = ({ active, onDone }: { active: boolean; onDone: () => void }) =>
  active ? <LateSessionReveal tone="welcome" onComplete={onDone} /> : null;
