/** Dates, timestamps and the backend's sentinels are objects too, but class instances. */
function isPlainMap(value: unknown): value is object {
  if (typeof value !== 'object' || value === null) return false;
  const parent: unknown = Object.getPrototypeOf(value);
  return parent === null || Object.getPrototypeOf(parent) === null;
}

/**
 * A copy without undefined entries in its maps and lists. The client drops them from maps only, and
 * rejects them in lists.
 */
export function stripUndefinedDeep<Value>(value: Value): Value;
export function stripUndefinedDeep(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter(entry => entry !== undefined).map(stripUndefinedDeep);
  if (!isPlainMap(value)) return value;
  const present = Object.entries(value).filter(([, entry]) => entry !== undefined);
  return Object.fromEntries(present.map(([name, entry]) => [name, stripUndefinedDeep(entry)]));
}
