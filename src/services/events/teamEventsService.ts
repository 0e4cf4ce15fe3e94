/** The single entry point for team events. Each subject has its own file. */
import { eventCarpoolCommands } from './carpool/eventCarpoolCommands';
import { eventAnswers } from './eventAnswers';
import { eventChanges } from './eventChanges';
import { eventCreation } from './eventCreation';
import { eventLists } from './eventLists';
import { eventUpkeep } from './eventUpkeep';
import { followEvent, getEventById } from './eventView';
import { reportLate } from './lateReports';
import { matchCommands } from './matchCommands';
import { seasonTotals } from './seasonTotals';

/**
 * Spreading flattens the commands of each subject into one object, so a command's name must be
 * unique across them. When two spread objects share a key, the later one silently replaces the
 * earlier: a namesake in seasonTotals would win over one in matchCommands.
 */
export const teamEventsService = {
  getById: getEventById,
  follow: followEvent,
  ...eventLists,
  ...eventCreation,
  ...eventAnswers,
  reportLate,
  ...eventUpkeep,
  ...eventChanges,
  ...matchCommands,
  ...seasonTotals,
  ...eventCarpoolCommands,
};
