/**
 * Cuts the Korean syllables for the browser, in two weights. The language's own name gets files of its own: the
 * language picker shows it to everybody.
 */
const { readFileSync } = require('node:fs');
const subsetFont = require('subset-font');

/** The ranges in src/platform/fonts.web.ts name the same three syllables. */
const NAME = '한국어';
const [FIRST_SYLLABLE, LAST_SYLLABLE] = [0xac00, 0xd7a3];

async function hangulFontFiles() {
  let rest = '';
  for (let code = FIRST_SYLLABLE; code <= LAST_SYLLABLE; code++) {
    const syllable = String.fromCodePoint(code);
    if (!NAME.includes(syllable)) rest += syllable;
  }
  const files = {};
  for (const weight of [400, 700]) {
    const whole = readFileSync(
      require.resolve(`@openfonts/noto-sans-kr_korean/files/noto-sans-kr-korean-${weight}.woff2`),
    );
    for (const [part, syllables] of Object.entries({ name: NAME, rest })) {
      // The names kept are the copyright and the licence, which must travel with the font.
      const options = { targetFormat: 'woff2', preserveNameIds: [0, 13, 14] };
      files[`assets/fonts/hangul-${part}-${weight}.woff2`] = await subsetFont(whole, syllables, options);
    }
  }
  return files;
}

module.exports = { hangulFontFiles };
