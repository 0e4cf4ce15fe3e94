/** A drawing is `{ width, height, markup }`: vector shapes that fill that box. */
const { readFileSync } = require('node:fs');
const opentype = require('opentype.js');
const sharp = require('sharp');

/** The drawing as large as fits into the box, in its middle. */
function fit(drawing, x, y, width, height) {
  const scale = Math.min(width / drawing.width, height / drawing.height);
  const left = x + (width - scale * drawing.width) / 2;
  const top = y + (height - scale * drawing.height) / 2;
  return `<g transform="translate(${left} ${top}) scale(${scale})">${drawing.markup}</g>`;
}

/** One line as outlines, so that no font of the machine plays a part. Its box is that of the capitals. */
function lettering(text, { fontFile, spacing, colour }) {
  const font = opentype.parse(new Uint8Array(readFileSync(fontFile)).buffer);
  const { sCapHeight: height } = font.tables.os2;
  const line = new opentype.Path();
  let x = 0;
  for (const letter of text) {
    const glyph = font.charToGlyph(letter);
    line.extend(glyph.getPath(x, height, font.unitsPerEm));
    x += glyph.advanceWidth + Math.round(spacing * font.unitsPerEm);
  }
  const { x1, x2 } = line.getBoundingBox();
  const d = line.toPathData({ flipY: false });
  return { width: x2 - x1, height, markup: `<path transform="translate(${-x1})" fill="${colour}" d="${d}"/>` };
}

const toSvg = ({ width, height, markup }) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${markup}</svg>\n`;

/** Flat colours fit a palette. Large pictures are always shown smaller, so sixteen colours smooth their edges enough. */
function toPng(drawing, { width = drawing.width, opaque = false } = {}) {
  const picture = sharp(Buffer.from(toSvg(drawing))).resize(width);
  const format = { colours: width > 500 ? 16 : 256, effort: 10, dither: 0, compressionLevel: 9 };
  return (opaque ? picture.flatten() : picture).png(format).toBuffer();
}

/** The format that browsers ask for by themselves: a directory, then one PNG for each size. */
async function toIco(drawing, sizes) {
  const pictures = await Promise.all(sizes.map(width => toPng(drawing, { width })));
  const directory = Buffer.alloc(6 + 16 * sizes.length);
  directory.writeUInt16LE(1, 2); // icons, not cursors
  directory.writeUInt16LE(sizes.length, 4);
  let offset = directory.length;
  pictures.forEach((picture, index) => {
    const entry = 6 + 16 * index;
    directory.set([sizes[index], sizes[index], 0, 0, 1, 0, 32, 0], entry); // one plane of 32 bits
    directory.writeUInt32LE(picture.length, entry + 8);
    directory.writeUInt32LE(offset, entry + 12);
    offset += picture.length;
  });
  return Buffer.concat([directory, ...pictures]);
}

module.exports = { fit, lettering, toIco, toPng, toSvg };
