import type { ModalProps } from 'react-native';

/** The application rotates with the device, but an iPhone keeps a `Modal` in portrait unless it gets this list. */
export const MODAL_ORIENTATIONS: ModalProps['supportedOrientations'] = [
  'portrait',
  'portrait-upside-down',
  'landscape',
];
