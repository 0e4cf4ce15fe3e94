/**
 * For the surface whose long press opens a menu. Screen readers get it as an action; in a browser, the key for menus
 * and the right mouse button open it too. `label` says what it offers.
 */
export const menuTraits = (label: string, open: () => void) => ({
  onLongPress: open,
  accessibilityActions: [{ name: 'menu', label }],
  onAccessibilityAction: open,
  'aria-keyshortcuts': 'Shift+F10',
  onContextMenu(event: Pick<Event, 'defaultPrevented' | 'preventDefault'>) {
    if (event.defaultPrevented) return; // comes after a finger's long press
    event.preventDefault();
    open();
  },
});
