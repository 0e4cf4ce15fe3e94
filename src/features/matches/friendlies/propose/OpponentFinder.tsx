import { StyleSheet, View } from 'react-native';
import type { Club } from '@/core/records/club';
import { choiceTraits } from '@/design/choiceTraits';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { ActionBtn } from '../page/ActionBtn';
import { FriendlyField } from '../page/FriendlyField';
import { PageCard, pageStyles } from '../page/PageCard';
import type { ClubSearch } from './useClubSearch';

const TITLE = 'Trouver un club adverse';

function ClubRow({ club, isInvited, onPress }: { club: Club; isInvited: boolean; onPress: () => void }) {
  const { brand, border, surfaceMuted, text } = useThemeColors();
  return (
    <PressableSpring
      {...choiceTraits('radio', isInvited, onPress)}
      haptic
      scaleTo={0.98}
      style={[styles.row, { backgroundColor: surfaceMuted, borderColor: isInvited ? brand : border }]}
    >
      <View style={styles.texts}>
        <KorvelText style={[styles.name, { color: text }]}>{club.name}</KorvelText>
        <KorvelText variant="caption">{club.city}</KorvelText>
      </View>
      {isInvited && <Icon name="checkmark-circle" size={20} color={text} />}
    </PressableSpring>
  );
}

interface Props {
  search: ClubSearch;
  invited: Club | undefined;
  onInvite: (club: Club) => void;
  onWithdraw: () => void;
}

export function OpponentFinder({ search, invited, onInvite, onWithdraw }: Props) {
  const { brand, brandSoft, text } = useThemeColors();
  const { results, error } = search;
  const searchClubs = () => void search.searchClubs();
  return (
    <PageCard>
      <KorvelText variant="section" accessibilityRole="header">
        {TITLE}
      </KorvelText>
      <FriendlyField
        label="Nom / ville"
        placeholder="Ex. U15 disponible près de chez vous"
        icon="search"
        returnKeyType="search"
        value={search.text}
        onChangeText={search.setText}
        onSubmitEditing={searchClubs}
      />
      <FriendlyField
        label="Distance max (km)"
        placeholder="30"
        icon="location"
        kind="amount"
        selectTextOnFocus
        value={search.maxDistance}
        onChangeText={search.setMaxDistance}
        {...search.errors.at('maxDistance')}
        onSubmitEditing={searchClubs}
      />
      <ActionBtn label="Rechercher des clubs" busy={search.isSearching} onPress={searchClubs} />
      <ReadFailedBanner error={error} onRetry={searchClubs} />
      {invited && (
        <View style={[styles.row, { backgroundColor: brandSoft, borderColor: brand }]}>
          <KorvelText role="status" style={[styles.texts, styles.name, { color: text }]}>
            {`Invité : ${invited.name}${invited.city && ` (${invited.city})`}`}
          </KorvelText>
          <ActionBtn label="Retirer" onPress={onWithdraw} />
        </View>
      )}
      {results?.length === 0 && !error && (
        <KorvelText variant="caption" role="status">
          Aucun club trouvé. Essayez un autre nom, une autre catégorie ou une distance plus grande.
        </KorvelText>
      )}
      {results && results.length > 0 && (
        <View role="radiogroup" aria-label={TITLE} style={pageStyles.block}>
          {results.map(club => (
            <ClubRow key={club.id} club={club} isInvited={club.id === invited?.id} onPress={() => onInvite(club)} />
          ))}
        </View>
      )}
    </PageCard>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  texts: { flex: 1 },
  name: { fontWeight: '700' },
});
