/*
 * Names each create action for its form and modal; the `Record` type makes a missing title a
 * compile error.
 */
import type { ClubCreateActionId } from '@/kits/club/clubNav';

export const CLUB_CREATE_TITLES: Record<ClubCreateActionId, string> = {
  match: 'Nouveau match',
  training: 'Nouvel entraînement',
  player: 'Ajouter un joueur',
  coach: 'Ajouter un coach',
  invite_member: 'Inviter un membre',
  event: 'Nouvel événement',
  invite_club: 'Invitation autre club',
};
