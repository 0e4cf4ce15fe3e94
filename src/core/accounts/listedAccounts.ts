/** Accounts that the deployment lists by e-mail address. Being on a list grants no rights. */
import { settings } from '../settings';

const addressesIn = (setting: string): string[] =>
  setting
    .toLowerCase()
    .split(/[\s,;]+/)
    .filter(Boolean);

/** They pass the line gate, and the console tells them when their claim is still missing. */
export const PLATFORM_ADMIN_EMAILS = addressesIn(settings.platformAdminEmails);
export const PLATFORM_ADMIN_EMAIL: string | undefined = PLATFORM_ADMIN_EMAILS[0];
/** They may look at the sponsors' and the professional poles, each in its role. */
export const PARTNER_POLE_TEST_EMAILS = addressesIn(settings.partnerPoleEmails);

const isOn = (list: string[], email = '') => list.includes(email.trim().toLowerCase());

export const isPlatformAdminEmail = (email?: string): boolean => isOn(PLATFORM_ADMIN_EMAILS, email);
export const isPartnerPoleTestAccount = (email?: string): boolean => isOn(PARTNER_POLE_TEST_EMAILS, email);
