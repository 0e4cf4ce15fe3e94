/** How a team's answers to a training are counted, labelled and changed by the staff. */
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import type { MessageKey } from '@/i18n/translate';
import { RSVP_STATUS_LABELS } from '@/services/events/eventLabels';
import { isComingRsvp, userRsvp } from '@/services/events/eventRules';
import type { CoachThemeTokens } from '../look/coachTokens';

interface Member {
  uid: string;
}

export const countAttending = (event: Pick<TeamEvent, 'rsvps'>, members: readonly Member[]): number =>
  members.filter(({ uid }) => isComingRsvp(userRsvp(event, uid))).length;

export const missingUids = ({ invitee_uids }: Pick<TeamEvent, 'invitee_uids'>, members: readonly Member[]): string[] =>
  members.map(({ uid }) => uid).filter(uid => !invitee_uids.includes(uid));

const DOTS: Partial<Record<RsvpAnswer, string>> = { no: '#FF375F', maybe: '#FF9F0A' };

export const rsvpDotColor = (answer: RsvpAnswer, { accentInk, muted }: CoachThemeTokens): string =>
  answer === 'yes' ? accentInk : (DOTS[answer] ?? muted);

/** The catalog has no text for a lateness. */
const LABEL_KEYS: Partial<Record<RsvpAnswer, MessageKey>> = {
  pending: 'coach.portal.training.rsvp.pending',
  yes: 'coach.portal.training.rsvp.yes',
  no: 'coach.portal.training.rsvp.no',
  maybe: 'coach.portal.training.rsvp.maybe',
};

export function rsvpLabel(answer: RsvpAnswer, t: (key: MessageKey) => string): string {
  const key = LABEL_KEYS[answer];
  return key ? t(key) : RSVP_STATUS_LABELS[answer];
}

const NEXT: Partial<Record<RsvpAnswer, RsvpAnswer>> = { pending: 'yes', yes: 'no', no: 'maybe', maybe: 'pending' };

/** What a tap of the staff makes of an answer. Somebody who announced a lateness becomes present. */
export const nextStaffRsvp = (answer: RsvpAnswer): RsvpAnswer => NEXT[answer] ?? 'yes';
