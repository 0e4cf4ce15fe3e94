export type UserRole =
  'player' | 'coach' | 'agent' | 'recruiter' | 'club' | 'organizer' | 'supporter' | 'sponsor' | 'physio' | 'parent';

export const ROLE_LABELS: Record<UserRole, string> = {
  player: 'Joueur',
  coach: 'Coach',
  club: 'Club',
  agent: 'Agent',
  recruiter: 'Recruteur',
  organizer: 'Organisateur',
  sponsor: 'Sponsor',
  supporter: 'Supporter',
  physio: 'Pôle médical',
  parent: 'Parent',
};

/** Builds a predicate that is true for these roles, and false for an undefined role. */
export const roleAmong =
  (...roles: readonly UserRole[]) =>
  (role?: UserRole): boolean =>
    role !== undefined && roles.includes(role);

/**
 * A stored role isn't validated, so it may be any string, even an inherited key such as
 * "constructor".
 */
export const entryOfRole = <Entry>(table: Partial<Record<UserRole, Entry>>, role?: UserRole): Entry | undefined =>
  role !== undefined && Object.hasOwn(table, role) ? table[role] : undefined;

/** What somebody is, in words: a woman who plays is a "Joueuse". */
export const roleLabelOf = ({ role, profile }: { role: UserRole; profile: { gender?: string } }): string | undefined =>
  role === 'player' && profile.gender === 'women' ? 'Joueuse' : entryOfRole(ROLE_LABELS, role);

/** Accounts of these roles keep their records, but their spaces are closed. */
export const RETIRED_USER_ROLES: readonly UserRole[] = ['agent', 'recruiter', 'physio'];

export const isRetiredUserRole = roleAmong(...RETIRED_USER_ROLES);
export const isProStaffRole = roleAmong('coach', 'agent', 'recruiter', 'organizer');
/** These imply the professional family when a record names no line. */
export const isProDeducedRole = roleAmong('player', 'coach', 'agent', 'recruiter', 'club', 'organizer');
export const isSupporterRole = roleAmong('supporter');
export const isSponsorRole = roleAmong('sponsor');
export const isClubRole = roleAmong('club');

export const canPublishRecruitmentPost = roleAmong('coach', 'club', 'agent', 'recruiter', 'organizer');
/** May create a club. */
export const canManageClubEntity = roleAmong('coach', 'club', 'agent', 'organizer');
/** Anybody can sign up as a coach: what touches other people's children or totals takes staff whom an operator checked. */
export const isCheckedStaff = (user?: { role: UserRole; is_verified: boolean; is_active: boolean } | null): boolean =>
  canManageClubEntity(user?.role) && user?.is_verified === true && user.is_active;
/** May manage a team and its event hubs. */
export const isOrganizerCapable = roleAmong('coach', 'club', 'organizer');
export const canProposeFriendlyMatch = isOrganizerCapable;
export const canPublishStages = isOrganizerCapable;
export const canManageTournaments = roleAmong('organizer', 'coach', 'agent', 'club');

const convokes = roleAmong('coach', 'club');
export const canManageConvocations = (profile?: { role: UserRole }): boolean => convokes(profile?.role);
export const canAccessSmartTactics = (user?: { role: UserRole }): boolean => user?.role === 'coach';

const isAudienceRole = roleAmong('player', 'sponsor', 'supporter', 'parent');
export const isStaffRole = (role: UserRole): boolean => !isAudienceRole(role);

export const canEditClubBranding = (role?: UserRole, profileClubId?: string, clubId?: string): boolean =>
  isClubRole(role) && Boolean(clubId) && profileClubId === clubId;
