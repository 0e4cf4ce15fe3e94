/*
 * Shows team management in the coach's shell and turns its way back into a request for 'equipe';
 * without a shell, going back does nothing.
 */
import type { User } from '@/core/records/user';
import { TeamManagementScreen } from '@/features/management/TeamManagementScreen';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';

export function CoachGestionPane({ profile }: { profile: User }) {
  const nav = useCoachShellNav();
  return <TeamManagementScreen profile={profile} onBack={() => nav?.requestNav('equipe')} />;
}
