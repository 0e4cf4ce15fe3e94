/** The sections of the office: papers, the board, reports, cameras and settings. */
import { AccountMenu } from '@/features/account/AccountMenu';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentActionRow } from '@/kits/president/components/PresidentActionRow';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { CLUB_VIDEO_PROVIDERS } from '@/services/clubMedia/clubVideoProviders';
import { usePresidentShellNav } from '../PresidentShellNavProvider';
import { PresidentSectionScreen } from './PresidentSectionScreen';
import { SectionRow } from './sectionParts';

/**
 * The providers come from a fixed list, and their rows get no `onPress`: they inform and lead
 * nowhere. The video centre is reached through the link. Of the workspace, just the club's name is
 * used, with '…' while it is missing.
 */
export function PresidentVideoScreen() {
  const { club } = useClubWorkspace();
  return (
    <PresidentSectionScreen
      eyebrow="Vidéo"
      title="Captation club"
      subtitle="Filmez vos matchs avec la caméra de votre choix."
      liveLines={[`Club : ${club?.name ?? '…'}`]}
      links={[{ label: 'Centre vidéo Club', icon: 'videocam', clubNav: 'video' }]}
    >
      <PresidentSectionCard eyebrow="Options" title="Fournisseurs">
        {CLUB_VIDEO_PROVIDERS.map(({ id, label, description }) => (
          <PresidentActionRow key={id} label={label} hint={description} icon="videocam" />
        ))}
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}

/**
 * Nothing is read here, so the empty title is passed unconditionally, unlike in the funding
 * sections, where it waits for the goals. There are no live lines and no children either.
 */
export const PresidentDocumentsScreen = () => (
  <PresidentSectionScreen
    eyebrow="Documents"
    title="Bureau & archives"
    subtitle="PV, statuts et dossiers de la direction."
    emptyTitle="Pas encore de documents"
    emptyBody="Korvel ne garde pas encore les documents du club : conservez-les dans vos dossiers."
    links={[{ label: 'Permissions Club', icon: 'shield', clubNav: 'permissions' }]}
  />
);

/**
 * Built like the documents section, from fixed text without a hook. Showing real board members
 * would mean reading them first and making the empty title depend on the result.
 */
export const PresidentBoardScreen = () => (
  <PresidentSectionScreen
    eyebrow="Comité"
    title="Bureau dirigeant"
    subtitle="Président, trésorier, secrétaire."
    emptyTitle="Comité non renseigné"
    emptyBody="La liste du comité ne se tient pas encore dans Korvel."
    links={[{ label: 'Hub Club', icon: 'people', clubNav: 'club' }]}
  />
);

/**
 * No report is produced on this screen. Its one row moves to the 'ai' section, where the assistant
 * is.
 */
export const PresidentReportsScreen = () => (
  <PresidentSectionScreen
    eyebrow="Rapports"
    title="Synthèses de direction"
    subtitle="L’assistant prépare un brouillon. Relisez-le avant de l’utiliser."
  >
    <PresidentSectionCard title="Actions">
      <SectionRow
        accent
        label="Préparer un rapport avec l’IA"
        hint="Ouvre l’assistant exécutif"
        icon="star-four-points"
        to="ai"
      />
    </PresidentSectionCard>
  </PresidentSectionScreen>
);

/**
 * Two ways out meet here: back to the club pole, or out of the account. Both go through the shell
 * navigation.
 */
export function PresidentSettingsScreen() {
  // The navigation may be absent, hence the optional calls below: the return row then does nothing
  // when pressed, and `AccountMenu` receives undefined as its `onSignOut`.
  const nav = usePresidentShellNav();
  // The return row is a PresidentActionRow with its own `onPress`, because SectionRow can just
  // move between sections of this pole, whereas `exitToClub` leaves it.
  return (
    <PresidentSectionScreen
      eyebrow="Paramètres"
      title="Pôle Président"
      subtitle="Votre compte, et le retour au Pôle Club."
      links={[
        { label: 'Permissions Club', icon: 'shield', clubNav: 'permissions' },
        { label: 'Hub Club', icon: 'business', clubNav: 'club' },
      ]}
    >
      <PresidentSectionCard title="Navigation">
        <PresidentActionRow
          accent
          label="Retourner au Pôle Club"
          hint="Gestion quotidienne terrain"
          icon="football"
          onPress={() => nav?.exitToClub()}
        />
      </PresidentSectionCard>
      <PresidentSectionCard flush index={1}>
        <AccountMenu onSignOut={nav?.signOut} />
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}
