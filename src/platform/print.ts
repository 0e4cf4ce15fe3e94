/** In points. */
const A4 = { width: 595, height: 842 };
/** For iOS, which ignores a document's `@page` margins. Android follows those. */
const MARGINS = { top: 48, bottom: 48, left: 44, right: 44 };

/**
 * Lets the user print or save a whole HTML document: as a PDF in the share sheet on phones, in the
 * print dialog of a browser. False when the device can't offer it. The caller escapes what it puts
 * into the HTML.
 */
export async function openPrintable(html: string): Promise<boolean> {
  const [{ printToFileAsync }, { isAvailableAsync, shareAsync }] = await Promise.all([
    import('expo-print'),
    import('expo-sharing'),
  ]);
  if (!(await isAvailableAsync())) return false;
  const { uri } = await printToFileAsync({ html, ...A4, margins: MARGINS });
  // The file stays in the cache: on Android, the application that receives it may read it later.
  await shareAsync(uri, { mimeType: 'application/pdf', UTI: 'com.adobe.pdf' });
  return true;
}
