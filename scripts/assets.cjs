/** Draws the pictures, cuts the fonts and synthesises the sounds. What it writes is committed: run it after a change in scripts/assets. */
const { mkdirSync, writeFileSync } = require('node:fs');
const Module = require('node:module');
const { dirname, join } = require('node:path');

const root = join(__dirname, '..');

// Colours and names come from the application's own tables, which are TypeScript and import by "@/".
require('../backend/register.cjs');
const resolve = Module._resolveFilename;
Module._resolveFilename = (request, ...rest) => resolve(request.replace(/^@\//, join(root, 'src/')), ...rest);

const { authHeroFiles } = require('./assets/authHero.cjs');
const { brandingFiles } = require('./assets/branding.cjs');
const { crestFiles } = require('./assets/crests.cjs');
const { hangulFontFiles } = require('./assets/hangulFont.cjs');
const { iconFontFiles } = require('./assets/iconFont.cjs');
const { introClipFiles } = require('./assets/introClip.cjs');
const { joueurSoundFiles } = require('./assets/joueurSounds.cjs');
const { portraitFiles } = require('./assets/portraits.cjs');
const { reelClipFiles } = require('./assets/reelClips.cjs');
const { shopFiles } = require('./assets/shop.cjs');
const { showcaseFiles } = require('./assets/showcase.cjs');

async function main() {
  for (const [file, content] of Object.entries({
    ...(await brandingFiles()),
    ...(await authHeroFiles()),
    ...(await iconFontFiles()),
    ...(await hangulFontFiles()),
    ...(await introClipFiles()),
    ...(await reelClipFiles()),
    ...(await shopFiles()),
    ...(await showcaseFiles()),
    ...(await portraitFiles()),
    ...(await crestFiles()),
    ...joueurSoundFiles(),
  })) {
    mkdirSync(dirname(join(root, file)), { recursive: true });
    writeFileSync(join(root, file), content);
    console.log(`${(content.length / 1000).toFixed(1).padStart(6)} kB  ${file}`);
  }
}

void main();
