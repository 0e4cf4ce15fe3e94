/** What calendars and dashboards read of the season, shared among all that show it. */
import { createReadings } from '@/core/readings';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { competitionLists } from '../competitions/competitionLists';
import { eventLists } from '../events/eventLists';
import { friendlyLists } from '../friendlies/friendlyLists';

const FIXTURES = 20;

const detections = createReadings<TeamEvent[]>();
const matches = createReadings<FriendlyMatch[]>();
const fixtures = createReadings<CompetitionFixture[]>();

/**
 * The length is part of the key, so a list of 8 for the dashboard is not handed to a screen that
 * asks for another length.
 */
export const detectionsReading = (max?: number) => detections([max], () => eventLists.listDetections(max));

/**
 * The key is empty because the list depends on no person or club, so the dashboard and the other
 * screens meet in one reading.
 */
export const friendlyMatchesReading = () => matches([], () => friendlyLists.listUpcoming());

export const fixturesReading = () => fixtures([], () => competitionLists.listUpcomingFixtures(FIXTURES));
