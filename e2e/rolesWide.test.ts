/*
 * Walks one player and all other accounts, in wide windows.
 */
import { WIDE } from './browser';
import { others, players, walkAs } from './roles';

walkAs('every shell, in a wide window', [...players.slice(0, 1), ...others], WIDE);
