import type { User } from '@/core/records/user';
import { settings } from '@/core/settings';
import type { Shared } from '@/platform/share.shared';

interface Card {
  profile: Pick<User, 'uid' | 'display_name'>;
  /** Undefined before a first match. */
  rating: number | undefined;
  level: number;
}

/** What is sent when a player shares their card. Without a web site there is no page to invite to. */
export function playerCardShare({ profile, rating, level }: Card, site = settings.siteUrl): Shared {
  const mark = rating === undefined ? '' : `Note OVR : ${rating}, `;
  const text = `⚽ Découvre ma Carte Joueur Korvel (${mark}Niveau : ${level}) !`;
  return {
    title: `Carte Joueur Korvel • ${profile.display_name}`,
    message: site ? `${text} Rejoins mon équipe sur Korvel : ${site}/joueur/${encodeURIComponent(profile.uid)}` : text,
  };
}
