/*
 * Shows the session's own profile, or the guest sign-in when the session has none, and hands the
 * profile page its refresh and sign-out functions.
 */
import { useAuth } from '@/core/session/useAuth';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useSignOut } from '@/features/account/useSignOut';
import { GuestSignIn } from './GuestSignIn';
import { type ProfileHeader, ProfileScreen } from './ProfileScreen';

/** The profile tab: a person's own profile, or the way to one. */
export function ProfilTabScreen({ header }: { header?: ProfileHeader }) {
  const { refreshProfile } = useAuth();
  const profile = useSessionProfile();
  const signOut = useSignOut();
  // Must stay below the hooks, which React needs in the same order on each render.
  if (!profile) return <GuestSignIn />;
  return <ProfileScreen profile={profile} onRefresh={refreshProfile} onSignOut={signOut} header={header} />;
}
