/** For what only accompanies a command: its failure is logged under `what`, and the command stands. */
export async function bestEffort(what: string, work: () => Promise<unknown>): Promise<void> {
  try {
    await work();
  } catch (failure) {
    console.warn(`${what}:`, failure);
  }
}
