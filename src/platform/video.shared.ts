import { useSyncExternalStore } from 'react';
import type { BundledFile } from './bundledFile';
import { isInForeground, onForegroundChange } from './foreground';

/** A browser can't add headers to a video's request, and leaves them out. */
export type VideoSource = BundledFile | { uri: string; headers?: Record<string, string> };

export interface VideoProps {
  /** Another source starts from its beginning. */
  source: VideoSource;
  playing: boolean;
  muted?: boolean;
  loop?: boolean;
  /** 'cover' by default. */
  fit?: 'cover' | 'contain';
  /** The first picture is on the screen. */
  onReady?: () => void;
  /** Never called for a video that loops. */
  onEnd?: () => void;
  onError?: () => void;
}

export const addressOf = (source: VideoSource): string => String(typeof source === 'object' ? source.uri : source);

/** A video pauses in the background and resumes in the foreground. */
export const useShouldPlay = (playing: boolean): boolean =>
  useSyncExternalStore(onForegroundChange, isInForeground) && playing;
