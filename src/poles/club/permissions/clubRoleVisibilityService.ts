/** Which roles may see the club's documents: a note on this device, which no access depends on. */
import { isMap } from '@/core/records/read';
import { turns } from '@/core/turns';
import { getStoredJson, setStored } from '@/platform/deviceStore';

export const CLUB_ROLES = [
  { id: 'admin', label: 'Admin', hint: 'Tout le club' },
  { id: 'dirigeant', label: 'Dirigeant', hint: 'Pilotage & validation' },
  { id: 'ds', label: 'DS', hint: 'Direction sportive' },
  { id: 'coach', label: 'Coach', hint: 'Équipes affectées' },
  { id: 'assistant', label: 'Assistant', hint: 'Aide coach' },
] as const;

export type ClubRoleVisibility = Record<string, boolean>;

export const DEFAULT_CLUB_ROLE_VISIBILITY: Readonly<ClubRoleVisibility> = {
  admin: true,
  dirigeant: true,
  ds: true,
  coach: true,
  assistant: false,
};

/**
 * Each club has its own entry, so choices for one do not reach another.
 */
const keyOf = (clubId: string) => `club_role_visibility_v1:${clubId}`;

/** Never fails. */
async function load(clubId: string): Promise<ClubRoleVisibility> {
  // A missing club or a failed read both end as undefined, and so as the defaults.
  const stored = clubId ? await getStoredJson(keyOf(clubId)).catch(() => undefined) : undefined;
  const known = isMap(stored) ? Object.entries(stored) : [];
  const switches = known.filter((entry): entry is [string, boolean] => typeof entry[1] === 'boolean');
  // Stored values come last and override the defaults. A stored {"coach": false} gives coach false
  // and leaves the other four as they are by default.
  return { ...DEFAULT_CLUB_ROLE_VISIBILITY, ...Object.fromEntries(switches) };
}

async function save(clubId: string, map: ClubRoleVisibility): Promise<void> {
  if (clubId) await setStored({ [keyOf(clubId)]: JSON.stringify(map) });
}

/** Two quick changes must both be kept. */
const inTurn = turns();

/**
 * The read, change and write run as one turn. Otherwise two changes could both start from the same
 * stored map, and the later write would drop the earlier one.
 */
const setRole = (clubId: string, role: string, value: boolean): Promise<ClubRoleVisibility> =>
  inTurn(async () => {
    const map = { ...(await load(clubId)), [role]: value };
    await save(clubId, map);
    return map;
  });

export const clubRoleVisibilityService = { load, save, setRole };
