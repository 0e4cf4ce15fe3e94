/** What the video features say instead of pretending to a connection, or to an analysis, that doesn't exist. */

export const coachVideoLockTitle = (): string => 'Module vidéo verrouillé';

export const coachVideoLockReason = (): string =>
  'Mes vidéos est ouvert quand Korvel active le module (admin). Pas de connexion Veo magique depuis l’app coach.';

export const coachVideoLockBody = (reason?: string): string =>
  reason || 'Demande l’ouverture à ton club ou à Korvel. En attendant, calendrier et effectif restent disponibles.';

export const coachVideoEmptyLibraryBody = (): string =>
  'Aucune captation club pour l’instant. Le club enregistre les caméras / imports dans Centre Vidéo — pas de faux « Connecter Veo » ici.';

export const coachVideoLiveUnavailableBody = (): string =>
  'Live Center affiche l’état réel dès qu’une captation club est en cours. Aucune jauge inventée (batterie, chrono) sans flux.';

export const coachVideoAiHonestAlert = (featureName: string): string =>
  `${featureName} : disponible quand une vidéo club est synchronisée et analysée. Aucun clip magique sans média.`;

export const cameraConnectHonestMessage = (cameraName: string, hasMakerConnection: boolean): string =>
  hasMakerConnection
    ? `${cameraName} : fiche caméra enregistrée au club. La connexion compte fabricant (OAuth) se fait hors app tant que le connecteur n’est pas livré.`
    : `${cameraName} : fiche enregistrée. Importez vos fichiers — OAuth fabricant non branché dans Korvel.`;

export const smartTacticsVideoHonestAlert = (): string =>
  'Job cloud créé si le service répond. Sans fichier uploadé, aucun highlight inventé — ajoutez une URL ou une captation club.';
