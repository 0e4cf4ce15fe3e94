/*
 * Shows whom a club plays in its next friendly, with the date, the town and other facts. readNext
 * fetches the club's matches and lets nextFriendlyOf pick one; opponentOf then names the other
 * side as seen from this club.
 */
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { loadedValue, useLatest } from '@/core/useLatest';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { FRIENDLY_STATUS_LABELS } from '@/features/matches/friendlies/friendlyLabels';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PlayerPanel } from '@/kits/player/components/PlayerPanel';
import { friendlyMatchesService } from '@/services/friendlies/friendlyMatchesService';
import { nextFriendlyOf, opponentOf } from './nextFriendly';

/**
 * Accepting a missing club lets the hook below run on every render, without a request when there
 * is no club. The next match is chosen only among those this call returns.
 */
const readNext = async (clubId?: string): Promise<FriendlyMatch | undefined> =>
  clubId ? nextFriendlyOf(await friendlyMatchesService.listForClub(clubId, 40)) : undefined;

/** Whom the player's club meets next in a friendly. Without such a match it renders nothing. */
export function OpponentScoutingCard({ clubId }: { clubId?: string }) {
  const { t } = useTranslation();
  const { accent } = usePlayerThemeColors();
  const match = loadedValue(useLatest(readNext, clubId));
  // Besides hiding the card, the test on clubId narrows it to a string for opponentOf.
  if (!clubId || !match) return null;
  // Empty facts are filtered out before joining, so a match without a city leaves no doubled
  // separator.
  const facts = [
    formatDate(match.date, 'numeric'),
    match.city,
    match.category,
    match.level,
    FRIENDLY_STATUS_LABELS[match.status],
  ];
  return (
    <PlayerPanel
      title={t('pulse.scouting.title')}
      subtitle={t('pulse.scouting.subtitle')}
      beside={<Icon name="eye" size={22} color={accent} />}
    >
      <KorvelText variant="section">{opponentOf(match, clubId) ?? t('pulse.scouting.unknown')}</KorvelText>
      <KorvelText variant="caption">{facts.filter(Boolean).join(' · ')}</KorvelText>
    </PlayerPanel>
  );
}
