/*
 * Checks that a callback wrapped by `useWhileOnScreen` runs only while its screen is mounted and
 * shown.
 */
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { OnScreenContext } from './useIsOnScreen';
import { useWhileOnScreen } from './useWhileOnScreen';

test('what follows a wait is dropped behind another tab and after the screen has gone', () => {
  let isShown = true;
  const wrapper = ({ children }: PropsWithChildren) => <OnScreenContext value={isShown}>{children}</OnScreenContext>;
  const openChat = jest.fn();
  const { result, rerender, unmount } = renderHook(() => useWhileOnScreen(openChat), { wrapper });
  // Kept from the first render, as code after an `await` would keep it; it must still follow later
  // changes of visibility.
  const later = result.current;
  isShown = false;
  rerender({});
  later('left');
  isShown = true;
  rerender({});
  later('back');
  unmount();
  later('gone');
  expect(openChat.mock.calls).toEqual([['back']]);
});
