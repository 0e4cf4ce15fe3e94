// A browser has no place that scripts of the same page can't read, so it keeps no secret at all.
export async function setSecret(): Promise<void> {
  throw new Error('Ce navigateur ne garde aucun secret.');
}

export const getSecret = async (): Promise<string | undefined> => undefined;
export const removeSecret = async (): Promise<void> => undefined;
