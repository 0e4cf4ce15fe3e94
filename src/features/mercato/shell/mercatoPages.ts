/** What is open over the mercato's home, as plain data: each page leads back to the one below it. */
import type { MercatoView } from '@/navigation/tabNavigation';

export type MercatoPage = {
  /** Counts how often the page has been started afresh. */
  revision?: number;
} & (
  | { view: 'players'; query: string }
  | { view: 'player_profile' | 'staff_profile'; uid: string }
  | { view: 'post_detail'; postId: string }
  | { view: 'stage_detail'; stageId: string }
  | {
      view:
        | 'staff'
        | 'clubs'
        | 'create_club'
        | 'create_post'
        | 'favorites'
        | 'stages'
        | 'create_stage'
        | 'talent_radar'
        | 'compare'
        | 'detections';
    }
);

export type MercatoPages = readonly MercatoPage[];

const FOR_MEMBERS: readonly MercatoPage['view'][] = [
  'create_club',
  'create_post',
  'favorites',
  'create_stage',
  'talent_radar',
  'compare',
];

/** Pages that need an account close when the session ends. */
export const openPages = (pages: MercatoPages, isSignedIn: boolean): MercatoPages =>
  isSignedIn ? pages : pages.filter(({ view }) => !FOR_MEMBERS.includes(view));

/** The page that a link from elsewhere opens on the home; undefined for the home itself. */
export function pageOfLink(link: MercatoView): MercatoPage | undefined {
  if (link === 'home' || link === 'club') return undefined;
  return link === 'players' ? { view: link, query: '' } : { view: link };
}

/** Starts the page below the front one afresh, after a record that it lists was made in front of it. */
export const refreshBelow = (pages: MercatoPages): MercatoPages =>
  pages.map((page, place) => (place === pages.length - 2 ? { ...page, revision: (page.revision ?? 0) + 1 } : page));
