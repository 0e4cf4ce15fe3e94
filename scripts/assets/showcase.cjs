/** The pictures behind the welcome of a sign-up: an evening at the ground, seen by those who are greeted. */
const sharp = require('sharp');
const { fit, toSvg } = require('./drawing.cjs');
const { shirt } = require('./shop.cjs');
const { symbol } = require('./symbol.cjs');

/**
 * Some shapes below write 960 or its half, 480, as plain numbers, so a new width means changing
 * those too.
 */
const [WIDTH, HEIGHT] = [960, 640];

/** Grass in stripes that run away from the viewer, under the floodlights. */
function ground(horizon) {
  const stripes = Array.from({ length: 16 }, (_, index) => {
    // At the bottom edge the stripes are 260 wide and start at -1600; at the horizon they are 10
    // wide and start at 400. Both rows are centred on 480, which creates the vanishing point.
    // Beside the fan the plain green underneath shows.
    const [near, far] = [-1600 + index * 260, 400 + index * 10];
    return `<path d="M${near} ${HEIGHT}L${far} ${horizon}H${far + 10}L${near + 260} ${HEIGHT}Z" fill="${index % 2 ? '#1E6B3C' : '#185A32'}"/>`;
  });
  const lamps = [130, 830].map(
    x => `<path d="M${x} ${horizon}V60" stroke="#3A4350" stroke-width="8"/>
      ${[-36, -12, 12, 36].map(offset => `<circle cx="${x + offset}" cy="58" r="11" fill="#FFF6D8"/>`).join('')}
      <circle cx="${x}" cy="58" r="190" fill="url(#lamp)"/>`,
  );
  // Covers the whole picture, so a scene has to begin with it. The lamps come after the grass, so
  // that their glow falls on it as well.
  return `<defs>
      <linearGradient id="sky" x2="0" y2="1"><stop stop-color="#0A1422"/><stop offset="1" stop-color="#274058"/></linearGradient>
      <radialGradient id="lamp"><stop stop-color="#FFF6D8" stop-opacity="0.55"/><stop offset="1" stop-color="#FFF6D8" stop-opacity="0"/></radialGradient>
    </defs>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sky)"/>
    <path d="M0 ${horizon - 70}Q480 ${horizon - 130} 960 ${horizon - 70}V${horizon}H0Z" fill="#131C28"/>
    <path d="M0 ${horizon}H${WIDTH}V${HEIGHT}H0Z" fill="#1B6237"/>${stripes.join('')}${lamps.join('')}
    <path d="M0 ${horizon + 2}H960" stroke="#fff" stroke-opacity="0.7" stroke-width="3"/>`;
}

/**
 * The shirt is drawn on its own square of 800 and fitted into `size`. Two shirts in one scene
 * repeat the same ids, which describe the same shapes as long as neither look sets a `waist`.
 */
const worn = (look, x, y, size) => fit({ width: 800, height: 800, markup: shirt(look) }, x, y, size, size);
const ball = (x, y, size) => fit(symbol({ letter: 'none', shot: '#F5F7FA' }), x, y, size, size);
const HOME = { fabric: '#12A150', trim: '#0B3A22' };
const AWAY = { fabric: '#E8ECF1', trim: '#2A6BD4' };

/**
 * 460 wide from x 250, so it stands centred in the picture.
 */
const board = `<g transform="translate(250 170)">
  <rect width="460" height="300" rx="18" fill="#0F3D24" stroke="#D8DEE6" stroke-width="10"/>
  <g fill="none" stroke="#fff" stroke-opacity="0.8" stroke-width="4">
    <path d="M230 0V300M0 80H70V220H0M460 80H390V220H460"/><circle cx="230" cy="150" r="44"/>
    <path d="M110 220C170 260 250 250 300 190" stroke="#F5D04A" stroke-dasharray="12 10"/><path d="M286 188 304 186 300 206" stroke="#F5D04A"/>
  </g>
  ${[
    [60, 150],
    [130, 70],
    [130, 220],
    [200, 110],
  ]
    .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="15" fill="#F5D04A"/>`)
    .join('')}
  ${[
    [400, 150],
    [330, 80],
    [320, 230],
  ]
    .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="15" fill="#E8ECF1"/>`)
    .join('')}</g>`;

/**
 * Four boards of 224 every 232 leave gaps of 8 and end at 940, with a margin of 20 on both sides.
 * Their lower edge at 384 equals the horizon passed to `ground` in that scene; the two must change
 * together.
 */
const hoardings = ['#F5D04A', '#E8ECF1', '#12A150', '#E8ECF1']
  .map(
    (colour, index) => `<rect x="${20 + 232 * index}" y="300" width="224" height="84" rx="6" fill="${colour}"/>
      ${fit(symbol({ letter: '#10161D', plain: true }), 60 + 232 * index, 314, 144, 56)}`,
  )
  .join('');

/**
 * The order of the parts is the order of painting. In the match scene the shirts meet at x 480,
 * and the ball comes last because it overlaps both.
 */
const SCENES = {
  profile: ground(330) + worn(HOME, 230, 110, 500),
  staff: ground(250) + board,
  match: ground(330) + worn(HOME, 60, 130, 420) + worn(AWAY, 480, 130, 420) + ball(400, 430, 160),
  'exp-sponsors': ground(384) + hoardings,
};

/**
 * Resolves to an object from path to JPEG bytes and leaves the writing to the caller. The keys of
 * `SCENES` become part of the file names.
 */
async function showcaseFiles() {
  const pictures = Object.entries(SCENES).map(async ([name, markup]) => {
    const picture = sharp(Buffer.from(toSvg({ width: WIDTH, height: HEIGHT, markup })));
    return [
      `assets/generated/classic/classic-${name}.jpg`,
      await picture.jpeg({ quality: 72, mozjpeg: true }).toBuffer(),
    ];
  });
  return Object.fromEntries(await Promise.all(pictures));
}

module.exports = { showcaseFiles };
