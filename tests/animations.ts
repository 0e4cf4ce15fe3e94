import { act, screen } from '@testing-library/react-native';
import { StyleSheet, type ViewStyle } from 'react-native';
import { fakeAnimations } from '@/platform/animation.fake';
import { resetDevice } from '@/platform/fakes';

/** For the tests of a file: nothing moves or reports by itself, and time passes only by `advance`. */
export function withHeldAnimations(): void {
  beforeEach(() => {
    jest.useFakeTimers();
    resetDevice();
    fakeAnimations.holding = true;
  });
  afterEach(() => jest.useRealTimers());
}

export const advance = (ms: number): void => act(() => void jest.advanceTimersByTime(ms));

/** The style of the nearest view around a text that has an opacity, hidden or not. */
export function lookAround(text: string): ViewStyle {
  for (let view = screen.getByText(text, { includeHiddenElements: true }).parent; view; view = view.parent) {
    const style: ViewStyle | undefined = StyleSheet.flatten(view.props.style);
    if (typeof view.type === 'string' && style?.opacity !== undefined) return style;
  }
  throw new Error(`Nothing around "${text}" has an opacity`);
}
