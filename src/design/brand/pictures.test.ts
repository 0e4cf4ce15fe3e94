/*
 * Reads the branding PNGs from disk, one family of file names at a time, and checks their number,
 * their width-to-height ratio against the design tokens, and their size in bytes.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { KORVEL_LOGO_HORIZONTAL_ASPECT, KORVEL_LOGO_MASTER_ASPECT, KORVEL_SYMBOL_ASPECT } from '../tokens';

const FOLDER = join(__dirname, '../../../assets/branding');

it.each([
  [/symbol|logo-mark/, 13, KORVEL_SYMBOL_ASPECT],
  [/logo-master/, 2, KORVEL_LOGO_MASTER_ASPECT],
  [/lockup/, 2, KORVEL_LOGO_HORIZONTAL_ASPECT],
  [/official|icon|splash/, 5, 1],
])('the pictures %s fill the box that they are shown in, and are light', (family, count, aspect) => {
  const files = readdirSync(FOLDER).filter(file => family.test(file));
  // The exact count also catches a pattern that matches no file, with which the loop below would
  // pass without checking a picture.
  expect(files).toHaveLength(count);
  for (const file of files) {
    const picture = readFileSync(join(FOLDER, file));
    // The header of a PNG holds its width and its height here.
    expect(picture.readUInt32BE(16) / picture.readUInt32BE(20)).toBeCloseTo(aspect, 4);
    expect(picture.length).toBeLessThan(20_000);
  }
});
