/** Called when what the recommendations know of a person has changed. It saves nothing yet. */
export async function flushBrainState(_uid: string): Promise<void> {}
