/*
 * Draws the president's cockpit from two reads, the club workspace and the club's finances, and
 * derives the rest from them during render. The workspace gives the club id that the finance read
 * needs; then both feed the rules that build the health, the finance snapshot and the priorities.
 * The priorities serve twice: as cards, and counted for a pill in the health panel. Presses leave
 * through the shell navigation, either to a president section or to the club area. The one piece
 * of state kept here is whether a refresh is running.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { shownTeams } from '@/core/records/team';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { type ClubWorkspace, useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentActionRow } from '@/kits/president/components/PresidentActionRow';
import { PresidentChapterScroll } from '@/kits/president/components/PresidentChapterScroll';
import { PresidentColumns } from '@/kits/president/components/PresidentColumns';
import { PresidentHeroBanner } from '@/kits/president/components/PresidentHeroBanner';
import { PresidentSearchField } from '@/kits/president/components/PresidentSearchField';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { PresidentText } from '@/kits/president/components/PresidentText';
import {
  PRESIDENT_TOKENS,
  presidentChrome,
  presidentLayout,
  presidentRadius,
  presidentSpace,
} from '@/kits/president/look/presidentTokens';
import { useClubFinance } from '@/services/finance/useClubFinance';
import { PresidentHealthBoard } from '../health/PresidentHealthBoard';
import { buildPresidentHealth, type PresidentAxisId, type PresidentHealth } from '../health/presidentHealth';
import { usePresidentShellNav } from '../PresidentShellNavProvider';
import type { PresidentNavId } from '../presidentNav';
import {
  PresidentClubBridgeCard,
  PresidentCockpitShortcutRow,
  PresidentFinanceSnapshotCard,
  PresidentPriorityCard,
  PressableAiCta,
} from './cockpitCards';
import { buildPresidentCockpitPriorities, buildPresidentFinanceSnapshot, countToDo } from './cockpitRules';

/**
 * Translates a health axis into the section that a press on it opens. The names differ for three
 * of them: `admin` opens `members`, `human` opens `staff` and `growth` opens `sponsors`. Because
 * of the `Record` type, an axis added to `PresidentAxisId` is a type error until it gets a section
 * here.
 */
const PRESIDENT_HEALTH_AXIS_NAV: Record<PresidentAxisId, PresidentNavId> = {
  sport: 'sport',
  finance: 'finance',
  admin: 'members',
  human: 'staff',
  growth: 'sponsors',
};

/** How the club stands, what to do today, and the way to every section. */
export function PresidentDashboardScreen() {
  const nav = usePresidentShellNav();
  const profile = useSessionProfile();
  const workspace = useClubWorkspace();
  // Has to follow the workspace hook, since the club id comes from there.
  const finance = useClubFinance(workspace.clubId);
  const [isRefreshing, setRefreshing] = useState(false);
  // Without a shell navigation the optional call does nothing, so a press is then silently
  // ignored; `openClub` below behaves the same way.
  const open = (id: PresidentNavId) => nav?.requestNav(id);
  const openClub = () => nav?.openClubDeepLink('today');

  // Serves both the scroll's refresh and the banner's retry, so a retry repeats both reads even
  // when just one of them failed. The reads run side by side, and the indicator is cleared once
  // the slower one has resolved.
  async function refresh(): Promise<void> {
    setRefreshing(true);
    await Promise.all([workspace.refresh(), finance.refresh()]);
    setRefreshing(false);
  }

  const health = buildPresidentHealth(workspace);
  const { totals } = finance;
  // Stays undefined while there are no totals, which the finance card shows as a read in progress
  // or a failed one. A balance of 0 still gives a snapshot, because the test is on the `totals`
  // object and not on the amount.
  const snapshot = totals && buildPresidentFinanceSnapshot(totals);
  // `totals?.count` keeps two cases apart that must not be merged: 0 means that the ledger was
  // read and is empty, which raises the finance priority, while undefined means that it has not
  // been read, which raises neither that priority nor the all-clear. Defaulting it to 0 would tell
  // a president with a full ledger to start one while it loads.
  const priorities = buildPresidentCockpitPriorities({
    health,
    pendingMemberships: workspace.pendingMemberships,
    teamsWithoutCoach: workspace.teamsWithoutCoach,
    matchesToday: workspace.todayMatches.length,
    financeEntryCount: totals?.count,
  });
  // Stands in until the workspace has a club. The hero banner and the club card share it, so both
  // show the same name.
  const clubName = workspace.club?.name ?? 'Votre club';
  // Takes what precedes the first whitespace: 'Alpha Beta' gives 'Alpha'. Without a profile the
  // array is empty and `firstName` is undefined; a display name that is empty or starts with a
  // space gives ''. The greeting falls back with `||` rather than `??` so that both cases read
  // 'Bonjour Président'.
  const [firstName] = profile?.display_name.split(/\s/) ?? [];
  const pending = workspace.pendingMemberships;

  // The banner shows the workspace's error first, and the finance error when the workspace has
  // none. The sections are drawn below it in either case, from whatever has been read. The finance
  // card gets its own `failed` flag, so it can report a ledger failure even while the banner
  // speaks of the workspace.
  return (
    <PresidentChapterScroll refreshing={isRefreshing} onRefresh={refresh}>
      <ReadFailedBanner error={workspace.error ?? finance.error} onRetry={refresh} />
      <PresidentHeroBanner
        greeting={`Bonjour ${firstName || 'Président'}`}
        clubName={clubName}
        subtitle="État du club, priorités et finances — en un regard."
        overall={health.overall}
      />
      <PresidentSectionCard index={1}>
        <Heading title="Priorités du jour" caption="Actions concrètes pour la direction." />
        <View style={styles.priorities}>
          {priorities.map((priority, index) => (
            <View key={priority.id} style={styles.priority}>
              <PresidentPriorityCard priority={priority} index={index} onPress={() => open(priority.nav)} />
            </View>
          ))}
        </View>
      </PresidentSectionCard>
      <View style={styles.quick}>
        <PresidentSearchField placeholder="Rechercher une section…" onPress={() => nav?.openCommandPalette()} />
        <PresidentCockpitShortcutRow
          items={[
            { id: 'finance', label: 'Finances', icon: 'bag', onPress: () => open('finance') },
            { id: 'members', label: 'Adhérents', icon: 'people', onPress: () => open('members') },
            { id: 'club', label: 'Club', icon: 'football', onPress: openClub },
            { id: 'ai', label: 'Conseils', icon: 'star-four-points', onPress: () => open('ai') },
          ]}
        />
      </View>
      <PresidentFinanceSnapshotCard
        snapshot={snapshot}
        failed={finance.error !== undefined}
        onOpenFinance={() => open('finance')}
      />
      <PresidentColumns>
        <HealthPanel workspace={workspace} health={health} todoCount={countToDo(priorities)} onOpen={open} />
        <View style={styles.column}>
          <PresidentSectionCard index={2}>
            <PressableAiCta onPress={() => open('ai')} />
            <PresidentClubBridgeCard clubName={clubName} onOpenClub={openClub} />
          </PresidentSectionCard>
          <PresidentSectionCard eyebrow="Raccourcis" title="Piloter sans quitter la direction" index={3}>
            <PresidentActionRow
              label="Équipes"
              hint="Structure sportive"
              icon="football"
              onPress={() => open('teams')}
            />
            <PresidentActionRow
              label="Sportif"
              hint="Matchs & entraînements"
              icon="trophy"
              onPress={() => open('sport')}
            />
            <PresidentActionRow
              label="Recrutement"
              hint="Vivier & suivi"
              icon="briefcase"
              onPress={() => open('recruitment')}
            />
            <PresidentActionRow label="Vidéo" hint="Captation club" icon="videocam" onPress={() => open('video')} />
            <PresidentActionRow
              label="Adhérents en attente"
              hint={pending > 0 ? `${pending} à valider` : 'Aucune validation en cours'}
              icon="people"
              onPress={() => open('members')}
            />
            <PresidentActionRow label="Finances" hint={snapshot?.hint} icon="bag" onPress={() => open('finance')} />
          </PresidentSectionCard>
        </View>
      </PresidentColumns>
    </PresidentChapterScroll>
  );
}

/**
 * The title carries the header role so that screen readers can jump to it; the caption is cut
 * after two lines.
 */
const Heading = ({ title, caption }: { title: string; caption: string }) => (
  <View style={styles.heading}>
    <PresidentText variant="h2" accessibilityRole="header" style={styles.bold}>
      {title}
    </PresidentText>
    <PresidentText variant="caption" muted numberOfLines={2}>
      {caption}
    </PresidentText>
  </View>
);

/**
 * `accent` changes the border, the fill and the colour of the figure together. When it is unset,
 * the `accent && …` entries are false or undefined, which React Native skips in a style array.
 */
const KpiPill = ({ label, value, accent }: { label: string; value: number; accent?: boolean }) => (
  <View style={[styles.pill, accent && styles.litPill]}>
    <PresidentText variant="statSm" numberOfLines={1} style={[styles.bold, accent && styles.litFigure]}>
      {value}
    </PresidentText>
    <PresidentText variant="caption" muted numberOfLines={1}>
      {label}
    </PresidentText>
  </View>
);

/**
 * The panel gets the page's workspace and health instead of reading them again, so both draw from
 * the same data.
 */
interface HealthProps {
  workspace: ClubWorkspace;
  health: PresidentHealth;
  /**
   * The number of priorities without the all-clear card: pending memberships plus a match today
   * give 2 and light the pill, while a lone 'Structure stable' gives 0 and leaves it unlit.
   */
  todoCount: number;
  onOpen: (id: PresidentNavId) => void;
}

/**
 * The team figure counts what `shownTeams` returns, not the raw list of the workspace. The health
 * board reports the axis that was pressed, and the panel turns it into a section before calling
 * `onOpen`, so the board needs no knowledge of the navigation.
 */
function HealthPanel({ workspace, health, todoCount, onOpen }: HealthProps) {
  // The hook renders the panel again when the window changes size, so rotating a device or
  // resizing a window switches the layout. A width equal to the breakpoint already counts as a
  // tablet: the heading then takes the room left beside a 280-wide group of pills. Below it, the
  // pills go under the heading and share the full width.
  const isTablet = useWindowDimensions().width >= presidentChrome.tabletBreakpoint;
  const { counts, briefingHeadline, briefingSummary } = workspace;
  return (
    <PresidentSectionCard eyebrow="Tableau de bord" index={1}>
      <View style={isTablet ? styles.beside : styles.below}>
        <View style={isTablet && styles.grow}>
          <Heading title="Santé du club" caption="Touchez un axe pour ouvrir la section." />
        </View>
        <View style={[styles.pills, isTablet && styles.cluster]}>
          <KpiPill label="Équipes" value={shownTeams(workspace.teams).length} />
          <KpiPill label="Licenciés" value={counts.players} />
          <KpiPill label="À faire" value={todoCount} accent={todoCount > 0} />
        </View>
      </View>
      <PresidentHealthBoard health={health} onAxisPress={({ id }) => onOpen(PRESIDENT_HEALTH_AXIS_NAV[id])} />
      <View style={styles.strip}>
        <PresidentText variant="label" champagne>
          En bref
        </PresidentText>
        <PresidentText style={styles.semibold}>{briefingHeadline}</PresidentText>
        <PresidentText variant="caption" muted>
          {briefingSummary}
        </PresidentText>
      </View>
    </PresidentSectionCard>
  );
}

/**
 * The basis of 300 decides how many priorities share a row: two fit from 600 plus one gap, three
 * from 900 plus two gaps. Growing fills the rest of the row, and shrinking lets a lone card fit a
 * window narrower than 300.
 */
const styles = StyleSheet.create({
  column: { gap: presidentLayout.sectionGap },
  // Side by side in a wide window.
  priorities: { flexDirection: 'row', flexWrap: 'wrap', gap: presidentSpace.md },
  priority: { flexGrow: 1, flexShrink: 1, flexBasis: 300 },
  quick: { gap: presidentSpace.md },
  heading: { gap: presidentSpace.xxs },
  bold: { fontWeight: '800' },
  semibold: { fontWeight: '600' },
  beside: { flexDirection: 'row', alignItems: 'center', gap: presidentSpace.md },
  below: { gap: presidentSpace.md },
  grow: { flex: 1 },
  pills: { flexDirection: 'row', gap: presidentSpace.sm },
  cluster: { width: 280 },
  pill: {
    flex: 1,
    alignItems: 'center',
    padding: presidentSpace.sm,
    borderWidth: 1,
    borderColor: PRESIDENT_TOKENS.border,
    borderRadius: presidentRadius.md,
    backgroundColor: PRESIDENT_TOKENS.ink,
  },
  litPill: { borderColor: PRESIDENT_TOKENS.borderStrong, backgroundColor: PRESIDENT_TOKENS.accentSoft },
  litFigure: { color: PRESIDENT_TOKENS.champagneBright },
  strip: {
    gap: presidentSpace.xs,
    padding: presidentSpace.md,
    borderRadius: presidentRadius.md,
    backgroundColor: PRESIDENT_TOKENS.surfaceMuted,
  },
});
