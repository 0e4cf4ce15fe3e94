/*
 * Shows a club's recruitment as three segments under one header: its own players, the follow-up of
 * applications, and a page of leads that points to the other two. The workspace supplies the club
 * id and the loading and error states, and the session supplies the profile that several panels
 * need. The selected segment and the opened player are local state, so a player's profile is
 * pushed over the list and closing it returns to the same segment.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { isCheckedStaff } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useCommand } from '@/core/useCommand';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { openClubHelpChatbot } from '@/features/assistants/clubHelpOpener';
import { clubRecruitmentAiEmpty } from '@/features/assistants/honestyCopy';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubLoading } from '@/kits/club/components/ClubLoading';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubSegmentedControl } from '@/kits/club/components/ClubSegmentedControl';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { type ClubWorkspace, useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { lazyScreens } from '@/navigation/lazyScreens';
import { AnimatedRouteContent } from '@/navigation/screens/AnimatedRouteContent';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { useTabCommands } from '@/navigation/tabNavigation';
import { showMessage } from '@/platform/dialog';
import { openContactConversation } from '@/services/messages/openContactConversation';
import { ClubRecruitmentKanban } from './club/ClubRecruitmentKanban';
import { ClubRosterBoardPanel } from './club/ClubRosterBoardPanel';
import { ClubShortlist } from './club/ClubShortlist';
import { MercatoOver } from './MercatoOver';

/**
 * Loaded through a dynamic import, so the profile's module isn't pulled in by this one.
 */
const { MemberProfileScreen } = lazyScreens(() => import('@/features/directory/profiles/MemberProfileScreen'));

type Segment = 'internal' | 'external' | 'ai';

/**
 * The order here is both that of the control and, through ORDER, the one given to the animated
 * transition. A new segment also needs an entry in `content`, which the Record type enforces.
 */
const SEGMENTS: readonly { id: Segment; label: string }[] = [
  { id: 'internal', label: 'Interne' },
  { id: 'external', label: 'Suivi' },
  { id: 'ai', label: 'Pistes' },
];
const ORDER = SEGMENTS.map(({ id }) => id);

/** Where a club recruits: first among its own players, then by its posts in the mercato. */
export const ClubRecruitmentScreen = () => (
  <MercatoOver>
    <Recruitment />
  </MercatoOver>
);

function Recruitment() {
  const profile = useSessionProfile();
  const workspace = useClubWorkspace();
  const { openMercato, openChat } = useTabCommands();
  const { run } = useCommand();
  // The uid doubles as the open state: undefined means that no profile is pushed. The setter goes
  // straight to the shortlist as its onOpen.
  const [playerUid, openPlayer] = useState<string>();
  const [segment, setSegment] = useState<Segment>('internal');
  // Only the first read replaces the screen. A later reload keeps the content and shows in the
  // pull-to-refresh instead. This return has to stay below the hooks, which must run in the same
  // order on each render.
  if (workspace.loading && !workspace.isRead) return <ClubLoading />;

  // Functions rather than elements, so that a render builds just the selected segment.
  const content: Record<Segment, () => ReactNode> = {
    internal: () => <InternalPool workspace={workspace} />,
    // The two cards have different conditions. The kanban needs a profile, and without one its
    // card stays empty. The shortlist needs a club id, a profile and the checked staff role, and
    // otherwise its whole card is left out.
    external: () => (
      <View style={styles.pool}>
        <ClubSectionCard title="Suivi des recrutements">
          {profile && <ClubRecruitmentKanban profile={profile} />}
        </ClubSectionCard>
        {workspace.clubId && profile && isCheckedStaff(profile) && (
          <ClubSectionCard title="Joueurs suivis">
            <ClubShortlist clubId={workspace.clubId} onOpen={openPlayer} />
          </ClubSectionCard>
        )}
      </View>
    ),
    // The leads change the segment of this same screen, so their links stay in place rather than
    // navigate.
    ai: () => <Leads onOpen={setSegment} />,
  };
  const closePlayer = () => openPlayer(undefined);
  // Does nothing without a profile. Otherwise the conversation is opened inside the shared
  // command, with openChat passed along for the navigation.
  const contact = (player: PublicUser) =>
    profile && void run({}, () => openContactConversation(profile, player, player.display_name, openChat));
  return (
    <ScreenStack
      onBack={closePlayer}
      pushed={playerUid ? <MemberProfileScreen uid={playerUid} onBack={closePlayer} onContact={contact} /> : undefined}
    >
      <ClubChapterScroll refreshing={workspace.refreshing} onRefresh={workspace.refresh}>
        <ClubBrandHeader isPaneTitle title="Recrutement" subtitle="Interne d’abord · Suivi des recrutements" />
        <ReadFailedBanner error={workspace.error} onRetry={workspace.refresh} />
        <ClubActionRow
          icon="search"
          label="Ouvrir le Mercato"
          hint="Annonces, joueurs, détections et stages"
          onPress={() => openMercato('home')}
        />
        <ClubSegmentedControl options={SEGMENTS} value={segment} onChange={setSegment} />
        <AnimatedRouteContent routeKey={segment} routeOrder={ORDER} context="tab" fill={false}>
          {content[segment]()}
        </AnimatedRouteContent>
      </ClubChapterScroll>
    </ScreenStack>
  );
}

/**
 * The card has three outcomes. With a club id and a profile it shows the roster board; without a
 * club id it invites the user to link a club. If the read failed, a missing club id doesn't prove
 * that there is no club, so that invitation is withheld.
 */
function InternalPool({ workspace }: { workspace: ClubWorkspace }) {
  const profile = useSessionProfile();
  const { clubId, failed } = workspace;
  return (
    <View style={styles.pool}>
      <ClubSectionCard title="Vivier club">
        {clubId && profile && <ClubRosterBoardPanel clubId={clubId} profile={profile} audience="club" />}
        {!clubId && !failed && (
          <ClubEmptyState title="Club non lié" body="Associez un club pour gérer le bassin interne." />
        )}
      </ClubSectionCard>
      <ClubText variant="caption" muted>
        Un mouvement d’effectif demande toujours votre confirmation.
      </ClubText>
    </View>
  );
}

/**
 * Holds no list of players: the text comes from clubRecruitmentAiEmpty, and the rows lead to the
 * assistant or to the other two segments.
 */
function Leads({ onOpen }: { onOpen: (segment: Segment) => void }) {
  const { title, body, primaryCta, primaryHint } = clubRecruitmentAiEmpty();
  function openCopilot() {
    // A falsy result means that the chatbot wasn't opened from here, so the user is told where to
    // find it instead of getting no response to the tap.
    if (!openClubHelpChatbot())
      void showMessage('Copilote Club', 'Ouvrez Copilote dans Outils pour dialoguer avec l’assistant.');
  }
  return (
    <ClubSectionCard title={title}>
      <ClubText muted>{body}</ClubText>
      <ClubActionRow icon="chat" label={primaryCta} hint={primaryHint} onPress={openCopilot} />
      <ClubActionRow
        icon="people"
        label="Voir le vivier interne"
        hint="Effectif et mouvements d’équipes"
        onPress={() => onOpen('internal')}
      />
      <ClubActionRow
        icon="briefcase"
        label="Ouvrir le suivi des recrutements"
        hint="Les candidatures, étape par étape"
        onPress={() => onOpen('external')}
      />
    </ClubSectionCard>
  );
}

const styles = StyleSheet.create({ pool: { gap: clubSpace.md } });
