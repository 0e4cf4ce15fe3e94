import type { UserRole } from '@/core/roles';
import type { ChapterItem } from '@/design/chapters/chapters';
import type { Translate } from '@/i18n/translate';

/** The account, the showcase or the career, the activity, and the settings. */
export type ProfileChapterId = 'apercu' | 'cv' | 'activite' | 'reglages';

const OF_PLAYERS: ChapterItem<ProfileChapterId>[] = [
  { id: 'apercu', label: 'COMPTE' },
  { id: 'cv', label: 'VITRINE' },
  { id: 'activite', label: 'ACTIVITÉ' },
  { id: 'reglages', label: 'RÉGLAGES' },
];

/** A player's are the same in every language, like the rest of their game. */
export const getProfileChapters = (role: UserRole, t: Translate): ChapterItem<ProfileChapterId>[] =>
  role === 'player'
    ? OF_PLAYERS
    : [
        { id: 'apercu', label: t('profile.chapters.account') },
        { id: 'cv', label: t('profile.chapters.career') },
        { id: 'activite', label: t('profile.chapters.activity') },
        { id: 'reglages', label: t('profile.chapters.settings') },
      ];
