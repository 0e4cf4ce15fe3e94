import { useMemo } from 'react';
import { getSessionProfile } from '../lines/lineGate';
import type { User } from '../records/user';
import { useAuth } from './useAuth';
import { useProductLine } from './useProductLine';

/** The profile as seen in the active line. It keeps its identity until one of the two changes. */
export function useSessionProfile(): User | undefined {
  const { profile } = useAuth();
  const { productLine } = useProductLine();
  return useMemo(() => profile && getSessionProfile(profile, productLine), [profile, productLine]);
}
