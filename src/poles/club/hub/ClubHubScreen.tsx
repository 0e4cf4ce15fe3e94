/*
 * Gathers the club's identity, alerts, brand, structure and settings on one scroll, with the
 * account's own links at the end. ClubHubScreen reads the workspace once and picks a placeholder,
 * the full hub or a reduced one for an account without a club. WithClub builds its sections as
 * elements first, then arranges them in one column or two. Handlers made by go lead to the shell's
 * panes, while the logo upload and the colours panel both receive the workspace's refresh.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Club } from '@/core/records/club';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { useGuardianEntry } from '@/features/parental/useGuardianEntry';
import { useOwnProfileEntry } from '@/features/profile/useOwnProfileEntry';
import { formatCount } from '@/i18n/format';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubChrome, clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useClubTheme } from '@/kits/club/look/useClubTheme';
import { type ClubWorkspace, useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { AfterFirstFrame } from '@/motion/AfterFirstFrame';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { type ClubLogoUpload, useClubLogoUpload } from '../brand/useClubLogoUpload';
import { ClubListHeading } from '../components/ClubListHeading';
import { clubPlaceholder } from '../components/clubPlaceholder';
import { formatClubHomeMetaLine } from '../home/clubHomeRules';
import { ClubAccountSection } from '../menu/ClubAccountSection';
import { ClubPresidentRow } from '../menu/ClubPresidentRow';
import { ClubHubAlertCard, ClubHubSettingsTileRow } from './ClubHubCards';
import { ClubHubIdentityHero } from './ClubHubIdentityHero';
import {
  buildClubHubAlerts,
  CLUB_HUB_SETTINGS,
  formatClubHubLocation,
  resolveClubHubBrandSourceLabel,
  resolveClubHubSubtitle,
} from './clubHubRules';
import { ClubBrandColorsPanel } from './colours/ClubBrandColorsPanel';

/** The club's identity and settings, and the account's own. */
export function ClubHubScreen() {
  // Called above the choice of screen, so the profile's state outlasts a switch between the
  // versions with and without a club.
  const ownProfile = useOwnProfileEntry();
  const workspace = useClubWorkspace();
  const { club } = workspace;
  const guardian = useGuardianEntry();
  // The account's own links come first, then those of the guardian; both versions of the hub
  // receive the same list.
  const links = [...ownProfile.links, ...guardian.links];
  // The profile is pushed over whatever is shown, even a placeholder. The guardian's portal stands
  // beside the chosen screen, so it too is there in all three cases.
  return (
    <ScreenStack pushed={ownProfile.screen} onBack={ownProfile.close}>
      {clubPlaceholder(workspace) ??
        (club ? (
          <WithClub club={club} workspace={workspace} links={links} />
        ) : (
          <WithoutClub workspace={workspace} links={links} />
        ))}
      {guardian.portal}
    </ScreenStack>
  );
}

/**
 * Links may be undefined; they are passed on to ClubAccountSection as they come.
 */
interface Props {
  workspace: ClubWorkspace;
  links: readonly ShellAccountLink[] | undefined;
}

/**
 * Keeps the president's row and the account section, so someone without a club can still reach
 * them. It offers no crest handler, as there is no club whose logo could change.
 */
const WithoutClub = ({ workspace: { refresh, refreshing, error }, links }: Props) => (
  <ClubChapterScroll button="corner" refreshing={refreshing} onRefresh={refresh}>
    <ClubHubIdentityHero clubName="Votre club" verified={false} statusLabel="Hors club" statusTone="warn" />
    <ReadFailedBanner error={error} onRetry={refresh} />
    <ClubEmptyState
      icon="football"
      title="Aucun club rattaché"
      body="Rattachez un club à votre compte pour gérer son écusson, ses permissions et sa structure."
    />
    <ClubPresidentRow />
    <ClubAccountSection links={links} />
  </ClubChapterScroll>
);

/**
 * The club comes as its own prop, already known to exist, so the fields below are read without a
 * check for null.
 */
function WithClub({ club, workspace, links }: Props & { club: Club }) {
  // Can be absent: the handlers made by go then do nothing, and the president isn't counted among
  // the settings.
  const nav = useClubShellNav();
  const isWide = useWindowDimensions().width >= clubChrome.wideBreakpoint;
  const { counts, coaches, teamRows, statusLabel, statusTone, refresh, refreshing, error } = workspace;
  // One upload state serves both the crest at the top and the logo row in the brand card, so the
  // two agree on whether an upload is running.
  const logo = useClubLogoUpload(refresh);
  // Makes a handler for a pane, to be called on press. Structure receives this function and builds
  // its own handlers with it.
  const go = (id: string) => () => nav?.requestNav(id);
  // Derived at each render, so an alert goes as soon as a refreshed workspace no longer gives
  // cause for it. With none left, the heading goes too.
  const alerts = buildClubHubAlerts(workspace);

  // The banner follows the hero, so a failed refresh is reported while the club read before stays
  // visible. The crest can be pressed only if the logo may be edited.
  const identity = (
    <>
      <ClubHubIdentityHero
        clubName={club.name || 'Club'}
        locationLine={formatClubHubLocation(club.city, club.department)}
        metaLine={formatClubHomeMetaLine(counts.players, coaches.length, teamRows.length)}
        verified={club.verified}
        statusLabel={statusLabel}
        statusTone={statusTone}
        onPressCrest={logo.canEdit ? logo.pickAndUpload : undefined}
        crestUploading={logo.uploading}
      />
      <ReadFailedBanner error={error} onRetry={refresh} />
      <View style={styles.shortcuts}>
        <ClubButton variant="outline" icon="shield" label="Droits" onPress={go('permissions')} style={styles.grown} />
        <ClubButton variant="outline" icon="bag" label="Finances" onPress={go('finances')} style={styles.grown} />
      </View>
      <ClubText muted style={styles.centred}>
        {resolveClubHubSubtitle(club)}
      </ClubText>
      {alerts.length > 0 && <ClubText variant="h3">À traiter</ClubText>}
      {alerts.map((alert, index) => (
        <ClubHubAlertCard key={alert.id} alert={alert} index={index} onPress={go(alert.nav)} />
      ))}
    </>
  );
  // Kept apart from the structure because a wide window puts it under the identity, in the left
  // column, while the structure opens the right one.
  const brand = <Brand logo={logo} refresh={refresh} />;
  // Town and department are optional, and a dash stands for an empty one. The line above the
  // button sends the reader to the coaches' directory, as this card holds no personal contacts.
  const structure = (
    <>
      <Structure workspace={workspace} go={go} />
      <ClubSectionCard title="Contacts club">
        <ClubText>{`Ville : ${club.city || '—'}`}</ClubText>
        <ClubText>{`Département : ${club.department || '—'}`}</ClubText>
        <ClubText variant="caption" muted>
          Les contacts individuels des coachs sont dans l’annuaire Coachs.
        </ClubText>
        <ClubActionRow icon="chat" label="Communication club" onPress={go('communication')} />
      </ClubSectionCard>
    </>
  );
  // The heading counts the president's row as well when the shell can open it: five tiles would
  // give 6. The parentheses are needed, because + binds tighter than the conditional and the sum
  // would otherwise become its test.
  const settings = (
    <>
      <ClubListHeading title="Réglages" count={CLUB_HUB_SETTINGS.length + (nav?.openPresident ? 1 : 0)} />
      <ClubSectionCard>
        {CLUB_HUB_SETTINGS.map((tile, index) => (
          <ClubHubSettingsTileRow key={tile.nav} tile={tile} index={index} onPress={go(tile.nav)} />
        ))}
      </ClubSectionCard>
      <ClubPresidentRow />
      <ClubAccountSection links={links} />
    </>
  );
  // The identity stays outside AfterFirstFrame, so the first frame has less to draw and the top
  // appears without waiting for the long sections. Both layouts place the same elements; in one
  // column the order is identity, brand, structure, settings.
  return (
    <ClubChapterScroll button={isWide ? 'below' : 'corner'} refreshing={refreshing} onRefresh={refresh}>
      {isWide ? (
        <View style={styles.columns}>
          <View style={styles.column}>
            {identity}
            <AfterFirstFrame>{brand}</AfterFirstFrame>
          </View>
          <View style={styles.column}>
            <AfterFirstFrame>
              {structure}
              {settings}
            </AfterFirstFrame>
          </View>
        </View>
      ) : (
        <>
          {identity}
          <AfterFirstFrame>
            {brand}
            {structure}
            {settings}
          </AfterFirstFrame>
        </>
      )}
    </ClubChapterScroll>
  );
}

/**
 * The order matters: a logo that can't be edited says so whatever else is true, and a running
 * upload hides the advice to add or replace.
 */
function logoHintOf({ canEdit, uploading, hasLogo }: ClubLogoUpload): string {
  if (!canEdit) return 'Rattaché à un autre club — logo non modifiable ici';
  if (uploading) return 'Envoi en cours…';
  return hasLogo
    ? 'Remplacer l’écusson affiché partout dans le pôle Club'
    : 'Ajouter l’écusson du club, affiché partout dans le pôle Club';
}

/**
 * The theme supplies the colours' source and the logo's address, while the upload state comes from
 * the parent, which shares it with the crest.
 */
function Brand({ logo, refresh }: { logo: ClubLogoUpload; refresh: () => Promise<void> }) {
  const { brand, logoUrl } = useClubTheme();
  // Saved colours trigger a refresh of the workspace. The logo row loses its handler during an
  // upload, so a second one can't be started from here; its hint tells why, through the same two
  // flags.
  return (
    <ClubSectionCard title="Couleurs & logo">
      <ClubText variant="caption" muted>
        {`Source actuelle : ${resolveClubHubBrandSourceLabel(brand?.source)}${logoUrl ? ' · Logo affiché dans les en-têtes' : ''}`}
      </ClubText>
      <ClubBrandColorsPanel onSaved={refresh} />
      <ClubActionRow
        icon="image"
        label={logo.actionLabel}
        hint={logoHintOf(logo)}
        onPress={logo.canEdit && !logo.uploading ? logo.pickAndUpload : undefined}
      />
    </ClubSectionCard>
  );
}

/**
 * Summarises staff, teams and players, and leads to the pane of each. It works from the workspace
 * already read and asks for nothing itself.
 */
function Structure({ workspace, go }: { workspace: ClubWorkspace; go: (id: string) => () => void }) {
  const { counts, coaches, teamRows, teamsWithoutCoach, pendingMemberships } = workspace;
  // Missing coaches are counted in teams, not in people: two teams without one read "2 équipes
  // sans coach". Pending memberships appear beside the players but aren't added to their number.
  return (
    <ClubSectionCard title="Staff & structure">
      <ClubActionRow
        icon="school"
        label={formatCount(coaches.length, 'coach')}
        hint={
          teamsWithoutCoach > 0
            ? `${formatCount(teamsWithoutCoach, 'équipe')} sans coach`
            : 'Toutes les équipes ont un coach'
        }
        onPress={go('coaches')}
      />
      <ClubActionRow
        icon="football"
        label={formatCount(teamRows.length, 'équipe')}
        hint={`${formatCount(counts.players, 'joueur')} · ${formatCount(pendingMemberships, 'adhésion')} en attente`}
        onPress={go('teams')}
      />
      <ClubActionRow icon="people" label="Effectif joueurs" onPress={go('players')} />
    </ClubSectionCard>
  );
}

/**
 * Both columns have flex 1 and so share the width equally, as do the two shortcut buttons. A
 * minWidth of 0 lets a column be narrower than its content.
 */
const styles = StyleSheet.create({
  shortcuts: { flexDirection: 'row', gap: clubSpace.sm },
  grown: { flex: 1 },
  centred: { textAlign: 'center' },
  columns: { flexDirection: 'row', gap: clubSpace.xl },
  column: { flex: 1, gap: clubSpace.md, minWidth: 0 },
});
