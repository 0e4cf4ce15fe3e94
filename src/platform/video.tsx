import { lazy, type ReactNode } from 'react';
import type { VideoProps } from './video.shared';
import { WhenItFails } from './WhenItFails';

export type { VideoProps, VideoSource } from './video.shared';

const NativeVideo = lazy(() => import('./NativeVideo'));

/** Fills the view around it. It has no controls, takes no touches, and is heard even when the phone is on silent. */
export function DeviceVideo(props: VideoProps): ReactNode {
  return (
    <WhenItFails onFailure={props.onError}>
      <NativeVideo {...props} />
    </WhenItFails>
  );
}
