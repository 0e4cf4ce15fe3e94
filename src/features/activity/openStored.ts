import { loadStorageService } from '@/core/files/loadStorageService';
import { openLink } from '@/platform/links';

/** Stored addresses come from people: only web pages are opened. */
export async function openWebPage(address: string): Promise<void> {
  if (!/^https?:\/\//i.test(address) || !(await openLink(address))) throw new Error('Ce lien ne peut pas être ouvert.');
}

export async function openVoiceReflection(path: string): Promise<void> {
  await openWebPage(await (await loadStorageService()).addressOfPrivateFile(path));
}
