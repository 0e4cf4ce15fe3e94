import { WHOM_TO_WRITE } from '@/features/legal/legalMeta';
import type { PoleHelpContent } from '../poleHelp';
import { about, matchs, profile, tab } from './targets';

export const SPONSOR_HELP: PoleHelpContent = {
  poleKey: 'sponsor',
  title: 'Aide Sponsor',
  bubbleTeaser: 'Une question sur votre marque ?',
  welcome: 'Bienvenue sur Korvel Sponsor. Campagnes, ROI et réseau clubs. Je vous guide.',
  entries: [
    ...about('navigation', [
      [
        'nav-sponsor',
        'Comment naviguer dans l’espace Sponsor ?',
        'Quatre écrans se partagent l’espace : Accueil, Campagnes, Réseau et Marque. Vous passez de l’un à l’autre d’un appui.',
        tab('home'),
        'Ouvrir le pilotage',
      ],
      [
        'onglets-sponsor',
        'À quoi servent les onglets Sponsor ?',
        'Campagnes sert à publier vos offres. Accueil, Réseau et Marque présentent leur rôle ; leur contenu n’est pas encore ouvert.',
        tab('home'),
        'Explorer le pilotage',
      ],
      [
        'creer-offre',
        'Comment créer une offre / campagne ?',
        'Ouvrez Campagnes > Nouvelle offre sponsor. Indiquez la marque, la description et la zone, puis publiez l’offre.',
        matchs(),
        'Mes offres',
      ],
      [
        'types-offres',
        'Quels types d’offres puis-je publier ?',
        'Trois types : équipement, visibilité ou financement. Vous choisissez aussi les catégories d’équipes que l’offre concerne.',
        matchs(),
        'Créer une offre',
      ],
    ]),
    ...about('profil', [
      [
        'validation-marque',
        'Quand ma marque est-elle validée ?',
        'Après son examen par l’équipe Korvel. Tant qu’elle ne l’est pas, l’application vous le dit quand vous voulez publier une offre.',
        tab('home'),
        'Voir mon statut',
      ],
      [
        'profil-marque',
        'Où présenter ma marque ?',
        'L’onglet Marque est fait pour cela, mais n’est pas encore ouvert. En attendant, décrivez votre marque dans chaque offre.',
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
        'Non. Une offre est visible dès sa publication ; si elle a une échéance, écrivez-la dans sa description.',
        tab('home'),
        'Voir le pilotage',
      ],
      [
        'pause-campagne',
        'Puis-je mettre une offre en pause ?',
        `Pas encore depuis l’application. Pour suspendre une offre publiée, contactez ${WHOM_TO_WRITE}.`,
        matchs(),
        'Gérer mes offres',
      ],
      [
        'zone-campagne',
        'Comment choisir la zone d’une offre ?',
        'Remplissez le champ « Ville ou zone » quand vous créez l’offre. Les clubs voient ainsi si elle les concerne.',
        matchs(),
        'Mes offres',
      ],
    ]),
    ...about('messages', [
      [
        'prospects',
        'Où trouver des clubs à soutenir ?',
        'L’onglet Réseau est prévu pour eux ; son contenu n’est pas encore ouvert. Une offre publiée vous fait déjà connaître des clubs.',
        tab('messages'),
        'Ouvrir le réseau',
      ],
      [
        'modeles-message',
        'Existe-t-il des modèles de messages ?',
        'Ils arriveront avec l’onglet Réseau. Un premier message court suffit : votre marque, ce que vous offrez et la zone concernée.',
        tab('messages'),
        'Réseau Sponsor',
      ],
    ]),
    ...about('club', [
      [
        'financement-clubs',
        'Comment financer un club ?',
        'Publiez une offre de type Financement dans Campagnes. La contribution directe à l’objectif d’un club n’est pas encore ouverte.',
        tab('home'),
        'Explorer les clubs',
      ],
      [
        'reponses-clubs',
        'Où lire les réponses des clubs ?',
        'Elles paraîtront dans l’onglet Réseau, dont le contenu n’est pas encore ouvert. Une notification vous signale un message reçu.',
        tab('messages'),
        'Voir les réponses',
      ],
      [
        'contreparties',
        'Comment préciser les contreparties ?',
        'Écrivez-les dans la description de l’offre : logo, présence au stade, publication. Un club répond mieux à une demande précise.',
        matchs(),
        'Éditer une offre',
      ],
    ]),
    ...about('stats', [
      [
        'roi',
        'Où suivre mon retour sur investissement ?',
        'L’accueil est prévu pour vos chiffres, qui n’y paraissent pas encore. Korvel n’affiche aucun résultat inventé.',
        tab('home'),
        'Tableau de bord',
      ],
      [
        'stats-offre',
        'Où voir les vues d’une offre ?',
        'Les chiffres d’une offre ne sont pas encore affichés. Ils auront leur place dans Campagnes, avec la liste de vos offres.',
        matchs(),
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
        'Oui, ses écrans s’ouvrent sans compte depuis le choix d’univers. Pour publier une offre, il faut se connecter.',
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
