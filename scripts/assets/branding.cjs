/** The brand's pictures, the icons of the application and those of the site. */
const { blendHex } = require('../../src/design/colour.ts');
const tokens = require('../../src/design/tokens.ts');
const { fit, lettering, toIco, toPng, toSvg } = require('./drawing.cjs');
const { symbol } = require('./symbol.cjs');

const { white, black, gold, goldDeep, surfaceAlt } = tokens.KORVEL_MASTER;
const accents = tokens.KORVEL_POLE_ACCENTS;

const SIGNATURE = { letter: white, shot: gold };

// Each must read on black and on white.
const twoTones = accent => ({ letter: blendHex(accent, black, 0.2), shot: accent });
/**
 * The keys end up in the file names, so renaming one here also renames its picture.
 */
const POLE_INKS = {
  player: { letter: accents.player, keyline: surfaceAlt },
  coach: { letter: accents.coach },
  president: { letter: goldDeep, shot: accents.president },
  sponsor: { letter: accents.sponsor, shot: blendHex(accents.sponsor, white, 0.25) },
  club: twoTones(accents.club),
  parent: twoTones(accents.parent),
  supporter: twoTones(accents.supporter),
  events: twoTones(accents.events),
  admin: twoTones(accents.admin),
};

/**
 * A path and not the font itself: lettering() reads the file at each call.
 */
const SORA = require.resolve('@expo-google-fonts/sora/700Bold/Sora_700Bold.ttf');
const INTER = require.resolve('@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf');
const name = colour => lettering('KORVEL', { fontFile: SORA, spacing: 0.28, colour });
const tagline = colour => lettering(tokens.KORVEL_TAGLINE, { fontFile: INTER, spacing: 0.2, colour });

/** By default, three pixels to the point for the widest symbol that a screen shows. */
function symbolAlone(inks, width = 566) {
  // The height follows from the aspect, so that fit() leaves no margin but that of the rounding.
  const height = Math.round(width / tokens.KORVEL_SYMBOL_ASPECT);
  return { width, height, markup: fit(symbol(inks), 0, 0, width, height) };
}

/**
 * The symbol takes the top 660 units and the name those from 760 to 910, while the tagline hangs
 * from the bottom edge. The height therefore has to stay above 966, an aspect below about 1.08, or
 * the tagline runs into the name.
 */
function stacked(ink, taglineInk) {
  const width = 1045;
  const height = Math.round(width / tokens.KORVEL_LOGO_MASTER_ASPECT);
  const markup =
    fit(symbol({ letter: ink, shot: gold }), 0, 0, width, 660) +
    fit(name(ink), 0, 760, width, 150) +
    fit(tagline(taglineInk), 0, height - 56, width, 56);
  return { width, height, markup };
}

/**
 * The symbol has the first 399 units and the name the 723 from 450 on, which leaves a gap of at
 * least 51. fit() centres both on the same middle line.
 */
function horizontal(ink) {
  const width = 1173;
  const height = Math.round(width / tokens.KORVEL_LOGO_HORIZONTAL_ASPECT);
  const markup =
    fit(symbol({ letter: ink, shot: gold }), 0, 0, 399, height) + fit(name(ink), 450, 0, width - 450, height);
  return { width, height, markup };
}

/** The drawing in the middle of a square, taking this share of its side. */
function square(drawing, share, ground = '') {
  // This side is written out again in plate(), and the two must change together.
  const side = 1024;
  // A share of 0.62 leaves a margin of 194.56 on each side of a box of 634.88. The ground goes
  // first into the markup, since SVG paints in that order.
  const margin = (side * (1 - share)) / 2;
  return { width: side, height: side, markup: ground + fit(drawing, margin, margin, share * side, share * side) };
}

/**
 * Without a radius the plate fills the square to its corners. With one, the corners stay
 * transparent.
 */
const plate = (radius = 0) => `<rect width="1024" height="1024" rx="${radius}" fill="${black}"/>`;

async function brandingFiles() {
  const appIcon = square(symbol(SIGNATURE), 0.62, plate());
  const siteIcon = square(symbol({ ...SIGNATURE, plain: true }), 0.75, plate(200));
  // The values are promises: every toPng() here has started before the first is awaited at the
  // end.
  const pictures = {
    'logo-korvel-official': toPng(square(stacked(white, gold), 0.64, plate()), { opaque: true }),
    'logo-mark-transparent': toPng(symbolAlone(SIGNATURE)),
    'korvel-symbol-white': toPng(symbolAlone({ letter: white })),
    'korvel-symbol-black': toPng(symbolAlone({ letter: black })),
    'korvel-symbol-mark': toPng(symbolAlone({ letter: gold, plain: true }, 283)),
    'korvel-logo-master-white': toPng(stacked(white, gold)),
    'korvel-logo-master-black': toPng(stacked(black, goldDeep)),
    'korvel-lockup-horizontal-white': toPng(horizontal(white)),
    'korvel-lockup-horizontal-black': toPng(horizontal(black)),
    // The stores refuse an icon with transparency.
    'korvel-app-icon': toPng(appIcon, { opaque: true }),
    // Android may cut these two to a circle: 61 % of the launcher's side, nearly all of the splash's.
    'korvel-adaptive-icon': toPng(square(symbol(SIGNATURE), 0.44)),
    'korvel-splash': toPng(square(symbol(SIGNATURE), 0.64)),
    // Android keeps only the shape of this one.
    'korvel-notification-icon': toPng(square(symbol({ letter: white, plain: true }), 0.86), { width: 96 }),
  };
  // These must join before the loop below, which turns each entry into a file.
  for (const [pole, inks] of Object.entries(POLE_INKS)) {
    pictures[`korvel-symbol-pole-${pole}`] = toPng(symbolAlone(inks));
  }

  // The site's icons are keyed by their full path, whereas the others get their folder and
  // extension from the loop below.
  const files = {
    'public/favicon.ico': await toIco(siteIcon, [16, 32, 48]),
    'public/favicon.svg': toSvg(siteIcon),
    'public/apple-touch-icon.png': await toPng(appIcon, { width: 180, opaque: true }),
  };
  for (const [file, picture] of Object.entries(pictures)) files[`assets/branding/${file}.png`] = await picture;
  return files;
}

module.exports = { brandingFiles };
