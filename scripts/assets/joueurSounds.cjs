/** Synthesises the sounds of the players' game screens, as WAV clips. */

const TURN = 2 * Math.PI;

/** The frequency of a note, counted in semitones from the A above middle C. */
const note = semitones => 440 * 2 ** (semitones / 12);
const [C5, E5, G5, A5, C6, E6, G6, B6, C7] = [3, 7, 10, 12, 15, 19, 22, 26, 27].map(note);

/** A voice is a function of the seconds since its start. */
const fading = seconds => time => Math.exp((-6 * time) / seconds);
/** Avoids the click of a wave that starts at full strength. */
const attack = (time, seconds = 0.004) => Math.min(1, time / seconds);

/** Struck metal: its higher partials fade first. */
const bell = (pitch, seconds) => time =>
  attack(time) *
  [1, 2.01, 3.02, 5.4].reduce(
    (sum, partial, index) =>
      sum + (Math.sin(TURN * pitch * partial * time) * fading(seconds / (1 + index))(time)) / (1 + 1.6 * index),
    0,
  );

/** A soft synthesiser, like that of an old console. */
const chip = (pitch, seconds) => time => {
  const phase = (pitch * time) % 1;
  const triangle = 4 * Math.abs(phase - 0.5) - 1;
  return attack(time) * fading(seconds)(time) * (0.8 * triangle + 0.2 * Math.sin(TURN * 2 * pitch * time));
};

/** A blow on wood, whose pitch drops. */
const knock = time =>
  attack(time, 0.001) * fading(0.07)(time) * Math.sin(TURN * (520 * time + 9 * (1 - Math.exp(-90 * time))));

/** Several voices, each with its own start and strength. */
const mix =
  (...parts) =>
  time =>
    parts.reduce((sum, [start, strength, voice]) => (time < start ? sum : sum + strength * voice(time - start)), 0);

/** The same noise at every run, so that the files only change with this script. */
function noise() {
  let state = 20_260_101;
  return () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 31 - 1;
  };
}

/** Air that rushes past: noise through a filter that opens and closes. */
function whoosh(seconds) {
  const next = noise();
  let low = 0;
  let band = 0;
  return time => {
    const way = Math.sin((Math.PI * time) / seconds);
    const cutoff = 0.04 + 0.3 * way ** 2;
    low += cutoff * band;
    band += cutoff * (next() - low - 0.5 * band);
    return way ** 2 * band;
  };
}

/** A chord that swells. Every wave fits the clip a whole number of times, so that its end meets its beginning. */
const pad = seconds => time =>
  [110, 164.8, 220, 277.2, 329.6].reduce((sum, pitch, index) => {
    const whole = Math.round(pitch * seconds) / seconds;
    const swell = 0.6 + 0.4 * Math.sin(TURN * ((time * (1 + (index % 3))) / seconds + index / 5));
    return sum + (swell * Math.sin(TURN * whole * time)) / (1 + index);
  }, 0);

const CLIPS = {
  tap: { seconds: 0.08, voice: knock },
  whoosh: { seconds: 0.42, voice: whoosh(0.42) },
  star: { seconds: 0.7, voice: mix([0, 1, bell(E6, 0.5)], [0.09, 0.9, bell(B6, 0.6)]) },
  xp: { seconds: 0.34, voice: mix([0, 1, chip(G5, 0.16)], [0.07, 1, chip(C6, 0.16)], [0.14, 1, chip(E6, 0.22)]) },
  mission: {
    seconds: 0.8,
    voice: mix([0, 1, chip(C5, 0.3)], [0.12, 1, chip(E5, 0.3)], [0.24, 1, chip(G5, 0.3)], [0.36, 1.2, bell(C6, 0.45)]),
  },
  enter: {
    seconds: 0.8,
    voice: mix([0, 0.5, whoosh(0.4)], [0.16, 0.8, bell(A5, 0.6)], [0.24, 0.8, bell(E6, 0.6)]),
  },
  levelup: {
    seconds: 1.3,
    voice: mix(
      [0, 0.9, chip(C5, 0.3)],
      [0.1, 0.9, chip(E5, 0.3)],
      [0.2, 0.9, chip(G5, 0.3)],
      [0.3, 0.9, bell(C6, 0.9)],
      [0.32, 0.7, bell(E6, 0.9)],
      [0.34, 0.7, bell(G6, 0.9)],
      [0.5, 0.4, bell(C7, 0.7)],
    ),
  },
  // Low notes need few samples.
  ambient: { seconds: 6, voice: pad(6), rate: 8000, isLoop: true },
};

/** One channel of 16 bits. */
function toWav({ seconds, voice, rate = 22_050, isLoop = false }) {
  const length = Math.round(seconds * rate);
  const wave = Array.from({ length }, (_, index) => voice(index / rate));
  const peak = wave.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  const file = Buffer.alloc(44 + 2 * length);
  file.write('RIFF', 0);
  file.writeUInt32LE(36 + 2 * length, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(2 * rate, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(2 * length, 40);
  wave.forEach((sample, index) => {
    const ending = isLoop ? 1 : Math.min(1, (length - index) / (0.02 * rate));
    file.writeInt16LE(Math.round((29_000 * ending * sample) / peak), 44 + 2 * index);
  });
  return file;
}

const joueurSoundFiles = () =>
  Object.fromEntries(Object.entries(CLIPS).map(([name, clip]) => [`assets/joueur/sfx/${name}.wav`, toWav(clip)]));

module.exports = { joueurSoundFiles };
