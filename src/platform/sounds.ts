import type { AudioPlayer } from 'expo-audio';
import { prepareToPlay } from './audioMode';
import type { BundledFile } from './bundledFile';
import type { Sound, SoundOptions } from './sounds.shared';

export type { Sound, SoundOptions } from './sounds.shared';

const warn = (failure: unknown) => console.warn('[sounds]', failure);

/**
 * A clip that is heard in silent mode, over other applications' music, and never in the background. Its player is
 * created at the first play and never released, so call this once for each clip.
 */
export function loadSound(clip: BundledFile, { volume, loop = false }: SoundOptions): Sound {
  let player: AudioPlayer | undefined;
  // Starting takes a moment, during which the sound may be paused.
  let isWanted = false;

  async function play(fromStart: boolean): Promise<void> {
    isWanted = true;
    const [{ createAudioPlayer }] = await Promise.all([import('expo-audio'), prepareToPlay()]);
    // Without the option, the end of a clip closes iOS's audio session, which stops a video or a recording.
    player ??= Object.assign(createAudioPlayer(clip, { keepAudioSessionActive: true }), { volume, loop });
    if (fromStart) await player.seekTo(0);
    if (isWanted) player.play();
  }

  async function pause(): Promise<void> {
    isWanted = false;
    player?.pause();
  }

  return {
    replay: () => void play(true).catch(warn),
    resume: () => void play(false).catch(warn),
    pause: () => void pause().catch(warn),
  };
}
