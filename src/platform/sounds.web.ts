import type { BundledFile } from './bundledFile';
import { isInForeground, onForegroundChange } from './foreground';
import type { Sound, SoundOptions } from './sounds.shared';

let context: AudioContext | undefined;

/** Safari on iPhones ignores an element's `volume`, so the sound passes through a gain node. */
function createPlayer(clip: BundledFile, { volume, loop = false }: SoundOptions): HTMLAudioElement {
  context ??= new AudioContext();
  const audio = Object.assign(new Audio(String(clip)), { loop });
  const gain = new GainNode(context, { gain: volume });
  context.createMediaElementSource(audio).connect(gain).connect(context.destination);
  return audio;
}

export function loadSound(clip: BundledFile, options: SoundOptions): Sound {
  let audio: HTMLAudioElement | undefined;
  let isWanted = false;

  async function play(fromStart: boolean): Promise<void> {
    isWanted = true;
    if (!isInForeground()) return;
    audio ??= createPlayer(clip, options);
    if (audio.error) audio.load();
    if (fromStart) audio.currentTime = 0;
    await Promise.all([context?.resume(), audio.play()]);
  }
  // Refusals are normal: browsers play nothing before the user's first touch, and a pause aborts a
  // start.
  const start = (fromStart: boolean) => void play(fromStart).catch(() => {});

  if (options.loop) onForegroundChange(() => (isInForeground() ? isWanted && start(false) : audio?.pause()));

  return {
    replay: () => start(true),
    resume: () => start(false),
    pause() {
      isWanted = false;
      audio?.pause();
    },
  };
}
