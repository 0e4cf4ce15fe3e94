import { PolePanes, type PolePurposes } from '@/features/panes/PolePanes';
import type { ShellTabProps } from '@/features/panes/ShellFrame';

const PURPOSES: PolePurposes = {
  home: 'Vous trouverez ici votre effectif, la prochaine séance et les réponses aux convocations.',
  matchs: 'Vous planifierez ici les matchs et les entraînements, et convoquerez vos joueurs.',
  feed: 'Vous suivrez ici les performances de votre équipe.',
  covoiturage: 'Vous organiserez ici les déplacements de votre équipe.',
  recrutement: 'Vous chercherez ici les joueurs qui manquent à votre équipe.',
  messages: 'Vous échangerez ici avec vos joueurs, leurs parents et le club.',
  shop: 'Vous trouverez ici les tenues et le matériel de votre équipe.',
  profil: 'Vous présenterez ici vos diplômes, votre parcours et votre club.',
};

export const CoachAppShell = (tabs: ShellTabProps) => <PolePanes {...tabs} purposes={PURPOSES} />;
