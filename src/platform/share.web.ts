import { copyText } from './clipboard.web';
import { element } from './page';
import { showPageNotice } from './pageNotice';
import { type Shared, textWithAddress } from './share.shared';

export const hasShareSheet = (): boolean => 'share' in navigator;

/** Shares through the browser where it can, and copies the text where it can't, which a notice says. */
export async function share({ title, message, url }: Shared): Promise<boolean> {
  const text = textWithAddress({ message, url });
  if (hasShareSheet()) {
    try {
      await navigator.share({ title, text });
      return true;
    } catch (failure) {
      if (failure instanceof DOMException && failure.name === 'AbortError') return false;
    }
  }
  await copyText(text);
  showPageNotice({ title: 'Copié', body: 'Collez le texte où vous voulez le partager.' });
  return true;
}

/** Spreadsheets take a text for UTF-8 only behind this mark. */
const MARK = '\uFEFF';
/** A browser may still be reading the file when the click has returned. */
const KEEP_MS = 60_000;

export async function saveText(name: string, text: string): Promise<boolean> {
  const link = element('a', '');
  link.href = URL.createObjectURL(new Blob([MARK, text], { type: 'text/csv;charset=utf-8' }));
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), KEEP_MS);
  return true;
}
