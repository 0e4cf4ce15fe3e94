/*
 * Resolves every file to the same fixed address and reads nothing.
 */
import type { BundledFile } from './bundledFile';

export const getBundledFile = async (_file: BundledFile): Promise<string | undefined> => 'file:///bundle/asset';
