/*
 * Works out afresh on each call which settings are missing, as French texts with a severity. A
 * missing backend is reported alone, because the storage check fails without one too; the other
 * gaps can appear together.
 */
import { settings } from '../settings';
import { isFirebaseConfigured, isFirebaseStorageConfigured } from './app';

export interface ConfigIssue {
  id: 'backend' | 'storage' | 'push';
  severity: 'error' | 'warning';
  title: string;
  detail: string;
}

/** What the operator of this build has still to set. */
export function getAppConfigIssues(): ConfigIssue[] {
  // A local backend passes this check, since its connection carries a filled-in key and project
  // name.
  if (!isFirebaseConfigured())
    return [
      {
        id: 'backend',
        severity: 'error',
        title: 'Korvel n’est pas relié à son serveur',
        detail:
          'Les réglages de connexion au serveur manquent dans cette version. Suivez le guide de mise en service, puis reconstruisez l’application.',
      },
    ];
  const issues: ConfigIssue[] = [];
  if (!isFirebaseStorageConfigured())
    issues.push({
      id: 'storage',
      severity: 'warning',
      title: 'Envoi de fichiers',
      detail: 'Le réglage de l’espace de fichiers manque : les photos de profil et les documents sont indisponibles.',
    });
  if (!settings.pushProjectId.trim())
    issues.push({
      id: 'push',
      severity: 'warning',
      title: 'Notifications',
      detail:
        'Le réglage du projet de notifications manque : les notifications n’arriveront pas dans les versions installées.',
    });
  return issues;
}

/**
 * Storage and push issues are warnings, so with either or both of them this stays false.
 */
export const hasBlockingConfigIssues = (): boolean => getAppConfigIssues().some(issue => issue.severity === 'error');
