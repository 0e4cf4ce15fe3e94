/*
 * Defines the fixed channels of a club's community, from which the community screen builds its
 * tiles.
 */
import type { IconName } from '@/design/iconNames';

/**
 * A closed set, so a channel added to the list below with an id that isn't named here fails to
 * compile.
 */
export type ClubChannelId = 'general' | 'mercato' | 'covoit' | 'convocations';

export interface ClubChannel {
  id: ClubChannelId;
  label: string;
  icon: IconName;
  description: string;
}

/**
 * The order here is the order of the tiles on the screen.
 */
export const CLUB_COMMUNITY_CHANNELS: readonly ClubChannel[] = [
  { id: 'general', label: 'Général', icon: 'chat', description: 'Annonces et discussions club' },
  { id: 'mercato', label: 'Mercato', icon: 'briefcase', description: 'Recrutement et détections' },
  { id: 'covoit', label: 'Covoiturage', icon: 'car', description: 'Trajets vers matchs et stages' },
  { id: 'convocations', label: 'Convocations', icon: 'calendar', description: 'Événements et RSVP' },
];
