/** What is open over the mercato's home, as plain data: each page leads back to the one below it. */
import type { MercatoView } from '@/navigation/tabNavigation';

export type MercatoPage =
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
    };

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
  if (link === 'home') return undefined;
  return link === 'players' ? { view: link, query: '' } : { view: link };
}
