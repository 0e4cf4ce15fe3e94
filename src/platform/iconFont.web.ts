/**
 * Waits for the font to load before adding it to the page, so a failed download rejects and adds
 * nothing.
 */
export async function loadIconFont(family: string): Promise<void> {
  const address: string = require('../../assets/icons/glyphs.woff2');
  document.fonts.add(await new FontFace(family, `url(${address})`).load());
}
