import { createElement } from 'react';
import { useProductLine } from '@/core/session/useProductLine';
import { TabbedShellFrame } from '@/features/panes/ShellFrame';
import { resolveMainTabScreen } from '@/features/tabs/resolveMainTabScreen';
import { SUPPORTER_SHELL_TABS } from '@/navigation/mainTabs';

/** A visiting parent sees the same screens as a supporter. */
export function SupporterAppShell() {
  const { productLine } = useProductLine();
  return (
    <TabbedShellFrame
      tabs={SUPPORTER_SHELL_TABS}
      screenOf={tab => createElement(resolveMainTabScreen(tab, 'supporter', productLine))}
    />
  );
}
