/**
 * Hashes the text's UTF-8 bytes; the 32-byte digest becomes 44 Base64 characters.
 */
export async function sha256Base64(text: string): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text));
  return btoa(String.fromCharCode(...new Uint8Array(digest)));
}
