/** What a person could do today. No screen uses this yet. */
import { type HealthSnapshot, isAlarming } from '@/core/userState/health';
import type { MainTabKey } from '@/navigation/mainTabs';

const MAX_ACTIONS = 4;
const LOW_SCORE = 55;

export interface ActionRecommendation {
  id: string;
  label: string;
  reason: string;
  priority: number;
  tab: MainTabKey;
}

/** The most urgent first. */
export function buildActionRecommendations(health: HealthSnapshot, globalScore: number): ActionRecommendation[] {
  const actions: ActionRecommendation[] = [];
  if (isAlarming(health.state))
    actions.push({
      id: 'recovery',
      label: 'Planifier une récupération',
      reason: health.coachMessage,
      priority: 90,
      tab: 'home',
    });
  if (!health.allowIntenseMatch)
    actions.push({
      id: 'light-session',
      label: 'Séance légère aujourd’hui',
      reason: 'Charge élevée. Privilégiez l’entretien.',
      priority: 82,
      tab: 'home',
    });
  if (globalScore < LOW_SCORE)
    actions.push({
      id: 'sleep-hydration',
      label: 'Compléter mon suivi sommeil',
      reason: 'Score global bas. Améliorez votre récupération.',
      priority: 75,
      tab: 'home',
    });
  if (actions.length === 0)
    actions.push({
      id: 'open-matches',
      label: 'Voir les matchs recommandés',
      reason: 'Profil prêt pour jouer.',
      priority: 60,
      tab: 'matchs',
    });
  return actions.sort((a, b) => b.priority - a.priority).slice(0, MAX_ACTIONS);
}
