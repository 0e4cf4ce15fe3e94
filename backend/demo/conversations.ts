/** What people have written to each other lately. */
import type { PlainRecord } from '../server/documents/records.ts';
import type { DemoDocument } from './document.ts';
import type { Event } from './events.ts';
import { uid } from './people.ts';
import { daysBefore } from './time.ts';

/**
 * The entries of a conversation run from oldest to newest: the last one supplies the preview and
 * the unread state, and the position of each one becomes part of its message id. `daysAgo` counts
 * back from the moment passed in as `now`, and `author` is a full name that `uid` turns into an
 * id.
 */
type Line = [daysAgo: number, time: string, author: string, text: string];

/** The last line is still unread unless its conversation is `read`. */
const conversations: { between: [string, string]; read?: true; lines: Line[] }[] = [
  {
    between: ['Nicolas Ferrand', 'Karim Benali'],
    lines: [
      [3, '12:40', 'Karim Benali', 'Salut coach, ma cheville va mieux. Je peux reprendre avec le groupe mardi ?'],
      [3, '13:05', 'Nicolas Ferrand', 'Bonne nouvelle ! Oui, mais sans duel pendant la première demi-heure.'],
      [3, '13:07', 'Karim Benali', 'Ça marche, merci.'],
      [1, '20:15', 'Nicolas Ferrand', 'Je pense t’aligner un cran plus haut dimanche. On en parle avant la séance ?'],
    ],
  },
  {
    between: ['Sandrine Vasseur', 'Inès Caron'],
    lines: [
      [4, '18:20', 'Sandrine Vasseur', 'Bravo pour ton match, tu as fait mal à leur défense.'],
      [4, '18:45', 'Inès Caron', 'Merci ! Chloé me trouve les yeux fermés en ce moment.'],
      [1, '12:10', 'Sandrine Vasseur', 'Tu serais partante pour tirer les corners dimanche ?'],
    ],
  },
  {
    between: ['Claire Mercadier', 'Olivier Brissac'],
    lines: [
      [2, '17:50', 'Claire Mercadier', 'Bonjour, Lucas a laissé ses protège-tibias au vestiaire. Vous les avez vus ?'],
      [2, '19:25', 'Olivier Brissac', 'Bonsoir, oui, ils sont dans mon sac. Je les lui rends mercredi.'],
      [1, '08:05', 'Olivier Brissac', 'Auriez-vous une place dans la voiture pour Noah samedi ?'],
    ],
  },
  {
    between: ['Olivier Brissac', 'Lucas Mercadier'],
    read: true,
    lines: [
      [
        5,
        '18:10',
        'Olivier Brissac',
        'Beau travail aujourd’hui, Lucas. Pense à lever la tête avant de recevoir le ballon.',
      ],
      [5, '18:30', 'Lucas Mercadier', 'Merci coach, je m’entraîne contre le mur du garage !'],
    ],
  },
  {
    between: ['Sophie Morin', 'Hélène Marchand'],
    lines: [
      [6, '10:15', 'Hélène Marchand', 'Bonjour Sophie, les nouveaux maillots des U15 sont magnifiques. Merci encore !'],
      [6, '11:30', 'Sophie Morin', 'Avec plaisir. On fait une photo de l’équipe devant le magasin ?'],
      [2, '09:40', 'Sophie Morin', 'J’ai une idée pour le tournoi des Tilleuls. Un café cette semaine ?'],
    ],
  },
  {
    between: ['Sophie Morin', 'Alain Chevrier'],
    lines: [
      [
        1,
        '17:35',
        'Alain Chevrier',
        'Bonjour, votre aide aux déplacements tomberait bien pour nos U13. On s’appelle cette semaine ?',
      ],
    ],
  },
  {
    between: ['Alain Chevrier', 'Bruno Salmon'],
    lines: [
      [1, '16:20', 'Alain Chevrier', 'Bonjour Bruno, avez-vous pu regarder notre proposition de match en semaine ?'],
    ],
  },
  {
    between: ['Gérard Mollard', 'Philippe Aubry'],
    lines: [
      [3, '11:05', 'Gérard Mollard', 'Bonjour Philippe, vos U13 sont bien inscrits au tournoi des Tilleuls.'],
      [1, '10:40', 'Philippe Aubry', 'Merci ! Il vous manque encore un arbitre ? J’ai un volontaire.'],
    ],
  },
  {
    between: ['Bruno Salmon', 'Michel Dubreuil'],
    lines: [[1, '14:25', 'Bruno Salmon', 'Salut Michel, tu pourrais tenir la buvette au prochain match à domicile ?']],
  },
  {
    between: ['Philippe Aubry', 'Adrien Castel'],
    read: true,
    lines: [
      [2, '21:30', 'Philippe Aubry', 'La vidéo du dernier match est en ligne. Regarde nos sorties de balle à la 35e.'],
      [1, '09:15', 'Adrien Castel', 'Vu. Je reste trop bas, je corrige ça.'],
    ],
  },
];

/** In the conversation of each team's next match. */
const beforeTheMatch: Record<string, Line[]> = {
  'as-valserre-seniors': [
    [2, '18:00', 'Nicolas Ferrand', 'La convocation est en ligne. Répondez vite, je compose l’équipe ce soir.'],
    [2, '18:12', 'Théo Lemaire', 'Présent ! J’apporte les ballons d’échauffement.'],
    [1, '13:30', 'Julien Perrot', 'Quelqu’un a une paire de gants en taille 10 à me prêter ?'],
  ],
  'as-valserre-seniors-f': [
    [1, '19:00', 'Sandrine Vasseur', 'Maillots blancs dimanche, les autres sont au lavage.'],
    [1, '19:08', 'Manon Leroux', 'Noté. Je passe prendre les gourdes au club-house.'],
  ],
  'as-valserre-u15': [
    [2, '18:40', 'Olivier Brissac', 'Pensez à vos deux paires de crampons, on annonce de la pluie.'],
    [1, '17:45', 'Noah Gaudry', 'OK coach. Qui apporte la musique pour le vestiaire ?'],
  ],
};

/**
 * Ids count from 1, so the second line of thread `a__b` is stored at `messages/a__b-2`; a line
 * inserted in the middle therefore renumbers those after it. The receiver comes from a callback
 * because the two callers differ: a pair answers with the other participant, a group with the
 * constant `'group'`.
 */
const messagesIn = (thread: string, lines: Line[], receiverOf: (author: string) => string, now: Date) =>
  lines.map(
    ([daysAgo, time, author, body], index): DemoDocument => [
      `messages/${thread}-${index + 1}`,
      {
        thread_id: thread,
        sender_id: uid(author),
        receiver_id: receiverOf(author),
        body,
        created_at: daysBefore(now, daysAgo, time),
      },
    ],
  );

/** The preview of a conversation is its last line. */
const previewOf = (lines: Line[], now: Date): PlainRecord => {
  // The gap in the pattern skips the author, which the preview does not need. The fallback keeps
  // the destructuring valid for a conversation without lines: it gives an empty text at 00:00 of
  // day zero.
  const [daysAgo, time, , text] = lines.at(-1) ?? [0, '00:00', '', ''];
  // The date is computed from the same `daysAgo` and `time` as the `created_at` of the last
  // message, so the thread and its newest message carry the same moment.
  return { last_message: text, updated_at: daysBefore(now, daysAgo, time) };
};

/**
 * Builds the thread document first and then its messages, all tied together by the one `thread`
 * id. `between` must hold two names spelled exactly as in the lines, since authors are matched by
 * name.
 */
function pairDocuments({ between, read, lines }: (typeof conversations)[number], now: Date): DemoDocument[] {
  // Sorting makes the id independent of the order in `between`: uids `b` and `a` give `a__b`
  // either way. `map` returns a new array, so the sort leaves `between` as it was, and
  // `participant_ids` below keeps the written order.
  const thread = between.map(uid).sort().join('__');
  // Any name other than the first participant resolves to the first one, so a name outside the
  // pair raises no error here.
  const other = (author: string) => uid(between[0] === author ? between[1] : between[0]);
  // This is undefined when there are no lines, and then nobody is marked unread. Otherwise the
  // unread list holds just the person who did not write last: if the first participant wrote the
  // last line, it is the second one's uid, unless the conversation is `read`.
  const lastAuthor = lines.at(-1)?.[2];
  return [
    [
      `message_threads/${thread}`,
      {
        participant_ids: between.map(uid),
        participant_names: Object.fromEntries(between.map(name => [uid(name), name])),
        thread_kind: 'standard',
        ...previewOf(lines, now),
        unread_by: read || !lastAuthor ? [] : [other(lastAuthor)],
      },
    ],
    ...messagesIn(thread, lines, other, now),
  ];
}

/** The conversation itself comes with the event; here people begin to write in it. */
function groupDocuments(team: string, lines: Line[], events: Event[], now: Date): DemoDocument[] {
  // Trainings carry a `team_id` too, so the `match` test is what leaves them out. A match that has
  // already kicked off fails `starts > now`. `find` takes the first hit, so this is the next match
  // only if `events` is in order of time.
  const match = events.find(one => one.match && one.fields.team_id === team && one.starts > now);
  // Without a coming match there is no conversation to write in, so the lines of that team are
  // dropped as a whole rather than stored without a thread.
  if (!match) return [];
  // The id is derived from the event and not from the team, so the same lines land in another
  // thread once the next match is a different one.
  const thread = `team__${match.id}`;
  // An empty list gives undefined here, which equals no name, so the filter below would then keep
  // everybody.
  const lastAuthor = lines.at(-1)?.[2];
  // Everybody around the match counts as a reader, the organizer as well as the invited, except
  // the person who wrote last and so has nothing new to read.
  const readers = [match.organizer, ...match.invited].filter(({ name }) => name !== lastAuthor);
  // Just the preview and the unread list are set; participants, names and kind are left out,
  // unlike in `pairDocuments`.
  return [
    [`message_threads/${thread}`, { ...previewOf(lines, now), unread_by: readers.map(reader => reader.uid) }],
    ...messagesIn(thread, lines, () => 'group', now),
  ];
}

/**
 * The keys of `beforeTheMatch` are compared with `fields.team_id`, so they must be team ids.
 * `events` has to reach past `now`, otherwise the group half adds nothing.
 */
export const conversationDocuments = (now: Date, events: Event[]): DemoDocument[] => [
  ...conversations.flatMap(conversation => pairDocuments(conversation, now)),
  ...Object.entries(beforeTheMatch).flatMap(([team, lines]) => groupDocuments(team, lines, events, now)),
];
