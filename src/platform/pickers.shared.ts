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
  /** Lets the person crop a picture or shorten a film first. */
  edit?: boolean;
  /** The frame of the crop, width to height. */
  aspect?: [number, number];
  /** The longest film that can be recorded. */
  maxSeconds?: number;
  frontCamera?: boolean;
}
