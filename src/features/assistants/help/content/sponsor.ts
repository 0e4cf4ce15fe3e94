import { WHOM_TO_WRITE } from '@/features/legal/legalMeta';
import type { PoleHelpContent } from '../helpQuestions';
import { about, matchs, profile, tab } from './targets';

/** In this pole's shell the matchs tab stands for the offers, and a link to matches for the clubs' goals. */
export const SPONSOR_HELP: PoleHelpContent = {
  poleKey: 'sponsor',
  title: 'Aide Sponsor',
  welcome: 'Bienvenue sur Korvel Sponsor. Campagnes, ROI et réseau clubs. Je vous guide.',
  entries: [
    ...about('navigation', [
      [
        'nav-sponsor',
        'Comment naviguer dans l’espace Sponsor ?',
        'Par le menu, en haut de l’écran : Accueil, Mes offres, Financement clubs, Messages, Prospects, Contacts et Marque & compte.',
        tab('home'),
        'Ouvrir le pilotage',
      ],
      [
        'onglets-sponsor',
        'À quoi servent les onglets Sponsor ?',
        'Accueil montre vos chiffres, Mes offres vos campagnes, Financement clubs les objectifs à soutenir. Messages, Prospects et Contacts vous relient aux clubs.',
        tab('home'),
        'Explorer le pilotage',
      ],
      [
        'creer-offre',
        'Comment créer une offre / campagne ?',
        'Ouvrez Mes offres > Nouvelle offre sponsor. Indiquez la marque, la description et la zone, puis publiez l’offre.',
        tab('matchs'),
        'Mes offres',
      ],
      [
        'types-offres',
        'Quels types d’offres puis-je publier ?',
        'Trois types : équipement, visibilité ou financement. Vous choisissez aussi les catégories d’équipes que l’offre concerne.',
        tab('matchs'),
        'Créer une offre',
      ],
    ]),
    ...about('profil', [
      [
        'validation-marque',
        'Quand ma marque est-elle validée ?',
        'Après son examen par l’équipe Korvel, sous 48 h environ. Tant qu’elle ne l’est pas, l’accueil l’indique et vos offres attendent.',
        tab('home'),
        'Voir mon statut',
      ],
      [
        'profil-marque',
        'Où présenter ma marque ?',
        'Dans Marque & compte > Modifier la marque. Vous y changez le nom, la ville et la présentation, puis vous enregistrez.',
        profile(),
        'Éditer ma marque',
      ],
      [
        'documents-sponsor',
        'Où envoyer mes documents ?',
        `L’application ne reçoit pas encore les documents des sponsors. Pour un justificatif, contactez ${WHOM_TO_WRITE}.`,
        profile(),
        'Mes documents',
      ],
    ]),
    ...about('matchs', [
      [
        'calendrier-campagnes',
        'Y a-t-il un calendrier des campagnes ?',
        'Non. Une offre reste visible de sa publication à sa mise en pause. Si elle a une échéance, écrivez-la dans sa description.',
        tab('home'),
        'Voir le pilotage',
      ],
      [
        'pause-campagne',
        'Puis-je mettre une offre en pause ?',
        'Oui. Dans Mes offres, appuyez sur Mettre en pause : les clubs ne la voient plus. Réactiver la rend de nouveau visible.',
        tab('matchs'),
        'Gérer mes offres',
      ],
      [
        'zone-campagne',
        'Comment choisir la zone d’une offre ?',
        'Remplissez le champ « Ville ou zone » quand vous créez l’offre. Les clubs voient ainsi si elle les concerne.',
        tab('matchs'),
        'Mes offres',
      ],
    ]),
    ...about('messages', [
      [
        'prospects',
        'Où trouver des clubs à soutenir ?',
        'Dans Prospects : des clubs y sont classés selon votre zone et vos offres. Un appui ouvre la conversation avec leur responsable.',
        tab('messages'),
        'Ouvrir le réseau',
      ],
      [
        'modeles-message',
        'Existe-t-il des modèles de messages ?',
        'Oui, trois : Présentation, Offre active et Financement. Ils sont au-dessus de vos conversations ; relisez le message avant de l’envoyer.',
        tab('messages'),
        'Réseau Sponsor',
      ],
    ]),
    ...about('club', [
      [
        'financement-clubs',
        'Comment financer un club ?',
        'Dans Financement clubs, choisissez un objectif et indiquez un montant. C’est une promesse : Korvel ne prélève rien, convenez du versement avec le club.',
        matchs(),
        'Explorer les clubs',
      ],
      [
        'reponses-clubs',
        'Où lire les réponses des clubs ?',
        'Dans Messages. Le menu indique combien de conversations vous attendent, et une notification signale chaque nouveau message.',
        tab('messages'),
        'Voir les réponses',
      ],
      [
        'contreparties',
        'Comment préciser les contreparties ?',
        'Écrivez-les dans la description de l’offre : logo, présence au stade, publication. Un club répond mieux à une demande précise.',
        tab('matchs'),
        'Éditer une offre',
      ],
    ]),
    ...about('stats', [
      [
        'roi',
        'Où suivre mon retour sur investissement ?',
        'Sur l’accueil, Performance marque réunit les impressions, les clics et les contacts. Les retombées en euros sont une estimation.',
        tab('home'),
        'Tableau de bord',
      ],
      [
        'stats-offre',
        'Où voir les vues d’une offre ?',
        'Dans Mes offres : chaque offre y porte ses vues, ses clics et ses contacts. Ouvrez-la pour la partager, la corriger ou la dupliquer.',
        tab('matchs'),
        'Mes offres',
      ],
    ]),
    ...about('pole', [
      [
        'diff-staff',
        'Un sponsor fait-il partie du staff ?',
        'Non. Un sponsor soutient des clubs : il ne convoque personne, ne recrute pas et ne voit pas les fiches des joueurs.',
        tab('home'),
        'Espace Sponsor',
      ],
      [
        'guest-sponsor',
        'Peut-on visiter cet espace sans compte ?',
        'Oui, une page le présente depuis le choix d’univers. Pour publier une offre ou écrire à un club, il faut un compte sponsor.',
        tab('home'),
        'Découvrir Sponsor',
      ],
      [
        'support-sponsor',
        'Qui peut m’aider avec ma marque ?',
        `L’équipe Korvel : contactez ${WHOM_TO_WRITE}. Donnez le nom de votre marque et celui de l’offre concernée.`,
        profile(),
        'Mon profil marque',
      ],
      [
        'bonnes-pratiques',
        'Qu’est-ce qu’une bonne offre ?',
        'Une offre courte et concrète : ce que vous donnez, à quelles équipes, dans quelle zone, et ce que vous attendez en retour.',
        tab('home'),
        'Voir le pilotage',
      ],
    ]),
  ],
};
