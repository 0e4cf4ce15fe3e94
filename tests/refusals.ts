export const REFUSED = { code: 'permission-denied' };

/** Whether the access rules let a request through. Any other failure is thrown. */
export const isAllowed = (attempt: Promise<unknown>): Promise<boolean> =>
  attempt.then(
    () => true,
    failure => {
      if (failure.code !== REFUSED.code) throw failure;
      return false;
    },
  );

/** The names of the attempts that the access rules let through. */
export async function allowed(attempts: Record<string, () => Promise<unknown>>): Promise<string[]> {
  const names: string[] = [];
  for (const [name, attempt] of Object.entries(attempts)) if (await isAllowed(attempt())) names.push(name);
  return names;
}
