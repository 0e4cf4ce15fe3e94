/** Says what stands behind an assistant, so that nobody takes fixed rules for a model. */
export const adminAiLocalFootnote = (): string =>
  'Insights et actions basés sur les données admin chargées (règles locales). Pas de modèle cloud.';

/** The club's copilot suggests no recruits by itself yet. */
export const clubRecruitmentAiEmpty = () => ({
  title: 'Suggestions IA',
  body: 'Les pistes automatiques de recrutement arrivent bientôt. Aucune suggestion inventée pour l’instant — validez toujours un mouvement humainement.',
  primaryCta: 'Ouvrir le Copilote Club',
  primaryHint: 'Assistant réel · confirmation avant action',
});

export const clubTournamentPoolsHonesty = () => ({
  title: 'Poules de tournoi',
  body: 'Les poules se génèrent dans Organisation (tournoi club), après inscription des équipes. Rien n’est publié sans votre action.',
  cta: 'Comment générer les poules',
  hint: 'Flux Organisation · jamais hors validation',
});
