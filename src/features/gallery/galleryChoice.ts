/** What the gallery shows. It is kept in the URL, so that a look can be reloaded and shared. */
import type { PlayerSegment } from '@/core/lines/playerSegment';
import { normalizeStoredProductLine, type ProductLine } from '@/core/lines/productLines';

export const GALLERY_LINES: Record<ProductLine, string> = {
  amateur: 'Amateur',
  pro_player: 'Joueur pro',
  pro_club: 'Club',
  pro_staff: 'Staff',
  supporter: 'Supporter',
  sponsor: 'Sponsor',
  parent: 'Parent',
  sante: 'Santé',
  pro: 'Pro (ancienne)',
  homme: 'Homme (ancienne)',
  woman: 'Femme (ancienne)',
};

export const GALLERY_SEGMENTS: Record<PlayerSegment, string> = { male: 'Joueur', female: 'Joueuse', minor: 'Mineur' };

export interface GalleryChoice {
  line: ProductLine;
  /** That of a signed-in player, in a players' line; a guest has none. */
  segment?: PlayerSegment;
  /** All sections when undefined. */
  section?: string;
}

export const isSegment = (text: string): text is PlayerSegment => Object.hasOwn(GALLERY_SEGMENTS, text);

/** From "?line=amateur&segment=female&section=buttons". */
export function readGalleryChoice(query: string): GalleryChoice {
  const { line, segment = '', section } = Object.fromEntries(new URLSearchParams(query));
  return {
    line: normalizeStoredProductLine(line) ?? 'amateur',
    segment: isSegment(segment) ? segment : undefined,
    section,
  };
}

export const queryOf = (choice: GalleryChoice): string =>
  `?${new URLSearchParams(Object.entries(choice).filter(([, value]) => value))}`;
