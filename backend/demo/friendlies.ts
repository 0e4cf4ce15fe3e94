/** Friendly matches: one on the board for everybody, one invitation and one other proposal to answer. */
import type { PlainRecord } from '../server/documents/records.ts';
import { clubOf } from './clubs.ts';
import type { DemoDocument } from './document.ts';
import { people, uid } from './people.ts';
import { dayOf, daysBefore, frenchTime, nextWeekday } from './time.ts';

interface Friendly {
  id: string;
  from: string;
  to?: string;
  /** From 1, a Monday, to 7. */
  weekday: number;
  time: string;
  category: string;
  level: string;
  status: 'OPEN' | 'INVITED' | 'COUNTERED';
  message: string;
  counter?: { time: string; message: string };
}
const friendlies: Friendly[] = [
  {
    id: 'amical-rochebrune-u13',
    from: 'olympique-rochebrune',
    weekday: 7,
    time: '10:30',
    category: 'U13',
    level: 'District',
    status: 'OPEN',
    message: 'Nous cherchons un adversaire pour nos U13, deux mi-temps de 30 minutes. Goûter offert après le match.',
  },
  {
    id: 'amical-rochebrune-valserre',
    from: 'olympique-rochebrune',
    to: 'as-valserre',
    weekday: 3,
    time: '20:00',
    category: 'Seniors',
    level: 'Départemental',
    status: 'INVITED',
    message: 'Un match en semaine sous les projecteurs, ça vous tente ? Notre groupe élargi a besoin de temps de jeu.',
  },
  {
    id: 'amical-valserre-ormeaux',
    from: 'as-valserre',
    to: 'fc-les-ormeaux',
    weekday: 5,
    time: '20:30',
    category: 'Seniors',
    level: 'Départemental',
    status: 'COUNTERED',
    message: 'Un match de préparation un vendredi soir, avant la prochaine journée ?',
    counter: { time: '19:30', message: 'Avec plaisir, mais chez nous et plus tôt : l’éclairage s’éteint à 22 heures.' },
  },
];

const dayOfMatch = ({ weekday }: Friendly, now: Date) => nextWeekday(dayOf(now), weekday, 15);

function fieldsOf(friendly: Friendly, now: Date): PlainRecord {
  const from = clubOf(friendly.from);
  const to = friendly.to === undefined ? undefined : clubOf(friendly.to);
  const day = dayOfMatch(friendly, now);
  const { counter } = friendly;
  const answered = daysBefore(now, 1, '21:10');
  return {
    requester_uid: uid(from.owner),
    requester_club_id: from.id,
    requester_club_name: from.name,
    opponent_club_id: to?.id ?? null,
    opponent_club_name: to?.name ?? null,
    requester_team_id: null,
    requester_team_label: null,
    city: from.city,
    date: frenchTime(day, friendly.time),
    time_label: friendly.time,
    category: friendly.category,
    level: friendly.level,
    level_type: 'loisir',
    match_kind: counter ? 'preparation' : 'amical',
    venue_side: 'home',
    has_pitch: true,
    message: friendly.message,
    status: friendly.status,
    location: from.location,
    counter_proposal:
      counter && to
        ? {
            proposed_by_club_id: to.id,
            proposed_by_club_name: to.name,
            date: frenchTime(day, counter.time),
            time_label: counter.time,
            city: to.city,
            venue_side: 'away',
            team_label: null,
            message: counter.message,
            created_at: answered,
          }
        : undefined,
    created_at: daysBefore(now, 2, '20:15'),
    updated_at: answered,
  };
}

/** An invitation reaches everybody who works for the club. */
const noticesOf = (friendly: Friendly, now: Date): DemoDocument[] => {
  const { id, from, to, status, time } = friendly;
  const { name, city } = clubOf(from);
  const [year, month, day] = dayOfMatch(friendly, now).split('-');
  return people
    .filter(({ club, role }) => status === 'INVITED' && club === to && (role === 'coach' || role === 'club'))
    .map(({ uid }) => [
      `staff_notifications/${id}-${uid}`,
      {
        recipient_uid: uid,
        type: 'friendly_invite',
        title: 'Invitation de match',
        body: `Le club ${name} propose un match (${day}/${month}/${year} · ${time} · ${city}).`,
        event_id: null,
        club_id: to,
        player_uid: null,
        read_at: null,
        created_at: daysBefore(now, 2, '20:15'),
      },
    ]);
};

export const friendlyDocuments = (now: Date): DemoDocument[] =>
  friendlies.flatMap(friendly => [
    [`friendly_matches/${friendly.id}`, fieldsOf(friendly, now)],
    ...noticesOf(friendly, now),
  ]);
