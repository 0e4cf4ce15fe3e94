import { type Context, useContext } from 'react';

/** Reads a context that has no usable default: outside its provider, it throws this message. */
export function useRequiredContext<Value>(context: Context<Value | undefined>, message: string): Value {
  const value = useContext(context);
  if (value === undefined) throw new Error(message);
  return value;
}
