import type { RecruitmentPost } from '@/core/records/recruitment';

/** A post without a title goes by what it looks for. */
export const postTitle = ({ title, position }: Pick<RecruitmentPost, 'title' | 'position'>): string =>
  title || `Recherche ${position}`;
