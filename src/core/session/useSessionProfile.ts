import { useMemo } from 'react';
import type { User } from '../records/user';
import { getSessionProfile } from './lineGate';
import { useAuth } from './useAuth';
import { useProductLine } from './useProductLine';

/** The profile as seen in the active line. It keeps its identity until one of the two changes. */
export function useSessionProfile(): User | undefined {
  const { profile } = useAuth();
  const { productLine } = useProductLine();
  return useMemo(() => profile && getSessionProfile(profile, productLine), [profile, productLine]);
}
