/** The sounds of the players' game screens: off until the player turns them on. `npm run assets` makes the clips. */
import { createStore } from '@/core/store';
import type { BundledFile } from '@/platform/bundledFile';
import { readStored, setStored } from '@/platform/deviceStore';
import { loadSound, type Sound } from '@/platform/sounds';

const CLIPS = {
  tap: [require('../../../../assets/joueur/sfx/tap.wav'), 0.35],
  whoosh: [require('../../../../assets/joueur/sfx/whoosh.wav'), 0.28],
  star: [require('../../../../assets/joueur/sfx/star.wav'), 0.55],
  xp: [require('../../../../assets/joueur/sfx/xp.wav'), 0.5],
  mission: [require('../../../../assets/joueur/sfx/mission.wav'), 0.55],
  enter: [require('../../../../assets/joueur/sfx/enter.wav'), 0.45],
  levelup: [require('../../../../assets/joueur/sfx/levelup.wav'), 0.6],
  ambient: [require('../../../../assets/joueur/sfx/ambient.wav'), 0.12],
} satisfies Record<string, [clip: BundledFile, volume: number]>;

export type JoueurSfxKey = keyof typeof CLIPS;

/** One choice for the device, not for each player. */
const MUTED_KEY = 'korvel_joueur_sfx_muted_v1';

export const joueurSfxMuted = createStore(true);
export const isJoueurSfxMuted = (): boolean => joueurSfxMuted.get();

const sounds = new Map<JoueurSfxKey, Sound>();

function soundOf(key: JoueurSfxKey): Sound {
  const [clip, volume] = CLIPS[key];
  const sound = sounds.get(key) ?? loadSound(clip, { volume, loop: key === 'ambient' });
  sounds.set(key, sound);
  return sound;
}

/** From the start, also while it is still heard. */
export function playJoueurSfx(key: Exclude<JoueurSfxKey, 'ambient'>): void {
  if (!isJoueurSfxMuted()) soundOf(key).replay();
}

export function startJoueurAmbient(): void {
  if (!isJoueurSfxMuted()) soundOf('ambient').resume();
}

export const stopJoueurAmbient = (): void => sounds.get('ambient')?.pause();

export function setJoueurSfxMuted(muted: boolean): void {
  joueurSfxMuted.set(muted);
  if (muted) stopJoueurAmbient();
}

/** Applies the stored choice. If it can't be read, the sounds stay as they are. */
export async function hydrateJoueurSfxMute(): Promise<void> {
  try {
    setJoueurSfxMuted(((await readStored(MUTED_KEY)) ?? '1') === '1');
  } catch (failure) {
    console.warn('[joueurSounds]', failure);
  }
}

/** Takes effect at once, whether or not the device can keep it. */
export async function persistJoueurSfxMuted(muted: boolean): Promise<void> {
  setJoueurSfxMuted(muted);
  await setStored({ [MUTED_KEY]: muted ? '1' : '0' }).catch(() => {});
}
