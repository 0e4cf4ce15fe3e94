import { type Context, useContext } from 'react';

/** The value of a state holder that has no usable default: outside the holder it fails with this message. */
export function useRequiredContext<Value>(context: Context<Value | undefined>, message: string): Value {
  const value = useContext(context);
  if (value === undefined) throw new Error(message);
  return value;
}
