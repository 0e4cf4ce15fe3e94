import type { UserRole } from '@/core/roles';
import type { ChapterItem } from '@/design/chapters/chapters';
import type { MessageKey, Translate } from '@/i18n/translate';

/** The account, the showcase or the career, the activity, and the settings. */
const PROFILE_CHAPTERS = ['apercu', 'cv', 'activite', 'reglages'] as const;
export type ProfileChapterId = (typeof PROFILE_CHAPTERS)[number];

const TEXTS = {
  apercu: 'profile.chapters.account',
  cv: 'profile.chapters.career',
  activite: 'profile.chapters.activity',
  reglages: 'profile.chapters.settings',
} satisfies Record<ProfileChapterId, MessageKey>;

const TEXTS_OF_PLAYERS = { ...TEXTS, cv: 'profile.chapters.showcase', reglages: 'parent.home.tab.reglages' } as const;

/** A player's are in capitals, like the rest of their game. */
export const getProfileChapters = (role: UserRole, t: Translate): ChapterItem<ProfileChapterId>[] =>
  PROFILE_CHAPTERS.map(id => ({
    id,
    label: role === 'player' ? t(TEXTS_OF_PLAYERS[id]).toUpperCase() : t(TEXTS[id]),
  }));
