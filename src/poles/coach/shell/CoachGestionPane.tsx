import type { User } from '@/core/records/user';
import { TeamManagementScreen } from '@/poles/club/management/TeamManagementScreen';
import { useCoachShellNav } from '../CoachShellNavProvider';

export function CoachGestionPane({ profile }: { profile: User }) {
  const nav = useCoachShellNav();
  return <TeamManagementScreen profile={profile} onBack={() => nav?.requestNav('equipe')} />;
}
