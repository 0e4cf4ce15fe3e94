/*
 * Builds the participation check from the exported list of roles, so that the two can't diverge.
 */
import { roleAmong, type UserRole } from '../roles';

export const WEEKLY_QUESTION_ROLES: readonly UserRole[] = [
  'player',
  'coach',
  'club',
  'agent',
  'recruiter',
  'organizer',
  'physio',
  'supporter',
];

export const canParticipateWeeklyQuestion = roleAmong(...WEEKLY_QUESTION_ROLES);
