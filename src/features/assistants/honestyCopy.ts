/** Says what stands behind an assistant, so that nobody takes fixed rules for a model. */
export const adminAiLocalFootnote = (): string =>
  'Insights et actions basés sur les données admin chargées (règles locales). Pas de modèle cloud.';
