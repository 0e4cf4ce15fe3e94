/** Says whether `work` went through; its failure is logged under `what`, and goes no further. */
export async function succeeds(what: string, work: () => Promise<unknown>): Promise<boolean> {
  try {
    await work();
    return true;
  } catch (failure) {
    console.warn(`${what}:`, failure);
    return false;
  }
}

/** For what only accompanies a command: its failure is logged under `what`, and the command stands. */
export async function bestEffort(what: string, work: () => Promise<unknown>): Promise<void> {
  await succeeds(what, work);
}
