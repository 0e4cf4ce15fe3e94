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
