/** Says what stands behind an assistant, so that nobody takes fixed rules for a model. */
export const adminAiLocalFootnote = (): string =>
  'Des règles simples, appliquées aux chiffres de la console. Aucune IA n’est consultée.';

/** The club's copilot suggests no recruits by itself yet. */
export const clubRecruitmentAiEmpty = () => ({
  title: 'Suggestions IA',
  body: 'Korvel ne suggère pas encore de joueurs. Le copilote répond déjà à vos questions sur l’effectif.',
  primaryCta: 'Ouvrir le Copilote Club',
  primaryHint: 'Votre accord est demandé avant chaque action',
});

export const clubTournamentPoolsHonesty = () => ({
  title: 'Poules de tournoi',
  body: 'Les poules se génèrent dans Organisation (tournoi club), après inscription des équipes. Rien n’est publié sans votre action.',
  cta: 'Comment générer les poules',
  hint: 'Depuis Organisation, quand vous le décidez',
});

const CLOUD_DOWN = 'Copilote indisponible';

/** Heads an answer that was put together on the device. */
export const localAiGuidePrefix = (): string => 'Conseil sans IA';

/** What the club's copilot says when the server fails, with the local rules' advice where there is any. */
export function formatClubAiCloudFailure(failure: { errorMessage?: string; localGuide?: string }): string {
  const message = failure.errorMessage?.trim() || `${CLOUD_DOWN}.`;
  const guide = failure.localGuide?.trim();
  return guide
    ? `${CLOUD_DOWN} : ${message}\n\n${localAiGuidePrefix()} : ${guide}`
    : `${CLOUD_DOWN} : ${message} Réessayez dans un instant, ou choisissez une action ci-dessous.`;
}

export const korvelAiChatHonestyHint = (): string =>
  'Je m’appuie sur tes données Korvel. Si l’IA ne répond pas, je te donne un conseil préparé à l’avance, et je te le dis.';
