/** The sections of the office: papers, the board, reports, cameras and settings. */
import { AccountMenu } from '@/features/account/AccountMenu';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentActionRow } from '@/kits/president/components/PresidentActionRow';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { CLUB_VIDEO_PROVIDERS } from '@/services/clubMedia/clubVideoProviders';
import { usePresidentShellNav } from '../PresidentShellNavProvider';
import { PresidentSectionScreen } from './PresidentSectionScreen';
import { SectionRow } from './sectionParts';

export function PresidentVideoScreen() {
  const { club } = useClubWorkspace();
  return (
    <PresidentSectionScreen
      eyebrow="Vidéo"
      title="Captation club"
      subtitle="Vue direction sur les options de captation · aucun fournisseur imposé."
      liveLines={[
        `Club : ${club?.name ?? '…'}`,
        `Fournisseurs référencés : ${CLUB_VIDEO_PROVIDERS.length}`,
        `Connectés : ${CLUB_VIDEO_PROVIDERS.filter(({ connected }) => connected).length}`,
      ]}
      links={[{ label: 'Centre vidéo Club', icon: 'videocam', clubNav: 'video' }]}
    >
      <PresidentSectionCard eyebrow="Options" title="Fournisseurs">
        {CLUB_VIDEO_PROVIDERS.map(({ id, label, description, connected }) => (
          <PresidentActionRow
            key={id}
            label={label}
            hint={`${description} · ${connected ? 'connecté' : 'non connecté'}`}
            icon="videocam"
          />
        ))}
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}

export const PresidentDocumentsScreen = () => (
  <PresidentSectionScreen
    eyebrow="Documents"
    title="Bureau & archives"
    subtitle="Espace prêt pour PV, statuts et dossiers direction."
    emptyTitle="Documents à brancher"
    emptyBody="Aucun coffre documentaire club n’est encore branché. Structure UI prête pour la suite."
    links={[{ label: 'Permissions Club', icon: 'shield', clubNav: 'permissions' }]}
  />
);

export const PresidentBoardScreen = () => (
  <PresidentSectionScreen
    eyebrow="Comité"
    title="Bureau dirigeant"
    subtitle="Composition du comité · structure prête."
    emptyTitle="Comité non renseigné"
    emptyBody="Ajoutez bientôt président, trésorier, secrétaire. Aucune donnée dupliquée : rattachement au club."
    links={[{ label: 'Hub Club', icon: 'people', clubNav: 'club' }]}
  />
);

export const PresidentReportsScreen = () => (
  <PresidentSectionScreen
    eyebrow="Rapports"
    title="Synthèses de direction"
    subtitle="Brouillons via l’assistant · confirmation humaine obligatoire."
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

export function PresidentSettingsScreen() {
  const nav = usePresidentShellNav();
  return (
    <PresidentSectionScreen
      eyebrow="Paramètres"
      title="Pôle Président"
      subtitle="Identité Executive Korvel. Retour au Pôle Club pour l’opérationnel quotidien."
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
