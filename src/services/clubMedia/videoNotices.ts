/** What the video features say instead of pretending to a connection, or to an analysis, that doesn't exist. */

export const coachVideoLockTitle = (): string => 'Module vidéo verrouillé';

/**
 * The middle sentence of the lock: what is closed, and whom to ask for it.
 */
export const coachVideoLockReason = (): string =>
  '« Mes vidéos » n’est pas encore ouvert aux coachs. Vous pouvez en demander l’ouverture à l’équipe Korvel.';

/**
 * `||` rather than `??`, so an empty reason also gives the general text and the body is never
 * blank.
 */
export const coachVideoLockBody = (reason?: string): string =>
  reason || 'Demandez l’ouverture à votre club ou à Korvel. En attendant, calendrier et effectif restent disponibles.';

export const coachVideoEmptyLibraryBody = (): string =>
  'Votre club n’a encore filmé aucun match. Il les ajoute depuis ses pages Vidéo.';

export const coachVideoLiveUnavailableBody = (): string => 'Le match que votre club est en train de filmer.';

/**
 * The feature's name opens the sentence, so it is passed as it should appear before the colon.
 */
export const coachVideoAiHonestAlert = (featureName: string): string =>
  `${featureName} : disponible quand une vidéo du match aura été analysée.`;

/**
 * Both texts lead to « Importer », since the match is noted by hand either way. The flag only adds
 * that filming goes through the maker's own app.
 */
export const cameraConnectHonestMessage = (cameraName: string, hasMakerConnection: boolean): string =>
  hasMakerConnection
    ? `${cameraName} est dans vos caméras. Filmez avec l’application du fabricant, puis notez le match dans « Importer ».`
    : `${cameraName} est dans vos caméras. Filmez, puis notez le match dans « Importer ».`;

export const smartTacticsVideoHonestAlert = (): string =>
  'Votre demande est enregistrée. L’analyse a besoin d’une vidéo du match.';
