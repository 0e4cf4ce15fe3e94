/** Faces for the people of the demonstration. Whoever isn't listed here has no photo, as in every real club. */
const { clubOf } = require('../../backend/demo/clubs.ts');
const { blendHex } = require('../../src/design/colour.ts');
const { toSvg } = require('./drawing.cjs');
const { HAIRCUTS } = require('./haircuts.cjs');
const sharp = require('sharp');

/**
 * The paths below are written for a square of 200 units, and the background in `portrait` spells
 * that size out again. Changing this number alone would leave the drawing and its canvas out of
 * step.
 */
const SIDE = 200;

/**
 * Shades lean towards a dark reddish tone instead of pure black, which keeps shaded skin and hair
 * warm.
 */
const darker = (colour, share) => blendHex(colour, '#1A0F14', share);
const lighter = (colour, share) => blendHex(colour, '#FFFFFF', share);

/**
 * The keys are the `skin` names used in `PEOPLE`. A name that is missing here yields undefined,
 * which then goes into the colour blending in `portrait` and `face`.
 */
const SKIN = { fair: '#F6CDB0', rosy: '#F3C1A3', warm: '#E4A87E', olive: '#CF9165', brown: '#9A6240', deep: '#6F432C' };
/**
 * The keys are the second item of a person's `hair`; the first item names the haircut. Beards and
 * eyebrows take their colour from here too, through `brow` in `face`, except stubble, which has a
 * fixed dark colour.
 */
const HAIR = {
  black: '#231B1E',
  espresso: '#3B2620',
  brown: '#5E3B28',
  chestnut: '#7E4A2B',
  auburn: '#A24F26',
  blond: '#D7A456',
  straw: '#E5C07A',
  grey: '#8D8C92',
  silver: '#C9C8CC',
};
/**
 * Takes the first two club colours by position, so their order decides which one is the cloth and
 * which one the trim. Further colours are ignored, and with a single colour `trim` would be
 * undefined and end up as that word in the markup.
 */
const kitOf = club => {
  const [cloth, trim] = clubOf(club).colours;
  return { cloth, trim };
};
/**
 * Both kits are looked up once, while this module loads, and the same object is then shared by
 * everybody who wears it. The garments only read from it, and a change to a club's colours reaches
 * the portraits without an edit here.
 */
const VALSERRE = kitOf('as-valserre');
const ROCHEBRUNE = kitOf('olympique-rochebrune');

/**
 * The shoulders run down to 204, past the bottom edge, so no strip of background shows below them.
 * After the scaling in `portrait` an adult's shoulders span about -1.7 to 201.7 and touch both
 * sides, while a child's span about 6.5 to 193.5 and leave a margin.
 */
const BUST = 'M18 204C20 172 44 158 80 149 86 163 114 163 120 149 156 158 180 172 182 204Z';

/**
 * The key is the first item of `wears`, and the function gets the second item as its colours. Each
 * garment paints the whole bust first and its details over it, so the order inside a string
 * matters.
 */
const CLOTHES = {
  jersey: ({ cloth, trim }) => `<path d="${BUST}" fill="${cloth}"/>
    <path d="M79 149Q100 176 121 149" fill="none" stroke="${trim}" stroke-width="6"/>
    <path d="M46 204 51 168M154 204 149 168" stroke="${trim}" stroke-width="3.5" opacity="0.9"/>`,
  // The collar is stroked last and in the cloth colour. At the middle it covers roughly 159.5 to
  // 165.5, which hides the top end of the centre stripe that starts at 160.
  striped: ({ cloth, trim }) => `<path d="${BUST}" fill="${cloth}"/>
    <path d="M62 156V204M100 160V204M138 156V204" stroke="${trim}" stroke-width="11" opacity="0.95"/>
    <path d="M79 149Q100 176 121 149" fill="none" stroke="${cloth}" stroke-width="6"/>`,
  tracksuit: ({ cloth, trim }) => `<path d="${BUST}" fill="${cloth}"/>
    <path d="M18 204C20 172 44 158 66 153L58 172 52 204ZM182 204C180 172 156 158 134 153L142 172 148 204Z" fill="${trim}"/>
    <path d="M76 144 82 170 100 176 118 170 124 144 112 158H88Z" fill="${darker(cloth, 0.3)}"/><path d="M100 172V204" stroke="${trim}" stroke-width="2.5"/>`,
  polo: ({
    cloth,
    trim,
  }) => `<path d="${BUST}" fill="${cloth}"/><path d="M96 168H104V204H96Z" fill="${darker(cloth, 0.25)}"/>
    <path d="M78 146 100 168 84 180 68 154ZM122 146 100 168 116 180 132 154Z" fill="${trim}"/>`,
  // White shirt front, tie, then lapels: the lapels have to come last because they lie over the
  // edges of the front.
  suit: ({
    cloth,
    trim,
  }) => `<path d="${BUST}" fill="${cloth}"/><path d="M79 148 100 204 121 148 100 164Z" fill="#FAFAFA"/>
    <path d="M94 166H106L104 176 109 204H91L96 176Z" fill="${trim}"/>
    <path d="M76 150 62 168 74 174 94 204H100L80 160ZM124 150 138 168 126 174 106 204H100L120 160Z" fill="${darker(cloth, 0.3)}"/>`,
  blazer: ({
    cloth,
    trim,
  }) => `<path d="${BUST}" fill="${cloth}"/><path d="M77 149Q100 172 123 149L102 204H98Z" fill="${trim}"/>
    <path d="M74 151 60 170 74 176 97 204H100L80 160ZM126 151 140 170 126 176 103 204H100L120 160Z" fill="${darker(cloth, 0.28)}"/>`,
  // Reads no `trim`, which is why the people in a jumper give just a cloth colour. Moving them to
  // another garment means adding a trim.
  jumper: ({ cloth }) => `<path d="${BUST}" fill="${cloth}"/>
    <path d="M78 148Q100 174 122 148L124 154Q100 184 76 154Z" fill="${darker(cloth, 0.2)}"/>`,
  // The trim is darkened here for the outline of the collar, so it must be a colour that
  // `blendHex` can read, not merely one that SVG accepts.
  shirt: ({
    cloth,
    trim,
  }) => `<path d="${BUST}" fill="${cloth}"/><path d="M100 170V204" stroke="${darker(cloth, 0.25)}" stroke-width="1.6"/>
    <path d="M79 146 100 170 82 182 68 154ZM121 146 100 170 118 182 132 154Z" fill="${trim}" stroke="${darker(trim, 0.15)}"/>`,
};

/** A child's face is rounder, with larger eyes that lie lower. */
const SHAPES = {
  child: {
    jaw: 'M66 82C66 56 82 42 100 42S134 56 134 82C135 112 120 130 100 130S65 112 66 82Z',
    eyes: 95,
    eye: 4.9,
    apart: 16,
  },
  woman: {
    jaw: 'M67 82C66 56 82 42 100 42S134 56 133 82C133 110 118 135 100 135S67 110 67 82Z',
    eyes: 91,
    eye: 4.3,
    apart: 15,
  },
  man: {
    jaw: 'M66 82C65 56 82 42 100 42S135 56 134 82C134 104 130 118 121 128 114 136 107 138 100 138S86 136 79 128C70 118 66 104 66 82Z',
    eyes: 90,
    eye: 4,
    apart: 15.5,
  },
};

/**
 * These paths have fixed coordinates that fit the man's jaw and do not follow `SHAPES`. The full
 * beard reaches down to 141 while that jaw ends at 138; the clip in `face` cuts off the excess. On
 * a child, whose chin ends at 130, they would sit too low.
 */
const BEARDS = {
  stubble: colour =>
    `<path d="M67 92C68 110 72 120 80 128 87 136 94 138 100 138S113 136 120 128C128 120 132 110 133 92 128 108 122 110 100 109 78 110 72 108 67 92Z" fill="${colour}" opacity="0.15"/>`,
  full: colour =>
    `<path d="M66 88C66 112 72 124 80 131 87 139 94 141 100 141S113 139 120 131C128 124 134 112 134 88 129 104 122 107 112 106 106 103 94 103 88 106 78 107 71 104 66 88Z" fill="${colour}"/>`,
  goatee: colour => `<path d="M86 109Q100 102 114 109L113 128Q108 140 100 140T87 128Z" fill="${colour}"/>`,
  moustache: colour =>
    `<path d="M82 113Q90 103 100 107 110 103 118 113 108 113 100 111 92 113 82 113Z" fill="${colour}"/>`,
};

/**
 * Returns markup in the coordinates of the bust, before any scaling. `skin` and `hair` are colours
 * here, no longer names. The cheeks refer to the gradient `blush`, which `portrait` declares, so
 * this markup is incomplete without it. `smile` must be `open` or `calm`; any other value would
 * print as undefined.
 */
function face({ kind, skin, hair, beard, glasses, freckles, lines, lips, smile = 'open' }) {
  const { jaw, eyes, eye, apart } = SHAPES[kind];
  const shade = darker(skin, 0.2);
  const brow = darker(hair, 0.12);
  const ink = '#2A1B1C';
  // The eyes lie mirrored around the middle line at 100: a man's `apart` of 15.5 gives 84.5 and
  // 115.5. Brows, lashes, cheeks, freckles, wrinkles and glasses are placed from these two numbers
  // and from `eyes`, so they move along when a shape changes.
  const [left, right] = [100 - apart, 100 + apart];
  // Without `lips` the mouth is mixed from the skin colour, so it suits light and dark faces
  // alike.
  const mouth = lips ?? blendHex(skin, '#7A1F26', 0.62);
  const mouthY = kind === 'child' ? 113 : 115;
  // Both mouths are built on each call and one is picked at the end. In the open one the white
  // teeth come second, on top of the mouth colour.
  const smiles = {
    open: `<path d="M88 ${mouthY - 1}Q100 ${mouthY + 2} 112 ${mouthY - 1} 110 ${mouthY + 10} 100 ${mouthY + 10} 90 ${mouthY + 10} 88 ${mouthY - 1}Z" fill="${mouth}"/>
      <path d="M90.5 ${mouthY + 0.4}Q100 ${mouthY + 2.6} 109.5 ${mouthY + 0.4}L108.5 ${mouthY + 3.6}Q100 ${mouthY + 5.5} 91.5 ${mouthY + 3.6}Z" fill="#fff"/>`,
    calm: `<path d="M89 ${mouthY + 1}Q100 ${mouthY + 9} 111 ${mouthY + 1}" fill="none" stroke="${mouth}" stroke-width="3" stroke-linecap="round"/>`,
  };
  // The white glint is shifted the same way in both eyes, not mirrored, so the two seem to catch
  // one light. It has a fixed radius, so larger eyes don't get a larger glint.
  const eyeAt = x =>
    `<ellipse cx="${x}" cy="${eyes}" rx="${eye * 0.86}" ry="${eye}" fill="${ink}"/><circle cx="${x + 1.3}" cy="${eyes - 1.6}" r="1.3" fill="#fff"/>`;
  const browWidth = kind === 'man' ? 3.6 : 2.6;
  // A smaller y is higher up. The brows land at 83 for a child, 80 for a woman and 79 for a man.
  const browY = eyes - (kind === 'child' ? 12 : 11);
  const lash = x =>
    `<path d="M${x - 6} ${eyes - 2}Q${x} ${eyes - 8} ${x + 6} ${eyes - 2}" fill="none" stroke="${ink}" stroke-width="1.8" stroke-linecap="round"/>`;
  // Gives six dots, alternating between the left and the right cheek, and `place % 3` lowers them
  // by 0, 1 or 2 so they don't form a straight row. For a child the left ones come at x 75, 81 and
  // 87 with y 105, 107 and 106.
  const spots = [-6, 0, 6]
    .flatMap(x => [left - 3 + x, right + 3 + x])
    .map((x, place) => `<circle cx="${x}" cy="${eyes + 10 + (place % 3)}" r="1"/>`);
  // Later shapes cover earlier ones. The ears come before the jaw, which hides their inner halves;
  // shadow, blush and beard are clipped to the jaw so that they can't spill over its edge; the
  // glasses come last, over eyes and brows. The id `face` is fixed, so two faces in one SVG
  // document would clash.
  return `<clipPath id="face"><path d="${jaw}"/></clipPath>
    <g fill="${skin}"><ellipse cx="66" cy="${eyes + 3}" rx="7" ry="10"/><ellipse cx="134" cy="${eyes + 3}" rx="7" ry="10"/></g>
    <g fill="${shade}" opacity="0.7"><ellipse cx="65" cy="${eyes + 4}" rx="3" ry="5.5"/><ellipse cx="135" cy="${eyes + 4}" rx="3" ry="5.5"/></g>
    <path d="${jaw}" fill="${skin}"/>
    <g clip-path="url(#face)"><path d="M134 40V140H104Q130 122 126 84 124 60 112 40Z" fill="${shade}" opacity="0.22"/>
      <g fill="url(#blush)" opacity="${kind === 'man' ? 0.3 : 0.42}"><circle cx="${left - 5}" cy="${eyes + 13}" r="12"/><circle cx="${right + 5}" cy="${eyes + 13}" r="12"/></g>
      ${beard ? BEARDS[beard](beard === 'stubble' ? '#1A1214' : brow) : ''}
    </g>
    ${freckles ? `<g fill="${shade}">${spots.join('')}</g>` : ''}
    ${lines ? `<g fill="none" stroke="${shade}" stroke-width="1.6" stroke-linecap="round"><path d="M85 107Q81 112 82 118M115 107Q119 112 118 118M${left - 11} ${eyes - 1}l-4-2M${left - 11} ${eyes + 3}l-4 1M${right + 11} ${eyes - 1}l4-2M${right + 11} ${eyes + 3}l4 1"/></g>` : ''}
    ${eyeAt(left)}${eyeAt(right)}${kind === 'woman' ? lash(left) + lash(right) : ''}
    <g fill="none" stroke="${brow}" stroke-width="${browWidth}" stroke-linecap="round"><path d="M${left - 7} ${browY + 2}Q${left} ${browY - 3} ${left + 7} ${browY + 1}M${right + 7} ${browY + 2}Q${right} ${browY - 3} ${right - 7} ${browY + 1}"/></g>
    <path d="M97 ${eyes + 13}Q101 ${eyes + 16} 105 ${eyes + 12}" fill="none" stroke="${shade}" stroke-width="2.6" stroke-linecap="round"/>
    ${smiles[smile]}
    ${glasses ? `<g fill="#fff" fill-opacity="0.16" stroke="${glasses}" stroke-width="2.6"><rect x="${left - 11.5}" y="${eyes - 9}" width="23" height="19" rx="8"/><rect x="${right - 11.5}" y="${eyes - 9}" width="23" height="19" rx="8"/><path d="M${left + 11.5} ${eyes - 1}Q100 ${eyes - 5} ${right - 11.5} ${eyes - 1}M${left - 11.5} ${eyes - 2}L66 ${eyes - 4}M${right + 11.5} ${eyes - 2}L134 ${eyes - 4}" fill="none"/></g>` : ''}`;
}

/**
 * Turns one entry of `PEOPLE` into the markup of a whole picture. What isn't named here, such as
 * beard, glasses or smile, travels on to `face` through `features`, so a new facial trait needs no
 * change in this function.
 */
function portrait({ kind, skin: skinName, hair: [cut, hairName], wears: [garment, colours], ground, ...features }) {
  const [skin, hair] = [SKIN[skinName], HAIR[hairName]];
  // A haircut may leave out `back`, for hair that doesn't show behind the head, but it has to
  // return `front`. An unknown cut fails right here, because there is no function to call.
  const { back = '', front } = HAIRCUTS[cut]({ dark: darker(hair, 0.35) });
  // Both transforms keep the middle line in place: 100 becomes 1.24 * 100 - 24 = 100 for an adult
  // and 1.14 * 100 - 14 = 100 for a child. A man's eyes end up at y 89.6 and a child's at 100.3,
  // so children look smaller and sit lower in the frame.
  const place = kind === 'child' ? 'translate(-14 -8) scale(1.14)' : 'translate(-24 -22) scale(1.24)';
  // The layers go from back to front: background, hair behind the head, neck, clothes, face, front
  // hair. The clothes must follow the neck to cover its lower end, and the front hair must follow
  // the face to fall over the forehead. The ids are fixed, which works because each portrait
  // becomes its own SVG document.
  return `<defs><radialGradient id="ground" cx="0.5" cy="0.4" r="0.75"><stop offset="0" stop-color="${lighter(ground, 0.35)}"/><stop offset="1" stop-color="${ground}"/></radialGradient>
      <radialGradient id="blush"><stop stop-color="#E8503C"/><stop offset="1" stop-color="#E8503C" stop-opacity="0"/></radialGradient></defs>
    <path d="M0 0H200V200H0Z" fill="url(#ground)"/>
    <g transform="${place}">
      <g fill="${darker(hair, 0.18)}">${back}</g>
      <path d="M83 118H117V150Q117 172 100 172T83 150Z" fill="${skin}"/><path d="M83 128Q100 148 117 128V138Q100 158 83 138Z" fill="${darker(skin, 0.28)}" opacity="0.7"/>
      ${CLOTHES[garment](colours)}
      ${face({ kind, skin, hair, ...features })}
      <g fill="${hair}">${front}</g>
    </g>`;
}

/**
 * Background colours for `ground`. `portrait` uses them as they are at the rim and lightened
 * behind the head.
 */
const SKY = '#8FB8DE';
const SAND = '#E9C89B';
const MINT = '#9CCFB4';
const ROSE = '#E7A9A0';
const LILAC = '#B9AEDC';
const GRASS = '#8DBB6C';
const SLATE = '#94A3B3';

/** By the person's id. */
const PEOPLE = {
  'karim-benali': {
    kind: 'man',
    skin: 'olive',
    hair: ['short', 'black'],
    beard: 'stubble',
    wears: ['jersey', VALSERRE],
    ground: SKY,
  },
  'theo-lemaire': { kind: 'man', skin: 'fair', hair: ['quiff', 'blond'], wears: ['jersey', VALSERRE], ground: GRASS },
  'ibrahim-sarr': {
    kind: 'man',
    skin: 'deep',
    hair: ['cropped', 'black'],
    beard: 'goatee',
    wears: ['jersey', VALSERRE],
    ground: SAND,
  },
  'julien-perrot': {
    kind: 'man',
    skin: 'rosy',
    hair: ['receding', 'brown'],
    beard: 'full',
    wears: ['jersey', { cloth: '#E4572E', trim: '#12355B' }],
    ground: SLATE,
    smile: 'calm',
  },
  'ines-caron': {
    kind: 'woman',
    skin: 'warm',
    hair: ['ponytail', 'espresso'],
    wears: ['jersey', VALSERRE],
    ground: MINT,
  },
  'chloe-bertin': {
    kind: 'woman',
    skin: 'fair',
    hair: ['bun', 'auburn'],
    freckles: true,
    wears: ['jersey', VALSERRE],
    ground: SKY,
    smile: 'calm',
  },
  'fatou-dieng': { kind: 'woman', skin: 'deep', hair: ['braids', 'black'], wears: ['jersey', VALSERRE], ground: ROSE },
  'lucas-mercadier': {
    kind: 'child',
    skin: 'rosy',
    hair: ['mop', 'chestnut'],
    freckles: true,
    wears: ['jersey', VALSERRE],
    ground: GRASS,
  },
  'noah-gaudry': { kind: 'child', skin: 'brown', hair: ['twists', 'black'], wears: ['jersey', VALSERRE], ground: SAND },
  'yanis-haddad': {
    kind: 'child',
    skin: 'olive',
    hair: ['curls', 'espresso'],
    wears: ['jersey', VALSERRE],
    ground: LILAC,
    smile: 'calm',
  },
  'adrien-castel': {
    kind: 'man',
    skin: 'warm',
    hair: ['parted', 'espresso'],
    beard: 'stubble',
    wears: ['striped', ROCHEBRUNE],
    ground: SLATE,
    smile: 'calm',
  },
  'samuel-okoye': {
    kind: 'man',
    skin: 'brown',
    hair: ['twists', 'black'],
    wears: ['striped', ROCHEBRUNE],
    ground: MINT,
  },
  'louise-mercadier': {
    kind: 'child',
    skin: 'rosy',
    hair: ['plaits', 'chestnut'],
    wears: ['striped', ROCHEBRUNE],
    ground: ROSE,
  },
  'tom-delorme': { kind: 'child', skin: 'fair', hair: ['bowl', 'straw'], wears: ['striped', ROCHEBRUNE], ground: SKY },
  'camille-roussel': {
    kind: 'woman',
    skin: 'fair',
    hair: ['bob', 'brown'],
    glasses: '#3B2620',
    wears: ['jumper', { cloth: '#3F7D8C' }],
    ground: SAND,
  },
  'helene-marchand': {
    kind: 'woman',
    skin: 'rosy',
    hair: ['pixie', 'silver'],
    lines: true,
    lips: '#B23A48',
    wears: ['blazer', { cloth: '#12355B', trim: '#FFFFFF' }],
    ground: SAND,
  },
  'bruno-salmon': {
    kind: 'man',
    skin: 'rosy',
    hair: ['crown', 'grey'],
    glasses: '#2B2F38',
    beard: 'moustache',
    wears: ['shirt', { cloth: '#A9C4E4', trim: '#DCE8F5' }],
    ground: SLATE,
  },
  'nicolas-ferrand': {
    kind: 'man',
    skin: 'warm',
    hair: ['short', 'brown'],
    beard: 'full',
    wears: ['tracksuit', VALSERRE],
    ground: GRASS,
  },
  'sandrine-vasseur': {
    kind: 'woman',
    skin: 'fair',
    hair: ['ponytail', 'blond'],
    wears: ['tracksuit', VALSERRE],
    ground: SKY,
  },
  'olivier-brissac': {
    kind: 'man',
    skin: 'brown',
    hair: ['cropped', 'black'],
    glasses: '#1B1B1F',
    wears: ['tracksuit', VALSERRE],
    ground: MINT,
  },
  'alain-chevrier': {
    kind: 'man',
    skin: 'rosy',
    hair: ['parted', 'silver'],
    lines: true,
    wears: ['suit', { cloth: '#2F3A45', trim: '#0B6E4F' }],
    ground: MINT,
    smile: 'calm',
  },
  'gerard-mollard': {
    kind: 'man',
    skin: 'fair',
    hair: ['crown', 'silver'],
    lines: true,
    beard: 'full',
    wears: ['jumper', { cloth: '#7C2F3E' }],
    ground: GRASS,
  },
  'claire-mercadier': {
    kind: 'woman',
    skin: 'rosy',
    hair: ['wavy', 'chestnut'],
    wears: ['jumper', { cloth: '#E0A43A' }],
    ground: LILAC,
  },
  'michel-dubreuil': {
    kind: 'man',
    skin: 'warm',
    hair: ['receding', 'grey'],
    lines: true,
    beard: 'moustache',
    wears: ['polo', VALSERRE],
    ground: SAND,
  },
  'sophie-morin': {
    kind: 'woman',
    skin: 'olive',
    hair: ['long', 'black'],
    lips: '#B5443C',
    wears: ['blazer', { cloth: '#B5533C', trim: '#FFF3E6' }],
    ground: MINT,
  },
};

/**
 * Resolves to an object from file path to image bytes. Nothing is written to disk here; that is
 * left to the caller.
 */
async function portraitFiles() {
  // The async callback starts all portraits at once, and `Promise.all` waits for them. One failing
  // portrait rejects the whole call, so there is never a partial result. Sharp reads vectors at a
  // density of 72 by default; 144 doubles that, so 200 units become 400 pixels and the resize
  // doesn't have to enlarge anything.
  const files = Object.entries(PEOPLE).map(async ([uid, person]) => [
    `backend/demo/pictures/users/${uid}.webp`,
    await sharp(Buffer.from(toSvg({ width: SIDE, height: SIDE, markup: portrait(person) })), { density: 144 })
      .resize(400)
      .webp({ quality: 82, effort: 6 })
      .toBuffer(),
  ]);
  return Object.fromEntries(await Promise.all(files));
}

module.exports = { portraitFiles };
