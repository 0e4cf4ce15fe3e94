/** What a member of staff should deal with now. */
import { formatCount } from '@/i18n/format';
import type { MainTabKey } from '@/navigation/mainTabs';

const MAX_PRIORITIES = 4;

export interface StaffPriorityItem {
  id: string;
  label: string;
  detail: string;
  tab: MainTabKey;
  /** Opens this dashboard view, in place of the tab. */
  action?: 'gestion';
  priority: number;
}

interface Counts {
  pendingConvocations: number;
  pendingApplications: number;
  /** Undefined while it isn't known, so that nobody is told to publish what they have published. */
  myPostsCount: number | undefined;
  upcomingEvents: number;
}

/** The most urgent first. */
export function buildStaffPriorities(counts: Counts): StaffPriorityItem[] {
  const { pendingConvocations, pendingApplications, myPostsCount, upcomingEvents } = counts;
  const items: StaffPriorityItem[] = [
    {
      id: 'team-mgmt',
      label: 'Gestion',
      detail: 'Planning, présences, effectif',
      tab: 'home',
      action: 'gestion',
      priority: 90,
    },
  ];
  const add = (id: string, label: string, detail: string, tab: MainTabKey, priority: number) =>
    items.push({ id, label, detail, tab, priority });
  if (pendingConvocations > 0)
    add('convoc', 'Convocations', formatCount(pendingConvocations, 'réponse(s) attendue(s)'), 'matchs', 95);
  if (pendingApplications > 0)
    add('applications', 'Candidatures', `${formatCount(pendingApplications, 'dossier')} à traiter`, 'recrutement', 92);
  if (myPostsCount === 0) add('publish', 'Mercato', 'Publiez une annonce pour recruter', 'recrutement', 80);
  else if (myPostsCount) add('posts', 'Annonces', formatCount(myPostsCount, 'annonce(s) active(s)'), 'recrutement', 78);
  if (upcomingEvents > 0) add('events', 'Agenda', `${formatCount(upcomingEvents, 'événement')} à venir`, 'matchs', 70);
  return items.sort((a, b) => b.priority - a.priority).slice(0, MAX_PRIORITIES);
}
