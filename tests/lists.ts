import { act, screen } from '@testing-library/react-native';
import { type ScrollViewProps, VirtualizedList } from 'react-native';

/** Tests have no layout, so a `List` stops after its first rows. This gives each one a window with room for the rest. */
export async function renderAllRows(): Promise<void> {
  const layout = { x: 0, y: 0, width: 390, height: 800 };
  await act(async () => {
    for (const list of screen.UNSAFE_getAllByType(VirtualizedList)) {
      const scroller = list.find(
        ({ props }: { props: ScrollViewProps }) => props.onLayout && props.onContentSizeChange,
      );
      scroller.props.onLayout({ nativeEvent: { layout } });
      scroller.props.onContentSizeChange(layout.width, layout.height);
    }
  });
}
