import { type ComponentType, createElement } from 'react';
import type { ProductLine } from '@/core/lines/productLines';
import { useProductLine } from '@/core/session/useProductLine';
import { PoleHelpChatbot } from '@/features/assistants/PoleHelpChatbot';
import { KorvelBrainBridge } from '@/features/home/KorvelBrainBridge';
import { KorvelNotificationBridge } from '@/features/messages/KorvelNotificationBridge';
import { TabbedShellFrame } from '@/features/panes/ShellFrame';
import { type MainTabKey, SUPPORTER_SHELL_TABS } from '@/navigation/mainTabs';

interface Props {
  /** Passed in by the root, the only place that knows every pole's screens. */
  resolveScreen: (tab: MainTabKey, role: 'supporter', line: ProductLine) => ComponentType;
}

/** A visiting parent sees the same screens as a supporter. */
export function SupporterAppShell({ resolveScreen }: Props) {
  const { productLine } = useProductLine();
  return (
    <TabbedShellFrame
      tabs={SUPPORTER_SHELL_TABS}
      screenOf={tab => createElement(resolveScreen(tab, 'supporter', productLine))}
    >
      <KorvelBrainBridge />
      <KorvelNotificationBridge />
      <PoleHelpChatbot />
    </TabbedShellFrame>
  );
}
