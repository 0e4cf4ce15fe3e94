/*
 * Serves the videos listed in FILES by their public names and answers 404 when the lookup finds
 * nothing.
 */
import { join } from 'node:path';
import type { Page } from '../server/pages.ts';

const FILES: Record<string, string> = {
  'dribble.mp4': '../../assets/intro/korvel-dribble.mp4',
  'coup-franc.mp4': '../demo/clips/coup-franc.mp4',
  'jongles.mp4': '../demo/clips/jongles.mp4',
  'respiration.mp4': '../demo/clips/respiration.mp4',
};

/** The videos of the demonstration community. */
export const clipPage: Page = ({ rest }) => {
  const file = FILES[rest];
  // Paths start from this module's folder, so the server's working directory doesn't matter.
  return file ? { file: join(__dirname, file), type: 'video/mp4' } : { status: 404 };
};
