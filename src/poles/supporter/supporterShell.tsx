/** The tabs of the supporters' pole, and the context with which anything inside its shell moves between them. */
import { createContext, type PropsWithChildren, useContext } from 'react';
import { useRequiredContext } from '@/core/useRequiredContext';
import { type MainTabKey, SUPPORTER_SHELL_TABS } from '@/navigation/mainTabs';

/** In the order of the bar. */
export const SUPPORTER_DOCK_TABS = SUPPORTER_SHELL_TABS;
export const isSupporterDockTab = (tab: MainTabKey): boolean => SUPPORTER_DOCK_TABS.includes(tab);

export interface SupporterShellValue {
  navigate: (tab: MainTabKey) => void;
  activeTab: MainTabKey;
}

const SupporterShellContext = createContext<SupporterShellValue | undefined>(undefined);

export const SupporterShellProvider = ({ value, children }: PropsWithChildren<{ value: SupporterShellValue }>) => (
  <SupporterShellContext value={value}>{children}</SupporterShellContext>
);
export const useSupporterShell = (): SupporterShellValue =>
  useRequiredContext(SupporterShellContext, 'useSupporterShell must be used within SupporterShellProvider');
export const useSupporterShellOptional = (): SupporterShellValue | undefined => useContext(SupporterShellContext);
