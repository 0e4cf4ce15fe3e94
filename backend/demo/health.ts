/** How a club's players felt this week, and how far some are with their mental preparation. */
import type { DemoDocument } from './document.ts';
import { people, uid } from './people.ts';
import { addDays, dayOf, frenchTime } from './time.ts';

const CLUB = 'as-valserre';
const DAYS = 7;

/** Tired after a match, rested before the next one; who comes later in the squad is a little more tired. */
const FATIGUE = [3, 4, 6, 8, 5, 4, 3];

function checkinsOn(day: string, daysAgo: number, now: Date): DemoDocument[] {
  const players = people.filter(({ club, player }) => club === CLUB && player);
  // Not everybody checks in every day.
  return players
    .filter((_, place) => (place + daysAgo) % 4 !== 3)
    .map((person, place) => {
      const fatigue = Math.min(9, (FATIGUE[(daysAgo + place) % DAYS] ?? 4) + (place % 2));
      const checkin = {
        uid: person.uid,
        club_id: CLUB,
        date_key: day,
        sleep_hours: 8.5 - fatigue / 4,
        fatigue,
        stress: 2 + (place % 4),
        recovery: 10 - fatigue,
        wellness_score: 10 - Math.round(fatigue / 2),
        pain: fatigue > 7 ? 3 : 0,
        injury_recency_days: null,
        suspended: false,
        injured: false,
        created_at: daysAgo === 0 ? now : frenchTime(day, `08:${10 + place}`),
      };
      return [`wellness_checkins/${day}-${person.uid}`, checkin];
    });
}

const progressOf = (name: string, completed_days: number[], updated_at: Date): DemoDocument => [
  `users/${uid(name)}/health_program_progress/mental`,
  { completed_days, updated_at },
];

export function healthDocuments(now: Date): DemoDocument[] {
  const today = dayOf(now);
  return [
    ...Array.from({ length: DAYS }, (_, daysAgo) => checkinsOn(addDays(today, -daysAgo), daysAgo, now)).flat(),
    progressOf('Karim Benali', [1, 2, 3], now),
    progressOf('Lucas Mercadier', [1], now),
  ];
}
