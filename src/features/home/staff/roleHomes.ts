/*
 * Ties each staff role to the component that serves as its home, all of them taking the same
 * props.
 */
import type { ComponentType } from 'react';
import { entryOfRole, type UserRole } from '@/core/roles';
import { ClubHomeDashboard } from './ClubHomeDashboard';
import { CoachHomeDashboard } from './CoachHomeDashboard';
import { OrganizerHomeDashboard } from './OrganizerHomeDashboard';
import type { RoleHomeProps } from './StaffHomeKit';

/**
 * Partial, because a role may go without an entry; a component listed here must accept
 * `RoleHomeProps`.
 */
const ROLE_HOMES: Partial<Record<UserRole, ComponentType<RoleHomeProps>>> = {
  coach: CoachHomeDashboard,
  club: ClubHomeDashboard,
  organizer: OrganizerHomeDashboard,
};

/** The roles that have a dashboard of their own. */
export const resolveRoleHomeDashboard = (role?: UserRole) => entryOfRole(ROLE_HOMES, role);
