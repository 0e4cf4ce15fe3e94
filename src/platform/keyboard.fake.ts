/*
 * Stands in for the keyboard with a position that a test sets by hand. The position is stored
 * before the listeners are told, so one that reads it back gets the new value.
 */
import { fakeEvent } from './fakeEvent';

const moves = fakeEvent<void>();
let top: number | undefined;

export const fakeKeyboard = {
  /** Without a position it hides. */
  moveTo(position?: number) {
    top = position;
    moves.send();
  },
  reset() {
    top = undefined;
    moves.reset();
  },
};

export const getKeyboardTop = (): number | undefined => top;

export const onKeyboardMove = (listener: () => void): (() => void) => moves.listen(listener);
