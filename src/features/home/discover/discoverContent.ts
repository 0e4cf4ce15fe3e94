/** What each line's home offers to a visitor. */
import { needsProductLineMigration, type ProductLine } from '@/core/lines/productLines';
import type { IconName } from '@/design/iconNames';
import type { MessageKey } from '@/i18n/translate';

export type DiscoverQuickId = 'mercato' | 'matchs' | 'reels' | 'sponsors';

interface DiscoverQuickItem {
  id: DiscoverQuickId;
  label: MessageKey;
  sub: MessageKey;
  icon: IconName;
}

const QUICK_ITEMS: readonly DiscoverQuickItem[] = [
  { id: 'mercato', label: 'discover.quick.mercato', sub: 'discover.quick.mercatoSub', icon: 'search' },
  { id: 'matchs', label: 'discover.quick.matchs', sub: 'discover.quick.matchsSub', icon: 'calendar' },
  { id: 'reels', label: 'discover.quick.reels', sub: 'discover.quick.reelsSub', icon: 'play' },
  { id: 'sponsors', label: 'discover.quick.sponsors', sub: 'discover.quick.sponsorsSub', icon: 'handshake' },
];

const QUICK_IDS: Partial<Record<ProductLine, readonly DiscoverQuickId[]>> = {
  supporter: ['matchs', 'reels', 'sponsors'],
  parent: ['matchs', 'sponsors'],
  sante: ['matchs'],
  sponsor: ['sponsors'],
  pro_club: ['mercato', 'matchs', 'sponsors'],
  pro_staff: ['mercato', 'matchs', 'sponsors'],
  pro: ['mercato', 'matchs', 'sponsors'],
};

export const discoverQuickItemsForLine = (line: ProductLine): readonly DiscoverQuickItem[] =>
  QUICK_ITEMS.filter(({ id }) => QUICK_IDS[line]?.includes(id) ?? true);

/**
 * Whether to ask for the visitor's priority. Its answers are those of players and staff, so whoever has chosen to be a
 * parent, a supporter or a sponsor has said enough.
 */
export const discoverAsksPriority = (line: ProductLine): boolean => !['parent', 'supporter', 'sponsor'].includes(line);

/** Whether the newest posts of the mercato are shown. */
export const discoverShowsMercatoPreview = (line: ProductLine): boolean =>
  line === 'amateur' || line.startsWith('pro') || needsProductLineMigration(line);

export const SPONSOR_SPACE_LINES: readonly { id: string; title: string; subtitle: string; icon: IconName }[] = [
  { id: 'campaigns', title: 'Campagnes', subtitle: 'Visibilité locale auprès des clubs', icon: 'briefcase' },
  { id: 'network', title: 'Réseau', subtitle: 'Prospects et échanges terrain', icon: 'people' },
  { id: 'roi', title: 'ROI', subtitle: 'Impressions, clics, contacts', icon: 'star-four-points' },
];
