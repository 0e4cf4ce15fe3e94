/** All that a home screen shows of one person, read at once. */
import { createReadings } from '@/core/readings';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import { startOfDay } from '@/core/time';
import { friendlyLists, UPCOMING_SIZE } from '../friendlies/friendlyLists';
import { recruitmentService } from '../recruitment/recruitmentService';
import { saveSeasonCalendarCache } from '../seasonCalendarCache';
import { detectionsReading, friendlyMatchesReading } from './calendarReadings';
import { buildDashboard, calendarOf, clubIdOf, type Dashboard, type DashboardRecords } from './dashboardRules';
import { statsReading } from './publicReadings';
import { teamEventsReading } from './teamEventsReading';

const DETECTIONS = 8;

/** On a busy platform, other clubs' matches fill the board before the person's own. */
async function readFriendlies(clubId: string): Promise<FriendlyMatch[]> {
  const board = await friendlyMatchesReading().refresh();
  // A board below its full size was not cut, so it already holds the club's own matches and the
  // second query can be spared.
  if (board.length < UPCOMING_SIZE) return board;
  const own = await friendlyLists.listForClub(clubId, UPCOMING_SIZE);
  const today = startOfDay();
  // The club's list may repeat matches of the board and reach into the past. Comparing with the
  // start of the day keeps a match that kicked off earlier today.
  return [...board, ...own.filter(match => match.date >= today && !board.some(({ id }) => id === match.id))];
}

async function readRecords(user: User): Promise<DashboardRecords> {
  // The reads run side by side, and one that fails rejects them all, so no dashboard is built or
  // saved from half the records. Other roles than players get an empty list without a query for
  // applications.
  const [stats, teamEvents, matches, detections, myApplications] = await Promise.all([
    statsReading().refresh(),
    teamEventsReading(user.uid, clubIdOf(user)).refresh(),
    readFriendlies(clubIdOf(user)),
    detectionsReading(DETECTIONS).refresh(),
    user.role === 'player' ? recruitmentService.listMyApplications(user.uid) : [],
  ]);
  return { stats, teamEvents, matches, detections, myApplications };
}

async function loadDashboard(user: User): Promise<Dashboard> {
  const records = await readRecords(user);
  const calendar = calendarOf(user, records);
  // An empty calendar must not replace the one on the device, which is what a person sees first or
  // when offline.
  if (calendar.length > 0) await saveSeasonCalendarCache(user.uid, calendar);
  return buildDashboard(user, records);
}

const dashboards = createReadings<Dashboard>();

/**
 * Club and role belong to the key because they decide what is read. Other changes to the user keep
 * the same entry, so they need a refresh to show.
 */
export const dashboardReading = (user: User) =>
  dashboards([user.uid, clubIdOf(user), user.role], () => loadDashboard(user));
