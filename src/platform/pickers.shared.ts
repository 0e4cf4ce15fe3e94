/** A file that the person chose, readable at its address while the application runs. */
export interface PickedFile {
  uri: string;
  /** As the picker names it. */
  mimeType?: string;
  name?: string;
}

export interface MediaOptions {
  kind: 'image' | 'video';
  /** From 0 to 1. */
  quality?: number;
  /** Lets the user crop a picture or trim a video first. */
  edit?: boolean;
  /** The frame of the crop, width to height. */
  aspect?: [number, number];
  /** The longest video that can be recorded. */
  maxSeconds?: number;
  frontCamera?: boolean;
}
