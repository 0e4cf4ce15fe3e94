/*
 * Answers for a platform without a calendar: the questions resolve to a no or to nothing, while
 * creating, changing or deleting an event rejects with a message.
 */
import type { Permission } from './permission';

const refuse = async (): Promise<never> => {
  throw new Error('Le calendrier de l’appareil n’est pas accessible depuis un navigateur.');
};

export const hasCalendar = (): boolean => false;
export const askForCalendar = async (): Promise<Permission> => 'unavailable';
export const getDefaultCalendar = async (): Promise<string | undefined> => undefined;
export const createCalendarEvent = refuse;
export const updateCalendarEvent = refuse;
export const deleteCalendarEvent = refuse;
export const findCalendarEvent = async (): Promise<undefined> => undefined;
