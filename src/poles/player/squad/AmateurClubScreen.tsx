/*
 * Shows an amateur player's club tab: the standing with the club, its announcements, the way to
 * the squad, and the Mercato. `useOwnClub` reads the membership, club and announcements as one
 * value, which passes down through `Blocks` to `Status`. Commands travel the other way: `onOpen`
 * picks a page to push over the tab, and `onChanged` reads the club again after an answer to an
 * invitation or a departure. The pushed pages share one state, so at most one is open at a time.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { isInvitation } from '@/core/clubs/affiliation';
import type { User } from '@/core/records/user';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { loadError, loadedValue } from '@/core/useLatest';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useInvitationAnswers } from '@/features/clubs/useInvitationAnswers';
import { useLeaving } from '@/features/clubs/useLeaving';
import { MercatoOver } from '@/features/mercato/MercatoOver';
import { JoueurActionRow } from '@/kits/player/components/JoueurActionRow';
import { JoueurEmptyState } from '@/kits/player/components/JoueurEmptyState';
import { JoueurSectionCard } from '@/kits/player/components/JoueurSectionCard';
import { usePlayerAgeGroup } from '@/kits/player/identity/usePlayerAgeGroup';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { useTabCommands } from '@/navigation/tabNavigation';
import { CLUB_COPY, statusText } from './clubCopy';
import { type OwnClub, useOwnClub } from './useOwnClub';

/**
 * The pushed pages are imported lazily, so the tab can show without waiting for their code.
 */
const { JoinClubScreen } = lazyScreens(() => import('@/features/clubs/JoinClubScreen'));
const { ClubAnnouncementsScreen } = lazyScreens(() => import('@/features/clubs/ClubAnnouncementsScreen'));
const { SquadRosterScreen } = lazyScreens(() => import('./SquadRosterScreen'));

type SubScreen = 'join' | 'announcements' | 'roster';

/** Where an amateur player stands with a club, and what the club says. */
export function AmateurClubScreen() {
  const profile = useSessionProfile();
  return profile ? (
    <MercatoOver>
      <OwnClubTab profile={profile} />
    </MercatoOver>
  ) : null;
}

/**
 * Kept apart from `AmateurClubScreen` because its hooks need a profile, and hooks can't be called
 * after an early return that only sometimes happens.
 */
function OwnClubTab({ profile }: { profile: User }) {
  const copy = CLUB_COPY[usePlayerAgeGroup(profile)];
  const { accent } = useJoueurTheme();
  const { openMercato } = useTabCommands();
  const own = useOwnClub(profile);
  // Undefined until a read has given a value, hence the optional chaining below. The blocks of the
  // club wait for it.
  const known = loadedValue(own);
  const [subScreen, open] = useState<SubScreen>();
  const close = () => open(undefined);
  const clubId = known?.club?.id;

  // The three elements are made at each render, but that mounts nothing: only the one handed to
  // `ScreenStack` becomes a live screen.
  const pushed = {
    join: (
      <JoinClubScreen
        key="join"
        profile={profile}
        onBack={close}
        onJoined={() => {
          // The page closes at once and the tab reads the club again behind it; nobody waits for
          // that read.
          close();
          void own.reload();
        }}
      />
    ),
    announcements: <ClubAnnouncementsScreen key="announcements" profile={inClub(profile, clubId)} onBack={close} />,
    roster: <SquadRosterScreen key="roster" clubId={clubId} onBack={close} />,
  };
  // The `||` in the title makes an empty club name fall back on the copy, as a missing one does.
  // The Mercato card doesn't depend on `known`, so it also shows during the first read and after a
  // failed one.
  return (
    <ScreenStack pushed={subScreen && pushed[subScreen]} onBack={close}>
      <TabScreenShell flat caption={copy.caption} title={known?.club?.name || copy.title} subtitle={copy.subtitle}>
        <PageScroll contentContainerStyle={styles.page}>
          {own.status === 'loading' && <ActivityIndicator color={accent} style={styles.loading} />}
          <ReadFailedBanner error={loadError(own)} onRetry={own.reload} />
          {known && <Blocks profile={profile} own={known} copy={copy} onOpen={open} onChanged={own.reload} />}
          <JoueurSectionCard kicker="Mercato" title="Annonces des clubs" body="Postulez et suivez vos réponses">
            <JoueurActionRow primary="Ouvrir le Mercato" onPrimary={() => openMercato('home')} />
          </JoueurSectionCard>
        </PageScroll>
      </TabScreenShell>
    </ScreenStack>
  );
}

/** The screen of announcements shows those of the profile's club; this is the club that the tab shows. */
const inClub = (user: User, club_id = user.profile.club_id): User => ({
  ...user,
  profile: { ...user.profile, club_id },
});

interface StatusProps {
  profile: User;
  own: OwnClub;
  /**
   * The adult entry gives the type for every age group's copy, so the other entries must fit its
   * shape.
   */
  copy: (typeof CLUB_COPY)['adult'];
  onOpen: (subScreen: SubScreen) => void;
  /**
   * Any return value is accepted, so that `own.reload` can be passed as it is.
   */
  onChanged: () => unknown;
}

/** Where the player stands with the club, and the way out of it, or in. */
function Status({ profile, own: { membership, club }, copy, onOpen, onChanged }: StatusProps) {
  const { accept, decline } = useInvitationAnswers(profile.uid, onChanged);
  const { leave } = useLeaving(onChanged);
  const openJoin = () => onOpen('join');
  // Joining is the default, and the cases below add to it or replace it. An invited player gets
  // "Accepter" and "Refuser" with the join row under them; an active member whose club is known
  // gets "Changer de club" and "Quitter le club"; with no membership, or in any other state, the
  // join row stands alone.
  let action = <JoueurActionRow primary={copy.join} onPrimary={openJoin} />;
  if (membership && isInvitation(membership)) {
    // The club may be absent even though the membership exists; its name is then passed as an
    // empty string, while the id comes from the membership.
    const invitation = { id: membership.id, clubId: membership.club_id, clubName: club?.name ?? '' };
    // The right side is evaluated before the assignment, so `{action}` inside it is still the join
    // row.
    action = (
      <>
        <JoueurActionRow
          primary="Accepter"
          onPrimary={() => accept(invitation)}
          secondary="Refuser"
          onSecondary={() => decline(invitation)}
        />
        {action}
      </>
    );
  } else if (membership?.status === 'active' && club)
    action = (
      <JoueurActionRow
        primary="Changer de club"
        onPrimary={openJoin}
        secondary="Quitter le club"
        onSecondary={() => leave(profile, club)}
      />
    );
  return (
    <JoueurSectionCard kicker={copy.statusKicker} title={statusText(membership)} body={club?.city}>
      {action}
    </JoueurSectionCard>
  );
}

function Blocks(props: StatusProps) {
  const { copy, onOpen } = props;
  const { club, isMember, announcements } = props.own;
  // A tap on any announcement opens the whole list, not that announcement. When there are none,
  // the button to the list is offered only to a member whose club is known.
  const openAnnouncements = () => onOpen('announcements');
  return (
    <>
      <Status {...props} />
      {announcements.length === 0 ? (
        <JoueurEmptyState
          title={copy.announcements}
          body="Aucune annonce pour le moment."
          cta="Ouvrir le fil"
          onPress={club && isMember ? openAnnouncements : undefined}
        />
      ) : (
        <JoueurSectionCard kicker="Club" title={copy.announcements}>
          <View>
            {announcements.map(({ id, title, body }, index) => (
              <PressableSpring
                key={id}
                accessibilityRole="button"
                onPress={openAnnouncements}
                style={[styles.announcement, index > 0 && styles.ruled]}
              >
                <KorvelText style={styles.title}>{title}</KorvelText>
                <KorvelText variant="caption" numberOfLines={2}>
                  {body}
                </KorvelText>
              </PressableSpring>
            ))}
          </View>
          <JoueurActionRow primary="Toutes les annonces" onPrimary={openAnnouncements} />
        </JoueurSectionCard>
      )}
      <JoueurSectionCard kicker="Groupe" title={copy.squad} body={copy.squadText}>
        <JoueurActionRow primary="Voir l’effectif" onPrimary={() => onOpen('roster')} />
      </JoueurSectionCard>
    </>
  );
}

/**
 * `ruled` is applied from the second announcement on, so the hairlines fall between rows and none
 * sits above the first.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.lg },
  loading: { paddingVertical: spacing.xxl },
  announcement: { paddingVertical: spacing.md },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: JOUEUR_SITE.border },
  title: { fontWeight: '700', color: JOUEUR_SITE.foreground },
});
