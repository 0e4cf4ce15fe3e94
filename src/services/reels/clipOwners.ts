/** The people whose profiles hold clips. */
import { limit, orderBy, type QueryConstraint, where } from 'firebase/firestore';
import { cards } from '@/core/accounts/accountRecords';
import { filterRealUsers } from '@/core/accounts/syntheticUsers';
import { orEmpty } from '@/core/backend/recordSet';
import { bestEffort } from '@/core/bestEffort';
import { isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import { textList } from '@/core/records/read';
import type { UserCard } from '@/core/records/userCard';
import { parsedJson } from '@/core/text';
import { getStored, setStored } from '@/platform/deviceStore';
import { ownKey } from './ownKey';

const CLIPS = 'profile.highlight_video_urls';
const MOST_PLAYERS = 20;
const MOST_STAFF = 10;

const STAFF = where('role', 'in', ['coach', 'club']);
const PLAYERS = where('role', '==', 'player');
/** As stored: the older names mean the professional line. */
const PROFESSIONAL = ['pro_player', 'pro', 'homme', 'standard', 'woman', 'girl'];

/**
 * The next ones in the order of their clips' addresses. Each reading goes on after the last one on this device, and
 * from the start again once it has reached the end, so that everybody has their turn.
 */
async function readNext(group: string, max: number, ...who: QueryConstraint[]): Promise<UserCard[]> {
  const key = await ownKey(`korvel:reel-clips-read:${group}`);
  const last = textList(parsedJson(await getStored(key)));
  const readAfter = (clips: string[], most: number) =>
    cards.find(...who, where('is_active', '==', true), where(CLIPS, '>', clips), orderBy(CLIPS), limit(most));
  const next = await readAfter(last, max);
  const first = last.length > 0 && next.length < max ? await readAfter([], max - next.length) : [];
  const people = [...next, ...first];
  const clips = people.at(-1)?.profile.highlight_video_urls;
  if (clips) await bestEffort('[reels] clips', () => setStored({ [key]: JSON.stringify(clips) }));
  return people;
}

async function readPlayers(line: ProductLine): Promise<UserCard[]> {
  const ofLine = isProFamilyLine(line) ? PROFESSIONAL : [line];
  const own = await readNext(`players-${line}`, MOST_PLAYERS, PLAYERS, where('product_line', 'in', ofLine));
  // Supporters, parents and sponsors have no players in their own line.
  return own.length > 0 ? own : readNext('players', MOST_PLAYERS, PLAYERS);
}

/** Some of them: staff of every line, and for an adult the players of this line. Never fails. */
export async function listClipOwners(line: ProductLine, isForMinor: boolean): Promise<UserCard[]> {
  const lists = isForMinor
    ? [readNext('checked-staff', MOST_PLAYERS, STAFF, where('is_verified', '==', true))]
    : [readPlayers(line), readNext('staff', MOST_STAFF, STAFF)];
  return filterRealUsers((await Promise.all(lists.map(list => orEmpty(list, '[reels] clips')))).flat());
}
