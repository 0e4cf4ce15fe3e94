import type { Permission } from './permission';
import type { MediaOptions, PickedFile } from './pickers.shared';

class FakePickers {
  camera: Permission = 'granted';
  mediaLibrary: Permission = 'granted';
  /** The file that the user picks next; without one, they cancel. */
  file: PickedFile | undefined;
  /** What was opened, with the options or the type that it was given. */
  opened: { from: 'library' | 'camera' | 'documents'; options: MediaOptions | string }[] = [];

  open(from: 'library' | 'camera' | 'documents', options: MediaOptions | string): PickedFile | undefined {
    this.opened.push({ from, options });
    return this.file;
  }

  reset(): void {
    Object.assign(this, new FakePickers());
  }
}

export const fakePickers = new FakePickers();

export const askForCamera = async (): Promise<Permission> => fakePickers.camera;
export const askForMediaLibrary = async (): Promise<Permission> => fakePickers.mediaLibrary;
export const pickMedia = async (options: MediaOptions) => fakePickers.open('library', options);
export const captureMedia = async (options: MediaOptions) => fakePickers.open('camera', options);
export const pickDocument = async (type = '*/*') => fakePickers.open('documents', type);
