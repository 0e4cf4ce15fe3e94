/**
 * Children read this too. It states what the application does, so it changes with it: with a new kind of data, a new
 * processor, or access rules that open more or less.
 */
import { settings } from '@/core/settings';
import { type LegalSection, WHOM_TO_WRITE } from './legalMeta';

/**
 * Shown alone in an untitled card above the sections, as a single paragraph. It names no contact
 * and depends on no setting, so it reads the same in every build.
 */
export const PRIVACY_INTRO =
  'Korvel est une application pour les joueurs, les clubs et leurs proches. Ce texte explique quelles informations nous gardons sur vous, pourquoi, qui peut les voir et ce que vous pouvez nous demander. Korvel est responsable de leur traitement. Si vous avez moins de 18 ans, lisez-le avec un parent.';

/**
 * Evaluated once at load. The map bullet under "hebergement" exists only when a tile server is
 * configured: seven bullets with it, six without. Spreading an empty array leaves no trace,
 * whereas a bare false would be printed as a bullet. The last paragraph of that section ends with
 * a colon and introduces the providers, so a new paragraph belongs before it. "modifications"
 * tells readers that the date stands at the top of the page, so an edit here goes with a new
 * updatedAt in LEGAL_META. Titles must stay unique, as they serve as keys.
 */
export const PRIVACY_SECTIONS: readonly LegalSection[] = [
  {
    id: 'donnees',
    title: 'Données collectées',
    paragraphs: [
      'Nous recevons ce que vous saisissez, et ce que votre club, votre coach ou votre parent enregistre à votre sujet. Certaines données ne sont recueillies que si la fonction concernée vous est proposée et que vous l’utilisez.',
    ],
    bullets: [
      'Compte : nom, adresse e-mail, rôle, univers choisi, code de parrainage et personne qui vous a parrainé. Avec Google, nous recevons votre nom, votre adresse et votre photo, jamais votre mot de passe Google.',
      'Profil : date de naissance ou âge, genre, ville, téléphone, photo, poste, catégorie et parcours.',
      'Vie du club : équipe, convocations, réponses et motifs d’absence, présences, compositions, statistiques et évaluations.',
      'Justificatifs envoyés pour une vérification : pièce d’identité, licence, diplôme, accord parental.',
      'Contenus : messages, annonces, candidatures, photos et vidéos.',
      'Famille : adresses des responsables d’un mineur, contacts autorisés ou d’urgence, temps d’écran et rubriques consultées par le mineur.',
      'Position de l’appareil, si vous l’autorisez, pour chercher autour de vous ou partager un trajet en cours.',
      'Forme et santé, seulement si vous les renseignez ou autorisez leur lecture.',
      'Commandes, inscriptions payantes et contributions. Korvel ne reçoit pas votre numéro de carte.',
      'Données techniques : adresse IP lors des échanges avec les serveurs, identifiant de notification, dernière activité et nombre d’ouvertures de l’application.',
      'Sur votre appareil : session, langue, préférences et, si vous le choisissez, vos identifiants pour la connexion rapide. Korvel ne reçoit ni votre empreinte ni l’image qui déverrouille votre téléphone.',
    ],
  },
  {
    id: 'finalites',
    title: 'Finalités',
    paragraphs: [],
    bullets: [
      'Créer votre compte, vous connecter et confirmer votre adresse.',
      'Organiser la vie des équipes : entraînements, matchs, compétitions et trajets.',
      'Présenter votre profil aux autres membres et mettre en relation joueurs, clubs et partenaires.',
      'Transmettre vos messages et vous envoyer des rappels et des notifications.',
      'Vérifier les rôles et permettre aux parents d’accompagner un mineur.',
      'Calculer des statistiques et des suggestions, et répondre aux questions posées à un assistant.',
      'Traiter les commandes, les contributions et les parrainages.',
      'Faire fonctionner le service, mesurer son usage, lutter contre les abus et répondre à vos demandes.',
    ],
  },
  {
    id: 'rgpd',
    title: 'Bases légales (RGPD)',
    paragraphs: [],
    bullets: [
      'Le contrat : sans nom ni adresse e-mail, par exemple, nous ne pouvons pas vous ouvrir de compte ni vous rendre le service décrit dans les conditions d’utilisation.',
      'Votre consentement : pour la position, les notifications et les données de santé. Vous pouvez le retirer à tout moment. Avant 15 ans, il se donne avec un parent.',
      'Notre intérêt légitime : sécuriser le service, protéger les mineurs et savoir combien l’application est utilisée.',
      'La loi : conserver les pièces comptables et répondre aux autorités lorsqu’elle nous y oblige.',
    ],
  },
  {
    id: 'hebergement',
    title: 'Hébergement et sous-traitants',
    paragraphs: [
      'Les membres inscrits voient votre fiche publique. Vos coordonnées ne s’ouvrent qu’aux personnes que vos réglages autorisent. Les encadrants dont le rôle a été vérifié peuvent lire tout le compte d’un joueur, y compris ses coordonnées et, pour un mineur, celles de ses responsables. Les fiches des clubs, les annonces et les calendriers de compétition sont visibles sans compte.',
      'Nous ne vendons pas vos données. L’équipe Korvel y accède pour administrer le service, et fait appel à des prestataires :',
    ],
    bullets: [
      'Google (Firebase) héberge les comptes, les données et les fichiers, et exécute les fonctions du serveur.',
      'Google vous identifie si vous choisissez « Se connecter avec Google ». Les cartes affichées sur téléphone viennent de Google ou d’Apple.',
      ...(settings.mapTilesUrl
        ? [
            'Sur les cartes que l’application dessine elle-même, comme dans un navigateur, les rues viennent d’un serveur d’images OpenStreetMap, qui apprend ainsi quel quartier vous regardez.',
          ]
        : []),
      'Expo, Apple et Google acheminent les notifications vers votre téléphone.',
      'Un service d’envoi d’e-mails reçoit votre adresse et le message qui vous est destiné.',
      'Un prestataire de paiement traite votre règlement sur sa propre page, lorsqu’un achat est proposé.',
      'Un fournisseur d’intelligence artificielle reçoit ce que vous soumettez à un assistant ou à une analyse automatique, lorsque ces fonctions sont proposées.',
    ],
  },
  {
    id: 'conservation',
    title: 'Durée de conservation',
    paragraphs: [],
    bullets: [
      'Compte et profil : jusqu’à la suppression du compte. Un compte inutilisé n’est pas effacé automatiquement.',
      'Justificatifs, photos et vidéos : jusqu’à ce que vous demandiez leur effacement.',
      'Messages, résultats et historique d’équipe : ils concernent aussi d’autres personnes et restent après votre départ, sauf si vous demandez l’effacement de ce qui vous concerne.',
      'Pièces comptables d’un achat : dix ans, comme la loi l’impose.',
      'Données gardées sur votre appareil : jusqu’à ce que vous effaciez les données de l’application ou du navigateur. Pour retirer les identifiants de la connexion rapide, désactivez-la.',
    ],
  },
  {
    id: 'droits',
    title: 'Vos droits',
    paragraphs: [
      'Vous pouvez demander à voir vos données, à les corriger, à les effacer ou à en recevoir une copie réutilisable. Vous pouvez aussi vous opposer à leur utilisation, la faire limiter, retirer un consentement et dire ce qu’elles doivent devenir après votre décès. Un mineur a ces droits lui aussi, et ses parents peuvent les exercer pour lui.',
      `Pour cela, écrivez à ${WHOM_TO_WRITE}, de préférence depuis l’adresse de votre compte. C’est gratuit. La loi nous donne un mois pour répondre, et nous pouvons vous demander de prouver votre identité.`,
      'Si notre réponse ne vous convient pas, vous pouvez saisir la CNIL, l’autorité française qui protège les données personnelles, sur www.cnil.fr.',
    ],
  },
  {
    id: 'securite',
    title: 'Sécurité',
    paragraphs: [
      `Les échanges avec nos serveurs sont chiffrés, et l’équipe Korvel ne peut pas lire votre mot de passe. Les messages ne sont pas chiffrés de bout en bout. Aucun service n’est sans faille : choisissez un mot de passe que vous n’utilisez pas ailleurs et déconnectez-vous d’un appareil partagé. Si vous pensez que quelqu’un utilise votre compte, changez de mot de passe et écrivez à ${WHOM_TO_WRITE}.`,
    ],
  },
  {
    id: 'mineurs',
    title: 'Mineurs et contrôle parental',
    paragraphs: [
      'Avant 18 ans, il faut l’accord d’un parent ou d’un responsable légal pour utiliser Korvel. Le compte d’un mineur peut être supervisé : ses responsables peuvent alors limiter son temps d’écran et ses contacts, voir son activité et, selon les réglages, lire ses messages et suivre ses trajets. Pour pouvoir les prévenir d’un accident, les coachs vérifiés de son club voient leurs noms et leurs numéros, avec les contacts d’urgence qu’ils ont indiqués.',
      'Ces outils reposent sur l’âge déclaré et ne remplacent pas l’attention d’un adulte. Un parent peut à tout moment demander la suppression du compte de son enfant. Si quelqu’un vous met mal à l’aise, parlez-en à un adulte de confiance. Vous pouvez aussi appeler gratuitement le 3018 (harcèlement et violences en ligne) ou le 119 (enfance en danger).',
    ],
  },
  {
    id: 'transferts',
    title: 'Transferts hors Union européenne',
    paragraphs: [
      'Les fonctions de notre serveur s’exécutent dans l’Union européenne. Certains prestataires, dont Google, Apple et Expo, sont américains et peuvent traiter des données aux États-Unis, notamment pour la connexion et les notifications. La loi exige alors une décision d’adéquation ou les clauses contractuelles types de la Commission européenne. Vous pouvez nous demander quelle garantie s’applique.',
    ],
  },
  {
    id: 'modifications',
    title: 'Modifications',
    paragraphs: [
      'Ce texte évolue avec l’application. La version en vigueur est celle que vous lisez ici, et sa date figure en haut de la page. Une nouvelle version ne vaut jamais consentement de votre part à un nouvel usage qui en demande un.',
    ],
  },
];
