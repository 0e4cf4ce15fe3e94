/** How events treat minors, as plain rules. `shared/events.rules` and `eventCarpool.rules` enforce the same. */
import type { Standing } from '@/core/accounts/standing';
import type { CarpoolSlot } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';

export type EventOrigin = Pick<TeamEvent, 'organizer_uid' | 'club_id'>;

/** The organizer and the people of the organizing club. Everybody else on a detection day is a visitor. */
export const isHost = (event: EventOrigin, { uid, clubId }: Standing): boolean =>
  uid === event.organizer_uid || (Boolean(clubId) && clubId === event.club_id);

/** Anybody can sign up as a coach and invite a child. A minor only hears of their own club's and checked staff's events. */
export const eventReaches = (event: EventOrigin, person: Standing, organizer: Standing): boolean =>
  !person.isMinor || isHost(event, person) || organizer.isCheckedStaff;

type Company = Required<Pick<CarpoolSlot, 'carries_minor' | 'carries_visitor'>>;

const companyOf = (event: EventOrigin, person: Standing): Company => ({
  carries_minor: person.isMinor,
  carries_visitor: !isHost(event, person),
});

/**
 * On a detection day, a minor and a visitor never share a car. Returns the car's marks with this rider aboard, or
 * undefined when the rider may not get in. The rules can't look at each passenger, so the marks stay until the car is
 * empty, and an occupied car without marks counts as carrying both.
 */
export function companyWith(event: EventOrigin, slot: CarpoolSlot, driver: Standing, rider: Standing) {
  const { carries_minor = true, carries_visitor = true } = slot.passengers?.length ? slot : companyOf(event, driver);
  const own = companyOf(event, rider);
  if ((own.carries_minor && carries_visitor) || (own.carries_visitor && carries_minor)) return undefined;
  return { carries_minor: carries_minor || own.carries_minor, carries_visitor: carries_visitor || own.carries_visitor };
}

export const minorsLeftOutText = (count: number): string =>
  `${count === 1 ? '1 mineur n’a pas été convoqué' : `${count} mineurs n’ont pas été convoqués`} : il faut pour cela un organisateur au profil staff vérifié (badge vert). La vérification se demande depuis l’onglet Profil.`;
