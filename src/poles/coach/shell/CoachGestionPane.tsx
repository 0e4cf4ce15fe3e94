import type { User } from '@/core/records/user';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { TeamManagementScreen } from '@/poles/club/management/TeamManagementScreen';

export function CoachGestionPane({ profile }: { profile: User }) {
  const nav = useCoachShellNav();
  return <TeamManagementScreen profile={profile} onBack={() => nav?.requestNav('equipe')} />;
}
