/*
 * Lays out a club's gear exchange as a list of listings with filters and a form for a new one. One
 * call of useEquipmentMarket holds the listings, the filter and the typed form, and its result is
 * handed to the cards, the filters and the form, so they read and change the same state. The
 * window's width decides whether the form stands in a second column or in a sheet opened from the
 * list's header. As the form's state lives above both places, a half-typed listing survives a
 * change of width.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EQUIPMENT_CATEGORIES, EQUIPMENT_CONDITIONS, type EquipmentListing } from '@/core/records/equipmentListing';
import { FieldScroll } from '@/design/page/PageScroll';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubCancelButton } from '@/kits/club/components/ClubCancelButton';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubChoiceChips } from '@/kits/club/components/ClubChoiceChips';
import { ClubList } from '@/kits/club/components/ClubList';
import { ClubModalSurface } from '@/kits/club/components/ClubModalSurface';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubChrome, clubSpace } from '@/kits/club/look/clubDesignSystem';
import { EquipmentCard } from './EquipmentCard';
import { EquipmentForm } from './EquipmentForm';
import { MARKETPLACE_PAYMENT_NOTICE } from './equipmentRules';
import { type EquipmentMarket, type MarketProps, useEquipmentMarket } from './useEquipmentMarket';

const NEW_LISTING = 'Nouvelle annonce';
/**
 * Stands for "no filter" in the chips, where each option needs an id, while the filter itself says
 * it with undefined. Filters translates in both directions, so this id doesn't reach
 * filterEquipmentListings, which would compare it as if it were a category.
 */
const ANY = 'any';
const CATEGORIES = [{ id: ANY, label: 'Toutes' }, ...EQUIPMENT_CATEGORIES] as const;
const CONDITIONS = [{ id: ANY, label: 'Tous' }, ...EQUIPMENT_CONDITIONS] as const;

/**
 * Kept outside the component, so the list gets the same function on each render.
 */
const idOf = ({ id }: EquipmentListing) => id;

/** The members' exchange of gear. The form for a new listing is beside the others in a wide window, else in a sheet. */
export function ClubEquipmentMarketPanel({ header, ...props }: MarketProps & { header: ReactNode }) {
  const market = useEquipmentMarket(props);
  // The hook renders again when the window is resized or turned, so the layout switches at once. A
  // width equal to the breakpoint counts as wide.
  const isWide = useWindowDimensions().width >= clubChrome.wideBreakpoint;
  // Matters only for the sheet. It isn't reset when the window widens, so a sheet left open shows
  // again once the window is narrow.
  const [isWriting, setWriting] = useState(false);
  const close = () => setWriting(false);
  // For leaving the sheet without publishing: the next opening starts with empty texts. After a
  // publication plain close is enough, because publish has already cleared them.
  function giveUp(): void {
    market.clearTexts();
    close();
  }
  return (
    <View style={styles.columns}>
      <View style={styles.list}>
        <ClubList
          refreshInCorner={isWide}
          source={market.source}
          rows={market.shown}
          keyOf={idOf}
          renderRow={listing => <EquipmentCard listing={listing} market={market} />}
          empty={<ClubText muted>Aucune annonce pour ces filtres.</ClubText>}
          header={
            <View style={styles.header}>
              {header}
              <ClubText variant="h3" accessibilityRole="header">
                Marketplace Équipements
              </ClubText>
              <ClubText variant="caption" muted>
                Membres du club uniquement. Signalement & modération inclus.
              </ClubText>
              {!isWide && <ClubButton icon="add" label={NEW_LISTING} onPress={() => setWriting(true)} />}
              <Filters {...market} />
              <ClubText variant="caption" muted>
                {MARKETPLACE_PAYMENT_NOTICE}
              </ClubText>
            </View>
          }
        />
      </View>
      {isWide ? (
        <View style={styles.form}>
          <ClubChapterScroll>
            <ClubSectionCard title={NEW_LISTING}>
              <EquipmentForm {...market} />
            </ClubSectionCard>
          </ClubChapterScroll>
        </View>
      ) : (
        <ClubModalSurface title={NEW_LISTING} visible={isWriting} onClose={giveUp}>
          <FieldScroll style={styles.sheet}>
            <EquipmentForm {...market} onPublished={close} />
            <ClubCancelButton disabled={market.isPublishing} onClose={giveUp} />
          </FieldScroll>
        </ClubModalSurface>
      )}
    </View>
  );
}

/**
 * Each choice writes a whole new filter from the old one, so the two rows of chips don't undo each
 * other. With { condition: 'good' }, choosing 'sac' gives both fields; choosing "Toutes"
 * afterwards sets category back to undefined and leaves the condition.
 */
function Filters({ filter, setFilter }: Pick<EquipmentMarket, 'filter' | 'setFilter'>) {
  // Folding hides only the chips. The filter is kept in the market hook and goes on applying to
  // the list.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <ClubButton
        variant="outline"
        icon="tune"
        label={isOpen ? 'Masquer les filtres' : 'Filtrer les annonces'}
        onPress={() => setOpen(!isOpen)}
        style={styles.toggle}
      />
      {isOpen && (
        <>
          <ClubChoiceChips
            label="Catégorie"
            options={CATEGORIES}
            value={filter.category ?? ANY}
            onChange={id => setFilter({ ...filter, category: id === ANY ? undefined : id })}
          />
          <ClubChoiceChips
            label="État"
            options={CONDITIONS}
            value={filter.condition ?? ANY}
            onChange={id => setFilter({ ...filter, condition: id === ANY ? undefined : id })}
          />
        </>
      )}
    </>
  );
}

/**
 * In a wide window the list and the form share the row 3 to 2, so 1000 points give 600 and 400.
 * With minWidth 0 a column may become narrower than its content. The sheet's scroll area doesn't
 * grow past its content but shrinks when there is too little height.
 */
const styles = StyleSheet.create({
  header: { gap: clubSpace.md },
  columns: {
    flex: 1,
    flexDirection: 'row',
    alignSelf: 'center',
    width: '100%',
    maxWidth: clubChrome.contentMaxWidth,
  },
  list: { flex: 3, minWidth: 0 },
  form: { flex: 2, minWidth: 0 },
  sheet: { flexGrow: 0, flexShrink: 1 },
  toggle: { alignSelf: 'flex-start', minHeight: 44 },
});
