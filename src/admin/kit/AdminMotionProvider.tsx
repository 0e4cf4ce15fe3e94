/*
 * Gives the console a motion state of its own, with the order of its sections filled in. The
 * provider opens a new KorvelMotionProvider, WithAdminOrder reads that state from inside it and
 * passes it on through a second context, and useAdminMotion reads the result.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import {
  KorvelMotionProvider,
  type MotionNavState,
  type NavDirection,
  useKorvelMotion,
} from '@/motion/KorvelMotionProvider';
import { ADMIN_MOTION_SECTION_ORDER } from './adminMotion';

export interface AdminMotionState extends Omit<MotionNavState, 'recordNav'> {
  recordNav: (from: string, to: string) => NavDirection;
}

const AdminMotionContext = createContext<AdminMotionState>({
  navDirection: 1,
  isPaneBusy: false,
  // Does nothing, so without a provider isPaneBusy stays false.
  setPaneBusy: () => undefined,
  recordNav: () => 1,
});

/** Outside the provider, nothing moves. */
export const useAdminMotion = (): AdminMotionState => useContext(AdminMotionContext);

/**
 * Has to be rendered inside the new KorvelMotionProvider, since the hook reads the nearest one
 * above.
 */
function WithAdminOrder({ children }: { children: ReactNode }) {
  const { navDirection, isPaneBusy, setPaneBusy, recordNav } = useKorvelMotion();
  // Memoised so that readers of the context aren't rendered again when none of the four values has
  // changed.
  const value = useMemo(
    () => ({
      navDirection,
      isPaneBusy,
      setPaneBusy,
      recordNav: (from: string, to: string) => recordNav(from, to, ADMIN_MOTION_SECTION_ORDER),
    }),
    [navDirection, isPaneBusy, setPaneBusy, recordNav],
  );
  return <AdminMotionContext value={value}>{children}</AdminMotionContext>;
}

/** The console's pane changes mark this provider's state busy, and not the application's. */
export const AdminMotionProvider = ({ children }: { children: ReactNode }) => (
  <KorvelMotionProvider>
    <WithAdminOrder>{children}</WithAdminOrder>
  </KorvelMotionProvider>
);
