import type { User } from '@/core/records/user';

/** Invites the user to answer the question of the week. None can be asked yet, so it shows nothing. */
export const WeeklyQuestionHomePopup = (_props: { profile: User }) => null;
