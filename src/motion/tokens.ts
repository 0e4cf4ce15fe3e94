import { Platform } from 'react-native';

export const korvelMotion = {
  duration: { tab: 280 },
  spring: { snappy: { damping: 24, stiffness: 300, mass: 0.55 } },
  easing: { out: (progress: number) => 1 - (1 - progress) ** 3 },
  /** Where a fade-in starts: new content can be read from its first frame. */
  holdOpacity: 0.32,
  modalBackdrop: 'rgba(0,0,0,0.52)',
} as const;

/** How long after its time an entrance is ended by force. */
export const PANE_ENTER_SAFETY_MS = 200;

/** A browser has no such driver, and warns of each animation that asks for it. */
export const NATIVE_DRIVER = Platform.OS !== 'web';
