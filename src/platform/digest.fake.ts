/*
 * Hashes with Node's own crypto; async only to match the real signature.
 */
import { createHash } from 'node:crypto';

export const sha256Base64 = async (text: string): Promise<string> => createHash('sha256').update(text).digest('base64');
