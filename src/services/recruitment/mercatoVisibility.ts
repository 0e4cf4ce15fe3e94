/** The five steps after which recruiters find a player. */
import type { User } from '@/core/records/user';

export interface MercatoVisibilityStep {
  id: string;
  label: string;
  hint: string;
  done: boolean;
}

export interface MercatoVisibilityChecklist {
  steps: MercatoVisibilityStep[];
  completedCount: number;
  /**
   * A whole number in jumps of 20, since each of the five steps weighs the same.
   */
  percent: number;
  /** The last step isn't required. */
  isVisibleReady: boolean;
}

/**
 * Text made of spaces alone counts as missing, just like undefined or an empty string.
 */
const hasText = (text?: string) => Boolean(text?.trim());

export function getMercatoVisibilityChecklist({ avatar_url, city, profile }: User): MercatoVisibilityChecklist {
  const { position, category, level, season_stats, bio, cv_headline, gallery_urls, highlight_video_urls } = profile;
  // Without season stats each number is 0, which leaves the "stats" step undone; one goal or one
  // assist is enough to complete it.
  const { matches = 0, goals = 0, assists = 0 } = season_stats ?? {};
  // The avatar is in this list too, so whoever has completed the "photo" step has completed
  // "media" as well, even with an empty gallery.
  const media = [avatar_url, ...(gallery_urls ?? []), ...(highlight_video_urls ?? [])];
  const step = (id: string, label: string, hint: string, done: boolean) => ({ id, label, hint, done });
  const steps = [
    step('photo', 'Photo de profil', 'Ajoute une photo claire et récente', Boolean(avatar_url)),
    step(
      'identity',
      'Identité sportive',
      'Poste, catégorie, niveau et ville',
      [position, category, level, city].every(hasText),
    ),
    step('stats', 'Stats saison', 'Matchs, buts et passes décisives', Math.max(matches, goals, assists) > 0),
    step('bio', 'Bio & accroche', 'Présente ton profil en quelques lignes', hasText(bio) || hasText(cv_headline)),
    step('media', 'Galerie ou highlight', 'Au moins une photo ou vidéo', media.some(Boolean)),
  ];
  const completedCount = steps.filter(({ done }) => done).length;
  // The factor 20 holds only while there are five steps: three done give 60 percent, four give 80
  // and are enough to be ready. A sixth step would let the percentage reach 120.
  return { steps, completedCount, percent: completedCount * 20, isVisibleReady: completedCount >= 4 };
}
