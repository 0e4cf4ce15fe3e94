/** What the sponsor's overview proposes, from the figures of the moment. */
import type { IconName } from '@/design/iconNames';
import { plural } from '@/i18n/format';
import type { SponsorSegment, SponsorTab } from '../shell/sponsorRoutes';

export interface SponsorHubSignals {
  approved: boolean;
  activeOffers: number;
  prospectCount: number;
  /** Conversations, not messages. */
  unreadMessages: number;
  clubsSupported: number;
}

export interface SponsorNextAction {
  /**
   * Also the React key where the actions are listed, so a list must not hold the same id twice.
   * The builder adds each at most once.
   */
  id: 'open_messages' | 'create_offer' | 'view_offers' | 'contact_prospects' | 'fund_clubs';
  title: string;
  hint: string;
  icon: IconName;
  tab: SponsorTab;
  segment?: SponsorSegment;
  /** Opens the offer form instead of a page. */
  createOffer?: boolean;
  /**
   * Set on the first action of an approved sponsor's list, and left undefined on the others.
   */
  primary?: boolean;
}

/**
 * Four actions can qualify at once: unread messages, the offer, prospects and no supported club.
 * The last one is then cut.
 */
const MOST_ACTIONS = 3;

/** The plural's ending. */
const s = (count: number) => plural(count, '');

/**
 * The first test that matches wins, so their order is the priority: with 2 unread conversations
 * and no offer, the line speaks of the messages.
 */
export function resolveSponsorHubSubtitle(signals: SponsorHubSignals): string {
  const { approved, unreadMessages, activeOffers, prospectCount, clubsSupported } = signals;
  if (!approved) return 'Validation en cours · préparez offres et prospects';
  if (unreadMessages > 0) return `${unreadMessages} message${s(unreadMessages)} club non lu${s(unreadMessages)}`;
  if (activeOffers === 0) return 'Publiez une offre pour toucher les clubs de votre zone';
  // `activeOffers` is not zero from here on, so the line can quote it: 1 offer and 2 prospects
  // give "2 clubs à contacter · 1 offre active".
  if (prospectCount > 0) {
    const clubs = `${prospectCount} club${s(prospectCount)} à contacter`;
    return `${clubs} · ${activeOffers} offre${s(activeOffers)} active${s(activeOffers)}`;
  }
  if (clubsSupported > 0)
    return `${clubsSupported} club${s(clubsSupported)} soutenu${s(clubsSupported)} · pilotage campagne`;
  // Reached with an active offer but no unread message, prospect or supported club.
  return 'Offres, clubs et réseau local';
}

/**
 * Shared by the lists before and after approval: the wording differs, the destination does not.
 */
const contactProspects = (title: string, hint: string): SponsorNextAction => ({
  id: 'contact_prospects',
  title,
  hint,
  icon: 'people',
  tab: 'reseau',
  segment: 'prospects',
});

/**
 * Gives exactly one of two actions, and the builder adds it without a condition, so an approved
 * sponsor's list is never empty.
 */
const offerAction = (activeOffers: number): SponsorNextAction =>
  activeOffers === 0
    ? {
        id: 'create_offer',
        title: 'Créer une offre',
        hint: 'Visibilité, équipement ou financement',
        icon: 'add',
        tab: 'offres',
        createOffer: true,
      }
    : {
        id: 'view_offers',
        title: 'Piloter mes offres',
        hint: `${activeOffers} active${s(activeOffers)} · campagnes & statut`,
        icon: 'briefcase',
        tab: 'offres',
      };

/** The most urgent first, and at most three. */
export function buildSponsorNextActions(signals: SponsorHubSignals): SponsorNextAction[] {
  const { approved, unreadMessages, activeOffers, prospectCount, clubsSupported } = signals;
  // Returns before the flag is set below, so this lone action is not marked primary; the tests
  // expect that.
  if (!approved) return [contactProspects('Explorer les prospects', 'Clubs de votre zone à préparer')];

  const actions: SponsorNextAction[] = [];
  if (unreadMessages > 0)
    actions.push({
      id: 'open_messages',
      title: 'Lire les messages clubs',
      hint: `${unreadMessages} conversation${s(unreadMessages)} en attente`,
      icon: 'chat',
      tab: 'reseau',
      segment: 'messages',
    });
  actions.push(offerAction(activeOffers));
  if (prospectCount > 0)
    actions.push(contactProspects('Contacter des clubs', `${prospectCount} prospect${s(prospectCount)} à activer`));
  // Added last, so it is the first to go when the list is too long.
  if (clubsSupported === 0)
    actions.push({
      id: 'fund_clubs',
      title: 'Financer un club',
      hint: 'Objectifs de saison à soutenir',
      icon: 'handshake',
      tab: 'clubs',
    });
  // Cuts first, then flags the head on a copy. With no unread messages the offer action comes
  // first and gets the flag.
  return actions.slice(0, MOST_ACTIONS).map((action, place) => (place === 0 ? { ...action, primary: true } : action));
}
