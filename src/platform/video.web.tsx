import { useEffect, useRef } from 'react';
import { addressOf, useShouldPlay, type VideoProps } from './video.shared';

const FILL = { position: 'absolute', inset: 0, width: '100%', height: '100%', pointerEvents: 'none' } as const;

/**
 * Browsers refuse to start with sound before the user has touched the page: it then plays muted
 * until they do.
 */
async function play(video: HTMLVideoElement, signal: AbortSignal): Promise<void> {
  try {
    await video.play();
  } catch (failure) {
    // Any other refusal is a pause that came first, or a broken source, which the error event reports.
    if (signal.aborted || video.muted || !(failure instanceof Error) || failure.name !== 'NotAllowedError') return;
    video.muted = true;
    const unmute = () => Object.assign(video, { muted: false });
    document.addEventListener('click', unmute, { once: true, capture: true, signal });
    await play(video, signal);
  }
}

export function DeviceVideo(props: VideoProps) {
  const { source, playing, muted = false, loop = false, fit = 'cover', onReady, onEnd, onError } = props;
  const element = useRef<HTMLVideoElement>(null);
  const address = addressOf(source);
  const shouldPlay = useShouldPlay(playing);

  useEffect(() => {
    const video = element.current;
    if (!video) return;
    video.src = address;
    return () => {
      video.removeAttribute('src');
      video.load(); // ends the download, which would outlast the element
    };
  }, [address]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new source leaves the element paused
  useEffect(() => {
    const video = element.current;
    if (!video) return;
    video.muted = muted;
    if (!shouldPlay) return video.pause();
    const attempt = new AbortController();
    void play(video, attempt.signal);
    return () => attempt.abort();
  }, [address, shouldPlay, muted]);

  return (
    // biome-ignore lint/a11y/useMediaCaption: members' clips come without captions
    <video
      ref={element}
      style={{ ...FILL, objectFit: fit }}
      loop={loop}
      preload="auto"
      playsInline
      disablePictureInPicture
      onLoadedData={() => onReady?.()}
      onEnded={() => onEnd?.()}
      onError={() => onError?.()}
    />
  );
}
