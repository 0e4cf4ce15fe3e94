/*
 * Names the views of the training hub and lists the cards that stand for them, each tied to its
 * view by `id`.
 */
import type { IconName } from '@/design/iconNames';

export type TrainHubView = 'hub' | 'ai' | 'home' | 'family' | 'coach' | 'book';

export interface TrainHubCard {
  /**
   * The hub itself can't be a card. Nothing here forces the reverse: a view added to
   * `TrainHubView` without a card still compiles.
   */
  id: Exclude<TrainHubView, 'hub'>;
  title: string;
  text: string;
  icon: IconName;
}

export const TRAIN_HUB_CARDS: readonly TrainHubCard[] = [
  { id: 'ai', title: 'Programme IA', text: 'L’IA crée ton programme perso en 10 secondes.', icon: 'star-four-points' },
  { id: 'home', title: 'À la maison', text: 'Exercices solo : jardin, city-stade, salon.', icon: 'home' },
  { id: 'family', title: 'Avec ma famille', text: 'Séances avec un parent, frère, sœur ou ami.', icon: 'person' },
  { id: 'coach', title: 'Avec un coach', text: 'Trouve un coach humain près de chez toi.', icon: 'football' },
  { id: 'book', title: 'Réserver une séance', text: 'Créneau · durée · paiement à l’heure.', icon: 'calendar' },
];
