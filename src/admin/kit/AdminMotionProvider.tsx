import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  KorvelMotionProvider,
  type MotionNavState,
  type NavDirection,
  useKorvelMotion,
} from '@/motion/KorvelMotionProvider';
import { type AdminToast, AdminToastHost, type ShownToast } from './AdminToastHost';
import { ADMIN_MOTION_SECTION_ORDER } from './adminMotion';

export interface AdminMotionState extends Omit<MotionNavState, 'recordNav'> {
  recordNav: (from: string, to: string) => NavDirection;
  /** Replaces the toast that is shown. */
  showToast: (toast: AdminToast) => void;
}

const AdminMotionContext = createContext<AdminMotionState>({
  navDirection: 1,
  isPaneBusy: false,
  setPaneBusy: () => undefined,
  recordNav: () => 1,
  showToast: () => undefined,
});

/** Outside the provider, nothing moves and no toast is shown. */
export const useAdminMotion = (): AdminMotionState => useContext(AdminMotionContext);

function WithToasts({ children }: { children: ReactNode }) {
  const { navDirection, isPaneBusy, setPaneBusy, recordNav } = useKorvelMotion();
  const [toast, setToast] = useState<ShownToast>();
  const showToast = useCallback((next: AdminToast) => setToast(before => ({ ...next, id: (before?.id ?? 0) + 1 })), []);
  const value = useMemo(
    () => ({
      navDirection,
      isPaneBusy,
      setPaneBusy,
      recordNav: (from: string, to: string) => recordNav(from, to, ADMIN_MOTION_SECTION_ORDER),
      showToast,
    }),
    [navDirection, isPaneBusy, setPaneBusy, recordNav, showToast],
  );
  return (
    <AdminMotionContext value={value}>
      <View style={styles.fill}>
        {children}
        <AdminToastHost toast={toast} onDismiss={() => setToast(undefined)} />
      </View>
    </AdminMotionContext>
  );
}

/** The console's pane changes mark this provider's state busy, and not the application's. */
export const AdminMotionProvider = ({ children }: { children: ReactNode }) => (
  <KorvelMotionProvider>
    <WithToasts>{children}</WithToasts>
  </KorvelMotionProvider>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
