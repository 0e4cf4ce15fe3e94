import { existsSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '../server/pages.ts';

/** The portraits and crests of the demonstration community. */
export const picturePage: Page = ({ rest }) => {
  const file = join(__dirname, '../demo/pictures', rest);
  return /^(users|clubs)\/[a-z-]+\.webp$/.test(rest) && existsSync(file)
    ? { file, type: 'image/webp' }
    : { status: 404 };
};
