/** What the coaches of a club have noted of their players, and the goals of their season. */
import type { DemoDocument } from './document.ts';
import { uid } from './people.ts';
import { addDays, dayOf, frenchTime } from './time.ts';

const CLUB = 'as-valserre';

/**
 * `coach` and `player` are full names, stored both as they are and as uids.
 */
interface Note {
  coach: string;
  player: string;
  daysAgo: number;
  /**
   * Left out, it becomes `season`.
   */
  context?: 'season' | 'training' | 'match';
  /**
   * Marks are out of 10 and may be partial. The missing ones are stored as `null`: `{ overall: 7
   * }` still yields five ratings, four of them empty.
   */
  marks: Partial<Record<'overall' | 'technical' | 'tactical' | 'physical' | 'mental', number>>;
  notes: string | null;
  /**
   * Opens the note to the player alone; the parent flag stays false whatever is set here.
   */
  isShared?: boolean;
}

// biome-ignore format: a table reads best with one row a line
const NOTES: readonly Note[] = [
  { coach: 'Nicolas Ferrand', player: 'Karim Benali', daysAgo: 3, context: 'match', marks: { overall: 7.5, technical: 8, physical: 6.5 }, notes: 'Décisif entre les lignes. À travailler : le repli après la perte du ballon.', isShared: true },
  { coach: 'Nicolas Ferrand', player: 'Théo Lemaire', daysAgo: 5, marks: { overall: 7 }, notes: 'Belle progression dos au but depuis octobre.', isShared: true },
  { coach: 'Nicolas Ferrand', player: 'Karim Benali', daysAgo: 24, context: 'training', marks: { overall: 6.5 }, notes: null },
  { coach: 'Olivier Brissac', player: 'Noah Gaudry', daysAgo: 4, context: 'match', marks: { overall: 7, mental: 8 }, notes: 'Encourage les autres, demande le ballon.' },
  { coach: 'Olivier Brissac', player: 'Lucas Mercadier', daysAgo: 11, marks: { overall: 6, tactical: 5.5 }, notes: '[Charge] Allègement des intensités préconisé.\nDouleur au genou après la séance de mardi.' },
];

/**
 * Each row is a title and its progress. `as const` keeps the rows as tuples, so `title` and
 * `progress` each get their own type when destructured.
 */
const GOALS = [
  ['Terminer dans le top 3 du championnat', 60],
  ['Intégrer deux joueurs U18 à l’entraînement', 100],
  ['Encaisser moins d’un but par match', 30],
] as const;

export function evaluationDocuments(now: Date): DemoDocument[] {
  // Dates a note at 21:15 French time on the day that lies so many days before today.
  const daysBefore = (days: number) => frenchTime(addDays(dayOf(now), -days), '21:15');
  // `place` numbers the documents from 0, so reordering `NOTES` changes which note sits at which
  // path. The defaults fill in what a row leaves out.
  const notes = NOTES.map(({ coach, player, daysAgo, context = 'season', marks, notes, isShared = false }, place) => {
    const fields = {
      club_id: CLUB,
      team_id: null,
      player_uid: uid(player),
      player_name: player,
      coach_uid: uid(coach),
      coach_name: coach,
      event_id: null,
      context,
      ratings: { overall: null, technical: null, tactical: null, physical: null, mental: null, ...marks },
      ratings_max: 10,
      notes,
      visible_to_player: isShared,
      visible_to_parent: false,
      created_at: daysBefore(daysAgo),
      updated_at: daysBefore(daysAgo),
    };
    // `satisfies` makes the compiler treat the literal as a path and data pair instead of widening
    // it to an array of mixed values.
    return [`coach_evaluations/evaluation-${place}`, fields] satisfies DemoDocument;
  });
  // All goals were created 90 days ago, but their last updates are staggered by position: 2, 3 and
  // 4 days ago.
  const goals = GOALS.map(([title, progress], place) => {
    const fields = {
      club_id: CLUB,
      team_id: null,
      scope: 'team',
      title,
      progress,
      created_by: uid('Nicolas Ferrand'),
      created_at: daysBefore(90),
      updated_at: daysBefore(place + 2),
    };
    return [`coach_season_objectives/objective-${place}`, fields] satisfies DemoDocument;
  });
  return [...notes, ...goals];
}
