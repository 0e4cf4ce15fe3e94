/**
 * Portraits and crests, drawn by `npm run assets`. Whoever has a file in pictures/ has a picture; some people and one
 * club have none.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Records } from '../server/documents/records.ts';

/** Which field holds the address. A coach's offer keeps a copy of the photo. */
const PLACES = [
  ['users', 'users', 'avatar_url'],
  ['users', 'coach_hourly_profiles', 'photo_url'],
  ['clubs', 'clubs', 'logo_url'],
] as const;

export function addPictures(records: Records, port: number): void {
  for (const [folder, collection, field] of PLACES)
    for (const file of readdirSync(join(__dirname, 'pictures', folder))) {
      const path = `${collection}/${file.replace('.webp', '')}`;
      if (records.get(path)) records.update(path, { [field]: `http://localhost:${port}/pictures/${folder}/${file}` });
    }
}
