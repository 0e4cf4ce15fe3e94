/** Says what stands behind an assistant, so that nobody takes fixed rules for a model. */
export const adminAiLocalFootnote = (): string =>
  'Des règles simples, appliquées aux chiffres de la console. Aucune IA n’est consultée.';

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

const CLOUD_DOWN = 'Copilote cloud indisponible';

/** Heads an answer that was put together on the device. */
export const localAiGuidePrefix = (): string => 'Guide local (sans copilote cloud)';

/** What the club's copilot says when the server fails, with the local rules' advice where there is any. */
export function formatClubAiCloudFailure(failure: { errorMessage?: string; localGuide?: string }): string {
  const message = failure.errorMessage?.trim() || `${CLOUD_DOWN}.`;
  const guide = failure.localGuide?.trim();
  return guide
    ? `${CLOUD_DOWN} : ${message}\n\n${localAiGuidePrefix()} : ${guide}`
    : `${CLOUD_DOWN} : ${message} Réessaie dans un instant, ou utilise les actions proposées ci-dessous.`;
}

export const korvelAiChatHonestyHint = (): string =>
  'Assistant cloud branché sur tes données Korvel. Si le serveur IA ne répond pas, tu reçois un guide local, annoncé comme tel — aucun faux résultat.';
