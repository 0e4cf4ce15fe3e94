class FakeVideoFrames {
  /** The address of every still; without one, no video can be read. */
  picture: string | undefined = undefined;
  taken: [uri: string, atMilliseconds: number][] = [];

  reset(): void {
    Object.assign(this, new FakeVideoFrames());
  }
}

export const fakeVideoFrames = new FakeVideoFrames();

export async function getVideoFrame(uri: string, atMilliseconds: number): Promise<string> {
  fakeVideoFrames.taken.push([uri, atMilliseconds]);
  if (!fakeVideoFrames.picture) throw new Error('The video could not be read');
  return fakeVideoFrames.picture;
}
