/** The short videos of the demonstration, drawn as they loop. The first also comes with the application. */
const { canDrawClips, toClip } = require('./clip.cjs');
const { toSvg } = require('./drawing.cjs');

/**
 * 96 frames at 24 per second make a loop of four seconds. The scenes get a progress from 0 up to,
 * but not including, 1.
 */
const [WIDTH, HEIGHT, RATE, FRAMES] = [360, 640, 24, 96];
const GRASS = ['#1F7A45', '#238A4E'];

/**
 * With a whole number of `turns` the value at progress 1 equals the one at 0, which lets a clip
 * repeat without a jump. A fraction would make the loop jerk.
 */
const wave = (progress, turns = 1) => Math.sin(2 * Math.PI * turns * progress);
/**
 * The rotation, in degrees, happens around the drawing's own origin before it is moved. Markup
 * passed in must therefore be drawn around 0,0, as `ball`, `cone` and `player` are.
 */
const at = (x, y, markup, turn = 0) => `<g transform="translate(${x} ${y}) rotate(${turn})">${markup}</g>`;

/** The stripes move down while the player runs; one pair of them passes in `height`. */
function grass(shift = 0, height = 160) {
  // For a height of 160 this gives 11 rows, from -2 to 8. The two rows above the edge fill the gap
  // that opens at the top while `shift` grows towards 160.
  const rows = Array.from({ length: 2 * Math.ceil(HEIGHT / height) + 3 }, (_, row) => row - 2);
  // The remainder of a negative row can be -1, which is no valid index, hence `Math.abs`. The
  // extra unit of height makes neighbours overlap, so no thin line shows between them.
  const stripe = row =>
    `<rect y="${(row * height) / 2 + shift}" width="${WIDTH}" height="${height / 2 + 1}" fill="${GRASS[Math.abs(row) % 2]}"/>`;
  return rows.map(stripe).join('');
}

/**
 * The shadow stays outside the rotating group, so it keeps its place while the ball spins.
 */
const ball = (radius = 11, turn = 0) =>
  `<ellipse cx="4" cy="7" rx="${radius}" ry="${radius * 0.8}" fill="#000" opacity="0.25"/>
  <g transform="rotate(${turn})"><circle r="${radius}" fill="#fff"/><circle r="${radius * 0.36}" fill="#15181F"/>${[
    0, 72, 144, 216, 288,
  ]
    .map(angle => `<circle cy="${-radius * 0.82}" r="${radius * 0.2}" fill="#15181F" transform="rotate(${angle})"/>`)
    .join('')}</g>`;

/** Seen from above: two feet that take turns, the shoulders, the arms and the head. */
function player(step, shirt, number) {
  // The player faces up, so forward is a negative y. `step` runs from -1 to 1 and moves the feet
  // 24 units in opposite directions.
  const foot = (side, forward) => `<ellipse cx="${side * 13}" cy="${-forward}" rx="7" ry="13" fill="#15181F"/>`;
  const arm = (side, forward) => `<ellipse cx="${side * 31}" cy="${-forward}" rx="8" ry="15" fill="#C68863"/>`;
  // Each arm swings against the foot on its own side. `number` is no shirt number but the opacity
  // of a white bar on the back: 1 shows it, 0 hides it.
  return `<ellipse cx="8" cy="14" rx="38" ry="22" fill="#000" opacity="0.22"/>
    ${foot(-1, 24 * step)}${foot(1, -24 * step)}${arm(-1, -12 * step)}${arm(1, 12 * step)}
    <rect x="-32" y="-17" width="64" height="34" rx="17" fill="${shirt}"/>
    <rect x="-3" y="4" width="6" height="10" rx="2" fill="#fff" opacity="${number}"/>
    <circle cy="-3" r="14" fill="#2B1B12"/><circle cy="-8" r="9" fill="#C68863"/>`;
}

const cone = `<circle cx="3" cy="4" r="13" fill="#000" opacity="0.25"/><circle r="13" fill="#FF6B35"/><circle r="5" fill="#fff"/>`;

/** Slaloms between cones. */
function dribble(progress) {
  // 640 is four times the 160 between cones, so at the end of the loop the pitch looks just as it
  // did at the start.
  const distance = 640 * progress;
  // Two swings per loop against four cones, so the player passes them on alternating sides. A cone
  // reaches his height of 430 at progress 0.172, when he is about 61 to the right, and the next
  // one at 0.422, when he is about 61 to the left.
  const side = 74 * wave(progress, 2);
  const cones = [-2, -1, 0, 1, 2, 3, 4, 5].map(place => at(180, place * 160 + (distance % 160), cone)).join('');
  // The ball follows the same curve 0.03 ahead, nearly three frames, so it changes direction
  // before the player does.
  const lead = 74 * wave(progress + 0.03, 2);
  // Grass and cones share `distance % 160`, which keeps the cones fixed to the ground. The cosine
  // is the slope of the sway, so the body leans to the side it is moving towards.
  return `${grass(distance % 160)}${cones}${at(180 + lead, 372, ball(11, 1440 * progress))}
    ${at(180 + side, 430, player(wave(progress, 8), '#00C853', 1), 14 * Math.cos(4 * Math.PI * progress))}`;
}

/** A free kick around the wall, into the top corner. */
function shot(progress) {
  // Stays 0 until progress 0.25, is 0.5 at 0.425 and stays 1 from 0.6 on. The run-up fills the
  // first quarter, so the ball leaves as the run ends.
  const flight = Math.min(1, Math.max(0, (progress - 0.25) / 0.35));
  const run = Math.min(1, progress / 0.25);
  // The net moves once the ball has arrived, and the swing dies out: at progress 0.95 at most
  // about 0.3 of the 7 units remain.
  const shake = flight === 1 ? 7 * Math.exp(-9 * (progress - 0.6)) * wave(progress, 9) : 0;
  const mesh = Array.from(
    { length: 14 },
    (_, line) => `<path d="M${70 + line * 17} 40V118" stroke="#fff" opacity="0.35"/>`,
  ).join('');
  const rows = [52, 66, 80, 94, 108].map(y => `<path d="M70 ${y}H291" stroke="#fff" opacity="0.35"/>`).join('');
  const wall = [-56, 0, 56].map(x => at(190 + x, 330, player(0, '#E53935', 0), 180)).join('');
  // The sine bends the path to the right. Level with the wall at y 330 the ball is near x 296,
  // beyond the last man at 246, and it ends at 98,80, inside the left post.
  const x = 190 - 92 * flight + 150 * Math.sin(Math.PI * flight);
  return `${grass()}<path d="M20 120H340M20 120V260H340V120" stroke="#fff" stroke-width="4" fill="none" opacity="0.8"/>
    ${at(0, shake, mesh + rows)}<path d="M70 120V40H291V120" stroke="#fff" stroke-width="7" fill="none"/>
    ${at(176 - 44 * Math.min(1, flight * 1.4), 138, player(0.4, '#FFD60A', 0), 180)}${wall}
    ${at(150 + 26 * run, 590 - 40 * run, player(wave(run, 2), '#006CFC', 1), 8)}
    ${at(x, 500 - 420 * flight, ball(11 + 5 * Math.sin(Math.PI * flight), 900 * flight))}`;
}

/** Keeps the ball up under the floodlights. */
function juggling(progress) {
  // Four touches per loop. `height` is a parabola: 0 at a touch and 1 halfway between two.
  const beat = (progress * 4) % 1;
  const height = 4 * beat * (1 - beat);
  // The knee lifts by 16 at the touch and is back down when `beat` is 0.2 away from it; at 0.1 it
  // stands at 8.
  const knee = 16 * Math.max(0, 1 - 5 * Math.min(beat, 1 - beat));
  const lamps = [70, 290]
    .map(
      x =>
        `<circle cx="${x}" cy="70" r="${90 + 4 * wave(progress)}" fill="url(#lamp)"/><rect x="${x - 22}" y="62" width="44" height="14" rx="4" fill="#fff"/>`,
    )
    .join('');
  return `<defs><radialGradient id="lamp"><stop stop-color="#DDEBFF" stop-opacity="0.55"/><stop offset="1" stop-color="#DDEBFF" stop-opacity="0"/></radialGradient></defs>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="#0B1426"/>${lamps}
    <rect y="520" width="${WIDTH}" height="120" fill="${GRASS[0]}"/><ellipse cx="180" cy="556" rx="${70 - 20 * height}" ry="12" fill="#000" opacity="0.3"/>
    <g stroke-linecap="round" fill="none" stroke-width="26">
      <path d="M166 400L150 470L152 542" stroke="#15181F"/><path d="M152 540H136" stroke="#fff" stroke-width="18"/>
      <path d="M176 400L222 ${436 - knee}L232 ${506 - 2 * knee}" stroke="#20252F"/><path d="M234 ${508 - 2 * knee}H252" stroke="#fff" stroke-width="18"/>
      <path d="M170 300V392" stroke="#BF5AF2" stroke-width="58"/>
      <path d="M150 296L108 ${346 + 10 * height}L92 ${316 + 16 * height}M192 296L236 ${340 + 8 * height}L262 ${316 + 12 * height}" stroke="#8D5A3B" stroke-width="17"/>
    </g><circle cx="172" cy="236" r="29" fill="#8D5A3B"/><path d="M143 232a29 29 0 0 1 58 0q-29 -14 -58 0" fill="#15181F"/>
    ${at(250, 470 - 2 * knee - 250 * height, ball(17, 720 * progress))}`;
}

/** Draws in the rhythm of a calm breath. */
function breathing(progress) {
  // Goes from 0 to 1 halfway and back to 0, with no sudden start at either end.
  const breath = (1 - Math.cos(2 * Math.PI * progress)) / 2;
  // The outer rings grow more: the first from 64 to 90, the last from 64 to 162. When breathed out
  // they coincide.
  const rings = [0, 1, 2, 3].map(
    ring =>
      `<circle cx="180" cy="290" r="${64 + breath * (26 + ring * 24)}" fill="#2DD4BF" opacity="${0.34 - ring * 0.07}"/>`,
  );
  // Head and shoulders rise by 5 with the breath, while elbows, hands and legs keep fixed
  // coordinates.
  return `<defs><linearGradient id="dawn" x2="0" y2="1"><stop stop-color="#06222B"/><stop offset="1" stop-color="#0F4C4A"/></linearGradient></defs>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#dawn)"/>${rings.reverse().join('')}
    <g stroke-linecap="round" stroke-linejoin="round" fill="none">
      <path d="M180 ${262 - 5 * breath}V326" stroke="#fff" stroke-width="34"/>
      <path d="M164 ${262 - 5 * breath}L130 300L146 336M196 ${262 - 5 * breath}L230 300L214 336" stroke="#E8B08C" stroke-width="12"/>
      <path d="M172 338L112 352L186 366M188 338L248 352L174 366" stroke="#15181F" stroke-width="22"/>
    </g><circle cx="180" cy="${222 - 5 * breath}" r="20" fill="#E8B08C"/>`;
}

const CLIPS = {
  'assets/intro/korvel-dribble.mp4': dribble,
  'backend/demo/clips/coup-franc.mp4': shot,
  'backend/demo/clips/jongles.mp4': juggling,
  'backend/demo/clips/respiration.mp4': breathing,
};

async function reelClipFiles() {
  const files = {};
  // Without the means to draw clips the result is an empty object, not an error, so callers must
  // cope with missing videos.
  if (!canDrawClips()) return files;
  // The clips are made one after the other, because the loop waits for each before it starts the
  // next.
  for (const [file, scene] of Object.entries(CLIPS)) {
    const draw = frame => toSvg({ width: WIDTH, height: HEIGHT, markup: scene(frame / FRAMES) });
    files[file] = await toClip({ frames: FRAMES, rate: RATE, quality: 30, draw });
  }
  return files;
}

module.exports = { reelClipFiles };
