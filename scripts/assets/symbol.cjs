/** The symbol: a leaning K whose arm is a shot, rising from the foot of the letter to the ball. */

const WIDTH = 283;
const HEIGHT = 259;

const STEM = 'M46 0H120L96 135 0 259Z';
const LEG = 'M112 150 180 120 275 259H187Z';
const TRAIL = 'M0 259Q78 98 214 14L250 88Q118 146 0 259Z';
const BALL = { x: 232, y: 51, radius: 51 };

/** Between any two pieces. */
const GAP = 11;

const around = ([x, y], distance, degrees) =>
  [x + distance * Math.cos((degrees * Math.PI) / 180), y + distance * Math.sin((degrees * Math.PI) / 180)].map(
    value => Math.round(value * 100) / 100,
  );
const fifths = first => [0, 1, 2, 3, 4].map(index => first + 72 * index);
const pentagon = (centre, radius, first) =>
  `<polygon points="${fifths(first)
    .map(angle => around(centre, radius, angle))
    .join(' ')}"/>`;
const disc = (radius, paint) => `<circle cx="${BALL.x}" cy="${BALL.y}" r="${radius}" ${paint}/>`;

/** The panels and seams that are cut out of the ball, inside a rim that keeps it round. */
function panels() {
  const { x, y, radius } = BALL;
  // One seam points back along the trail.
  const first = 146;
  const outer = fifths(first).map(angle => {
    const centre = around([x, y], 0.93 * radius, angle);
    const seam = `<path d="M${x} ${y}L${centre}" stroke="#000" stroke-width="${0.07 * radius}"/>`;
    return seam + pentagon(centre, 0.33 * radius, angle + 180);
  });
  const rim = disc(radius, `fill="none" stroke="#fff" stroke-width="${0.26 * radius}"`);
  return pentagon([x, y], 0.37 * radius, first) + outer.join('') + rim;
}

/**
 * @param letter the colour of the stem and the leg
 * @param shot the colour of the trail and the ball
 * @param keyline a colour drawn around every piece, for a symbol that must stand on its own colour too
 * @param plain leaves the panels out, which blur below some 32 pixels
 */
function symbol({ letter, shot = letter, keyline, plain = false }) {
  const cut = (id, holes, shapes, colour) =>
    `<mask id="${id}" maskUnits="userSpaceOnUse" x="0" y="0" width="${WIDTH}" height="${HEIGHT}">` +
    `<rect width="${WIDTH}" height="${HEIGHT}" fill="#fff"/>${holes}</mask>` +
    `<g mask="url(#${id})" fill="${colour}">${shapes}</g>`;
  const letterShapes = `<path d="${STEM}"/><path d="${LEG}"/>`;
  const trail = `<path d="${TRAIL}"/>`;
  const pieces =
    cut('letter', `<g stroke="#000" stroke-width="${2 * GAP}">${trail}</g>`, letterShapes, letter) +
    cut('trail', disc(BALL.radius + GAP, ''), trail, shot) +
    cut('ball', plain ? '' : panels(), disc(BALL.radius, ''), shot);
  if (!keyline) return { width: WIDTH, height: HEIGHT, markup: pieces };

  const line = 7;
  const outline =
    `<g fill="${keyline}" stroke="${keyline}" stroke-width="${2 * line}" stroke-linejoin="round">` +
    `${letterShapes}${trail}${disc(BALL.radius, '')}</g>`;
  return {
    width: WIDTH + 2 * line,
    height: HEIGHT + 2 * line,
    markup: `<g transform="translate(${line} ${line})">${outline}${pieces}</g>`,
  };
}

module.exports = { symbol };
