/** Who looks for players, who applies, and what a sponsor does for the clubs. */
import { clubOf, clubs } from './clubs.ts';
import type { DemoDocument } from './document.ts';
import { type Person, people, uid } from './people.ts';
import { dayOf, daysBefore, frenchTime, nextWeekday } from './time.ts';

/**
 * The applications below refer to these ids. Whatever postDocuments doesn't take out by name is
 * copied into the document as it stands, so a field added here is published under the same name.
 */
const posts = [
  {
    id: 'valserre-gardien',
    author: 'Nicolas Ferrand',
    club: 'as-valserre',
    daysAgo: 3,
    title: 'Gardien pour notre équipe Seniors',
    position: 'Gardien',
    category: 'Seniors',
    level: 'Départemental',
    target_space: 'men',
    description: 'Deux séances par semaine, un entraîneur des gardiens le jeudi et un vestiaire qui rit beaucoup.',
  },
  {
    id: 'valserre-attaquante',
    author: 'Sandrine Vasseur',
    club: 'as-valserre',
    daysAgo: 5,
    title: 'Attaquante pour accompagner notre montée',
    position: 'Attaquant',
    category: 'Seniors F',
    level: 'R2',
    target_space: 'women',
    description: 'Groupe soudé, ambition assumée. Covoiturage possible depuis Rochebrune et Pontcharrin.',
  },
  {
    id: 'ormeaux-lateral',
    author: 'Gérard Mollard',
    club: 'fc-les-ormeaux',
    daysAgo: 2,
    title: 'Latéral gauche pour un maintien serein',
    position: 'Latéral gauche',
    category: 'Seniors',
    level: 'District',
    target_space: 'men',
    description: 'Un entraînement par semaine, un match le dimanche et le barbecue du Moulin à chaque victoire.',
  },
  {
    id: 'pontcharrin-buteur',
    author: 'Gérard Mollard',
    club: 'us-pontcharrin',
    daysAgo: 6,
    title: 'Buteur qui aime la profondeur',
    position: 'Attaquant',
    category: 'Seniors',
    level: 'Départemental',
    target_space: 'men',
    description: 'Notre numéro 9 part vivre à la mer. Deux séances par semaine, covoiturage depuis Valserre.',
  },
  {
    id: 'valserre-u15',
    author: 'Nicolas Ferrand',
    club: 'as-valserre',
    daysAgo: 8,
    title: 'Un défenseur pour nos U15',
    position: 'Défenseur',
    category: 'U15',
    level: 'Départemental',
    target_space: 'boys',
    description: 'Venez essayer un mercredi, avec vos parents : le groupe est accueillant et l’encadrement diplômé.',
  },
  {
    id: 'rochebrune-milieu',
    author: 'Alain Chevrier',
    club: 'olympique-rochebrune',
    daysAgo: 9,
    title: 'Milieu relayeur pour l’équipe première',
    position: 'Milieu',
    category: 'Seniors',
    level: 'N2',
    target_space: 'men',
    description:
      'Volume de jeu et première relance propre. Essai de deux séances avec le groupe, aide au logement possible.',
  },
];

/**
 * The post must be the id of one of the posts above. Player and post together form the document's
 * id, so a second application by the same player to the same post would get the same path. Only
 * those at the trial stage have hasTrial, which sets the date and place of the trial.
 */
const applications = [
  {
    player: 'Karim Benali',
    post: 'rochebrune-milieu',
    daysAgo: 7,
    letter:
      'Milieu à Valserre depuis quatre saisons, je voudrais me mesurer au niveau national. Je suis libre tous les soirs.',
    status: 'IN_PROGRESS',
    pipeline_stage: 'trial',
    hasTrial: true,
  },
  {
    player: 'Enzo Marchetti',
    post: 'valserre-gardien',
    daysAgo: 1,
    letter: 'Je viens d’emménager à Valserre. Attaquant de métier, je dépanne volontiers dans les buts !',
    status: 'PENDING',
    pipeline_stage: 'inbox',
  },
  {
    player: 'Adrien Castel',
    post: 'valserre-gardien',
    daysAgo: 2,
    letter:
      'Défenseur à Rochebrune, j’ai gardé les buts chez les jeunes et j’aimerais y revenir, plus près de chez moi.',
    status: 'VIEWED',
    pipeline_stage: 'reviewing',
  },
  {
    player: 'Camille Roussel',
    post: 'valserre-gardien',
    daysAgo: 2,
    letter: 'Vétéran en forme, disponible le jeudi soir et tous les dimanches. J’apporte mes gants et ma bonne humeur.',
    status: 'IN_PROGRESS',
    pipeline_stage: 'trial',
    hasTrial: true,
  },
];

/**
 * Apart from the id, daysAgo and counters, these fields go into the document unchanged. The
 * counters are grouped here only for reading: sponsorDocuments spreads them next to the other
 * fields.
 */
const offers = [
  {
    id: 'morin-ballons',
    city: 'Valserre',
    active: true,
    daysAgo: 20,
    offer_type: 'equipment',
    description: 'Dix ballons offerts pour toute commande de maillots floqués.',
    value: '-20 %',
    target_categories: ['U13', 'U15', 'Féminines'],
    desired_visibility: 'Logo sur les maillots',
    counters: { views_count: 184, clicks_count: 37, leads_count: 4 },
  },
  {
    id: 'morin-panneau',
    city: 'Valserre',
    active: true,
    daysAgo: 6,
    offer_type: 'visibility',
    description: 'Nous finançons la bâche de votre tournoi et l’annonçons dans notre vitrine.',
    value: '350 €',
    target_categories: ['U13', 'U15', 'Seniors'],
    desired_visibility: 'Bâche au bord du terrain',
    counters: { views_count: 62, clicks_count: 9, leads_count: 1 },
  },
  {
    id: 'morin-deplacements',
    city: 'Rochebrune',
    active: true,
    daysAgo: 11,
    offer_type: 'money',
    description: 'Une participation aux frais de déplacement des équipes de jeunes, jusqu’à la fin de la saison.',
    value: '600 €',
    target_categories: ['U13'],
    desired_visibility: 'Article sur la page du club',
    counters: { views_count: 48, clicks_count: 11, leads_count: 2 },
  },
  {
    id: 'morin-chasubles',
    city: 'Pontcharrin',
    active: false,
    daysAgo: 75,
    offer_type: 'equipment',
    description: 'Un jeu de chasubles floquées à votre nom pour la reprise de l’entraînement.',
    value: '20 chasubles',
    target_categories: ['Seniors'],
    desired_visibility: 'Photo de rentrée',
    counters: { views_count: 131, clicks_count: 22, leads_count: 3 },
  },
];

/**
 * Target and raised are whole euros. The raised amount is written by hand and not added up from
 * the contributions below: the minibus has 4,350 euros, of which the sponsor's contribution
 * accounts for 500. Whoever changes a contribution has to adjust it here as well.
 */
const goals = [
  {
    id: 'valserre-minibus',
    club: 'as-valserre',
    title: 'Un minibus pour les jeunes',
    description: 'Neuf places pour que plus aucun enfant ne reste à quai les jours de match à l’extérieur.',
    target: 12_000,
    raised: 4_350,
  },
  {
    id: 'rochebrune-eclairage',
    club: 'olympique-rochebrune',
    title: 'Éclairer le terrain d’entraînement',
    description: 'Des projecteurs à LED pour s’entraîner l’hiver sans faire exploser la facture.',
    target: 8_000,
    raised: 2_100,
  },
  {
    id: 'valserre-buts',
    club: 'as-valserre',
    title: 'Deux buts mobiles pour l’école de foot',
    description: 'Pour que les plus petits jouent sur un terrain à leur taille, le mercredi comme le samedi.',
    target: 1_800,
    raised: 1_440,
  },
  {
    id: 'pontcharrin-buvette',
    club: 'us-pontcharrin',
    title: 'Une buvette qui ne prend plus l’eau',
    description: 'Le toit a vécu. Les bénévoles feront le chantier, il manque les tôles.',
    target: 950,
    raised: 120,
  },
];

/**
 * The goal must be the id of one of the goals above, since its title is looked up from there.
 */
const contributions = [
  { id: 'morin-minibus', goal: 'valserre-minibus', amount: 500, daysAgo: 12 },
  { id: 'morin-buts', goal: 'valserre-buts', amount: 240, daysAgo: 40 },
];

/**
 * The offers and the contributions belong to this one person, through the uid derived from the
 * name.
 */
const SPONSOR = 'Sophie Morin';

/**
 * Name, city and location are taken from the club, so a post can't disagree with it. The id,
 * author, club and daysAgo are taken out first, which keeps them from being copied with the texts.
 * A post that is listed is open: the status is fixed here, and the published count relies on that.
 */
const postDocuments = (now: Date): DemoDocument[] =>
  posts.map(({ id, author, club, daysAgo, ...texts }) => [
    `recruitment_posts/${id}`,
    {
      ...texts,
      author_uid: uid(author),
      club_id: club,
      club_name: clubOf(club).name,
      city: clubOf(club).city,
      location: clubOf(club).location,
      status: 'OPEN',
      created_at: daysBefore(now, daysAgo, '10:30'),
    },
  ]);

/**
 * Joins an application to its post, so that the document carries the post's author and club and
 * the list above needn't repeat them.
 */
const applicationDocuments = (now: Date): DemoDocument[] =>
  applications.map(({ player, post, daysAgo, letter, status, pipeline_stage, hasTrial }) => {
    // The empty object lets the destructuring go on if no post has this id; author and club are
    // then undefined, and the check on author below keeps uid from being called without a name.
    const { author, club } = posts.find(({ id }) => id === post) ?? {};
    const created_at = daysBefore(now, daysAgo, '20:40');
    // Without a trial, trial_date stays as a key with an undefined value, while trial_place is
    // left out altogether. The date of the trial is counted from today, not from the application,
    // so it lies in the same place relative to now however old the application is.
    return [
      `recruitment_applications/${post}__${uid(player)}`,
      {
        post_id: post,
        post_author_uid: author && uid(author),
        club_id: club,
        player_uid: uid(player),
        player_name: player,
        cover_letter: letter,
        cv_pdf_url: '',
        status,
        pipeline_stage,
        priority: 'normal',
        trial_date: hasTrial && frenchTime(nextWeekday(dayOf(now), 2, 4), '18:00'),
        ...(hasTrial && { trial_place: 'Stade Municipal' }),
        created_at,
        updated_at: created_at,
      },
    ];
  });

/**
 * Writes three collections: offers, funding goals and contributions. An offer keeps its city as
 * written and gets a lower-case copy in geo_target_city, 'valserre' for 'Valserre'. Goals share
 * one creation time, thirty days back, whereas offers and contributions bring their own daysAgo. A
 * contribution stores the title of its goal next to the id, so it can be shown without reading the
 * goal; the title would be undefined if no goal matched.
 */
const sponsorDocuments = (now: Date): DemoDocument[] => [
  ...offers.map(
    ({ id, daysAgo, counters, ...texts }): DemoDocument => [
      `sponsor_offers/${id}`,
      {
        ...texts,
        sponsor_uid: uid(SPONSOR),
        company_name: 'Morin Sports',
        geo_target_city: texts.city.toLowerCase(),
        sponsor_target: null,
        duration_days: null,
        amount_cents: null,
        logo_url: '',
        ...counters,
        created_at: daysBefore(now, daysAgo, '11:00'),
      },
    ],
  ),
  ...goals.map(
    ({ id, club, title, description, target, raised }): DemoDocument => [
      `club_funding_goals/${id}`,
      {
        club_id: club,
        title,
        description,
        target_amount_eur: target,
        raised_amount_eur: raised,
        created_at: daysBefore(now, 30, '19:00'),
      },
    ],
  ),
  ...contributions.map(
    ({ id, goal, amount, daysAgo }): DemoDocument => [
      `sponsor_contributions/${id}`,
      {
        sponsor_uid: uid(SPONSOR),
        goal_id: goal,
        goal_title: goals.find(each => each.id === goal)?.title,
        amount_eur: amount,
        created_at: daysBefore(now, daysAgo, '15:20'),
      },
    ],
  ),
];

/** The published counts that guests see, since they may not run counts themselves. */
function countsDocument(now: Date): DemoDocument {
  // Counts people by role straight from the demo's own list, so adding a person there changes the
  // published number without an edit here.
  const count = (role: Person['role']) => people.filter(person => person.role === role).length;
  // This is a single document at a fixed path. Clubs and posts are counted by the length of their
  // lists; for the posts that is right only as long as postDocuments marks them as open. There are
  // no agents in the demo, hence the fixed zero.
  return [
    'platform_stats/recruitment',
    {
      players: count('player'),
      coaches: count('coach'),
      agents: 0,
      clubs: clubs.length,
      recruitment_posts_open: posts.length,
      updated_at: now,
    },
  ];
}

/**
 * The same now goes to the four builders, so dates in different collections fit together: an
 * application sent two days ago falls after a post written three days ago.
 */
export const marketDocuments = (now: Date): DemoDocument[] => [
  countsDocument(now),
  ...postDocuments(now),
  ...applicationDocuments(now),
  ...sponsorDocuments(now),
];
