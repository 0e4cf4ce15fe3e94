/** The phones' font files weigh two megabytes. The browser gets them split by alphabet, and waits only for Latin. */

const FACES: Record<string, [western: string, eastern: string]> = {
  Inter_400Regular: [
    require('@fontsource/inter/files/inter-latin-400-normal.woff2'),
    require('@fontsource/inter/files/inter-latin-ext-400-normal.woff2'),
  ],
  Inter_600SemiBold: [
    require('@fontsource/inter/files/inter-latin-600-normal.woff2'),
    require('@fontsource/inter/files/inter-latin-ext-600-normal.woff2'),
  ],
  Inter_700Bold: [
    require('@fontsource/inter/files/inter-latin-700-normal.woff2'),
    require('@fontsource/inter/files/inter-latin-ext-700-normal.woff2'),
  ],
  Inter_800ExtraBold: [
    require('@fontsource/inter/files/inter-latin-800-normal.woff2'),
    require('@fontsource/inter/files/inter-latin-ext-800-normal.woff2'),
  ],
  Inter_900Black: [
    require('@fontsource/inter/files/inter-latin-900-normal.woff2'),
    require('@fontsource/inter/files/inter-latin-ext-900-normal.woff2'),
  ],
  Syne_700Bold: [
    require('@fontsource/syne/files/syne-latin-700-normal.woff2'),
    require('@fontsource/syne/files/syne-latin-ext-700-normal.woff2'),
  ],
  Syne_800ExtraBold: [
    require('@fontsource/syne/files/syne-latin-800-normal.woff2'),
    require('@fontsource/syne/files/syne-latin-ext-800-normal.woff2'),
  ],
  Sora_600SemiBold: [
    require('@fontsource/sora/files/sora-latin-600-normal.woff2'),
    require('@fontsource/sora/files/sora-latin-ext-600-normal.woff2'),
  ],
  Sora_700Bold: [
    require('@fontsource/sora/files/sora-latin-700-normal.woff2'),
    require('@fontsource/sora/files/sora-latin-ext-700-normal.woff2'),
  ],
};

/** Letters such as ł and ș, which the browser fetches when a name holds one. French œ is among the western ones. */
const EASTERN_LETTERS = 'U+0100-0151, U+0154-02BA, U+1E00-1E9F';

/** A computer may have no Korean font, and one that it has would never be bold: our weights are family names. */
const HANGUL: Record<'regular' | 'bold', [name: string, rest: string]> = {
  regular: [require('../../assets/fonts/hangul-name-400.woff2'), require('../../assets/fonts/hangul-rest-400.woff2')],
  bold: [require('../../assets/fonts/hangul-name-700.woff2'), require('../../assets/fonts/hangul-rest-700.woff2')],
};

/** 한국어, which the language picker shows to everybody, stands apart so that it doesn't fetch the other syllables. */
const HANGUL_NAME = 'U+AD6D, U+C5B4, U+D55C';
const HANGUL_REST = 'U+AC00-AD6C, U+AD6E-C5B3, U+C5B5-D55B, U+D55D-D7A3';

function declare(family: string, address: string, unicodeRange?: string): FontFace {
  // Each family has one weight; without the range, a browser would thicken it again for bold text.
  const face = new FontFace(family, `url(${address})`, {
    unicodeRange,
    weight: '100 900',
    display: 'swap',
  });
  document.fonts.add(face);
  return face;
}

export async function loadFonts(): Promise<void> {
  await Promise.all(
    Object.entries(FACES).map(([family, [western, eastern]]) => {
      const face = declare(family, western);
      declare(family, eastern, EASTERN_LETTERS);
      const [name, rest] = HANGUL[family.endsWith('Regular') ? 'regular' : 'bold'];
      declare(family, name, HANGUL_NAME);
      declare(family, rest, HANGUL_REST);
      return face.load();
    }),
  );
}
