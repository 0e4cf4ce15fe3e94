/*
 * Shows the selected child's club announcements, headed by any memberships still waiting for an
 * answer and by the club with a button to its equipment market. The list reads everything through
 * one hook, from the child's uid and the club id in the profile. The market opens on top of the
 * page: the outer screen holds the id of the club whose market is open, the list sets it, and
 * going back clears it.
 */
import { useState } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { loadedValue } from '@/core/useLatest';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { AnnouncementCard } from '@/features/clubs/AnnouncementCard';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ChildSwitch } from '@/kits/parent/ChildSwitch';
import { ParentSectionCard } from '@/kits/parent/ParentCards';
import { NoChildSelected, ParentPageFrame } from '@/kits/parent/ParentPageFrame';
import { PARENT_COLUMN } from '@/kits/parent/ParentScroll';
import { useParentShell } from '@/kits/parent/ParentShell';
import { PARENT_PAGES } from '@/kits/parent/parentNav';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import type { LinkedChild } from '@/services/guardians/linkedChildren';
import { useClubNews, type WaitingMembership } from './useClubNews';

/**
 * The import is passed as a function, which leaves it to lazyScreens when the market's module is
 * loaded.
 */
const { EquipmentMarketScreen } = lazyScreens(() => import('@/features/equipment/EquipmentMarketScreen'));

/** A request to join a club, or a club's invitation, while it waits for an answer. */
function WaitingCard({ isInvited, clubName = 'un club', childName }: WaitingMembership & { childName: string }) {
  // A club whose name could not be found arrives as undefined, and the default makes the sentence
  // read "demande à rejoindre un club". The two wordings differ in who must act: the child answers
  // an invitation, the club answers a request.
  return (
    <ParentSectionCard title={isInvited ? 'Invitation d’un club' : 'Demande d’adhésion'}>
      <KorvelText muted>
        {isInvited
          ? `${childName} est invité(e) à rejoindre ${clubName}, et répond depuis son propre compte.`
          : `${childName} demande à rejoindre ${clubName}, qui doit encore répondre.`}
      </KorvelText>
    </ParentSectionCard>
  );
}

interface Props {
  child: LinkedChild;
  onOpenMarket: (clubId: string) => void;
}

function Announcements({ child: { uid, display_name, profile }, onOpenMarket }: Props) {
  // A blank id counts as no club: "  " trims to an empty string and then becomes undefined. The
  // hook then skips the club reads, and the empty text below changes too.
  const clubId = profile.profile.club_id?.trim() || undefined;
  const news = useClubNews(uid, clubId);
  // Until the news has loaded, all three are undefined, so the header shows just the child switch.
  const { waiting, club, announcements } = loadedValue(news) ?? {};
  // Chosen from the profile's club id and not from the loaded club, so the text fits the child's
  // situation even when the club's record is not found.
  const none = clubId
    ? { title: 'Aucune annonce', text: 'Ce que le club publie pour ses membres apparaîtra ici.' }
    : {
        title: 'Pas encore de club',
        text: `Dès que ${display_name} aura rejoint un club, ses annonces apparaîtront ici.`,
      };
  // The waiting cards and the club sit in the header, not in the rows, so they stay visible when
  // there are no announcements.
  return (
    <List
      source={news}
      rows={announcements}
      keyOf={({ id }) => id}
      renderRow={announcement => <AnnouncementCard announcement={announcement} />}
      header={
        <>
          <ChildSwitch />
          {waiting?.map(membership => (
            <WaitingCard key={membership.id} {...membership} childName={display_name} />
          ))}
          {club && (
            <>
              <KorvelText variant="section" accessibilityRole="header">
                {club.name}
              </KorvelText>
              <KorvelButton
                variant="secondary"
                icon="shirt"
                label="Bourse équipements du club"
                onPress={() => onOpenMarket(club.id)}
              />
            </>
          )}
        </>
      }
      loading={<SkeletonList count={3} variant="card" />}
      gap={spacing.lg}
      contentStyle={PARENT_COLUMN}
      empty={
        <ParentSectionCard title={none.title}>
          <KorvelText muted>{none.text}</KorvelText>
        </ParentSectionCard>
      }
    />
  );
}

/** What the child's club tells its members, and which club the child is about to join. */
export function ParentAnnouncementsScreen() {
  const { t } = useTranslation();
  const { selected } = useParentShell();
  const profile = useSessionProfile();
  // The id of the club whose market is open, or undefined while it is closed. It lives above the
  // keyed list because the stack needs it to place the market over the whole page.
  const [marketOf, openMarket] = useState<string>();
  const closeMarket = () => openMarket(undefined);
  // The market needs both a club id and the session's profile; while either is missing, nothing is
  // pushed. The key on the list starts it afresh for each child.
  return (
    <ScreenStack
      onBack={closeMarket}
      pushed={
        marketOf && profile ? (
          <EquipmentMarketScreen clubId={marketOf} profile={profile} onBack={closeMarket} />
        ) : undefined
      }
    >
      <ParentPageFrame identity={PARENT_PAGES.annonces}>
        {selected ? (
          <Announcements key={selected.uid} child={selected} onOpenMarket={openMarket} />
        ) : (
          <NoChildSelected text={t('parent.selectChild')} />
        )}
      </ParentPageFrame>
    </ScreenStack>
  );
}
