/*
 * Builds the caption, title and subtitle of a messages page, either from fixed French wording per
 * player age group or from translation keys; in both, the subtitle shows a count once unread is
 * above zero.
 */
import type { JoueurAgeGroup } from '@/design/joueurIdentity';
import { plural } from '@/i18n/format';
import type { Translate } from '@/i18n/translate';

interface Titles {
  caption: string;
  title: string;
  subtitle: string;
}

type PlayerTexts = readonly [caption: string, title: string, whenRead: string, afterCount?: string];

const FOR_PLAYERS: Record<JoueurAgeGroup, PlayerTexts> = {
  youth: ['Messages', 'Discute', 'Club, coach, potes — en sécurité.', 'Club, coach, potes.'],
  teen: ['Inbox', 'Messages', 'Réseau, club, staff.'],
  adult: ['Messages', 'Messagerie', 'Club, réseau, opportunités.'],
};

export function playerTitles(ageGroup: JoueurAgeGroup, unread: number): Titles {
  // Only youth has a fourth text: 3 unread end in 'Club, coach, potes.' there, while teen and
  // adult repeat whenRead.
  const [caption, title, whenRead, afterCount = whenRead] = FOR_PLAYERS[ageGroup];
  return {
    caption,
    title,
    subtitle: unread > 0 ? `${unread} ${plural(unread, 'non lu')} · ${afterCount}` : whenRead,
  };
}

export const standardTitles = (t: Translate, unread: number): Titles => ({
  caption: t('messages.caption'),
  title: t('messages.title'),
  subtitle: unread > 0 ? t('messages.subtitle.unread', { n: unread }) : t('messages.subtitle.default'),
});
