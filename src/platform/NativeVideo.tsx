/*
 * Plays one video behind the content, without controls and deaf to touches. Effects carry the
 * props over to the player, and its events come back through `onReady`, `onEnd` and `onError`.
 */
import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useShouldPlay, type VideoProps } from './video.shared';

export default function NativeVideo(props: VideoProps) {
  const { source, playing, muted = false, loop = false, fit = 'cover', onReady, onEnd, onError } = props;
  const player = useVideoPlayer(source);
  const shouldPlay = useShouldPlay(playing);

  // Apart from the effect below, so that a change of sound or looping doesn't call `play` or
  // `pause` again.
  useEffect(() => {
    player.muted = muted;
    player.loop = loop;
  }, [player, muted, loop]);

  useEffect(() => {
    if (shouldPlay) player.play();
    else player.pause();
  }, [player, shouldPlay]);

  // The player starts loading during the render, so it may have failed before the listener below is attached.
  const reportError = useEffectEvent(() => onError?.());
  // Depends on the player alone: `reportError` reads the newest `onError`, so a new callback
  // doesn't report an old failure again.
  useEffect(() => {
    if (player.status === 'error') reportError();
  }, [player]);
  useEventListener(player, 'statusChange', ({ status }) => status === 'error' && onError?.());
  // A looping video reports no end.
  useEventListener(player, 'playToEnd', () => loop || onEnd?.());

  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      <VideoView
        player={player}
        style={StyleSheet.absoluteFill}
        contentFit={fit}
        nativeControls={false}
        fullscreenOptions={{ enable: false }}
        allowsVideoFrameAnalysis={false}
        surfaceType="textureView" // Android's default surface ignores its parents' opacity and clipping
        onFirstFrameRender={onReady}
      />
    </View>
  );
}
