/**
 * Written for children and their parents. Features that not every build offers are described as
 * optional.
 */
import { type LegalSection, WHOM_TO_WRITE } from './legalMeta';

/**
 * The plain space before the colon is fine as typed: the card makes it non-breaking when it
 * renders the text. The same goes for the sections below.
 */
export const TERMS_INTRO =
  'Ces conditions sont les règles du jeu de Korvel : ce que vous pouvez attendre de nous, et ce que nous attendons de vous. Prenez le temps de les lire. Si vous avez moins de 18 ans, lisez-les avec un parent.';

/**
 * No setting is tested here, unlike in the privacy policy. The second paragraph of "objet" says
 * instead that a passage about a feature the reader isn't offered doesn't apply, so optional
 * features can stay described in every build. Only WHOM_TO_WRITE varies, in "resiliation" and
 * "contact", and it must follow "écrivez à" to read well in both its forms. Under "contenus", the
 * second paragraph ends by announcing what is forbidden, and the five bullets complete it: that
 * section renders as seven strings, and their order carries the meaning.
 */
export const TERMS_SECTIONS: readonly LegalSection[] = [
  {
    id: 'objet',
    title: 'Objet et périmètre',
    paragraphs: [
      'Korvel réunit les joueurs, les clubs, les coachs, les parents, les supporters et les partenaires du football. Ces conditions valent sur téléphone comme dans un navigateur.',
      'Les fonctions disponibles dépendent de votre rôle et de la version de l’application. Lorsqu’une fonction décrite ici ne vous est pas proposée, le passage qui en parle ne s’applique pas. Korvel n’est ni un club ni une fédération, et ne délivre ni licence ni assurance.',
    ],
  },
  {
    id: 'acceptation',
    title: 'Acceptation',
    paragraphs: [
      'En créant un compte ou en vous connectant, vous acceptez ces conditions. Un mineur a besoin de l’accord d’un parent ou d’un responsable légal, qui les accepte avec lui. La politique de confidentialité explique ce que deviennent vos données. Si une nouvelle version de ces conditions ne vous convient pas, vous pouvez partir à tout moment.',
    ],
  },
  {
    id: 'compte',
    title: 'Compte utilisateur',
    paragraphs: [],
    bullets: [
      'Donnez des informations exactes, en particulier votre âge : les protections des mineurs en dépendent.',
      'Utilisez une adresse e-mail à laquelle vous avez accès. Elle sert à confirmer votre compte et à retrouver l’accès si vous oubliez votre mot de passe.',
      'Votre compte est personnel. Ne le prêtez pas, gardez votre mot de passe secret et n’utilisez pas le compte de quelqu’un d’autre.',
      'Prévenez-nous si quelqu’un utilise votre compte, se fait passer pour vous ou vous a inscrit dans un club sans votre accord.',
    ],
  },
  {
    id: 'verification',
    title: 'Rôles, vérifications et bêta',
    paragraphs: [
      'Certains rôles demandent un justificatif, que nous pouvons accepter ou refuser. La mention « vérifié » ne garantit ni l’honnêteté ni les compétences d’une personne. Elle ne remplace pas les contrôles qu’un club doit faire avant de confier des enfants à un adulte.',
      'Korvel est en cours de développement. Une fonction peut être en essai (bêta), comporter des erreurs, changer ou être retirée. Gardez une copie de ce qui compte pour vous.',
    ],
  },
  {
    id: 'contenus',
    title: 'Contenus publiés par les utilisateurs',
    paragraphs: [
      'Vos textes, photos et vidéos restent à vous, et vous en êtes responsable. Vous nous autorisez gratuitement à les conserver et à les montrer à leurs destinataires, seulement pour faire fonctionner Korvel et tant qu’ils y figurent.',
      'Nous ne relisons pas les contenus avant leur publication. Écrivez-nous pour en signaler un, ou pour contester un retrait. Sont interdits et peuvent être retirés :',
    ],
    bullets: [
      'Les insultes, les menaces, le harcèlement et les propos haineux ou discriminatoires.',
      'Les contenus sexuels ou violents, et toute approche déplacée d’un mineur.',
      'L’image ou les coordonnées d’une personne sans son accord, ou sans celui de ses parents si elle est mineure.',
      'Les faux profils, les faux documents, les arnaques et la publicité non sollicitée.',
      'Les musiques, images et vidéos que vous n’avez pas le droit de diffuser.',
    ],
  },
  {
    id: 'mercato',
    title: 'Mercato, recrutement et tournois',
    paragraphs: [
      'Les annonces, détections, stages et tournois relèvent de ceux qui les publient, qui doivent respecter la loi et les règlements sportifs. Korvel n’est pas un agent sportif et ne promet ni essai, ni sélection, ni contrat. Un mineur ne doit jamais aller à un rendez-vous, signer ou payer quoi que ce soit sans ses parents.',
    ],
  },
  {
    id: 'messagerie',
    title: 'Messagerie, fil d’actualité et réels',
    paragraphs: [
      'Parlez aux autres avec respect. Ce que vous envoyez ou publiez peut être copié par ceux qui le voient. Les échanges d’un mineur peuvent être limités, et lus par ses responsables selon les réglages de son compte. Un message ou une notification peut arriver en retard : en cas d’urgence, appelez le 112.',
    ],
  },
  {
    id: 'sante',
    title: 'Espace Santé',
    paragraphs: [
      'L’espace réservé aux professionnels de santé est fermé : Korvel ne propose ni consultation ni diagnostic. Les indications de forme, les exercices et les réponses d’un assistant sont donnés pour information et peuvent être faux. En cas de douleur, de blessure ou de doute, arrêtez l’effort et consultez un médecin.',
    ],
  },
  {
    id: 'covoiturage',
    title: 'Covoiturage',
    paragraphs: [
      'Korvel aide les membres à s’organiser, mais ne transporte personne et ne contrôle ni les permis, ni les véhicules, ni les assurances. Le conducteur doit être en règle et ne peut demander qu’un partage des frais. Un mineur ne voyage qu’avec l’accord de ses parents, à qui il revient de savoir qui conduit.',
    ],
  },
  {
    id: 'paiements',
    title: 'Abonnements et paiements',
    paragraphs: [],
    bullets: [
      'Le compte est gratuit et n’entraîne aucun abonnement.',
      'Lorsqu’un achat est proposé, son prix en euros est affiché avant le paiement, qui se fait sur la page d’un prestataire. Un mineur n’achète qu’avec l’accord d’un parent.',
      'Vous gardez les garanties légales et, pour un achat à distance, quatorze jours pour vous rétracter, sauf exception prévue par la loi, comme un article personnalisé ou une activité de loisir à date fixe.',
      'Noter une cotisation, une contribution ou des frais de trajet dans Korvel ne transfère pas d’argent : ces sommes se règlent entre les personnes concernées.',
    ],
  },
  {
    id: 'pi',
    title: 'Propriété intellectuelle',
    paragraphs: [
      'Le nom Korvel, son logo et l’application sont protégés. Vous pouvez utiliser l’application pour vous-même ou pour votre club, mais pas la revendre ni en extraire les données des autres membres. Les noms et logos des clubs et des partenaires restent à leurs propriétaires.',
    ],
  },
  {
    id: 'responsabilite',
    title: 'Responsabilité et garanties',
    paragraphs: [
      'Nous faisons de notre mieux pour que Korvel fonctionne, sans pouvoir exclure une panne, une maintenance ou une erreur. Les horaires, résultats et annonces sont saisis par les membres : en cas de doute, vérifiez auprès de votre club.',
      'Les activités sportives et la surveillance des enfants relèvent des clubs, des organisateurs et des parents. Korvel répond de ses propres fautes dans les conditions prévues par la loi. Rien dans ce texte ne réduit vos droits de consommateur.',
    ],
  },
  {
    id: 'resiliation',
    title: 'Résiliation',
    paragraphs: [
      `Vous pouvez partir quand vous voulez, sans frais : écrivez à ${WHOM_TO_WRITE} pour faire supprimer votre compte ou celui de votre enfant. Désinstaller l’application ne le supprime pas. Nous pouvons suspendre ou fermer un compte qui enfreint ces règles, sans attendre si quelqu’un est en danger. Vous pouvez nous en demander la raison et contester cette décision.`,
    ],
  },
  {
    id: 'droit',
    title: 'Droit applicable et litiges',
    paragraphs: [
      'Ces conditions sont soumises au droit français. En cas de désaccord, écrivez-nous d’abord pour chercher une solution. Un consommateur a ensuite le droit de recourir gratuitement à un médiateur de la consommation, et chacun peut saisir le tribunal compétent.',
    ],
  },
  {
    id: 'contact',
    title: 'Contact',
    paragraphs: [`Pour une question, une réclamation ou un signalement, écrivez à ${WHOM_TO_WRITE}.`],
  },
];
