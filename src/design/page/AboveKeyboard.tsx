import { type PropsWithChildren, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getKeyboardTop, onKeyboardMove } from '@/platform/keyboard';
import { PassingNotices } from '../PassingNotices';
import { FieldScrollerContext } from './fieldScroller';

/** For bars, which give their room to the content while somebody types. */
export const useIsKeyboardShown = (): boolean =>
  useSyncExternalStore(onKeyboardMove, () => getKeyboardTop() !== undefined);

/**
 * Ends where the keyboard begins. Neither iOS nor edge-to-edge Android resizes a window for the keyboard, so each
 * window has one of these as its root: the application, `ModalWindow` and `FullScreenLayer`. Screens never need it.
 * It only works as a root, because it compares its own height with a position in the window.
 */
export function AboveKeyboard({ children }: PropsWithChildren) {
  const keyboardTop = useSyncExternalStore(onKeyboardMove, getKeyboardTop);
  const [height, setHeight] = useState(0);
  const { bottom } = useSafeAreaInsets();
  const paddingBottom = keyboardTop === undefined ? 0 : Math.max(height - keyboardTop, 0);
  return (
    <View
      testID="above-keyboard"
      onLayout={event => setHeight(event.nativeEvent.layout.height)}
      style={[styles.fill, { paddingBottom }]}
    >
      {/* Absolutely positioned children ignore the padding of their parent. */}
      <View style={styles.fill}>
        <PassingNotices bottom={bottom} />
        {/* A sheet is rendered inside a page, but doesn't have its scroller. */}
        <FieldScrollerContext value={undefined}>{children}</FieldScrollerContext>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
