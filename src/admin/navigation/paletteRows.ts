/** What the command palette offers for a text: sections first, then records. */
import { type AdminSectionId, resolveAdminCommandItems } from '../data/adminNav';
import { globalAdminSearch, type SearchedRecords } from '../data/adminSearch';

export interface PaletteRow {
  key: string;
  label: string;
  subline: string;
  section: AdminSectionId;
  focusId?: string;
}

const MOST_COMMANDS = 8;

export function paletteRows(query: string, data: SearchedRecords): PaletteRow[] {
  const wanted = query.trim().toLowerCase();
  const commands = resolveAdminCommandItems().filter(({ label, keywords }) =>
    [label.toLowerCase(), ...keywords].some(text => text.includes(wanted)),
  );
  return [
    ...commands
      .slice(0, MOST_COMMANDS)
      .map(({ id, label, section }) => ({ key: id, label, subline: 'Navigation', section })),
    ...globalAdminSearch(query, data).map(({ id, title, subtitle, targetSection, entityId }) => ({
      key: id,
      label: title,
      subline: subtitle,
      section: targetSection,
      focusId: entityId,
    })),
  ];
}
