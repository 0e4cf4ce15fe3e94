/*
 * Walks each player's account through its pages, phone-sized.
 */
import { PHONE } from './browser';
import { players, walkAs } from './roles';

walkAs('every player, on a phone', players, PHONE);
