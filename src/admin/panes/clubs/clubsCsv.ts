/*
 * Turns a list of clubs into CSV text, one row per club, with the tags joined by a bar into a
 * single cell.
 */
import { toCsv } from '../../data/csv';
import type { AdminClub } from '../../service/adminRecords';

export const clubsCsv = (clubs: readonly AdminClub[]): string =>
  toCsv(
    ['id', 'name', 'city', 'verified', 'suspended', 'archived', 'owner_uid', 'tags'],
    clubs.map(club => [
      club.id,
      club.name,
      club.city,
      club.verified,
      club.suspended,
      club.archived,
      club.owner_uid,
      club.admin_tags?.join('|'),
    ]),
  );
