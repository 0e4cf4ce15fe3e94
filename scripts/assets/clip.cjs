/**
 * Turns a function that draws one frame into a video: each frame becomes a numbered PNG in a
 * temporary folder, and ffmpeg codes them from there. Callers ask canDrawClips() first, since
 * toClip() throws without ffmpeg.
 */
const { spawnSync } = require('node:child_process');
const { mkdtempSync, readFileSync, rmSync, writeFileSync } = require('node:fs');
const { tmpdir } = require('node:os');
const { join } = require('node:path');
const sharp = require('sharp');

/** Needs ffmpeg. A machine without it keeps the committed clips. */
function canDrawClips() {
  // spawnSync() does not throw when a program cannot start; it reports that in `error`.
  if (!spawnSync('ffmpeg', ['-version']).error) return true;
  console.log('No ffmpeg here: the clips stay as they are.');
  return false;
}

/** A silent MP4 of these frames, each an SVG text. */
async function toClip({ frames, rate, quality, draw }) {
  const folder = mkdtempSync(join(tmpdir(), 'korvel-clip-'));
  try {
    for (let frame = 0; frame < frames; frame += 1)
      writeFileSync(
        join(folder, `${frame}.png`),
        await sharp(Buffer.from(draw(frame)))
          .png()
          .toBuffer(),
      );
    const clip = join(folder, 'clip.mp4');
    // This pixel format halves the colour planes, so the frames need an even width and height.
    const coding = ['-c:v', 'libx264', '-preset', 'veryslow', '-crf', `${quality}`, '-pix_fmt', 'yuv420p'];
    const options = ['-framerate', `${rate}`, '-i', join(folder, '%d.png'), ...coding, '-movflags', '+faststart', clip];
    const { status, stderr } = spawnSync('ffmpeg', options);
    // The status is null when ffmpeg never started or was killed, which also ends here.
    if (status !== 0) throw new Error(`ffmpeg failed: ${stderr}`);
    return readFileSync(clip);
  } finally {
    // The clip is already in memory by now, and a failure clears the folder too.
    rmSync(folder, { recursive: true });
  }
}

module.exports = { canDrawClips, toClip };
