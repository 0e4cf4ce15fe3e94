/** The words of the "my club" tab, by age. */
import { isInvitation } from '@/core/clubs/affiliation';
import type { Membership } from '@/core/records/membership';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';

/**
 * Every key is required, so a new word has to be given in ADULT, from which the younger ages take
 * their defaults.
 */
interface ClubCopy {
  caption: string;
  /** Without a club. */
  title: string;
  subtitle: string;
  statusKicker: string;
  announcements: string;
  squad: string;
  squadText: string;
  join: string;
}

/**
 * Youth and teen spread this first, so a key they don't override keeps this wording: "Rejoindre un
 * club" is also what youth players read, while teens have their own text. Changing a word here can
 * therefore change it for them too.
 */
const ADULT: ClubCopy = {
  caption: 'Club',
  title: 'Mon club',
  subtitle: 'Annonces, effectif, vie du club',
  statusKicker: 'Statut',
  announcements: 'Annonces',
  squad: 'Effectif',
  squadText: 'Coéquipiers et staff',
  join: 'Rejoindre un club',
};

export const CLUB_COPY: Record<JoueurAgeGroup, ClubCopy> = {
  youth: {
    ...ADULT,
    caption: 'Mon club',
    title: 'Mon équipe',
    subtitle: 'Annonces et potes du club',
    announcements: 'Messages du club',
    squad: 'Mes potes',
    squadText: 'Voir qui joue avec toi',
  },
  teen: {
    ...ADULT,
    caption: 'Club · XP',
    subtitle: 'Annonces, effectif, missions club',
    statusKicker: 'Licence',
    announcements: 'Fil du club',
    join: 'Trouver un club',
  },
  adult: ADULT,
};

/**
 * No membership at all, and any status other than active or pending, both read "Sans club".
 */
export function statusText(membership?: Membership): string {
  if (membership?.status === 'active') return 'Licencié';
  if (membership?.status !== 'pending') return 'Sans club';
  return isInvitation(membership) ? 'Invitation en attente' : 'Demande en attente';
}
