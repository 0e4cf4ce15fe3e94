/*
 * Shows the advanced filters for offers in a sheet: a town, a sort order and a switch for offers
 * whose opponent is known. The sheet keeps no values of its own. Each control reports its one
 * changed field to the caller, which passes the new filters back in.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceChip, Choices, optionsOf } from '@/design/Choices';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { ModalSheet } from '@/design/windows/ModalSheet';
import { ActionBtn } from '../page/ActionBtn';
import { FriendlyField, Labelled } from '../page/FriendlyField';
import type { OfferFilters, OfferSort } from './offerFilters';

/**
 * Serves both as the visible heading and as the label that a screen reader gives the sheet.
 */
const TITLE = 'Filtres avancés';
/**
 * The keys are the values kept in the filters, and the order here is the order in which the
 * choices are listed.
 */
const SORTS = optionsOf<OfferSort>({ date: 'Date', city: 'Ville', club: 'Club' });

interface Props {
  visible: boolean;
  /**
   * The controls show these values directly, so a caller that ignores onChange leaves them
   * standing still.
   */
  filters: OfferFilters;
  /** Every change applies at once; the button only closes the sheet. */
  onChange: (changed: Partial<OfferFilters>) => void;
  /**
   * Called by the sheet itself and by the button alike. Neither way undoes a change.
   */
  onClose: () => void;
}

/**
 * The caller must merge what onChange hands over with the other filters, since it is a single
 * field and not the full set. The switch sends the opposite of the value it was rendered with.
 */
export function OfferFilterSheet({ visible, filters, onChange, onClose }: Props) {
  const { background, border, borderStrong } = useThemeColors();
  return (
    <ModalSheet
      variant="sheet"
      visible={visible}
      onClose={onClose}
      accessibilityLabel={TITLE}
      backgroundColor={background}
      borderColor={border}
      handleColor={borderStrong}
    >
      <PageScroll contentContainerStyle={styles.body}>
        <KorvelText variant="title" accessibilityRole="header">
          {TITLE}
        </KorvelText>
        <FriendlyField
          isKept
          label="Ville"
          placeholder="Filtrer par ville…"
          value={filters.city}
          onChangeText={city => onChange({ city })}
        />
        <Labelled label="Tri">
          <Choices name="Tri" options={SORTS} chosen={filters.sort} onChoose={sort => onChange({ sort })} />
        </Labelled>
        <View style={styles.toggle}>
          <ChoiceChip
            role="checkbox"
            label="Adversaire déjà renseigné"
            selected={filters.opponentKnownOnly}
            onPress={() => onChange({ opponentKnownOnly: !filters.opponentKnownOnly })}
          />
        </View>
        <ActionBtn primary label="Appliquer" onPress={onClose} />
      </PageScroll>
    </ModalSheet>
  );
}

/**
 * Without its own alignment the chip's wrapper would stretch across the sheet instead of being as
 * wide as its label.
 */
const styles = StyleSheet.create({
  body: { paddingBottom: spacing.xs },
  toggle: { alignSelf: 'flex-start' },
});
