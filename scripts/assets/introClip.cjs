/** The clip of a first launch: the ball's flight draws the symbol, then the name appears. */
const { KORVEL_MASTER } = require('../../src/design/tokens.ts');
const { canDrawClips, toClip } = require('./clip.cjs');
const { fit, lettering, toSvg } = require('./drawing.cjs');
const { symbol } = require('./symbol.cjs');

/**
 * 72 frames at 30 a second last 2.4 seconds. Both sides are even, as the clip's pixel format
 * requires.
 */
const [WIDTH, HEIGHT, RATE, FRAMES] = [720, 1280, 30, 72];
const SORA = require.resolve('@expo-google-fonts/sora/700Bold/Sora_700Bold.ttf');
const { white, black, gold } = KORVEL_MASTER;

/** How far a phase has come, which slows down towards its end. */
const phase = (frame, from, to) => 1 - (1 - Math.min(1, Math.max(0, (frame - from) / (to - from)))) ** 3;

function draw(frame) {
  // The circle that uncovers the symbol grows from its lower left to a radius of 620. The symbol's
  // far corner is about 531 away, so at frame 19, with a flight of 0.875 and a radius of 542, all
  // of it shows.
  const flight = phase(frame, 4, 34);
  // The name starts at frame 34, where the flight ends. It rises by 24 units as it fades in.
  const name = phase(frame, 34, 54);
  // The scale grows by 3.5 % around the picture's middle over the whole clip, so the frames after
  // 54 still move.
  const breath = 1 + 0.035 * phase(frame, 0, FRAMES);
  const mark = fit(symbol({ letter: white, shot: gold }), 170, 430, 380, 348);
  const word = fit(lettering('KORVEL', { fontFile: SORA, spacing: 0.28, colour: white }), 200, 850, 320, 44);
  return toSvg({
    width: WIDTH,
    height: HEIGHT,
    markup: `<radialGradient id="light" cy="0.48" r="0.55">
        <stop offset="0" stop-color="${gold}" stop-opacity="${0.2 * flight}"/><stop offset="1" stop-opacity="0"/>
      </radialGradient>
      <clipPath id="flown"><circle cx="160" cy="790" r="${620 * flight}"/></clipPath>
      <rect width="${WIDTH}" height="${HEIGHT}" fill="${black}"/><rect width="${WIDTH}" height="${HEIGHT}" fill="url(#light)"/>
      <g transform="translate(360 640) scale(${breath}) translate(-360 -640)">
        <g clip-path="url(#flown)">${mark}</g>
        <g opacity="${name}" transform="translate(0 ${24 * (1 - name)})">${word}</g>
      </g>`,
  });
}

/**
 * Without ffmpeg the result is empty, so no clip is offered for writing.
 */
const introClipFiles = async () =>
  canDrawClips()
    ? { 'assets/intro/korvel-intro.mp4': await toClip({ frames: FRAMES, rate: RATE, quality: 27, draw }) }
    : {};

module.exports = { introClipFiles };
