/** A platform of any size, made of clubs that are all alike, and one player whose home is measured. */
import { inClub, storeClub } from '@tests/clubs';
import { inMinutes, storeEvent } from '@tests/events';
import type { Kit } from '@tests/kit';
import { personOf } from '@tests/people';

/**
 * In minutes, the unit that inMinutes takes.
 */
const DAY = 24 * 60;
const PER_CLUB = { users: 20, events: 100, threads: 20, friendlies: 3 };
const SQUAD = 14;
const MESSAGES_PER_THREAD = 10;

/** The measured player's own: as many as the lists hold, so that a longer past can't just fill them up. */
export const OWN = { coming: 12, pending: 4, threads: 40, unread: 5, applications: 20 };
const OWN_CLUB = 'lyon';

/**
 * The numbers from `from` up to, but without, `count`: upTo(5, 2) gives 2, 3, 4. When `count`
 * isn't above `from`, the list is empty.
 */
const upTo = (count: number, from = 0) => Array.from({ length: count - from }, (_, index) => from + index);

/**
 * `clubs` and `past` remember how far the platform has grown. The two grow methods take a total,
 * add just the numbers still lacking and leave stored records in place, so callers pass rising
 * totals.
 */
export class Platform {
  private clubs = 0;
  private past = 0;

  private constructor(
    private readonly kit: Kit,
    readonly uid: string,
  ) {}

  /** Signs the player in, with what lies ahead of them and the shortest past. */
  static async open(kit: Kit): Promise<Platform> {
    const { uid } = await kit.signIn('player', inClub(OWN_CLUB));
    storeClub(kit, OWN_CLUB);
    // One event a day, from tomorrow to the twelfth day. The four soonest are the pending ones.
    for (const number of upTo(OWN.coming))
      storeEvent(kit, `own-coming-${number}`, {
        starts_at: inMinutes((number + 1) * DAY),
        invitee_uids: [uid],
        rsvps: { [uid]: number < OWN.pending ? 'pending' : 'yes' },
      });
    const platform = new Platform(kit, uid);
    // Fills the list of conversations from the start, so that later growth can add to the past
    // without adding to what is shown.
    platform.growOwnPast(OWN.threads);
    return platform;
  }

  /**
   * The first three figures cover the added clubs alone: 10 clubs make 1,000 events, 200 users and
   * 2,000 messages. The player's own records are told apart after the semicolon.
   */
  get size(): string {
    const count = (perClub: number) => (this.clubs * perClub).toLocaleString('en');
    const messages = count(PER_CLUB.threads * MESSAGES_PER_THREAD);
    const own = `${this.past.toLocaleString('en')} past events and conversations of the player's own`;
    return `${count(PER_CLUB.events)} events, ${count(PER_CLUB.users)} users, ${messages} messages; ${own}`;
  }

  growToClubs(clubs: number): void {
    for (const number of upTo(clubs, this.clubs)) this.addClub(`club${number}`, number);
    this.clubs = clubs;
    // Member 0 of each club is its coach and the other 19 are players, so 10 clubs give 190
    // players and 10 coaches. These totals must follow PER_CLUB and addClub.
    const counts = { players: clubs * (PER_CLUB.users - 1), coaches: clubs, clubs };
    this.kit.backend.records.set('platform_stats/recruitment', counts);
  }

  /** So many past events, conversations and applications, each older than those before. */
  growOwnPast(count: number): void {
    const { kit, uid } = this;
    for (const number of upTo(count, this.past)) {
      // Number 0 is two days old and each further one a day older, so additions go to the far end
      // of a list sorted by newest first.
      const time = inMinutes(-(number + 2) * DAY);
      storeEvent(kit, `own-past-${number}`, { starts_at: time, invitee_uids: [uid] });
      // Unread are the five newest, and those from number 40 on, which lie beyond the list. An
      // unread count that looked past the list would therefore grow with the past and be noticed.
      this.addThread([uid, `friend${number}`], time, number < OWN.unread || number >= OWN.threads);
      kit.backend.records.set(`recruitment_applications/own-${number}`, { player_uid: uid, created_at: time });
    }
    this.past = count;
  }

  /**
   * Half of its season is over. Its dates are interleaved with the other clubs', as in real data.
   */
  private addClub(club_id: string, clubNumber: number): void {
    const { kit } = this;
    const { records } = kit.backend;
    // Numbers wrap around the club's 20 users: member(25) is member 5.
    const member = (number: number) => `${club_id}-member${number % PER_CLUB.users}`;
    // The factor spreads clubs over the day: club 1 is shifted by 7717 % 1440 = 517 minutes, club
    // 2 by 1034. The extra 60 keep day 0 at least an hour ahead.
    const onDay = (day: number) => inMinutes(day * DAY + 60 + ((clubNumber * 7717) % DAY));
    storeClub(kit, club_id, { owner_uid: member(0) });
    for (const number of upTo(PER_CLUB.users)) {
      const person = personOf(number ? 'player' : 'coach', number, `${member(number)}@korvel.test`, onDay(-400));
      kit.storeAccount(member(number), { ...person, ...inClub(club_id) });
    }
    for (const number of upTo(PER_CLUB.events)) {
      // Fourteen neighbours in the ring of members: event 10 invites members 10 to 19 and 0 to 3.
      // The last seven of them have said yes, the first seven haven't answered.
      const invitee_uids = upTo(SQUAD).map(place => member(number + place));
      storeEvent(kit, `${club_id}-${number}`, {
        club_id,
        event_type: number % 25 ? 'training' : 'detection',
        organizer_uid: member(0),
        starts_at: onDay((number - PER_CLUB.events / 2) * 3),
        invitee_uids,
        rsvps: Object.fromEntries(invitee_uids.slice(SQUAD / 2).map(uid => [uid, 'yes'])),
      });
    }
    // Each member is paired with the next, and the last with member 0, which gives 20 different
    // pairs.
    for (const number of upTo(PER_CLUB.threads))
      this.addThread([member(number), member(number + 1)], onDay(-number - 2), true);
    for (const number of upTo(PER_CLUB.friendlies))
      records.set(`friendly_matches/${club_id}-${number}`, {
        requester_club_id: club_id,
        status: 'OPEN',
        date: onDay(number * 7),
      });
  }

  /** The second of the two wrote last. */
  private addThread(pair: [string, string], updated_at: Date, isUnread: boolean): void {
    const { records } = this.kit.backend;
    // Sorting makes the id the same whichever of the two is named first, while participant_ids
    // keeps the given order.
    const thread_id = [...pair].sort().join('__');
    const body = 'On se retrouve au stade ?';
    records.set(`message_threads/${thread_id}`, {
      participant_ids: pair,
      thread_kind: 'standard',
      last_message: body,
      unread_by: isUnread ? [pair[0]] : [],
      updated_at,
    });
    // Age 0 is the newest message, sent by pair[1] to pair[0] at updated_at. Senders alternate
    // from there, a minute further back each time.
    for (const age of upTo(MESSAGES_PER_THREAD))
      records.set(`messages/${thread_id}-${age}`, {
        thread_id,
        sender_id: pair[(age + 1) % 2],
        receiver_id: pair[age % 2],
        body,
        created_at: inMinutes(-age, updated_at),
      });
  }
}
