/** A model's reply as plain prose: without list bullets, and with commas in place of dashes. */
export const stripDashTypography = (text: string): string =>
  text
    .replace(/^\s*[-–—•*]\s+/gm, '')
    .replace(/(?<!\d)[—–]|[—–](?!\d)/g, ',')
    .replace(/\s+-\s+/g, ', ')
    .replace(/\s*,(?:\s*,)+/g, ',')
    .replace(/\s+([.!?])/g, '$1')
    .replace(/[ \t]+\n/g, '\n')
    .replace(/\n{3,}/g, '\n\n')
    .trim();
