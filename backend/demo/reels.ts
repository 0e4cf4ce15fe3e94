/** Short videos of members. This backend serves them itself, so they play on this machine. */
import type { PlainRecord, Records } from '../server/documents/records.ts';
import type { DemoDocument } from './document.ts';
import { person, uid } from './people.ts';
import { daysBefore } from './time.ts';

const clipAddress = (clip: string, port: number) => `http://localhost:${port}/clips/${clip}.mp4`;

/** The ids look like automatic ones: a reel's key is taken apart at its dashes. */
const reels: [
  id: string,
  author: string,
  clip: string,
  theme: string,
  status: string,
  days: number,
  caption: string,
][] = [
  ['slalom', 'Karim Benali', 'dribble', 'skills', 'approved', 2, 'Slalom entre les plots : petits pas, tête levée.'],
  ['jongles', 'Adrien Castel', 'jongles', 'motivation', 'approved', 4, 'Cent jongles avant chaque entraînement.'],
  [
    'respiration',
    'Nicolas Ferrand',
    'respiration',
    'nutrition',
    'approved',
    6,
    'Récupération : cinq minutes de respiration après le match.',
  ],
  ['coupFranc', 'Hugo Delmas', 'coup-franc', 'skills', 'pending', 1, 'Enroulé au-dessus du mur, lucarne gauche !'],
];

export const reelDocuments = (now: Date, port: number): DemoDocument[] =>
  reels.map(([id, author, clip, theme, status, days, caption]) => {
    const publishedAt = daysBefore(now, days, '19:10');
    const reel: PlainRecord = {
      author_uid: uid(author),
      author_name: author,
      club_id: person(author).club ?? null,
      video_url: clipAddress(clip, port),
      poster_url: null,
      caption,
      theme,
      status,
      created_at: publishedAt,
      updated_at: publishedAt,
    };
    return [`community_reels/${id}`, reel];
  });

/** A clip on a player's own profile, which somebody has reported. */
export function addHighlight(records: Records, port: number): void {
  const clip = clipAddress('coup-franc', port);
  records.update(`users/${uid('Samuel Okoye')}`, { 'profile.highlight_video_urls': [clip] });
  records.update('reel_reports/clip-samuel', { source_url: clip });
}
