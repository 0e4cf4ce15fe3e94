/** What AS Valserre's coach notes about players of the neighbouring club, and who vouches for whose skills. */
import type { DemoDocument } from './document.ts';
import { person, uid } from './people.ts';
import { daysBefore } from './time.ts';

/**
 * Stands in the paths of the report and the shortlist as well as in their club_id, so the two
 * can't differ.
 */
const CLUB = 'as-valserre';
const COACH = 'Nicolas Ferrand';
const SCOUTED = ['Samuel Okoye', 'Rémi Vauthier'];

/**
 * The id joins both uids with two underscores, as nicolas-ferrand__samuel-okoye, so there is room
 * for one bookmark per pair.
 */
const bookmarks = (now: Date): DemoDocument[] =>
  SCOUTED.map(name => [
    `user_favorites/${uid(COACH)}__${uid(name)}`,
    { user_uid: uid(COACH), target_uid: uid(name), target_role: 'player', created_at: daysBefore(now, 9, '21:10') },
  ]);

/**
 * overall_rating is written out and agrees with the attributes: 4 + 3 + 5 + 4 + 4 + 4 is 24, and a
 * sixth of it is 4. Change them together. The score of 58 recurs in shortlisted, which is dated
 * ten minutes after this report.
 */
const report = (now: Date): DemoDocument => [
  `club_scout_reports/${CLUB}/reports/okoye-rochebrune`,
  {
    player_uid: uid('Samuel Okoye'),
    author_uid: uid(COACH),
    club_id: CLUB,
    title: 'Olympique Rochebrune – AS Valserre',
    observed_at: daysBefore(now, 6, '15:00'),
    attributes: [
      ['technique', 4],
      ['tactique', 3],
      ['physique', 5],
      ['mental', 4],
      ['potentiel', 4],
      ['attitude', 4],
    ].map(([id, rating]) => ({ id, rating })),
    overall_rating: 4,
    recommendation: 'trial',
    summary: 'Très rapide dans le dos de la défense, encore seul devant le but en fin de match. À revoir à domicile.',
    strengths: [],
    weaknesses: [],
    media_urls: [],
    tags: [],
    visibility: 'club',
    opportunity_score_snapshot: 58,
    created_at: daysBefore(now, 6, '18:30'),
    updated_at: daysBefore(now, 6, '18:30'),
  },
];

const shortlisted = (now: Date): DemoDocument => [
  `club_shortlists/${CLUB}/players/${uid('Samuel Okoye')}`,
  {
    club_id: CLUB,
    player_uid: uid('Samuel Okoye'),
    staff_uid: uid(COACH),
    notes: 'Sous contrat jusqu’en juin. Appeler son entraîneur avant tout contact.',
    scouting_score: 58,
    created_at: daysBefore(now, 6, '18:40'),
    updated_at: daysBefore(now, 6, '18:40'),
  },
];

/**
 * One row for each pair, with the skills after the two names. The six rows make 11 documents.
 */
const VOTES: [endorser: string, endorsed: string, ...skills: string[]][] = [
  ['Théo Lemaire', 'Karim Benali', 'passing', 'vision', 'leadership'],
  ['Ibrahim Sarr', 'Karim Benali', 'passing', 'leadership'],
  [COACH, 'Karim Benali', 'vision'],
  ['Chloé Bertin', 'Inès Caron', 'finishing', 'pace'],
  ['Rémi Vauthier', 'Samuel Okoye', 'pace', 'finishing'],
  ['Adrien Castel', 'Samuel Okoye', 'pace'],
];

/**
 * The id holds endorser, endorsed and skill, as theo-lemaire_karim-benali_passing: a skill
 * repeated in a row would give the same path twice. club_id is that of the endorser, who needs a
 * club or the field would be undefined.
 */
const endorsements = (now: Date): DemoDocument[] =>
  VOTES.flatMap(([endorser, endorsed, ...skills]) =>
    skills.map(
      (skill): DemoDocument => [
        `skill_endorsements/${uid(endorser)}_${uid(endorsed)}_${skill}`,
        {
          endorser_uid: uid(endorser),
          endorser_name: endorser,
          endorsed_uid: uid(endorsed),
          skill,
          club_id: person(endorser).club,
          created_at: daysBefore(now, 20, '20:00'),
        },
      ],
    ),
  );

/**
 * bookmarks and endorsements give lists and are spread; the other two give one document each.
 */
export const scoutingDocuments = (now: Date): DemoDocument[] => [
  ...bookmarks(now),
  report(now),
  shortlisted(now),
  ...endorsements(now),
];
