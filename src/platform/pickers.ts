import type { ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';
import { type Permission, permissionOf } from './permission';
import type { MediaOptions, PickedFile } from './pickers.shared';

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

function firstOf({ assets }: ImagePickerResult): PickedFile | undefined {
  const first = assets?.[0];
  return first && { uri: first.uri, mimeType: first.mimeType, name: first.fileName ?? undefined };
}

/** One picture or video from the library, or undefined when the user cancels. */
export const pickMedia = async (options: MediaOptions): Promise<PickedFile | undefined> =>
  firstOf(await (await load()).launchImageLibraryAsync(nativeOptions(options)));

/** One new picture or video. */
export async function captureMedia(options: MediaOptions): Promise<PickedFile | undefined> {
  const { CameraType, launchCameraAsync } = await load();
  const cameraType = options.frontCamera ? CameraType.front : CameraType.back;
  return firstOf(await launchCameraAsync({ ...nativeOptions(options), cameraType }));
}

/** One file of this type, such as "application/pdf", or of any. */
export async function pickDocument(type = '*/*'): Promise<PickedFile | undefined> {
  const { getDocumentAsync } = await import('expo-document-picker');
  const { assets } = await getDocumentAsync({ type, copyToCacheDirectory: true });
  const first = assets?.[0];
  return first && { uri: first.uri, mimeType: first.mimeType, name: first.name };
}
