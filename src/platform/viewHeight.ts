import type { ViewProps } from 'react-native';

/** The properties with which a view reports its height, at first and whenever it changes. */
export const useHeight = (note: (height: number) => void, onLayout?: ViewProps['onLayout']): ViewProps => ({
  onLayout(event) {
    note(event.nativeEvent.layout.height);
    onLayout?.(event);
  },
});
