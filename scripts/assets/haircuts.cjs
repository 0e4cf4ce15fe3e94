/** Haircuts for the portraits: what hangs behind the shoulders, and what lies around the forehead. */

/** Curls, each given as "x y radius". */
const dots = (places, edge) =>
  places
    .split(', ')
    .map(place => place.split(' '))
    .map(
      ([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" stroke="${edge}" stroke-width="1" stroke-opacity="0.45"/>`,
    )
    .join('');

/** The top of the skull is at (100, 42), and `dark` draws the strands. */
const HAIRCUTS = {
  // Each haircut returns SVG text: `front`, and `back` only where something hangs behind, so a
  // caller must allow for its absence. Shapes without a fill inherit that of the element around
  // them, and the strands need fill="none" to stay lines. Here the outline climbs to y 31, 11
  // above the skull, and comes back along the hairline, which leaves the face open.
  short: ({ dark }) => ({
    front: `<path d="M64 92C56 58 70 32 102 31 133 31 145 58 136 92L131 88C132 76 128 68 121 63 108 70 86 68 77 62 70 68 68 78 69 88Z"/>
      <path d="M78 61Q92 50 120 52" fill="none" stroke="${dark}" stroke-width="2.4" stroke-linecap="round"/>`,
  }),
  // The hairline rises to its highest point at (84, 49), left of the middle. The first strand
  // starts at that same point, so the two must move together.
  parted: ({ dark }) => ({
    front: `<path d="M64 92C54 54 74 29 104 29 136 29 146 60 136 92L131 88C132 78 130 70 126 65 108 66 92 60 84 49 82 62 72 68 69 88Z"/>
      <path d="M84 49Q98 37 120 42M88 55Q104 46 127 54" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
  }),
  // The outline steps in at (70, 47) before it rises to about y 25, which gives the front its
  // lift.
  quiff: ({ dark }) => ({
    front: `<path d="M64 90C58 70 62 54 70 47 68 34 84 24 104 25 126 24 142 36 138 54 141 64 139 78 136 90L131 86C132 74 128 66 122 60 108 62 92 60 80 56 72 64 69 74 69 86Z"/>
      <path d="M78 48Q94 34 118 36M88 52Q106 42 128 48" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
  }),
  // The hair stands only 6 units above the skull. The second path is filled, not stroked:
  // half-transparent patches of `dark` shade both temples.
  cropped: ({ dark }) => ({
    front: `<path d="M66 84C60 54 76 36 100 36S140 54 134 84C132 74 128 66 121 61 108 57 92 57 79 61 72 66 68 74 66 84Z"/>
      <path d="M66 84C65 76 66 68 69 62L74 66Q69 74 68 90ZM134 84C135 76 134 68 131 62L126 66Q131 74 132 90Z" fill="${dark}" opacity="0.5"/>`,
  }),
  // The cap comes after the circles and covers their lower parts, so that only the upper rounds
  // show against a clean hairline.
  twists: ({ dark }) => ({
    front: `${dots('72 52 8, 80 42 9, 92 36 9, 105 35 9, 117 40 9, 126 49 8, 86 51 9, 100 48 10, 114 52 9', dark)}<path d="M66 84C63 68 66 58 72 52H128C134 58 137 68 134 84 132 74 128 66 121 62H79C72 66 68 74 66 84Z"/>`,
  }),
  // The plain shape in `back` closes the gaps between the curls. In `front`, nine circles run from
  // temple to temple, and the last three lie over them as a second row above the forehead.
  curls: ({ dark }) => ({
    back: `<path d="M60 70C52 40 78 24 100 24S148 40 140 70L136 92H64Z"/>`,
    front: dots(
      '66 78 8, 66 64 10, 72 50 11, 84 40 11, 98 35 12, 113 37 12, 126 46 11, 134 60 10, 134 76 8, 84 54 10, 99 51 11, 114 54 10',
      dark,
    ),
  }),
  // The return path zigzags between y 68 and 80 to make the jagged tips of the fringe.
  mop: ({ dark }) => ({
    front: `<path d="M62 98C50 56 70 28 102 28 136 28 150 58 138 98L132 92 130 74 124 80 119 69 110 78 102 68 92 78 86 68 77 79 72 73 69 92Z"/>
      <path d="M84 46Q96 36 112 40M76 58Q82 46 92 44" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
  }),
  // The fringe is one shallow curve, from y 73 at its ends to about 77 in the middle.
  bowl: ({ dark }) => ({
    front: `<path d="M61 96C50 54 72 29 100 29S150 54 139 96L132 92C133 84 132 78 130 73 112 78 88 78 70 73 68 78 67 84 68 92Z"/>
      <path d="M78 56Q86 42 102 40M90 62Q98 50 112 48" fill="none" stroke="${dark}" stroke-width="2" stroke-linecap="round"/>`,
  }),
  // It has no strands and so ignores the colour it is given. The hairline climbs from y 66 at the
  // temples to 57 in the middle, where that of `short` hangs to about 67.
  receding: () => ({
    front: `<path d="M64 98C56 66 62 44 80 36 90 32 110 32 120 36 138 44 144 66 136 98L131 92C132 78 130 72 126 66 120 52 112 58 100 57S80 52 74 66C70 72 68 78 69 92Z"/>`,
  }),
  // Two separate patches at the sides, with nothing above y 58: the top of the skull stays bare.
  crown: ({ dark }) => ({
    front: `<path d="M65 100C57 82 60 64 70 58 68 70 69 82 70 96ZM135 100C143 82 140 64 130 58 132 70 131 82 130 96Z"/>
      <path d="M65 100C60 84 62 70 67 62" fill="none" stroke="${dark}" stroke-width="1.6"/>`,
  }),
  // The back widens from 88 units at the head to 112 at y 164. Both strands start near the parting
  // at (104, 47).
  long: ({ dark }) => ({
    back: '<path d="M56 90C50 46 72 26 100 26S150 46 144 90C146 122 150 142 156 164H44C50 142 54 122 56 90Z"/>',
    front: `<path d="M62 108C54 62 70 30 100 30S146 62 138 108C136 88 128 70 104 47 92 66 72 74 62 108Z"/>
      <path d="M104 47Q128 66 135 92M100 48Q82 64 68 84" fill="none" stroke="${dark}" stroke-width="2" stroke-linecap="round"/>`,
  }),
  // The two edges of the back wave differently on purpose of shape: they are not mirror images, so
  // edit each by itself.
  wavy: ({ dark }) => ({
    back: '<path d="M58 76C52 44 76 26 102 26S150 46 144 78C156 92 142 104 152 118 160 132 148 144 146 154H54C50 144 40 132 48 118 58 104 46 92 58 76Z"/>',
    front: `<path d="M62 104C52 60 72 30 102 30S150 62 138 104C138 84 128 66 86 46 84 66 70 76 62 104Z"/>
      <path d="M88 47Q122 60 134 88" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
  }),
  // The back ends in a straight edge at y 136, where that of `long` goes on to 164.
  bob: ({ dark }) => ({
    back: '<path d="M56 92C48 48 72 26 100 26S152 48 144 92C146 112 144 126 138 136H62C56 126 54 112 56 92Z"/>',
    front: `<path d="M60 112C52 60 70 30 102 30S148 60 140 112C136 100 136 84 130 70 110 70 94 62 86 52 82 66 66 78 60 112Z"/>
      <path d="M86 52Q104 40 126 50" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
  }),
  // The strands all climb from the left to the right, which makes the hair look swept to one side.
  pixie: ({ dark }) => ({
    front: `<path d="M62 98C50 52 74 27 104 28 138 29 150 62 137 98L131 90C134 78 130 68 124 62 116 72 90 76 74 70 70 76 70 84 69 92Z"/>
      <path d="M80 66Q100 64 118 46M76 56Q92 54 106 40" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
  }),
  // The back is the tail alone, on the right. Its root at (120, 40) lies under the front's
  // outline, which hides the join.
  ponytail: ({ dark }) => ({
    back: '<path d="M120 40C150 30 166 54 160 84 158 104 164 118 154 136 146 122 142 100 142 84Z"/>',
    front: `<path d="M64 90C56 56 74 31 101 31S145 56 136 90C134 74 126 62 101 58 76 62 68 74 64 90Z"/>
      <path d="M74 64Q92 44 128 44M82 59Q104 48 134 58" fill="none" stroke="${dark}" stroke-width="2" stroke-linecap="round"/>`,
  }),
  // The bun sits right of the middle and rises to y 21, above the front's top at 32. The strands
  // in front mirror each other around x 100, as hair drawn back.
  bun: ({ dark }) => ({
    back: `<circle cx="127" cy="37" r="16"/><path d="M119 32Q130 26 137 36M122 40Q130 34 134 42" fill="none" stroke="${dark}" stroke-width="2.2" stroke-linecap="round"/>`,
    front: `<path d="M64 90C56 56 74 32 100 32S144 56 136 90C134 74 126 60 100 56 74 60 66 74 64 90Z"/>
      <path d="M76 62Q84 46 97 36M124 62Q116 46 103 36M100 55V36" fill="none" stroke="${dark}" stroke-width="2" stroke-linecap="round"/>`,
  }),
  // Four overlapping circles on each side shrink from radius 10 to 7 on the way down. The shape
  // after them covers the tops of the first pair, so the plaits seem to come out from under the
  // hair.
  plaits: ({ dark }) => ({
    back: `${dots('62 102 10, 59 117 9, 57 131 8, 56 144 7, 138 102 10, 141 117 9, 143 131 8, 144 144 7', dark)}<path d="M58 96C50 50 74 28 100 28S150 50 142 96Z"/>`,
    front: `<path d="M63 98C54 58 72 30 100 30S146 58 137 98C134 78 126 62 100 48 74 62 66 78 63 98Z"/>
      <path d="M100 48V32" stroke="${dark}" stroke-width="2"/>`,
  }),
  // The four long lines belong to `front`, though they follow the shape in `back`: they end at y
  // 158, just short of its edge at 160.
  braids: ({ dark }) => ({
    back: '<path d="M58 88C50 46 74 28 100 28S150 46 142 88L148 160H52Z"/>',
    front: `<path d="M64 90C56 56 74 31 100 31S144 56 136 90C134 74 126 60 100 56 74 60 66 74 64 90Z"/>
      <g fill="none" stroke="${dark}" stroke-width="2.2"><path d="M100 56V31M88 58Q86 44 92 33M112 58Q114 44 108 33M77 65Q72 50 80 39M123 65Q128 50 120 39"/>
      <path d="M58 92 55 158M65 104 63 158M142 92 145 158M135 104 137 158"/></g>`,
  }),
};

module.exports = { HAIRCUTS };
