/*
 * Shows the pane of one tab for a club account: a heading, a sentence on what the tab is for and,
 * depending on the tab, the club's briefing and the account block. The briefing comes from the
 * workspace, whereas the club's name in the heading comes from the theme, so the two are loaded
 * and refreshed separately. President access and signing out come from the shell's nav context,
 * which may be absent.
 */
import { StyleSheet, View } from 'react-native';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { type ShellAccountLink, ShellAccountSection } from '@/features/account/ShellAccountSection';
import type { PolePurposes } from '@/features/panes/PolePanes';
import { useTabHeading } from '@/features/panes/TabPane';
import { usePendingTargetOf } from '@/features/panes/usePendingTargetOf';
import type { MainTabKey } from '@/navigation/mainTabs';
import { useClubShellNav } from './ClubShellNavProvider';
import { ClubBrandHeader } from './kit/ClubBrandHeader';
import { ClubChapterScroll } from './kit/ClubChapterScroll';
import { ClubErrorState } from './kit/ClubEmptyState';
import { ClubSectionCard } from './kit/ClubSectionCard';
import { ClubSkeleton } from './kit/ClubSkeleton';
import { ClubStatusPill } from './kit/ClubStatusPill';
import { ClubText } from './kit/ClubText';
import { clubChrome, clubSpace } from './look/clubDesignSystem';
import { useClubTheme, useClubTokens } from './look/useClubTheme';
import { useClubWorkspace } from './useClubWorkspace';

const PURPOSES: PolePurposes = {
  home: 'Vous trouverez ici la journée de votre club\u00A0: équipes, licenciés et demandes à traiter.',
  recrutement: 'Vous publierez ici vos annonces et suivrez les candidatures.',
  feed: 'Vous suivrez ici les résultats et les statistiques du club.',
  messages: 'Vous trouverez ici les conversations du club et ses annonces aux licenciés.',
  covoiturage: 'Vous suivrez ici les déplacements de vos équipes.',
  shop: 'Vous trouverez ici les tenues et le matériel du club.',
  profil: 'Vous soignerez ici la vitrine du club\u00A0: écusson, couleurs et présentation.',
};

function Briefing() {
  // The order of the checks matters: a failure comes first, then a missing club, which gives a
  // skeleton while loading and nothing afterwards. A club that is already there stays visible
  // while it is read again.
  const { club, loading, failed, refresh, statusLabel, statusTone, briefingHeadline, briefingSummary } =
    useClubWorkspace();
  const { refreshClub } = useClubTheme();
  // Retrying reads both sources, since the heading takes its club from the theme and not from the
  // workspace.
  if (failed) return <ClubErrorState onRetry={() => Promise.all([refresh(), refreshClub()])} />;
  if (!club) return loading ? <ClubSkeleton height={120} /> : null;
  return (
    <ClubSectionCard>
      <ClubStatusPill label={statusLabel} tone={statusTone} />
      <ClubText variant="h3">{briefingHeadline}</ClubText>
      <ClubText variant="caption" muted>
        {briefingSummary}
      </ClubText>
    </ClubSectionCard>
  );
}

function Account() {
  const { foreground, muted, surface, border, danger } = useClubTokens();
  // Outside the provider there is no context, so both values are undefined and the president's
  // link is left out.
  const { openPresident, signOut } = useClubShellNav() ?? {};
  const links: ShellAccountLink[] = openPresident
    ? [
        {
          key: 'president',
          icon: 'briefcase',
          label: 'Pôle Président',
          hint: 'Réservé à la présidence du club',
          onPress: openPresident,
        },
      ]
    : [];
  // The account section calls the colour of its dangerous action `destructive`, where the club's
  // tokens call it `danger`.
  const tone = { foreground, muted, surface, border, destructive: danger };
  return <ShellAccountSection links={links} onSignOut={signOut} safeBottom={false} tone={tone} />;
}

/** Says what the tab is for. The first also tells the club's day, and shares the account block with the profile's. */
export function ClubTabPane({ tab }: { tab: MainTabKey }) {
  const { title } = useTabHeading(tab);
  const { club } = useClubTheme();
  // Either half of the subtitle may be missing. Empty parts are filtered out before joining, so a
  // club without a person's name shows no stray dot.
  const person = useSessionProfile()?.display_name;
  usePendingTargetOf(tab);
  return (
    <ClubChapterScroll>
      <View style={styles.column}>
        <ClubBrandHeader title={title} subtitle={[club?.name, person].filter(Boolean).join(' · ')} />
        {tab === 'home' && <Briefing />}
        <ClubSectionCard>
          <ClubText muted>{PURPOSES[tab] ?? PURPOSES.home}</ClubText>
        </ClubSectionCard>
        {(tab === 'home' || tab === 'profil') && <Account />}
      </View>
    </ClubChapterScroll>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'center', gap: clubSpace.md, width: '100%', maxWidth: clubChrome.tabletBreakpoint },
});
