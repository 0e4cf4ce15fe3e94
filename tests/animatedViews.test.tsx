/** @jest-environment jsdom */
import type { ReactNode } from 'react';
import type ReactNative from 'react-native';
import useAnimatedProps from '../scripts/pageViews/useAnimatedProps';

/**
 * `jest.requireActual` passes by any module mock, so the real React DOM and the web version of
 * `Animated` work together here.
 */
const { flushSync } = jest.requireActual('react-dom');
const { createRoot } = jest.requireActual('react-dom/client');
const Animated: typeof ReactNative.Animated = jest.requireActual('react-native-web/dist/exports/Animated').default;

function Box({ opacity, children }: { opacity: ReactNative.Animated.Value; children?: ReactNode }) {
  // The hook gives the style back as a list, merged below because a plain `div` takes a single
  // object.
  const [{ style }, ref] = useAnimatedProps({ style: { opacity } });
  return (
    <div ref={ref} style={Object.assign({}, ...style)}>
      {children}
    </div>
  );
}

/** Renders after its parent, which has read the value by then. */
function LastStep({ opacity }: { opacity: ReactNative.Animated.Value }) {
  // At this moment `Box` has rendered with 0.5 but the page isn't updated yet, so the hook must
  // still catch the change to 1.
  opacity.setValue(1);
  return null;
}

test('a page shows each step of an animation, also one that comes while React renders', () => {
  const opacity = new Animated.Value(0);
  const host = document.createElement('div');
  const root = createRoot(host);
  const shown = () => host.querySelector('div')?.style.opacity;

  flushSync(() => root.render(<Box opacity={opacity} />));
  // No render follows this call, so the hook itself must write 0.5 to the element.
  opacity.setValue(0.5);
  expect(shown()).toBe('0.5');
  flushSync(() =>
    root.render(
      <Box opacity={opacity}>
        <LastStep opacity={opacity} />
      </Box>,
    ),
  );
  expect(shown()).toBe('1');
});
