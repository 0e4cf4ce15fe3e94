/** Faces for the people of the demonstration. Whoever isn't listed here has no photo, as in every real club. */
const { blendHex } = require('../../src/design/colour.ts');
const { toSvg } = require('./drawing.cjs');
const sharp = require('sharp');

const SIDE = 200;

const darker = (colour, share) => blendHex(colour, '#1A0F14', share);
const lighter = (colour, share) => blendHex(colour, '#FFFFFF', share);

const SKIN = { fair: '#F6CDB0', rosy: '#F3C1A3', warm: '#E4A87E', olive: '#CF9165', brown: '#9A6240', deep: '#6F432C' };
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
const VALSERRE = { cloth: '#12355B', trim: '#F2B134' };
const ROCHEBRUNE = { cloth: '#0B6E4F', trim: '#FFFFFF' };

/** What lies behind the shoulders, and what lies on the forehead. The top of the skull is at (100, 42). */
const HAIRCUTS = {
  short: ({ dark }) => ({
    front: `<path d="M64 92C56 58 70 32 102 31 133 31 145 58 136 92L131 88C132 76 128 68 121 63 108 70 86 68 77 62 70 68 68 78 69 88Z"/>
      <path d="M78 61Q92 50 120 52" fill="none" stroke="${dark}" stroke-width="2.4" stroke-linecap="round"/>`,
  }),
  parted: ({ dark }) => ({
    front: `<path d="M64 92C54 54 74 29 104 29 136 29 146 60 136 92L131 88C132 78 130 70 126 65 108 66 92 60 84 49 82 62 72 68 69 88Z"/>
      <path d="M84 49Q98 37 120 42M88 55Q104 46 127 54" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
  }),
  quiff: ({ dark }) => ({
    front: `<path d="M64 90C58 70 62 54 70 47 68 34 84 24 104 25 126 24 142 36 138 54 141 64 139 78 136 90L131 86C132 74 128 66 122 60 108 62 92 60 80 56 72 64 69 74 69 86Z"/>
      <path d="M78 48Q94 34 118 36M88 52Q106 42 128 48" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
  }),
  cropped: ({ dark }) => ({
    front: `<path d="M66 84C60 54 76 36 100 36S140 54 134 84C132 74 128 66 121 61 108 57 92 57 79 61 72 66 68 74 66 84Z"/>
      <path d="M66 84C65 76 66 68 69 62L74 66Q69 74 68 90ZM134 84C135 76 134 68 131 62L126 66Q131 74 132 90Z" fill="${dark}" opacity="0.5"/>`,
  }),
  twists: ({ dark }) => ({
    front: `${dots(
      [
        [72, 52, 8],
        [80, 42, 9],
        [92, 36, 9],
        [105, 35, 9],
        [117, 40, 9],
        [126, 49, 8],
        [86, 51, 9],
        [100, 48, 10],
        [114, 52, 9],
      ],
      dark,
    )}<path d="M66 84C63 68 66 58 72 52H128C134 58 137 68 134 84 132 74 128 66 121 62H79C72 66 68 74 66 84Z"/>`,
  }),
  curls: ({ dark }) => ({
    back: `<path d="M60 70C52 40 78 24 100 24S148 40 140 70L136 92H64Z"/>`,
    front: dots(
      [
        [66, 78, 8],
        [66, 64, 10],
        [72, 50, 11],
        [84, 40, 11],
        [98, 35, 12],
        [113, 37, 12],
        [126, 46, 11],
        [134, 60, 10],
        [134, 76, 8],
        [84, 54, 10],
        [99, 51, 11],
        [114, 54, 10],
      ],
      dark,
    ),
  }),
  mop: ({ dark }) => ({
    front: `<path d="M62 98C50 56 70 28 102 28 136 28 150 58 138 98L132 92 130 74 124 80 119 69 110 78 102 68 92 78 86 68 77 79 72 73 69 92Z"/>
      <path d="M84 46Q96 36 112 40M76 58Q82 46 92 44" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
  }),
  bowl: ({ dark }) => ({
    front: `<path d="M61 96C50 54 72 29 100 29S150 54 139 96L132 92C133 84 132 78 130 73 112 78 88 78 70 73 68 78 67 84 68 92Z"/>
      <path d="M78 56Q86 42 102 40M90 62Q98 50 112 48" fill="none" stroke="${dark}" stroke-width="2" stroke-linecap="round"/>`,
  }),
  receding: () => ({
    front: `<path d="M64 98C56 66 62 44 80 36 90 32 110 32 120 36 138 44 144 66 136 98L131 92C132 78 130 72 126 66 120 52 112 58 100 57S80 52 74 66C70 72 68 78 69 92Z"/>`,
  }),
  crown: ({ dark }) => ({
    front: `<path d="M65 100C57 82 60 64 70 58 68 70 69 82 70 96ZM135 100C143 82 140 64 130 58 132 70 131 82 130 96Z"/>
      <path d="M65 100C60 84 62 70 67 62" fill="none" stroke="${dark}" stroke-width="1.6"/>`,
  }),
  long: ({ dark }) => ({
    back: '<path d="M56 90C50 46 72 26 100 26S150 46 144 90C146 122 150 142 156 164H44C50 142 54 122 56 90Z"/>',
    front: `<path d="M62 108C54 62 70 30 100 30S146 62 138 108C136 88 128 70 104 47 92 66 72 74 62 108Z"/>
      <path d="M104 47Q128 66 135 92M100 48Q82 64 68 84" fill="none" stroke="${dark}" stroke-width="2" stroke-linecap="round"/>`,
  }),
  wavy: ({ dark }) => ({
    back: '<path d="M58 76C52 44 76 26 102 26S150 46 144 78C156 92 142 104 152 118 160 132 148 144 146 154H54C50 144 40 132 48 118 58 104 46 92 58 76Z"/>',
    front: `<path d="M62 104C52 60 72 30 102 30S150 62 138 104C138 84 128 66 86 46 84 66 70 76 62 104Z"/>
      <path d="M88 47Q122 60 134 88" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
  }),
  bob: ({ dark }) => ({
    back: '<path d="M56 92C48 48 72 26 100 26S152 48 144 92C146 112 144 126 138 136H62C56 126 54 112 56 92Z"/>',
    front: `<path d="M60 112C52 60 70 30 102 30S148 60 140 112C136 100 136 84 130 70 110 70 94 62 86 52 82 66 66 78 60 112Z"/>
      <path d="M86 52Q104 40 126 50" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
  }),
  pixie: ({ dark }) => ({
    front: `<path d="M62 98C50 52 74 27 104 28 138 29 150 62 137 98L131 90C134 78 130 68 124 62 116 72 90 76 74 70 70 76 70 84 69 92Z"/>
      <path d="M80 66Q100 64 118 46M76 56Q92 54 106 40" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
  }),
  ponytail: ({ dark }) => ({
    back: '<path d="M120 40C150 30 166 54 160 84 158 104 164 118 154 136 146 122 142 100 142 84Z"/>',
    front: `<path d="M64 90C56 56 74 31 101 31S145 56 136 90C134 74 126 62 101 58 76 62 68 74 64 90Z"/>
      <path d="M74 64Q92 44 128 44M82 59Q104 48 134 58" fill="none" stroke="${dark}" stroke-width="2" stroke-linecap="round"/>`,
  }),
  bun: ({ dark }) => ({
    back: `<circle cx="127" cy="37" r="16"/><path d="M119 32Q130 26 137 36M122 40Q130 34 134 42" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
    front: `<path d="M64 90C56 56 74 32 100 32S144 56 136 90C134 74 126 60 100 56 74 60 66 74 64 90Z"/>
      <path d="M76 62Q84 46 97 36M124 62Q116 46 103 36M100 55V36" fill="none" stroke="${dark}" stroke-width="2" stroke-linecap="round"/>`,
  }),
  plaits: ({ dark }) => ({
    back: `${dots(
      [
        [62, 102, 10],
        [59, 117, 9],
        [57, 131, 8],
        [56, 144, 7],
        [138, 102, 10],
        [141, 117, 9],
        [143, 131, 8],
        [144, 144, 7],
      ],
      dark,
    )}<path d="M58 96C50 50 74 28 100 28S150 50 142 96Z"/>`,
    front: `<path d="M63 98C54 58 72 30 100 30S146 58 137 98C134 78 126 62 100 48 74 62 66 78 63 98Z"/>
      <path d="M100 48V32" stroke="${dark}" stroke-width="2"/>`,
  }),
  braids: ({ dark }) => ({
    back: '<path d="M58 88C50 46 74 28 100 28S150 46 142 88L148 160H52Z"/>',
    front: `<path d="M64 90C56 56 74 31 100 31S144 56 136 90C134 74 126 60 100 56 74 60 66 74 64 90Z"/>
      <g fill="none" stroke="${dark}" stroke-width="2.2"><path d="M100 56V31M88 58Q86 44 92 33M112 58Q114 44 108 33M77 65Q72 50 80 39M123 65Q128 50 120 39"/>
      <path d="M58 92 55 158M65 104 63 158M142 92 145 158M135 104 137 158"/></g>`,
  }),
};

function dots(places, edge) {
  return places
    .map(
      ([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" stroke="${edge}" stroke-width="1" stroke-opacity="0.45"/>`,
    )
    .join('');
}

const BUST = 'M18 204C20 172 44 158 80 149 86 163 114 163 120 149 156 158 180 172 182 204Z';

const CLOTHES = {
  jersey: ({ cloth, trim }) => `<path d="${BUST}" fill="${cloth}"/>
    <path d="M79 149Q100 176 121 149" fill="none" stroke="${trim}" stroke-width="6"/>
    <path d="M46 204 51 168M154 204 149 168" stroke="${trim}" stroke-width="3.5" opacity="0.9"/>`,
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
  jumper: ({ cloth }) => `<path d="${BUST}" fill="${cloth}"/>
    <path d="M78 148Q100 174 122 148L124 154Q100 184 76 154Z" fill="${darker(cloth, 0.2)}"/>`,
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

const BEARDS = {
  stubble: colour =>
    `<path d="M67 92C68 110 72 120 80 128 87 136 94 138 100 138S113 136 120 128C128 120 132 110 133 92 128 108 122 110 100 109 78 110 72 108 67 92Z" fill="${colour}" opacity="0.15"/>`,
  full: colour =>
    `<path d="M66 88C66 112 72 124 80 131 87 139 94 141 100 141S113 139 120 131C128 124 134 112 134 88 129 104 122 107 112 106 106 103 94 103 88 106 78 107 71 104 66 88Z" fill="${colour}"/>`,
  goatee: colour => `<path d="M86 109Q100 102 114 109L113 128Q108 140 100 140T87 128Z" fill="${colour}"/>`,
  moustache: colour =>
    `<path d="M82 113Q90 103 100 107 110 103 118 113 108 113 100 111 92 113 82 113Z" fill="${colour}"/>`,
};

function face({ kind, skin, hair, beard, glasses, freckles, lines, lips, smile = 'open' }) {
  const { jaw, eyes, eye, apart } = SHAPES[kind];
  const shade = darker(skin, 0.2);
  const brow = darker(hair, 0.12);
  const ink = '#2A1B1C';
  const [left, right] = [100 - apart, 100 + apart];
  const mouth = lips ?? blendHex(skin, '#7A1F26', 0.62);
  const mouthY = kind === 'child' ? 113 : 115;
  const smiles = {
    open: `<path d="M88 ${mouthY - 1}Q100 ${mouthY + 2} 112 ${mouthY - 1} 110 ${mouthY + 10} 100 ${mouthY + 10} 90 ${mouthY + 10} 88 ${mouthY - 1}Z" fill="${mouth}"/>
      <path d="M90.500 ${mouthY + 0.4}Q100 ${mouthY + 2.6} 109.500 ${mouthY + 0.4}L108.500 ${mouthY + 3.6}Q100 ${mouthY + 5.5} 91.500 ${mouthY + 3.6}Z" fill="#fff"/>`,
    calm: `<path d="M89 ${mouthY + 1}Q100 ${mouthY + 9} 111 ${mouthY + 1}" fill="none" stroke="${mouth}" stroke-width="3" stroke-linecap="round"/>`,
  };
  const eyeAt = x =>
    `<ellipse cx="${x}" cy="${eyes}" rx="${eye * 0.86}" ry="${eye}" fill="${ink}"/><circle cx="${x + 1.3}" cy="${eyes - 1.6}" r="1.300" fill="#fff"/>`;
  const browWidth = kind === 'man' ? 3.6 : 2.6;
  const browY = eyes - (kind === 'child' ? 12 : 11);
  const lash = x =>
    `<path d="M${x - 6} ${eyes - 2}Q${x} ${eyes - 8} ${x + 6} ${eyes - 2}" fill="none" stroke="${ink}" stroke-width="1.800" stroke-linecap="round"/>`;
  const spots = [-6, 0, 6]
    .flatMap(x => [left - 3 + x, right + 3 + x])
    .map((x, place) => `<circle cx="${x}" cy="${eyes + 10 + (place % 3)}" r="1"/>`);
  return `<clipPath id="face"><path d="${jaw}"/></clipPath>
    <g fill="${skin}"><ellipse cx="66" cy="${eyes + 3}" rx="7" ry="10"/><ellipse cx="134" cy="${eyes + 3}" rx="7" ry="10"/></g>
    <g fill="${shade}" opacity="0.7"><ellipse cx="65" cy="${eyes + 4}" rx="3" ry="5.500"/><ellipse cx="135" cy="${eyes + 4}" rx="3" ry="5.500"/></g>
    <path d="${jaw}" fill="${skin}"/>
    <g clip-path="url(#face)"><path d="M134 40V140H104Q130 122 126 84 124 60 112 40Z" fill="${shade}" opacity="0.22"/>
      <g fill="url(#blush)" opacity="${kind === 'man' ? 0.3 : 0.42}"><circle cx="${left - 5}" cy="${eyes + 13}" r="12"/><circle cx="${right + 5}" cy="${eyes + 13}" r="12"/></g>
      ${beard ? BEARDS[beard](beard === 'stubble' ? '#1A1214' : brow) : ''}
    </g>
    ${freckles ? `<g fill="${shade}">${spots.join('')}</g>` : ''}
    ${lines ? `<g fill="none" stroke="${shade}" stroke-width="1.600" stroke-linecap="round"><path d="M85 107Q81 112 82 118M115 107Q119 112 118 118M${left - 11} ${eyes - 1}l-4-2M${left - 11} ${eyes + 3}l-4 1M${right + 11} ${eyes - 1}l4-2M${right + 11} ${eyes + 3}l4 1"/></g>` : ''}
    ${eyeAt(left)}${eyeAt(right)}${kind === 'woman' ? lash(left) + lash(right) : ''}
    <g fill="none" stroke="${brow}" stroke-width="${browWidth}" stroke-linecap="round"><path d="M${left - 7} ${browY + 2}Q${left} ${browY - 3} ${left + 7} ${browY + 1}M${right + 7} ${browY + 2}Q${right} ${browY - 3} ${right - 7} ${browY + 1}"/></g>
    <path d="M97 ${eyes + 13}Q101 ${eyes + 16} 105 ${eyes + 12}" fill="none" stroke="${shade}" stroke-width="2.600" stroke-linecap="round"/>
    ${smiles[smile]}
    ${glasses ? `<g fill="#fff" fill-opacity="0.16" stroke="${glasses}" stroke-width="2.600"><rect x="${left - 11.5}" y="${eyes - 9}" width="23" height="19" rx="8"/><rect x="${right - 11.5}" y="${eyes - 9}" width="23" height="19" rx="8"/><path d="M${left + 11.5} ${eyes - 1}Q100 ${eyes - 5} ${right - 11.5} ${eyes - 1}M${left - 11.5} ${eyes - 2}L66 ${eyes - 4}M${right + 11.5} ${eyes - 2}L134 ${eyes - 4}" fill="none"/></g>` : ''}`;
}

function portrait({ kind, skin: skinName, hair: [cut, hairName], wears: [garment, colours], ground, ...features }) {
  const [skin, hair] = [SKIN[skinName], HAIR[hairName]];
  const { back = '', front } = HAIRCUTS[cut]({ dark: darker(hair, 0.35) });
  const place = kind === 'child' ? 'translate(-14 -8) scale(1.14)' : 'translate(-24 -22) scale(1.24)';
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

async function portraitFiles() {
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
