/** A floodlit pitch in black and white, seen from behind a goal. */
const sharp = require('sharp');
const { toSvg } = require('./drawing.cjs');

const [WIDTH, HEIGHT] = [1200, 800];
/**
 * The 105 metres of the pitch give each stripe 7.5 metres.
 */
const STRIPES = 14;

/** From metres on the pitch, across from its middle and along from the near goal line, to the picture. */
function seen([across, along]) {
  // Widths and heights shrink alike with the distance plus 34: a metre across takes about 26
  // pixels at the near goal line (900 / 34) and 6 at the far one (900 / 139).
  const nearness = 1 / (along + 34);
  // The near goal line falls at y 738 and the far one at y 271. The near corners, at x -300 and
  // 1500, lie outside the picture.
  return `${WIDTH / 2 + 900 * across * nearness},${120 + 21000 * nearness}`;
}

const outline = (points, paint = '') => `<polygon points="${points.map(seen).join(' ')}" ${paint}/>`;
const box = (halfWidth, from, to) => [
  [-halfWidth, from],
  [halfWidth, from],
  [halfWidth, to],
  [-halfWidth, to],
];
const centreCircle = Array.from({ length: 64 }, (_, step) => (step * Math.PI) / 32).map(angle => [
  9.15 * Math.cos(angle),
  52.5 + 9.15 * Math.sin(angle),
]);

async function authHeroFiles() {
  const grass = Array.from({ length: STRIPES }, (_, stripe) =>
    outline(
      box(90, (105 * stripe) / STRIPES, (105 * (stripe + 1)) / STRIPES),
      `fill="${stripe % 2 ? '#333' : '#404040'}"`,
    ),
  );
  // The two halves meet at 52.5 and so draw the halfway line between them.
  const lines = [box(34, 0, 52.5), box(34, 52.5, 105), box(20.16, 0, 16.5), box(20.16, 88.5, 105), box(9.16, 0, 5.5)];
  // Later shapes cover earlier ones, so the vignette comes last. Above the far line only the black
  // rectangle shows.
  const markup = `<radialGradient id="night" cy="0.55" r="0.62">
      <stop offset="0.25" stop-opacity="0"/><stop offset="1"/>
    </radialGradient>
    <rect width="${WIDTH}" height="${HEIGHT}"/>${grass.join('')}
    <g fill="none" stroke="#ddd" stroke-width="2.5">${[...lines, centreCircle].map(line => outline(line)).join('')}</g>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#night)"/>`;
  const picture = sharp(Buffer.from(toSvg({ width: WIDTH, height: HEIGHT, markup })));
  return { 'assets/branding/auth/auth-hero-pitch-bw.jpg': await picture.greyscale().jpeg({ quality: 70 }).toBuffer() };
}

module.exports = { authHeroFiles };
