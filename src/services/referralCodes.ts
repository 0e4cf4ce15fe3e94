export const normalizeReferralCode = (text: string): string => text.toUpperCase().replace(/[^A-Z0-9]/g, '');

export const isValidReferralCodeFormat = (text: string): boolean => /^.{6,12}$/.test(normalizeReferralCode(text));

/** Only the query is read, so the application's own scheme and a bare path do as well as a web address. */
export function extractReferralCodeFromUrl(url: string): string | null {
  const query = /^[^?#]*\?([^#]*)/.exec(url)?.[1];
  if (!query) return null;
  try {
    const parameters = new URLSearchParams(query);
    const code = parameters.get('ref') ?? parameters.get('referral') ?? '';
    return isValidReferralCodeFormat(code) ? normalizeReferralCode(code) : null;
  } catch {
    return null; // on phones, a broken escape is an error
  }
}
