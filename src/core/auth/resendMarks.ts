/** Accounts whose verification e-mail didn't go out at sign-up; the screen that asks for it tries once more. */
const marked = new Set<string>();

export function markVerificationEmailResend(uid: string): void {
  if (uid) marked.add(uid);
}

export const consumeVerificationEmailAutoResend = (uid: string): boolean => marked.delete(uid);
