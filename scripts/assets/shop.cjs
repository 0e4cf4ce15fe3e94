/** The shop's articles, on a clear ground: the screens put their own light behind them. */
const { blendHex } = require('../../src/design/colour.ts');
const { PLAYER_DARK } = require('../../src/design/playerThemeColors.ts');
const { getThemedColorsForLine } = require('../../src/design/themes.ts');
const { KORVEL_MASTER } = require('../../src/design/tokens.ts');
const { fit, toSvg } = require('./drawing.cjs');
const { symbol } = require('./symbol.cjs');
const sharp = require('sharp');

/**
 * All articles are drawn on a square of 800 units; the picture is reduced to 560 pixels
 * afterwards.
 */
const SIDE = 800;
const { white, black, gold } = KORVEL_MASTER;

/** Cards cut the sides and the spotlight cuts the top and the bottom, so an article keeps to the middle. */
const toPicture = markup =>
  sharp(Buffer.from(toSvg({ width: SIDE, height: SIDE, markup })))
    .resize(560)
    .png({ colours: 128, effort: 10, dither: 0.6, compressionLevel: 9 })
    .toBuffer();

/**
 * References such as `url(#soft)` look inside their own document, so every drawing that uses them
 * must carry this block. The filter areas are wider than the default because a blur spreads past
 * its shape and would otherwise be cut off sooner.
 */
const DEFS = `<defs>
  <filter id="soft" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="9"/></filter>
  <filter id="ground" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="14"/></filter>
  <linearGradient id="round" x1="0" x2="1">
    <stop offset="0" stop-color="#000" stop-opacity="0.42"/><stop offset="0.22" stop-color="#000" stop-opacity="0"/>
    <stop offset="0.45" stop-color="#fff" stop-opacity="0.1"/><stop offset="0.78" stop-color="#000" stop-opacity="0"/>
    <stop offset="1" stop-color="#000" stop-opacity="0.5"/>
  </linearGradient>
</defs>`;

/** `waist` narrows the cut on both sides. */
function cut(waist) {
  // The two sides at the waist. A waist of 0 gives 236 and 564, one of 16 gives 252 and 548.
  // Shoulders, sleeves and hem don't depend on it.
  const [left, right] = [236 + waist, 564 - waist];
  const neck = 'M332 146Q400 214 468 146';
  const right_ = `L556 176Q590 190 606 220L694 352 600 404 563 344Q${right} 470 ${right} 520 ${right} 600 572 668`;
  const left_ = `Q400 690 228 668 ${left} 600 ${left} 520 ${left} 470 237 344L200 404 106 352 194 220Q210 190 244 176Z`;
  // The pieces form one closed path only in this order: the neck starts it, the right side
  // continues from 468,146, and the left side returns to the start. The neck is also returned by
  // itself because `shirt` strokes it as the collar.
  return { neck, outline: `${neck}${right_}${left_}` };
}

const FOLDS = [
  'M250 372Q300 430 286 560',
  'M552 372Q500 440 520 580',
  'M214 262Q226 310 206 372',
  'M588 262Q574 310 596 372',
];

/** @param pattern what is printed on the fabric, from edge to edge */
function shirt({ fabric, trim, pattern = '', mark, waist = 0 }) {
  const { neck, outline } = cut(waist);
  // Creases are drawn in a darker tone of the fabric itself, so they suit any colour passed in.
  const ink = blendHex(fabric, black, 0.55);
  const folds = FOLDS.map(d => `<path d="${d}"/>`).join('');
  // These lines lie exactly on the sleeve ends of `outline`. The clip removes the outer half of
  // the stroke, so 13 of its 26 units remain as the cuff.
  const cuffs = '<path d="M600 404 694 352"/><path d="M200 404 106 352"/>';
  // Pattern, cuffs, folds and shading are clipped to the outline, which is why a pattern may run
  // past the shirt. The folds and the shading come after the pattern so that prints seem to bend
  // with the fabric. Collar, edge line and mark follow outside the clip and stay crisp.
  return `${DEFS}<clipPath id="cut"><path d="${outline}"/></clipPath>
    <ellipse cx="400" cy="680" rx="190" ry="10" opacity="0.45" filter="url(#ground)"/>
    <path d="M332 146Q400 118 468 146 440 186 400 186 360 186 332 146Z" fill="${blendHex(fabric, black, 0.6)}"/>
    <g clip-path="url(#cut)">
      <path d="${outline}" fill="${fabric}"/>${pattern}
      <g fill="none" stroke="${trim}" stroke-width="26">${cuffs}</g>
      <g fill="none" stroke="${ink}" stroke-width="16" opacity="0.34" filter="url(#soft)">${folds}</g>
      <path d="M228 160H572V700H228Z" fill="url(#round)" opacity="0.8"/>
      <path d="M237 344Q246 250 262 190M563 344Q554 250 538 190" fill="none" stroke="${ink}" stroke-width="3" opacity="0.7"/>
    </g>
    <path d="${neck}" fill="none" stroke="${trim}" stroke-width="15" stroke-linecap="round"/>
    <path d="${outline}" fill="none" stroke="#fff" stroke-opacity="0.16" stroke-width="3"/>${mark}`;
}

/**
 * `x` and `y` are the middle of the mark, while `fit` is given its top left corner: `HEART`
 * becomes 459,239 with a side of 46.
 */
const chest = (inks, [x, y, size]) => fit(symbol(inks), x - size / 2, y - size / 2, size, size);
/**
 * On the right of the picture, which is the wearer's left.
 */
const HEART = [482, 262, 46];

/**
 * Draws the four articles of one set. The keys of the result become file names in `shopFiles`, so
 * renaming one renames its picture.
 */
function textiles({ accent, dark, waist }) {
  const deep = blendHex(accent, black, 0.35);
  // Both bands run from 90 to 710, wider than the shirt with its sleeves from 106 to 694, and are
  // trimmed by the clip.
  const band = `<path d="M90 296H710V378H90Z" fill="${accent}"/><path d="M90 388H710V396H90Z" fill="${accent}"/>`;
  // Nine chevrons with the point up, 62 apart, the tips running from y 190 to 686. That fills the
  // shirt from the collar to below the hem.
  const sash = Array.from({ length: 9 }, (_, row) => {
    const y = 190 + 62 * row;
    return `<path d="M80 ${y + 60} 400 ${y} 720 ${y + 60}" fill="none" stroke="${deep}" stroke-width="26"/>`;
  }).join('');
  // Forty thin lines, 9 apart, from y 330 to 681, for the lower part of the training shirt under
  // the dark yoke.
  const mesh = Array.from({ length: 40 }, (_, row) => `<path d="M60 ${330 + 9 * row}H740"/>`).join('');
  // The classic tee has the same colour for fabric and trim, so its collar and cuffs don't stand
  // out as bands.
  return {
    'tee-classic': shirt({
      fabric: dark,
      trim: dark,
      waist,
      mark: chest({ letter: white, shot: accent }, [400, 322, 132]),
    }),
    'tee-training': shirt({
      fabric: '#5B6470',
      trim: accent,
      waist,
      pattern: `<path d="M90 120H710V236Q560 282 400 250 240 282 90 236Z" fill="${dark}"/>
        <path d="M90 240Q240 288 400 256 560 288 710 240" fill="none" stroke="${accent}" stroke-width="7"/>
        <g stroke="#39414B" stroke-width="2.5" opacity="0.6">${mesh}</g>`,
      mark: chest({ letter: white }, [400, 330, 62]),
    }),
    'jersey-home': shirt({
      fabric: '#F2F4F7',
      trim: accent,
      waist,
      pattern: band,
      mark: chest({ letter: dark, shot: accent }, HEART),
    }),
    'jersey-away': shirt({ fabric: accent, trim: dark, waist, pattern: sash, mark: chest({ letter: white }, HEART) }),
  };
}

/**
 * `from` and `to` are strings such as '400 400' that go straight into the path. The default paint
 * needs `METAL` in the same drawing.
 */
const rod = (from, to, width, paint = 'url(#metal)') =>
  `<path d="M${from}L${to}" fill="none" stroke="${paint}" stroke-width="${width}" stroke-linecap="round"/>`;
/**
 * The metal gradient uses the drawing's own units because an upright line has a box without width,
 * and a gradient measured by that box would not be painted. It runs from x 360 to 440, so rods
 * further out take the colour of the nearest end. `screen`, which `phone` needs, is declared here
 * as well.
 */
const METAL = `<linearGradient id="metal" gradientUnits="userSpaceOnUse" x1="360" x2="440">
  <stop offset="0" stop-color="#8C95A1"/><stop offset="0.4" stop-color="#E8ECF1"/><stop offset="1" stop-color="#5C6470"/></linearGradient>
  <linearGradient id="screen" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#1E7F4B"/><stop offset="1" stop-color="#0B3A22"/></linearGradient>`;

/** A phone that films a pitch. */
const phone = (x, y, width, height) => `<g transform="translate(${x} ${y})">
  <rect width="${width}" height="${height}" rx="16" fill="#14181D" stroke="#77808C" stroke-width="4"/>
  <rect x="12" y="10" width="${width - 24}" height="${height - 20}" rx="8" fill="url(#screen)"/>
  <g fill="none" stroke="#fff" stroke-opacity="0.75" stroke-width="3">
    <path d="M${width / 2} 10V${height - 10}"/><circle cx="${width / 2}" cy="${height / 2}" r="${height / 6}"/>
    <path d="M12 ${height * 0.3}H44V${height * 0.7}H12M${width - 12} ${height * 0.3}H${width - 44}V${height * 0.7}H${width - 12}"/>
  </g><circle cx="${width - 28}" cy="26" r="6" fill="#FF4D4D"/></g>`;

function tripods() {
  const knob = (x, y, r) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#20262D" stroke="#77808C" stroke-width="3"/>`;
  // Painted from back to front. The phone spans y 140 to 290, and the clamps at 128 to 152 and 278
  // to 306 come after it, so they seem to grip its edges.
  const pro = `${DEFS}${METAL}
    <ellipse cx="400" cy="668" rx="230" ry="12" opacity="0.45" filter="url(#ground)"/>
    ${rod('400 400', '400 560', 22)}${rod('400 340', '400 420', 34, '#4B545F')}
    ${rod('400 400', '214 652', 26, '#4B545F')}${rod('400 400', '586 652', 26, '#4B545F')}${rod('400 420', '400 664', 26, '#39424C')}
    ${rod('302 532', '214 652', 15)}${rod('498 532', '586 652', 15)}${rod('400 560', '400 664', 15)}
    ${rod('330 500', '470 500', 8)}${knob(302, 532, 13)}${knob(498, 532, 13)}${knob(214, 656, 12)}${knob(586, 656, 12)}${knob(400, 664, 12)}
    ${rod('400 336', '400 300', 18)}<path d="M300 306H500V322H300Z" fill="#20262D"/>
    ${phone(270, 140, 260, 150)}
    <path d="M330 128H470V152H330ZM330 278H470V306H330Z" fill="#20262D" stroke="#77808C" stroke-width="3"/>
    ${rod('404 350', '506 376', 10, gold)}${knob(400, 350, 20)}`;
  // All three legs start at 400,470, the joint that `flex` covers with a knob drawn after them.
  const bends = [
    'M400 470C330 500 320 590 236 652',
    'M400 470C470 500 480 590 564 652',
    'M400 470C396 540 404 600 400 664',
  ];
  // Dashes of 1 with round caps look like dots. For a width of 40 the grey dots are 32 wide and
  // follow every 28 units, so they overlap and give the leg a knobbly edge.
  const beads = (d, width) =>
    `<path d="${d}" fill="none" stroke="#20262D" stroke-width="${width}" stroke-linecap="round"/>
     <path d="${d}" fill="none" stroke="#77808C" stroke-width="${width - 8}" stroke-linecap="round" stroke-dasharray="1 27"/>`;
  const flex = `${DEFS}${METAL}
    <ellipse cx="400" cy="670" rx="210" ry="12" opacity="0.45" filter="url(#ground)"/>
    ${bends.map(d => beads(d, 40)).join('')}${knob(236, 654, 18)}${knob(564, 654, 18)}${knob(400, 664, 18)}
    ${rod('400 470', '400 400', 30, '#4B545F')}${knob(400, 440, 30)}
    ${phone(310, 132, 180, 262)}
    <path d="M296 330H504V372H296Z" fill="#20262D" stroke="#77808C" stroke-width="3"/>${rod('400 372', '400 420', 20)}
    ${rod('436 440', '486 440', 10, gold)}`;
  return { 'tripod-pro': pro, 'tripod-flex': flex };
}

/**
 * The keys become folder names. The accents come from the app's theme while this module loads, so
 * the articles follow a change there; `dark` and `waist` are set by hand.
 */
const SETS = {
  homme: { accent: PLAYER_DARK.accent, dark: '#1B2127', waist: 0 },
  woman: { accent: getThemedColorsForLine('woman').accent, dark: '#231A2B', waist: 16 },
  pro: { accent: getThemedColorsForLine('pro').accent, dark: '#1A1D24', waist: 0 },
};

async function shopFiles() {
  // The tripods carry no set colours, so they are drawn once and go into a folder of their own.
  const drawn = { shared: tripods() };
  for (const [set, look] of Object.entries(SETS)) drawn[set] = textiles(look);
  // Three sets of four articles and two tripods give 14 pictures, all converted at the same time.
  // The path is built from set and article, and a single failure rejects the whole result.
  const files = Object.entries(drawn).flatMap(([set, articles]) =>
    Object.entries(articles).map(async ([id, markup]) => [`assets/shop/${set}/${id}.png`, await toPicture(markup)]),
  );
  return Object.fromEntries(await Promise.all(files));
}

// `shirt` is exported too because the welcome pictures dress their scenes with it.
module.exports = { shirt, shopFiles };
