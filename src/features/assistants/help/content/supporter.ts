/*
 * Holds the fixed French questions and answers of the supporters' help, as one constant without
 * logic of its own. The rows are written by category: `about` stamps its category on each row and
 * turns it into an entry, and the spreads join the results into one flat list in the order
 * written. The fourth cell of a row describes where the button under the answer leads, which
 * executePoleHelpNavigate later acts on. Many answers say that a screen is not open yet, so they
 * have to change together with the screens they describe.
 */
import { WHOM_TO_WRITE } from '@/features/legal/legalMeta';
import type { PoleHelpContent } from '../helpQuestions';
import { about, dashboard, matchs, profile, tab } from './targets';

/**
 * The first four rows become the quick suggestions, here navigation, barre-bas, onglets-supporter
 * and plus-supporter, and a test wants all four in the category navigation. Further down the order
 * of the categories is free, since grouping sorts them again: club is written before mercato here
 * but comes after messages there. The tab keys differ from the labels on screen: 'plus' opens
 * Clubs, 'feed' Compét. and 'reels' Vidéos. The same test expects 26 distinct ids, questions of 19
 * to 54 characters and answers of 74 to 241, counted after WHOM_TO_WRITE is filled in.
 */
export const SUPPORTER_HELP: PoleHelpContent = {
  poleKey: 'supporter',
  title: 'Aide Supporter',
  welcome:
    'Bienvenue dans l’espace Supporter Korvel : suivez vos clubs favoris, les matchs et les compétitions depuis un dock dédié.',
  entries: [
    ...about('navigation', [
      [
        'navigation',
        'Comment naviguer dans l’espace supporter ?',
        'Par les six icônes de la barre du bas. De gauche à droite : Accueil, Matchs, Compét., Clubs, Vidéos et Profil.',
        tab('home'),
        'Retour Accueil',
      ],
      [
        'barre-bas',
        'À quoi sert la barre du bas supporter ?',
        'Elle mène aux six écrans du pôle, où que vous soyez. L’onglet allumé est celui que vous regardez.',
        tab('home'),
        'Voir l’accueil',
      ],
      [
        'onglets-supporter',
        'Quels sont les onglets du pôle Supporter ?',
        'Accueil, Matchs, Compét., Clubs, Vidéos et Profil. Matchs, Compét., Clubs et Vidéos annoncent leur contenu, qui n’est pas encore ouvert.',
        tab('home'),
        'Explorer les onglets',
      ],
      [
        'plus-supporter',
        'À quoi sert l’onglet Plus ?',
        'Dans ce pôle, il s’appelle Clubs : il est fait pour les clubs que vous suivez. Son contenu n’est pas encore ouvert.',
        tab('plus'),
        'Ouvrir Clubs',
      ],
      [
        'recherche-rapide',
        'Comment chercher un match ?',
        'La recherche de matchs n’est pas encore ouverte aux supporters. Elle aura sa place dans l’onglet Matchs.',
        tab('matchs'),
        'Ouvrir Matchs',
      ],
    ]),
    ...about('profil', [
      [
        'profil',
        'Comment modifier mon profil ?',
        'Ouvrez Profil > Modifier mon profil : vous y changez votre photo, votre nom, votre ville et votre présentation, puis vous enregistrez.',
        profile(),
        'Ouvrir mon profil',
      ],
      [
        'compte-supporter',
        'Où gérer mon compte supporter ?',
        'Dans l’onglet Profil : vous pouvez y modifier vos informations, choisir la langue, changer d’univers et vous déconnecter.',
        profile(),
        'Paramètres compte',
      ],
      [
        'notifications-supporter',
        'Comment recevoir des alertes ?',
        'Autorisez les notifications de Korvel dans les réglages de votre téléphone. Les alertes de but et de coup d’envoi n’existent pas encore.',
        profile(),
        'Ouvrir mon profil',
      ],
      [
        'avatar-supporter',
        'Comment changer mon nom affiché ?',
        'Ouvrez Profil > Modifier mon profil, chapitre Identité. Le nouveau nom remplace l’ancien dès que vous enregistrez.',
        profile(),
        'Modifier mon profil',
      ],
    ]),
    ...about('matchs', [
      [
        'live',
        'Puis-je suivre un match en direct ?',
        'Pas encore : les scores en direct ne sont pas ouverts aux supporters. Ils paraîtront dans l’onglet Matchs.',
        matchs('matches'),
        'Voir les matchs',
      ],
      [
        'resultats',
        'Où voir les résultats ?',
        'Les résultats ne sont pas encore ouverts aux supporters. Ils auront leur place dans l’onglet Matchs.',
        matchs('matches'),
        'Ouvrir Matchs',
      ],
      [
        'calendrier-saison',
        'Où est le calendrier de la saison ?',
        'Le calendrier n’est pas encore ouvert aux supporters. L’onglet Matchs le montrera, avec les affiches de vos clubs.',
        matchs('season'),
        'Ouvrir Matchs',
      ],
      [
        'convocations-supporter',
        'Puis-je voir les convocations ?',
        'Non. Une convocation ne se lit que par l’équipe, son staff et les parents concernés : un supporter n’y a pas accès.',
        matchs('convocations'),
        'Ouvrir Matchs',
      ],
      [
        'tournois',
        'Où trouver les tournois ?',
        'Les tournois ne sont pas encore ouverts aux supporters. Renseignez-vous auprès du club qui organise.',
        matchs('tournois'),
        'Ouvrir Matchs',
      ],
    ]),
    ...about('club', [
      [
        'mes-clubs',
        'Où sont mes clubs favoris ?',
        'Ils auront leur place dans l’onglet Clubs. Le suivi d’un club n’est pas encore ouvert dans l’espace supporter.',
        tab('plus'),
        'Mes clubs',
      ],
      [
        'retirer-club',
        'Comment ne plus suivre un club ?',
        'Il n’y a rien à faire pour l’instant : le suivi des clubs n’est pas encore ouvert dans l’espace supporter.',
        tab('plus'),
        'Gérer mes clubs',
      ],
      [
        'actualites-club',
        'Où lire l’actualité de mon club ?',
        'Dans le fil de la communauté, à Actus. La notification de la question de la semaine l’ouvre aussi. Les annonces internes d’un club restent réservées à ses membres.',
        dashboard('community'),
        'Fil d’actualités',
      ],
    ]),
    ...about('mercato', [
      [
        'competitions',
        'Où voir les compétitions ?',
        'L’onglet Compét. leur est réservé. Son contenu n’est pas encore ouvert : il montrera les groupes et les rencontres.',
        tab('feed'),
        'Voir les compétitions',
      ],
      [
        'classement',
        'Où trouver un classement ?',
        'Les classements ne sont pas encore ouverts aux supporters. Ils paraîtront avec les compétitions, dans l’onglet Compét.',
        tab('feed'),
        'Ouvrir Compét.',
      ],
    ]),
    ...about('messages', [
      [
        'messages-supporter',
        'Ai-je une messagerie ?',
        'Non, l’espace supporter n’a pas d’onglet de messages. Vous pouvez écrire à un club par les adresses qu’il publie.',
        profile(),
        'Voir mon profil',
      ],
      [
        'contact-club',
        'Comment contacter un club ?',
        'L’espace supporter n’ouvre pas encore les fiches des clubs. Passez par le site du club, ou par son secrétariat.',
        tab('plus'),
        'Fiche club',
      ],
    ]),
    ...about('stats', [
      [
        'stats-equipe-supporter',
        'Où voir les stats d’une équipe ?',
        'Les statistiques d’équipe ne sont pas ouvertes aux supporters. Celles des joueurs restent entre eux et leur staff.',
        matchs('season'),
        'Ouvrir Matchs',
      ],
      [
        'highlights',
        'Où voir les temps forts ?',
        'L’onglet Vidéos est fait pour les buts et les temps forts. Son contenu n’est pas encore ouvert.',
        tab('reels'),
        'Ouvrir Vidéos',
      ],
    ]),
    ...about('pole', [
      [
        'videos-supporter',
        'Puis-je publier une vidéo ?',
        'Non, l’espace supporter ne permet pas d’envoyer de vidéo. L’onglet Vidéos servira à regarder celles des clubs.',
        tab('reels'),
        'Ouvrir Vidéos',
      ],
      [
        'mode-invite',
        'Un parent peut-il visiter ce pôle ?',
        'Oui, depuis l’espace Parent. Pour repartir, il ouvre Profil > Retourner à l’Espace Parent.',
        tab('home'),
        'Découvrir Accueil',
      ],
      [
        'aide-supporter',
        'Où trouver de l’aide ?',
        `Ici même : l’onglet Questions de cette aide réunit toutes les réponses. Pour le reste, contactez ${WHOM_TO_WRITE}.`,
        tab('home'),
        'Retour Accueil',
      ],
    ]),
  ],
};
