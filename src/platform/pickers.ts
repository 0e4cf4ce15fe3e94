import type { ImagePickerAsset, ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';
import { type Permission, permissionOf } from './permission';
import { checkDuration, type MediaOptions, type PickedFile, scaleFor } from './pickers.shared';

export type { MediaOptions, PickedFile } from './pickers.shared';

const load = () => import('expo-image-picker');

export const askForCamera = async (): Promise<Permission> =>
  permissionOf(await (await load()).requestCameraPermissionsAsync());

export const askForMediaLibrary = async (): Promise<Permission> =>
  permissionOf(await (await load()).requestMediaLibraryPermissionsAsync());

const nativeOptions = ({ kind, quality, edit, aspect, maxSeconds }: MediaOptions): ImagePickerOptions => ({
  mediaTypes: kind === 'image' ? 'images' : 'videos',
  quality,
  allowsEditing: edit ?? aspect !== undefined,
  aspect,
  videoMaxDuration: maxSeconds,
  exif: false,
});

/** The system's own pictures can have 50 million pixels; its `quality` leaves them their size. */
async function scaleDown({ uri, width, height }: ImagePickerAsset, compress?: number): Promise<string> {
  const scale = scaleFor(width, height);
  if (scale === 1) return uri;
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const context = ImageManipulator.manipulate(uri).resize({ width: Math.round(width * scale) });
  const image = await context.renderAsync();
  try {
    return (await image.saveAsync({ format: SaveFormat.JPEG, compress })).uri;
  } finally {
    // Bitmaps are native memory, which the garbage collector would free too late.
    image.release();
    context.release();
  }
}

async function firstOf(
  { assets }: ImagePickerResult,
  { kind, quality, maxSeconds }: MediaOptions,
): Promise<PickedFile | undefined> {
  const first = assets?.[0];
  if (!first) return undefined;
  if (kind === 'video') checkDuration((first.duration ?? 0) / 1000, maxSeconds);
  const uri = kind === 'image' ? await scaleDown(first, quality) : first.uri;
  return { uri, mimeType: uri === first.uri ? first.mimeType : 'image/jpeg', name: first.fileName ?? undefined };
}

/** One picture or video from the library, or undefined when the user cancels. Fails in French for one that can't be used. */
export const pickMedia = async (options: MediaOptions): Promise<PickedFile | undefined> =>
  firstOf(await (await load()).launchImageLibraryAsync(nativeOptions(options)), options);

/** One new picture or video. */
export async function captureMedia(options: MediaOptions): Promise<PickedFile | undefined> {
  const { CameraType, launchCameraAsync } = await load();
  const cameraType = options.frontCamera ? CameraType.front : CameraType.back;
  return firstOf(await launchCameraAsync({ ...nativeOptions(options), cameraType }), options);
}

/** One file of this type, such as "application/pdf", or of any. */
export async function pickDocument(type = '*/*'): Promise<PickedFile | undefined> {
  const { getDocumentAsync } = await import('expo-document-picker');
  const { assets } = await getDocumentAsync({ type, copyToCacheDirectory: true });
  const first = assets?.[0];
  return first && { uri: first.uri, mimeType: first.mimeType, name: first.name };
}
