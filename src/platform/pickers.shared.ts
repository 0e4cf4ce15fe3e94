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
  /** A longer video is refused. */
  maxSeconds?: number;
  frontCamera?: boolean;
}

/** In pixels: what a full screen shows of a photo, and a paper that can still be read. */
const LONGEST_SIDE = 2000;
/** Of a face or a crest, which is never shown large. */
const LONGEST_SIDE_OF_SQUARE = 1000;

/** How much smaller a picture becomes before it is sent; never larger than it is. */
export const scaleFor = (width: number, height: number): number =>
  Math.min(1, (width === height ? LONGEST_SIDE_OF_SQUARE : LONGEST_SIDE) / Math.max(width, height));

export const unreadablePicture = () =>
  new Error('Cette image ne peut pas être lue. Choisissez une photo au format JPEG ou PNG.');
export const unplayableVideo = () =>
  new Error('Ce fichier ne peut pas être lu comme une vidéo. Choisissez une vidéo au format MP4.');

/** Fails for a video that is longer than allowed; the last second counts in full. */
export function checkDuration(seconds: number, maxSeconds = Number.POSITIVE_INFINITY): void {
  if (Math.floor(seconds) > maxSeconds)
    throw new Error(
      `Cette vidéo dure ${Math.floor(seconds)} secondes : ${maxSeconds} au plus. Raccourcissez-la d’abord.`,
    );
}
