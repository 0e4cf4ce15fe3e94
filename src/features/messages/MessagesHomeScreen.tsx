/*
 * Lays out the messages tab around an inbox and a network page that the caller supplies. The
 * variant and the sign-in state choose between a coach's pane, a guest's panel and a pager with
 * two chapters. Just the current chapter and whether the network was visited are kept here;
 * conversations and counts come from above.
 */
import { type ReactNode, useState } from 'react';
import { getMessagesChapters } from '@/design/chapters/chapters';
import { useJoueurSession } from '@/design/joueurSession';
import { KorvelTabPager } from '@/design/KorvelTabPager';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { useTabCommands } from '@/navigation/tabNavigation';
import type { MessagesVariant } from './messagesLook';
import { playerTitles, standardTitles } from './messagesTitles';

interface Props {
  variant: MessagesVariant;
  /** In place of the tab's own. */
  header?: ReactNode;
  /** Nobody is signed in. */
  isGuest: boolean;
  unreadCount: number;
  inbox: ReactNode;
  network: ReactNode;
}

/** The messages tab: conversations, and people to get in touch with. A coach's shell has only the conversations. */
export function MessagesHomeScreen({ variant, header, isGuest, unreadCount, inbox, network }: Props) {
  const { t } = useTranslation();
  const session = useJoueurSession();
  const [chapter, setChapter] = useState('inbox');
  /** Its lists cost a few hundred reads, so they wait for a first visit. */
  const [hasSeenNetwork, setSeenNetwork] = useState(false);

  // Tested before the guest, because a coach's shell keeps its pane even when nobody is signed in
  // and puts the guest panel inside it.
  if (variant === 'coach')
    return (
      <CoachPane title={getCoachPageIdentity('messages').title}>{isGuest ? <GuestPanel isCoach /> : inbox}</CoachPane>
    );
  if (isGuest)
    return (
      <TabScreenShell
        flat
        caption={t('messages.caption')}
        title={t('messages.title')}
        subtitle={t('messages.subtitle.guest')}
      >
        <GuestPanel />
      </TabScreenShell>
    );

  // The player titles need the age group, so a player look without a session falls back to the
  // standard ones.
  const titles =
    variant === 'joueur' && session ? playerTitles(session.ageGroup, unreadCount) : standardTitles(t, unreadCount);
  // A header of `false` also differs from undefined: it hides the shell's header and draws nothing
  // in its place.
  return (
    <TabScreenShell flat hideHeader={header !== undefined} {...titles}>
      {header}
      <KorvelTabPager
        compact
        chapters={getMessagesChapters(t)}
        pages={[
          { id: 'inbox', render: () => inbox },
          { id: 'network', render: () => hasSeenNetwork && network },
        ]}
        activeChapter={chapter}
        onChapterChange={id => {
          setChapter(id);
          // Never set back to false, so returning to the inbox doesn't take the network page away
          // again. Until the first visit its page renders `false`, and the `network` element isn't
          // mounted.
          if (id === 'network') setSeenNetwork(true);
        }}
        badges={{ inbox: unreadCount }}
      />
    </TabScreenShell>
  );
}

/**
 * Invites a guest to sign in. The coach's block takes a single button, so signing up is offered in
 * the other look alone.
 */
function GuestPanel({ isCoach }: { isCoach?: boolean }) {
  const { t } = useTranslation();
  const { openAuth } = useTabCommands();
  const title = t('common.guest.loginTitle');
  const body = t('messages.guest.loginSubtitle');
  const login = { label: t('common.guest.login'), onPress: () => openAuth('login') };
  if (isCoach)
    return (
      <CoachChapterScroll>
        <CoachEmptyState title={title} body={body} cta={login.label} onPress={login.onPress} />
      </CoachChapterScroll>
    );
  return (
    <ListEmptyPanel
      icon="chat"
      title={title}
      subtitle={body}
      primaryCta={login}
      secondaryCta={{ label: t('common.guest.signup'), onPress: () => openAuth('signup') }}
    />
  );
}
