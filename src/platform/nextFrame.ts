/** A phone draws on another thread, so there is nothing to wait for. */
export const nextFrame = async (): Promise<void> => {};
