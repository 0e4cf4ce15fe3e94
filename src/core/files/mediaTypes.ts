/** Pickers report all kinds of MIME types; file storage gets only those that its rules accept. */

export function normalizeImageMimeType(text?: string | null): string {
  const type = (text ?? '').toLowerCase();
  return type.startsWith('image/') && type !== 'image/jpg' ? type : 'image/jpeg';
}

export function normalizeVideoMimeType(text?: string | null): string {
  const type = (text ?? '').toLowerCase();
  if (/quicktime|mov/.test(type)) return 'video/quicktime';
  return type.includes('webm') ? 'video/webm' : 'video/mp4';
}

/** A document is a PDF or a photo. */
export const normalizeDocumentMimeType = (text?: string | null): string =>
  text?.includes('pdf') ? 'application/pdf' : normalizeImageMimeType(text);

/** The first match wins. */
const EXTENSIONS: [type: RegExp, extension: string][] = [
  [/pdf/, 'pdf'],
  [/png/, 'png'],
  [/heic|heif/, 'heic'],
  [/quicktime|mov/, 'mov'],
  [/webm/, 'webm'],
  [/mp4|mpeg|m4v|^video\//, 'mp4'],
  [/^audio\//, 'm4a'],
];

export const extensionForMime = (type: string): string =>
  EXTENSIONS.find(([pattern]) => pattern.test(type.toLowerCase()))?.[1] ?? 'jpg';

export const withoutParameters = (type: string): string => type.split(';')[0]?.trim() || type;
