/** Runs a command's side effect: a failure is logged under `what`, and doesn't fail the command. */
export async function bestEffort(what: string, work: () => Promise<unknown>): Promise<void> {
  try {
    await work();
  } catch (failure) {
    console.warn(`${what}:`, failure);
  }
}
