/*
 * Gathers the help of the poles in one table and picks the right one for a product line and a
 * role. The choice itself is made by resolvePoleHelpPoleKey; this code only looks up the result.
 */
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { AMATEUR_HELP } from './content/amateur';
import { PRO_PLAYER_HELP } from './content/proPlayer';
import { PRO_STAFF_HELP } from './content/proStaff';
import { SANTE_HELP } from './content/sante';
import { SPONSOR_HELP } from './content/sponsor';
import { SUPPORTER_HELP } from './content/supporter';
import { type PoleHelpContent, type PoleHelpPoleKey, resolvePoleHelpPoleKey } from './helpQuestions';

/** Never shown: club accounts get their copilot. */
const PRO_CLUB_HELP: PoleHelpContent = {
  poleKey: 'pro_club',
  title: 'Aide Club',
  welcome: 'Bonjour ! Le copilote répond à vos questions sur le club.',
  entries: [],
};

/**
 * The type demands an entry for each key but does not compare that key with the poleKey inside, so
 * the two must be kept equal by hand.
 */
export const POLE_HELP_CONTENT: Record<PoleHelpPoleKey, PoleHelpContent> = {
  amateur: AMATEUR_HELP,
  supporter: SUPPORTER_HELP,
  sante: SANTE_HELP,
  sponsor: SPONSOR_HELP,
  pro_player: PRO_PLAYER_HELP,
  pro_club: PRO_CLUB_HELP,
  pro_staff: PRO_STAFF_HELP,
};

/**
 * There is always a result: with neither line nor role the key is amateur.
 */
export const getPoleHelpContent = (line?: ProductLine, role?: UserRole): PoleHelpContent =>
  POLE_HELP_CONTENT[resolvePoleHelpPoleKey(line, role)];
