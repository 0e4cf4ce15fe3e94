/*
 * Gives the file's own address as text, with nothing to download.
 */
import type { BundledFile } from './bundledFile';

export const getBundledFile = async (file: BundledFile): Promise<string | undefined> => String(file);
