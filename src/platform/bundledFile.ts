/** What `require('./clip.wav')` gives: the id of an asset on phones, its address in a browser. */
export type BundledFile = number | string;

/** The address at which a bundled file can be read like any other of the device. */
export async function getBundledFile(file: BundledFile): Promise<string | undefined> {
  const { Asset } = await import('expo-asset');
  const { localUri } = await Asset.fromModule(file).downloadAsync();
  return localUri ?? undefined;
}
