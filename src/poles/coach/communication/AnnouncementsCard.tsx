/*
 * Shows the titles of the club's announcements on a card, with a button that leads to them. The
 * caller owns the read and passes it in as a Latest; the card only unpacks its error and value,
 * and hands the retry back to that same read.
 */
import type { ClubAnnouncement } from '@/core/records/clubAnnouncement';
import { type Latest, loadError, loadedValue } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';

/**
 * The list is drawn whole and in the order given, so any limit or sorting is up to the caller.
 */
interface Props {
  announcements: Latest<ClubAnnouncement[]>;
  onOpen: () => void;
}

/** The titles of the club's latest announcements. */
export function AnnouncementsCard({ announcements, onOpen }: Props) {
  const { t } = useTranslation();
  // The empty text needs a loaded list of length zero. Before a first value, loadedValue gives
  // undefined, so neither that text nor any title appears, and a failed read isn't mistaken for a
  // club with no news.
  return (
    <CoachSectionCard kicker="Club" title={t('coach.portal.communication.announcements')}>
      <ReadFailedBanner error={loadError(announcements)} onRetry={announcements.reload} />
      {loadedValue(announcements)?.length === 0 && (
        <CoachText muted>{t('coach.portal.communication.announcementsEmpty')}</CoachText>
      )}
      {loadedValue(announcements)?.map(({ id, title }) => (
        <CoachText key={id} muted>
          {title}
        </CoachText>
      ))}
      <CoachButton secondary label={t('coach.portal.communication.openAnnouncements')} onPress={onOpen} />
    </CoachSectionCard>
  );
}
