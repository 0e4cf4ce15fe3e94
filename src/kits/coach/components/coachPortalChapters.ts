/**
 * Lists the coach's chapters in the rail's order, and derives their type and translation keys.
 */
const IDS = ['cockpit', 'planning', 'effectif', 'matchs', 'performance', 'communication'] as const;

export type CoachPortalChapterId = (typeof IDS)[number];

/**
 * `cockpit` gets the short key `coach.portal.chapter.cockpitShort`, so a new id needs both
 * translations.
 */
export const COACH_PORTAL_CHAPTERS = IDS.map(
  id => ({ id, labelKey: `coach.portal.chapter.${id}`, shortLabelKey: `coach.portal.chapter.${id}Short` }) as const,
);
