/** The day in France: 14/03/2026. Empty without a date. */
export const frenchDay = (date: Date | undefined): string =>
  date?.toLocaleDateString('fr-FR', { timeZone: 'Europe/Paris' }) ?? '';
