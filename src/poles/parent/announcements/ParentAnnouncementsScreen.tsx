import { clubsService } from '@/core/clubs/clubsService';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useReloadOnReturn } from '@/core/useReloadOnReturn';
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
import { clubAnnouncementsService } from '@/services/clubs/clubAnnouncementsService';
import type { LinkedChild } from '@/services/guardians/linkedChildren';

async function readNews(childUid: string, clubId?: string) {
  if (!clubId) return { announcements: [] };
  const [club, announcements] = await Promise.all([
    clubsService.getById(clubId),
    clubAnnouncementsService.listForChild(childUid, clubId),
  ]);
  return { club, announcements };
}

function Announcements({ child: { uid, display_name, profile } }: { child: LinkedChild }) {
  const clubId = profile.profile.club_id?.trim() || undefined;
  const news = useLatest(readNews, uid, clubId);
  useReloadOnReturn(news);
  const { club, announcements } = loadedValue(news) ?? {};
  const none = clubId
    ? { title: 'Aucune annonce', text: 'Ce que le club publie pour ses membres apparaîtra ici.' }
    : {
        title: 'Pas encore de club',
        text: `Dès que ${display_name} aura rejoint un club, ses annonces apparaîtront ici.`,
      };
  return (
    <List
      source={news}
      rows={announcements}
      keyOf={({ id }) => id}
      renderRow={announcement => <AnnouncementCard announcement={announcement} />}
      header={
        <>
          <ChildSwitch />
          {club && (
            <KorvelText variant="section" accessibilityRole="header">
              {club.name}
            </KorvelText>
          )}
        </>
      }
      loading={<SkeletonList count={3} variant="card" />}
      gap={spacing.lg}
      refreshInCorner
      contentStyle={PARENT_COLUMN}
      empty={
        <ParentSectionCard title={none.title}>
          <KorvelText muted>{none.text}</KorvelText>
        </ParentSectionCard>
      }
    />
  );
}

/** What the child's club tells its members. */
export function ParentAnnouncementsScreen() {
  const { t } = useTranslation();
  const { selected } = useParentShell();
  return (
    <ParentPageFrame identity={PARENT_PAGES.annonces}>
      {selected ? (
        <Announcements key={selected.uid} child={selected} />
      ) : (
        <NoChildSelected text={t('parent.selectChild')} />
      )}
    </ParentPageFrame>
  );
}
