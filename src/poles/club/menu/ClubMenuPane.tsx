/*
 * Lays out the club's menu from top to bottom: the president's row, the tool groups, then the
 * account. The items passed in decide which tools appear, while CLUB_TOOL_GROUPS decides their
 * grouping and order. A chosen tool goes to the shell through requestNav, so the pane keeps no
 * selection of its own.
 */
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { useGuardianEntry } from '@/features/parental/useGuardianEntry';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { CLUB_MENU_ITEM, CLUB_TOOL_GROUPS, type ClubNavId, type ClubNavItem } from '@/kits/club/clubNav';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { pickItems } from '@/kits/shell/navCatalog';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { ClubAccountSection } from './ClubAccountSection';
import { ClubPresidentRow } from './ClubPresidentRow';
import { ClubToolGroupList } from './ClubToolGroupList';

const ENTRANCE = { kind: 'fadeUp', delayStep: 32 } as const;

/** The club's tools by group, the link to the president's pole, and the account. */
export function ClubMenuPane({ items = [] }: { items?: readonly ClubNavItem[] }) {
  // ClubPresidentRow makes the same test of openPresident, but testing it here too avoids mounting
  // an animated wrapper around nothing.
  const nav = useClubShellNav();
  const guardian = useGuardianEntry();
  // Shared by the tool rows and the club's profile link. Without a shell, a press does nothing.
  const open = (id: ClubNavId) => nav?.requestNav(id);
  const profile: ShellAccountLink = {
    key: 'club',
    icon: 'person',
    label: 'Profil club',
    hint: 'Identité et réglages du club',
    onPress: () => open('club'),
  };
  return (
    <ClubChapterScroll>
      <ClubBrandHeader isPaneTitle title={CLUB_MENU_ITEM.label} subtitle={CLUB_MENU_ITEM.hint} />
      {nav?.openPresident && (
        <AnimatedEntrance {...ENTRANCE}>
          <ClubPresidentRow />
        </AnimatedEntrance>
      )}
      {items.length === 0 && <ClubEmptyState title="Aucun outil" body="Aucun outil disponible pour le moment." />}
      {CLUB_TOOL_GROUPS.map((group, place) => {
        // A group with none of its tools among the items is left out, heading included. The
        // entrance index counts the skipped groups too: if the second of three is empty, the
        // others get 1 and 3.
        const rows = pickItems(items, group.ids);
        return (
          rows.length > 0 && (
            <AnimatedEntrance key={group.title} {...ENTRANCE} index={place + 1}>
              <ClubToolGroupList group={group} items={rows} onSelect={open} />
            </AnimatedEntrance>
          )
        );
      })}
      <ClubAccountSection links={[profile, ...guardian.links]} />
      {guardian.portal}
    </ClubChapterScroll>
  );
}
