import { Keyboard, type KeyboardEvent, Platform } from 'react-native';

let top = Keyboard.metrics()?.screenY;
const listeners = new Set<() => void>();

function move(event: KeyboardEvent, to: number | undefined): void {
  if (to === top) return;
  top = to;
  Keyboard.scheduleLayoutAnimation(event);
  for (const listener of listeners) listener();
}

// Android only reports the keyboard once it has moved.
const isEarly = Platform.OS === 'ios';
Keyboard.addListener(isEarly ? 'keyboardWillShow' : 'keyboardDidShow', event =>
  move(event, event.endCoordinates.screenY),
);
Keyboard.addListener(isEarly ? 'keyboardWillHide' : 'keyboardDidHide', event => move(event, undefined));

/** Where the on-screen keyboard begins, in points from the top of the window. Undefined while it is hidden. */
export function getKeyboardTop(): number | undefined {
  // With "Prefer Cross-Fade Transitions", iOS reports 0 for a keyboard that covers nothing.
  return top || undefined;
}

export function onKeyboardMove(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
