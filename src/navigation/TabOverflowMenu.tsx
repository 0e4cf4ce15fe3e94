import { type ReactNode, startTransition, useState } from 'react';
import { useOnce } from '@/core/useOnce';
import { showMessage } from '@/platform/dialog';
import { FETCH_FAILED } from './FetchFailedScreen';
import { lateComponent } from './lateComponent';
import type { MainTabKey } from './mainTabs';
import type { TabOverflowSheetProps } from './TabOverflowSheet';

const overflowSheet = lateComponent(async () => (await import('./TabOverflowSheet')).TabOverflowSheet);

interface Props extends Omit<TabOverflowSheetProps, 'visible' | 'onClose'> {
  renderButton: (open: () => void) => ReactNode;
}

/**
 * The menu button with its sheet. Separate from the bar, so that opening the sheet doesn't
 * re-render every tab.
 */
export function TabOverflowMenu({ renderButton, ...sheet }: Props) {
  const { activeTab } = sheet;
  const { Component: TabOverflowSheet } = overflowSheet.useArrival(true);

  // The sheet belongs to the tab over which it was opened, and closes when a link or a notification leads elsewhere.
  const [openOver, setOpenOver] = useState<MainTabKey>();
  if (openOver && openOver !== activeTab) setOpenOver(undefined);
  const close = () => setOpenOver(undefined);

  const [awaitSheet] = useOnce(async () => {
    if (await overflowSheet.fetch()) return;
    close();
    await showMessage(FETCH_FAILED.title, FETCH_FAILED.message);
  });
  function open() {
    startTransition(() => setOpenOver(activeTab)); // a transition, so that rendering it doesn't block frames
    if (!TabOverflowSheet) void awaitSheet();
  }

  return (
    <>
      {renderButton(open)}
      {TabOverflowSheet && <TabOverflowSheet {...sheet} visible={openOver === activeTab} onClose={close} />}
    </>
  );
}
