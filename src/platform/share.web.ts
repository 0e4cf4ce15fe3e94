import { copyText } from './clipboard.web';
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
