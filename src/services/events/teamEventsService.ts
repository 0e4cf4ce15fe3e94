/** The one door to team events. Each subject has a file of its own. */
import { eventCarpoolCommands } from '../carpool/eventCarpoolCommands';
import { eventAnswers } from './eventAnswers';
import { eventCreation } from './eventCreation';
import { eventLists } from './eventLists';
import { teamEvents } from './eventRecords';
import { eventUpkeep } from './eventUpkeep';
import { reportLate } from './lateReports';
import { matchCommands } from './matchCommands';
import { seasonTotals } from './seasonTotals';

export const teamEventsService = {
  /** Fails with the code "permission-denied" for a guest, and for somebody whom the event doesn't concern. */
  getById: (eventId: string) => teamEvents.get(eventId),
  /** The same event at each change, until the function that is given ends it. */
  follow: teamEvents.followOne.bind(teamEvents),
  ...eventLists,
  ...eventCreation,
  ...eventAnswers,
  reportLate,
  ...eventUpkeep,
  ...matchCommands,
  ...seasonTotals,
  ...eventCarpoolCommands,
};
