import { useMemo } from 'react';
import { userFromFirestore } from '@/core/records/user';
import type { UserRole } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { KorvelModuleGrid } from '@/features/home/components/KorvelModuleGrid';
import { ProfileAvatarButton } from '@/features/home/components/ProfileAvatarButton';
import { HomeIaDashboard } from '@/features/home/dashboard/HomeIaDashboard';
import { resolveRoleHomeDashboard } from '@/features/home/staff/roleHomes';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

const ROLES: readonly UserRole[] = ['player', 'supporter', 'coach', 'club', 'organizer'];

/** Filled with the records of whoever is signed in. A guest sees the empty states. */
function RoleHome({ role }: { role: UserRole }) {
  const { profile: viewer } = useAuth();
  const { productLine } = useProductLine();
  const profile = useMemo(
    () => (viewer ? { ...viewer, role } : userFromFirestore('sample', { role, display_name: LONG_NAME, city: 'Lyon' })),
    [viewer, role],
  );
  const Home = resolveRoleHomeDashboard(role);
  return Home ? (
    <Home profile={profile} unreadMessages={12} />
  ) : (
    <HomeIaDashboard profile={profile} productLine={productLine} />
  );
}

export const HomesSection = () => (
  <>
    <Specimen name="ProfileAvatarButton" row>
      <ProfileAvatarButton displayName="Karim" onPress={nothing} />
      <ProfileAvatarButton displayName="" size={52} onPress={nothing} />
      <ProfileAvatarButton displayName="Inès" size={52} uploading onPress={nothing} />
    </Specimen>
    <Specimen name="KorvelModuleGrid">
      <KorvelModuleGrid onModulePress={nothing} liveRecruitment />
    </Specimen>
    {ROLES.map(role => (
      <Specimen key={role} name={`Accueil ${role}`} height={640}>
        <RoleHome role={role} />
      </Specimen>
    ))}
  </>
);
