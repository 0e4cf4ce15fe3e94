/** Cuts the icon font down to the glyphs that the application names: a few kilobytes in place of four hundred. */
const { readFileSync } = require('node:fs');
const subsetFont = require('subset-font');
const { ICON_GLYPHS, OTHER_GLYPHS } = require('../../src/design/iconNames.ts');

const SOURCE = '@expo/vector-icons/build/vendor/react-native-vector-icons';

async function iconFontFiles() {
  const whole = readFileSync(require.resolve(`${SOURCE}/Fonts/Ionicons.ttf`));
  const codes = require(`${SOURCE}/glyphmaps/Ionicons.json`);
  // An entry may name one glyph or several, hence flat(). Without duplicates and sorted, the names
  // give the same files whatever their order in the source.
  const names = [...new Set([...Object.values(ICON_GLYPHS).flat(), ...OTHER_GLYPHS])].sort();
  // Object.hasOwn() keeps out inherited names such as "constructor", which `in` would accept.
  const unknown = names.filter(name => !Object.hasOwn(codes, name));
  if (unknown.length > 0) throw new Error(`The icon font has no glyph named ${unknown.join(', ')}.`);

  // The table and both fonts come from the same names, so a code in the JSON has its glyph in
  // either font.
  const characters = String.fromCodePoint(...names.map(name => codes[name]));
  const table = Object.fromEntries(names.map(name => [name, codes[name]]));
  return {
    'assets/icons/glyphs.json': `${JSON.stringify(table, undefined, 2)}\n`,
    'assets/icons/glyphs.ttf': await subsetFont(whole, characters, { targetFormat: 'sfnt' }),
    'assets/icons/glyphs.woff2': await subsetFont(whole, characters, { targetFormat: 'woff2' }),
  };
}

module.exports = { iconFontFiles };
