/*
 * Brings together a person's standing with clubs and a search through the clubs they could join.
 * The affiliation hook says what a tap on a club would do and runs it, while the search hook
 * supplies the rows; the two load independently. Invitations, the present club and a waiting
 * request stand in the list's header, above the search bar. Requests, accepted invitations and
 * leaving report through the same `onJoined`.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { loadedValue } from '@/core/useLatest';
import { Icon } from '@/design/Icon';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelText } from '@/design/KorvelText';
import { List } from '@/design/list/List';
import { PageFrame } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SearchBar } from '@/design/SearchBar';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ClubCard } from './ClubCard';
import { InvitationCard } from './InvitationCard';
import { useAffiliation } from './useAffiliation';
import { useClubSearch } from './useClubSearch';
import { useLeaving } from './useLeaving';

interface Props {
  profile: User;
  onBack: () => void;
  /** Once a request has been stored, an invitation accepted, or the club left. */
  onJoined: () => void;
}

/** People look for a club and ask to join it, answer a club's invitation, or leave theirs. */
export function JoinClubScreen({ profile, onBack, onJoined }: Props) {
  const { t } = useTranslation();
  const { textMuted } = useThemeColors();
  const { query, setQuery, clubs } = useClubSearch();
  // `affiliation` carries the state of the read, with its error and `reload`; `known` is its value
  // once there is one. Rows and invitations share `isRowBusy`, which is asked with a club id for a
  // row and with a membership id for an invitation.
  const { affiliation, known, actionFor, accept, decline, isRowBusy } = useAffiliation(profile, onJoined);
  // Until the standing has been read, or when the read failed, `known` is undefined. The defaults
  // then leave the banners and invitations out, and the clubs can still be searched.
  const { own, request, invitations = [] } = known ?? {};
  // Leaving has its own hook and isn't part of `actionFor`, because it starts from the banner of
  // the present club and not from a row.
  const { leave } = useLeaving(onJoined);

  // Built here and passed to the list, so it scrolls with the rows. The error is looked up with
  // `in` because the affiliation's state has that key only in some of its forms.
  const header = (
    <View style={styles.header}>
      <KorvelText muted>{t('joinClub.hint')}</KorvelText>
      <ReadFailedBanner error={'error' in affiliation && affiliation.error} onRetry={affiliation.reload} />
      {invitations.map(invitation => (
        <InvitationCard
          key={invitation.id}
          clubName={invitation.clubName}
          busy={isRowBusy(invitation.id)}
          onAccept={() => accept(invitation)}
          onDecline={() => decline(invitation)}
        />
      ))}
      {own && (
        <KorvelErrorBanner
          variant="info"
          message={t('joinClub.active.current', own)}
          actionLabel={t('joinClub.leave.label')}
          onAction={() => leave(profile, own)}
        />
      )}
      {request && (
        <KorvelErrorBanner variant="warning" message={t('joinClub.pending.current', { name: request.clubName })} />
      )}
      <View style={styles.search}>
        <SearchBar embedded placeholder={t('joinClub.search')} value={query} onChangeText={setQuery} />
      </View>
    </View>
  );
  // A row is disabled exactly when `actionFor` returns undefined, and the press asks it again, so
  // that it runs the action valid at that moment. Only the first category is shown: city 'Lyon'
  // with 'U19' and 'Seniors' gives 'Lyon · U19'.
  return (
    <PageFrame title={t('joinClub.title')} onBack={onBack}>
      <List
        source={clubs}
        rows={loadedValue(clubs)}
        keyOf={({ id }) => id}
        header={header}
        empty={
          <KorvelText muted style={styles.empty}>
            {t('joinClub.empty')}
          </KorvelText>
        }
        renderRow={club => (
          <ClubCard
            club={club}
            lines={[[club.city, club.categories[0]].filter(Boolean).join(' · ')]}
            disabled={!actionFor(club)}
            onPress={() => void actionFor(club)?.()}
            trailing={
              isRowBusy(club.id) ? (
                <ActivityIndicator color={textMuted} />
              ) : (
                <Icon name="chevron-forward" size={16} color={textMuted} />
              )
            }
          />
        )}
      />
    </PageFrame>
  );
}

const styles = StyleSheet.create({
  header: { gap: spacing.md },
  search: { flexDirection: 'row' },
  empty: { paddingVertical: spacing.xl, textAlign: 'center' },
});
