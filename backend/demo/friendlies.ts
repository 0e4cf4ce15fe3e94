/** Friendly matches: some on the board for everybody, near and far, and one of every other status. */
import type { PlainRecord } from '../server/documents/records.ts';
import { type Club, clubOf } from './clubs.ts';
import type { DemoDocument } from './document.ts';
import { people, uid } from './people.ts';
import { dayOf, daysBefore, frenchTime, nextWeekday } from './time.ts';

/**
 * Describes a match by weekday and distance instead of by date, so the list keeps its meaning on
 * whatever day the demo is built.
 */
interface Friendly {
  id: string;
  /**
   * A club id. This club is the requester, its owner becomes the requesting person, and the match
   * is at its place unless `ground` is given.
   */
  from: string;
  /**
   * The id of the club addressed. In the list below the `OPEN` matches leave it out and those of
   * every other status have it.
   */
  to?: string;
  /** From 1, a Monday, to 7. */
  weekday: number;
  time: string;
  /** It is on the first such weekday from so many days ahead; in the third week without it. */
  fromDay?: number;
  /** A neutral ground. */
  ground?: Pick<Club, 'city' | 'location'>;
  category: string;
  level: string;
  status: 'OPEN' | 'INVITED' | 'COUNTERED' | 'ACCEPTED' | 'DECLINED' | 'CANCELLED' | 'PLAYED';
  message: string;
  /**
   * Takes effect together with `to`, as the club addressed is the one that proposes the change. It
   * can alter the time but not the day.
   */
  counter?: { time: string; message: string };
}
/**
 * Each `fromDay` has to suit the status. The played match uses -12, which puts it 12 to 6 days
 * back and so always in the past, while the accepted one uses 9 and lies 9 to 15 days ahead.
 */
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
  {
    id: 'amical-ormeaux-seniors',
    from: 'fc-les-ormeaux',
    weekday: 1,
    time: '20:00',
    fromDay: 2,
    ground: { city: 'Chavanne', location: { latitude: 45.889, longitude: 5.379 } },
    category: 'Seniors',
    level: 'Départemental',
    status: 'OPEN',
    message: 'Notre pelouse est en travaux : nous avons réservé le synthétique de Chavanne.',
  },
  {
    id: 'amical-pontcharrin-seniors',
    from: 'us-pontcharrin',
    weekday: 5,
    time: '20:00',
    fromDay: 8,
    category: 'Seniors',
    level: 'Départemental',
    status: 'OPEN',
    message: 'Un match pour faire jouer tout le groupe. Arbitre fourni.',
  },
  {
    id: 'amical-valserre-feminines',
    from: 'as-valserre',
    weekday: 6,
    time: '18:00',
    fromDay: 8,
    category: 'Seniors F',
    level: 'R2',
    status: 'OPEN',
    message: 'Nos féminines cherchent une équipe de leur niveau pour un samedi soir.',
  },
  {
    id: 'amical-pontcharrin-valserre',
    from: 'us-pontcharrin',
    to: 'as-valserre',
    weekday: 1,
    time: '19:30',
    fromDay: 9,
    category: 'Seniors',
    level: 'Départemental',
    status: 'ACCEPTED',
    message: 'Vestiaires ouverts une heure avant. Nous jouons en violet.',
  },
  {
    id: 'amical-valserre-rochebrune',
    from: 'as-valserre',
    to: 'olympique-rochebrune',
    weekday: 5,
    time: '19:00',
    fromDay: 1,
    category: 'Seniors',
    level: 'Départemental',
    status: 'DECLINED',
    message: 'Un match contre votre réserve, si elle est libre ce soir-là ?',
  },
  {
    id: 'amical-ormeaux-valserre',
    from: 'fc-les-ormeaux',
    to: 'as-valserre',
    weekday: 3,
    time: '20:00',
    fromDay: 5,
    category: 'Seniors',
    level: 'Départemental',
    status: 'CANCELLED',
    message: 'Le match retour, si la mairie nous laisse le terrain.',
  },
  {
    id: 'amical-valserre-pontcharrin',
    from: 'as-valserre',
    to: 'us-pontcharrin',
    weekday: 5,
    time: '20:00',
    fromDay: -12,
    category: 'Seniors',
    level: 'Départemental',
    status: 'PLAYED',
    message: 'Trois tiers-temps de 30 minutes, changements libres.',
  },
];

/**
 * The default of 15 gives a day 15 to 21 days ahead. Both the match and its notice take their day
 * from here, so the two cannot disagree.
 */
const dayOfMatch = ({ weekday, fromDay = 15 }: Friendly, now: Date) => nextWeekday(dayOf(now), weekday, fromDay);

/**
 * Expands a friendly into the full stored record, with `null` for an opponent that is not known
 * yet. The creation date is taken from the match day if that is past, otherwise from now: a match
 * played on the 10th was proposed on the 8th, even when today is the 17th.
 */
function fieldsOf(friendly: Friendly, now: Date): PlainRecord {
  const from = clubOf(friendly.from);
  // `clubOf` is asked just when an opponent is named, so an open match skips the lookup and ends
  // with `null` for both opponent fields.
  const to = friendly.to === undefined ? undefined : clubOf(friendly.to);
  const day = dayOfMatch(friendly, now);
  // A counter-proposal also changes the kind of match to `preparation`. Its own record keeps the
  // day and moves the rest: 20:30 at the requester becomes 19:30 in the city of the other club,
  // with the side `away`.
  const { counter, ground } = friendly;
  // City and location come from the same source, so the place name and the coordinates belong
  // together. A neutral ground replaces both, and `venue_side` follows with `neutral`.
  const { city, location } = ground ?? from;
  // The real moment of the match, while `time_label` keeps the written time. It is also compared
  // with `now` to choose the creation date.
  const date = frenchTime(day, friendly.time);
  // Yesterday at 21:10 is the time of any counter-proposal and the last update of every match. It
  // falls after the creation, which is at 20:15 at least two days ago.
  const answered = daysBefore(now, 1, '21:10');
  return {
    requester_uid: uid(from.owner),
    requester_club_id: from.id,
    requester_club_name: from.name,
    opponent_club_id: to?.id ?? null,
    opponent_club_name: to?.name ?? null,
    requester_team_id: null,
    requester_team_label: null,
    city,
    date,
    time_label: friendly.time,
    category: friendly.category,
    level: friendly.level,
    level_type: 'loisir',
    match_kind: counter ? 'preparation' : 'amical',
    venue_side: ground ? 'neutral' : 'home',
    has_pitch: true,
    message: friendly.message,
    status: friendly.status,
    location,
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
    created_at: daysBefore(date < now ? date : now, 2, '20:15'),
    updated_at: answered,
  };
}

/** An invitation reaches the office of the club. */
const noticesOf = (friendly: Friendly, now: Date): DemoDocument[] => {
  // `status` and `to` are constant for the whole filter below: unless the status is `INVITED` it
  // rejects everybody and the result is an empty list.
  const { id, from, to, status, time } = friendly;
  // The city is that of the inviting club; a neutral `ground` is not considered in the text.
  const { name, city } = clubOf(from);
  // The parts stay strings, so leading zeros survive when the message turns them round: 2031-04-09
  // reads 09/04/2031.
  const [year, month, day] = dayOfMatch(friendly, now).split('-');
  // Each person with the role `club` in the invited club gets a notice of their own, with the uid
  // in the path to keep the notices apart. Inside `map`, `uid` is the person's property and hides
  // the imported function.
  return people
    .filter(({ club, role }) => status === 'INVITED' && club === to && role === 'club')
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
        friendly_match_id: id,
        read_at: null,
        created_at: daysBefore(now, 2, '20:15'),
      },
    ]);
};

/**
 * Each match is followed directly by its notices, which refer to it by `friendly_match_id`.
 * `flatMap` is needed because a friendly yields one document or several.
 */
export const friendlyDocuments = (now: Date): DemoDocument[] =>
  friendlies.flatMap(friendly => [
    [`friendly_matches/${friendly.id}`, fieldsOf(friendly, now)],
    ...noticesOf(friendly, now),
  ]);
