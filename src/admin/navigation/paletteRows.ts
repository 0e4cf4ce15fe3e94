/** What the command palette offers for a text: sections first, then records. */
import { foldText } from '@/core/text';
import { type AdminSectionId, resolveAdminCommandItems } from '../data/adminNav';
import type { AdminSearchHit } from '../data/adminSearch';

/**
 * Commands and records share this shape; focusId is set only on rows built from a hit.
 */
export interface PaletteRow {
  key: string;
  label: string;
  subline: string;
  section: AdminSectionId;
  focusId?: string;
}

/**
 * Limits commands, not hits: 12 matching commands and 5 hits give 13 rows.
 */
const MOST_COMMANDS = 8;

/**
 * Query, label and keywords all pass through foldText before the substring test. Hits are not
 * tested again and keep their order.
 */
export function paletteRows(query: string, hits: readonly AdminSearchHit[]): PaletteRow[] {
  const wanted = foldText(query);
  const commands = resolveAdminCommandItems().filter(({ label, keywords }) =>
    [label, ...keywords].some(text => foldText(text).includes(wanted)),
  );
  return [
    ...commands
      .slice(0, MOST_COMMANDS)
      .map(({ id, label, section }) => ({ key: id, label, subline: 'Navigation', section })),
    ...hits.map(({ id, title, subtitle, targetSection, entityId }) => ({
      key: id,
      label: title,
      subline: subtitle,
      section: targetSection,
      focusId: entityId,
    })),
  ];
}
