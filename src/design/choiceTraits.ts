import { Platform } from 'react-native';

export type ChoiceRole = 'radio' | 'checkbox' | 'switch' | 'tab';

/** In a browser the space bar presses buttons only, and scrolls the page from any other control. */
const onSpaceBar = (press: () => void) => ({
  onKeyDown(event: Pick<KeyboardEvent, 'key' | 'repeat' | 'preventDefault'>) {
    if (event.key !== ' ') return;
    event.preventDefault();
    if (!event.repeat) press();
  },
});

/** Props that make a pressable one of several choices, for touch, keyboards and screen readers. */
export const choiceTraits = (role: ChoiceRole, chosen: boolean, press: () => void) => ({
  accessibilityRole: role,
  ...(role === 'tab' ? { 'aria-selected': chosen } : { 'aria-checked': chosen }),
  onPress: () => press(),
  ...(Platform.OS === 'web' && onSpaceBar(press)),
});

/**
 * Marks the button that leads to the page on screen. Browsers allow `aria-selected` on tabs only;
 * phones have no `aria-current`.
 */
export const currentTraits = (isCurrent: boolean | undefined) =>
  Platform.OS === 'web' ? isCurrent && { 'aria-current': 'page' } : { 'aria-selected': isCurrent };
