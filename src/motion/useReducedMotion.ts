import { useEffect, useState } from 'react';
import { watchReducedMotion } from '@/platform/motionPreference';

/** False until the platform has answered. */
export function useReducedMotion(): boolean {
  const [reduced, setReduced] = useState(false);
  useEffect(() => watchReducedMotion(setReduced), []);
  return reduced;
}
