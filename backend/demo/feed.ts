/** What the whole community reads: posts, the question of the week and the clubs' announcements. */
import type { DemoDocument } from './document.ts';
import { person, uid } from './people.ts';
import { dayOf, daysBefore, weekKey } from './time.ts';

/**
 * Posts and announcements share this shape, and `fieldsOf` turns it into stored fields. `daysAgo`
 * and `time` are relative to the first argument of `feedDocuments`, so the texts stay recent
 * whenever the demo is built.
 */
interface Text {
  daysAgo: number;
  time: string;
  author: string;
  title: string;
  body: string;
}

/**
 * Ids follow the position, from `actualite-1`, so a post added at the top moves the others to new
 * paths.
 */
const posts: Text[] = [
  {
    daysAgo: 1,
    time: '19:30',
    author: 'Hélène Marchand',
    title: 'Tournoi des Tilleuls : les inscriptions sont ouvertes',
    body: 'L’AS Valserre accueille huit équipes U13 dans son stade. Buvette, tombola et un trophée du fair-play remis par les parents.',
  },
  {
    daysAgo: 2,
    time: '12:15',
    author: 'Philippe Aubry',
    title: 'Trois idées pour échauffer un gardien',
    body: 'Prises de balle au sol, appuis latéraux, puis relances courtes sous pression : dix minutes suffisent pour entrer dans le match.',
  },
  {
    daysAgo: 4,
    time: '18:45',
    author: 'Gérard Mollard',
    title: 'Championnat du Val d’Aize : tout reste ouvert',
    body: 'Après trois journées, aucune équipe ne s’est détachée. Merci aux clubs de saisir leurs scores le soir même, le classement se met à jour aussitôt.',
  },
  {
    daysAgo: 5,
    time: '09:20',
    author: 'Sandrine Vasseur',
    title: 'Envie de jouer au foot entre femmes ?',
    body: 'Les Seniors F de Valserre ouvrent leur séance du mercredi à toutes celles qui veulent essayer, débutantes comprises. Venez en baskets, on prête le reste.',
  },
  {
    daysAgo: 8,
    time: '20:05',
    author: 'Alain Chevrier',
    title: 'Un nouveau terrain synthétique à Rochebrune',
    body: 'La mairie a confirmé le début des travaux. D’ici là, nos équipes se partagent les créneaux : merci à tous pour votre patience.',
  },
];

/**
 * `club` is a club id that goes into `club_id` unchanged, while `author` is a name to be looked
 * up.
 */
const announcements: (Text & { club: string })[] = [
  {
    club: 'as-valserre',
    daysAgo: 2,
    time: '18:00',
    author: 'Bruno Salmon',
    title: 'Certificats médicaux',
    body: 'Il en manque encore trois. Merci de les déposer au secrétariat avant vendredi, sans quoi les personnes concernées ne pourront pas jouer ce week-end.',
  },
  {
    club: 'as-valserre',
    daysAgo: 6,
    time: '21:00',
    author: 'Hélène Marchand',
    title: 'Merci aux bénévoles',
    body: 'La buvette de dimanche a rapporté 412 € pour le déplacement des U15. Bravo à celles et ceux qui ont tenu le stand sous la pluie !',
  },
  {
    club: 'olympique-rochebrune',
    daysAgo: 3,
    time: '17:10',
    author: 'Alain Chevrier',
    title: 'Terrain d’honneur fermé',
    body: 'La pelouse doit se reposer. Les entraînements ont lieu sur le stabilisé, aux horaires habituels.',
  },
];

const question = 'Quel est votre plus beau souvenir au bord d’un terrain ?';
/**
 * Reactions are keyed by name, which allows one per person and answer; the names become uids when
 * stored. An author may appear once in this list, because the uid is the id of the response.
 */
const answers: { author: string; body: string; reactions: Record<string, 'like' | 'fire' | 'clap'> }[] = [
  {
    author: 'Ibrahim Sarr',
    body: 'Mon premier match avec mon petit frère dans l’équipe d’en face. Il a marqué, j’étais furieux et très fier.',
    reactions: { 'Karim Benali': 'clap', 'Chloé Bertin': 'like' },
  },
  {
    author: 'Chloé Bertin',
    body: 'La montée en R2 sous la neige : on ne voyait plus les lignes, mais tout le village était là.',
    reactions: { 'Inès Caron': 'fire', 'Sandrine Vasseur': 'fire', 'Michel Dubreuil': 'like' },
  },
  {
    author: 'Philippe Aubry',
    body: 'Un U11 qui s’arrête en pleine action pour aider un adversaire à se relever.',
    reactions: { 'Nicolas Ferrand': 'clap' },
  },
  {
    author: 'Noah Gaudry',
    body: 'Mon premier but de la tête, sur un corner de Lucas. Toute la tribune s’est levée !',
    reactions: { 'Maël Prigent': 'fire', 'Philippe Aubry': 'clap' },
  },
];

/**
 * Stores the name beside the uid, so it can be shown without a lookup. Audience, role and club are
 * left to the callers, since posts and announcements differ there.
 */
const fieldsOf = ({ daysAgo, time, author, title, body }: Text, now: Date) => ({
  author_uid: uid(author),
  author_name: author,
  title,
  body,
  created_at: daysBefore(now, daysAgo, time),
});

/** Minors read what other minors and checked staff write. */
function isForMinors(author: string): boolean {
  // Two rules meet here: a player counts as a minor when a guardian is recorded, while for other
  // roles the role alone decides.
  const { role, player } = person(author);
  // A player without a guardian, or without player data at all, gives false. Of the other roles,
  // `supporter` gives false and one such as `club` gives true.
  return role === 'player' ? player?.guardian !== undefined : role !== 'supporter';
}

export function feedDocuments(now: Date): DemoDocument[] {
  // The key serves as document id, as `week_key` and as parent path of the responses. Computing it
  // once keeps the three alike.
  const week = weekKey(dayOf(now));
  // The base for the dates of the answers, which follow at steps of 95 minutes: 10:35, 12:10,
  // 13:45 and 15:20 yesterday. The list can grow to nine before an answer slips into today, since
  // the tenth would fall at 00:50.
  const asked = daysBefore(now, 1, '09:00');
  return [
    ...posts.map((post, index): DemoDocument => {
      // Built once, so that `updated_at` can reuse the exact `created_at` of the post.
      const fields = fieldsOf(post, now);
      // Copied from the person into the post, so a role changed in the people data shows here
      // after the documents are built again.
      const author_role = person(post.author).role;
      return [
        `platform_feed/actualite-${index + 1}`,
        { ...fields, type: 'news', audience: 'all', author_role, updated_at: fields.created_at },
      ];
    }),
    ...announcements.map(
      (text, index): DemoDocument => [
        `club_announcements/annonce-${index + 1}`,
        { ...fieldsOf(text, now), club_id: text.club },
      ],
    ),
    [
      `weekly_questions/${week}`,
      {
        week_key: week,
        question,
        active: true,
        author_uid: uid('Camille Roussel'),
        author_name: 'Camille Roussel',
        created_at: asked,
      },
    ],
    ...answers.map(
      ({ author, body, reactions }, index): DemoDocument => [
        `weekly_questions/${week}/responses/${uid(author)}`,
        {
          author_uid: uid(author),
          display_name: author,
          author_role: person(author).role,
          body,
          for_minors: isForMinors(author),
          created_at: new Date(asked.getTime() + (index + 1) * 95 * 60 * 1000),
          reactions: Object.fromEntries(Object.entries(reactions).map(([name, kind]) => [uid(name), kind])),
        },
      ],
    ),
  ];
}
