/*
 * Walks all accounts but the players' through their pages, phone-sized.
 */
import { PHONE } from './browser';
import { others, walkAs } from './roles';

walkAs('everybody but players, on a phone', others, PHONE);
