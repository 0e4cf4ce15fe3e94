/** Crests for the clubs of the demonstration. US Pontcharrin has never drawn one. */
const { clubOf } = require('../../backend/demo/clubs.ts');
const { blendHex } = require('../../src/design/colour.ts');
const { fit, lettering, toSvg } = require('./drawing.cjs');
const sharp = require('sharp');

/**
 * The shapes below are written for a square of 200, so another side would not scale them.
 */
const SIDE = 200;
const MIDDLE = SIDE / 2;
const SORA = require.resolve('@expo-google-fonts/sora/700Bold/Sora_700Bold.ttf');
const GOLD = '#E3B552';

const write = (text, colour, spacing = 0.04) => lettering(text, { fontFile: SORA, spacing, colour });

/** Along a circle around the crest's middle: over its top, or under its bottom with the letters' heads inside. */
function around(text, { radius, size, gap, colour, isBelow = false }) {
  const letters = [...text].map(letter => write(letter, colour));
  // The width that each letter takes once fit() has brought it to the height `size`.
  const widths = letters.map(({ width, height }) => (width * size) / height);
  // Starting from -gap makes n letters count n - 1 gaps.
  const length = widths.reduce((sum, width) => sum + width + gap, -gap);
  // Half the length before the top or the bottom of the circle, so that the text is centred there.
  let done = -length / 2;
  return letters
    .map((letter, place) => {
      // The distance from the text's middle to the letter's own, divided by the radius, is an
      // angle in radians. On a radius of 76.5, 14 units turn a letter by about 10.5 degrees.
      const angle = ((done + widths[place] / 2) / radius) * (180 / Math.PI);
      done += widths[place] + gap;
      // The box is centred on the origin, the point that the transform below moves. It is twice as
      // wide as high, so that the height sets the scale for any letter up to that proportion.
      const glyph = fit(letter, -size, -size / 2, 2 * size, size);
      // SVG applies the last transform first: the letter moves to the top or bottom of the circle,
      // then turns around the crest's middle. Reading on to the right goes clockwise over the top
      // but anticlockwise underneath, hence the changed sign.
      return `<g transform="rotate(${isBelow ? -angle : angle} ${MIDDLE} ${MIDDLE}) translate(${MIDDLE} ${MIDDLE + (isBelow ? radius : -radius)})">${glyph}</g>`;
    })
    .join('');
}

/** What lies on the shield is cut along its outline, under the rim. */
const shield = (outline, rim, markup) => `<clipPath id="shield"><path d="${outline}"/></clipPath>
  <g clip-path="url(#shield)">${markup}<path d="${outline}" fill="none" stroke="${rim}" stroke-width="15"/></g>`;

/** A lime tree over the river, on a classic shield in halves. */
function valserre([navy, gold]) {
  const outline = 'M100 8C126 20 152 24 180 22V104C180 148 146 176 100 194 54 176 20 148 20 104V22C48 24 74 20 100 8Z';
  const crown = [
    [100, 72, 20],
    [80, 80, 15],
    [120, 80, 15],
    [88, 64, 14],
    [112, 64, 14],
    [100, 56, 13],
  ];
  // Each T mirrors the control point before it, so crests and troughs alternate every 45 units.
  // The path starts at x 10 and ends at 190, where the caller can close it downwards to fill the
  // water.
  const wave = y => `M10 ${y}Q32 ${y - 11} 55 ${y}T100 ${y}T145 ${y}T190 ${y}`;
  // From bottom to top: the dark field, its lighter right half, the ground from y 118, the water
  // from about 162 and a line on it.
  const field = `<path d="M0 0H200V200H0Z" fill="${navy}"/><path d="M100 0H200V200H100Z" fill="${blendHex(navy, '#FFFFFF', 0.1)}"/>
    <path d="M0 118H200V200H0Z" fill="${gold}"/><path d="${wave(162)}V200H10Z" fill="${navy}"/>
    <path d="${wave(176)}" fill="none" stroke="${gold}" stroke-width="4.5"/>`;
  // Only the field passes through shield() and is clipped. The tree and the letters are painted
  // after the rim, unclipped, and have to stay inside by their own coordinates.
  return `${shield(outline, gold, field)}
    <path d="M96 84H104L106 112H94Z" fill="#fff"/>
    <g fill="#fff">${crown.map(([x, y, r]) => `<circle cx="${x}" cy="${y - 2}" r="${r}"/>`).join('')}</g>
    <g fill="none" stroke="${navy}" stroke-width="3" stroke-linecap="round"><path d="M100 96V60M100 82 86 70M100 76 114 64"/></g>
    ${fit(write('ASV', navy), 52, 124, 96, 27)}
    ${fit(write('1923', gold, 0.12), 76, 25, 48, 9)}`;
}

/** The rock above the town, in a ring with the name. */
function rochebrune([green, white]) {
  const deep = blendHex(green, '#000000', 0.35);
  // The discs leave a rim of 4, a ring from radius 63 to 90 and an inner rim of 3. The lettering
  // and the two dots run at 76.5, the middle of that ring.
  return `<circle cx="100" cy="100" r="94" fill="${GOLD}"/><circle cx="100" cy="100" r="90" fill="${green}"/>
    <circle cx="100" cy="100" r="63" fill="${GOLD}"/><clipPath id="disc"><circle cx="100" cy="100" r="60"/></clipPath>
    <g clip-path="url(#disc)"><path d="M0 0H200V200H0Z" fill="${blendHex(white, green, 0.16)}"/>
      <circle cx="128" cy="72" r="12" fill="${GOLD}"/>
      <path d="M22 146 66 88 80 102 106 52 132 100 142 90 182 146V170H22Z" fill="${green}"/>
      <path d="M106 52 132 100 142 90 182 146H118L122 118 104 100Z" fill="${deep}"/>
      <path d="M106 52 88 85 97 80 104 91 112 81 121 80Z" fill="${white}"/>
      <path d="M30 127H170V170H30Z" fill="${deep}"/>${fit(write('OR', white), 74, 134, 52, 17)}
    </g>
    ${around('OLYMPIQUE', { radius: 76.5, size: 14, gap: 4.6, colour: white })}
    ${around('ROCHEBRUNE', { radius: 76.5, size: 14, gap: 3.4, colour: white, isBelow: true })}
    <g fill="${GOLD}"><circle cx="23.5" cy="100" r="4"/><circle cx="176.5" cy="100" r="4"/></g>`;
}

/** Stripes and an elm leaf on a narrow shield with a straight top. */
function ormeaux([red, white]) {
  // The shield is 140 wide from x 30, room for seven stripes of 20 that begin and end with the
  // first colour.
  const outline = 'M30 14H170V112C170 152 138 178 100 194 62 178 30 152 30 112Z';
  const deep = blendHex(red, '#000000', 0.45);
  // Each row is a pair of veins mirrored around x 100. Row 1 goes from (100, 106) to (83, 93) and
  // (117, 93); by row 3 they reach only 11 units sideways.
  const veins = [1, 2, 3].map(
    row =>
      `M100 ${92 + 14 * row}L${80 + 3 * row} ${80 + 13 * row}M100 ${92 + 14 * row}L${120 - 3 * row} ${80 + 13 * row}`,
  );
  // The band is painted last, over the tops of the stripes, to give the letters a plain ground.
  const stripes = `<path d="M0 0H200V200H0Z" fill="${white}"/>
    <path d="M30 0H50V200H30ZM70 0H90V200H70ZM110 0H130V200H110ZM150 0H170V200H150Z" fill="${red}"/>
    <path d="M0 0H200V56H0Z" fill="${deep}"/>`;
  return `${shield(outline, deep, stripes)}
    ${fit(write('FCO', white), 52, 29, 96, 22)}
    <path d="M100 66C124 78 136 100 130 124 126 142 112 152 100 158 88 152 74 142 70 124 64 100 76 78 100 66Z" fill="${deep}" stroke="${white}" stroke-width="5"/>
    <g fill="none" stroke="${white}" stroke-width="3" stroke-linecap="round"><path d="M100 78V170${veins.join('')}"/></g>`;
}

/**
 * Each key serves both to look up the club's colours and to name its file.
 */
const CRESTS = { 'as-valserre': valserre, 'olympique-rochebrune': rochebrune, 'fc-les-ormeaux': ormeaux };

async function crestFiles() {
  // At a density of 144, twice the usual 72, the 200 units render straight to 400 pixels, so the
  // resizing does not enlarge a blurred picture.
  const files = Object.entries(CRESTS).map(async ([club, draw]) => [
    `backend/demo/pictures/clubs/${club}.webp`,
    await sharp(Buffer.from(toSvg({ width: SIDE, height: SIDE, markup: draw(clubOf(club).colours) })), { density: 144 })
      .resize(400)
      .webp({ quality: 88, effort: 6 })
      .toBuffer(),
  ]);
  return Object.fromEntries(await Promise.all(files));
}

module.exports = { crestFiles };
