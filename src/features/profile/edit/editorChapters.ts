/** Which chapters the profile editor has for each role, and where each field is. */
import { isSponsorRole, type UserRole } from '@/core/roles';
import type { ChapterItem } from '@/design/chapters/chapters';
import { hasCareer, type ProfileForm } from './profileForm';

export type EditorChapter = 'media' | 'identity' | 'sport' | 'career' | 'brand' | 'presentation';

const chapter = (id: EditorChapter, label: string): ChapterItem<EditorChapter> => ({ id, label });

const IDENTITY = chapter('identity', 'Identité');
const BIO = chapter('presentation', 'Bio');

export function chaptersOf(role: UserRole): ChapterItem<EditorChapter>[] {
  if (role === 'player') return [chapter('media', 'Médias'), IDENTITY, chapter('sport', 'Sport'), BIO];
  if (hasCareer(role)) return [IDENTITY, chapter('career', 'Parcours'), BIO];
  return isSponsorRole(role) ? [IDENTITY, chapter('brand', 'Marque'), BIO] : [IDENTITY, BIO];
}

const ON_IDENTITY: readonly (keyof ProfileForm)[] = ['displayName', 'phone', 'city', 'department'];

/** Of a field that can be refused: the others are the sport's figures. */
export const chapterOfField = (field: keyof ProfileForm): EditorChapter =>
  ON_IDENTITY.includes(field) ? 'identity' : 'sport';
