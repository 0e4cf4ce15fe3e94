import { element } from './page';

/** Phones' browsers don't say when their print preview closes, and need the frame until then. */
const KEEP_FRAME_MS = 5 * 60_000;

/** Prints from a hidden frame, which needs no pop-up and runs none of the document's scripts. */
export async function openPrintable(html: string): Promise<boolean> {
  const frame = element('iframe', '');
  frame.setAttribute('sandbox', 'allow-same-origin allow-modals');
  frame.style.cssText = 'position: fixed; width: 0; height: 0; border: 0';
  Object.assign(frame, { srcdoc: html, ariaHidden: 'true', tabIndex: -1 });
  await new Promise(resolve => {
    frame.onload = resolve;
    document.body.append(frame);
  });
  setTimeout(() => frame.remove(), KEEP_FRAME_MS);
  if (!frame.contentWindow?.print) return false;
  frame.contentWindow.print();
  return true;
}
