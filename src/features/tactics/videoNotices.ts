/** What the video features say instead of pretending to a connection that doesn't exist. */

export const coachVideoLockTitle = (): string => 'Module vidéo verrouillé';

export const coachVideoLockReason = (): string =>
  'Mes vidéos est ouvert quand Korvel active le module (admin). Pas de connexion Veo magique depuis l’app coach.';

export const coachVideoLockBody = (reason?: string): string =>
  reason || 'Demande l’ouverture à ton club ou à Korvel. En attendant, calendrier et effectif restent disponibles.';
