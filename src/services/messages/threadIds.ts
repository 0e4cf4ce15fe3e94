/** A conversation's id says whose it is: two people's, or an event's. */
const SEPARATOR = '__';
const TEAM_PREFIX = `team${SEPARATOR}`;

/** The receiver id of a message to a group. */
export const GROUP_RECEIVER = 'group';

/** The same whichever side opens the conversation. */
export const threadIdFor = (uidA: string, uidB: string): string => [uidA, uidB].sort().join(SEPARATOR);

export const teamThreadId = (eventId: string): string => TEAM_PREFIX + eventId;

export const isTeamThread = (threadId: string): boolean => threadId.startsWith(TEAM_PREFIX);

export const requestIdFor = (threadId: string): string => `req_${threadId}`;

export function getOtherParticipantId(threadId: string, uid: string): string | undefined {
  if (isTeamThread(threadId)) return GROUP_RECEIVER;
  const people = threadId.split(SEPARATOR);
  if (people.length !== 2) return undefined;
  return people[0] === uid ? people[1] : people[0];
}
