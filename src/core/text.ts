/** A text as it is compared in searches and typed requests: "L’Évêque " and "l'eveque" are the same. */
export const foldText = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '') // the accents, which now stand apart from their letters
    .toLowerCase()
    .replace(/œ/g, 'oe')
    .replace(/æ/g, 'ae')
    .replace(/[‘’]/g, "'")
    .trim();

/** "saint-étienne" as "Saint-Étienne", the way most people write a city. */
export const withCapitals = (text: string): string =>
  text.toLowerCase().replace(/(^|[\s'’-])\p{L}/gu, beginning => beginning.toUpperCase());

/** A text for a place between tags, or in an attribute between double quotes. */
export const escapeHtml = (text: string): string =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll('"', '&quot;');

/** What a JSON text holds; undefined when it can't be read. */
export function parsedJson(text = ''): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
