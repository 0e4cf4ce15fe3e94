import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EQUIPMENT_CATEGORIES, EQUIPMENT_CONDITIONS, type EquipmentListing } from '@/core/records/equipmentListing';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubChoiceChips } from '@/kits/club/components/ClubChoiceChips';
import { ClubList } from '@/kits/club/components/ClubList';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubChrome, clubSpace } from '@/kits/club/look/clubDesignSystem';
import { EquipmentCard } from './EquipmentCard';
import { EquipmentForm } from './EquipmentForm';
import { MARKETPLACE_PAYMENT_NOTICE } from './equipmentRules';
import { type EquipmentMarket, type MarketProps, useEquipmentMarket } from './useEquipmentMarket';

const ANY = 'any';
const CATEGORIES = [{ id: ANY, label: 'Toutes' }, ...EQUIPMENT_CATEGORIES] as const;
const CONDITIONS = [{ id: ANY, label: 'Tous' }, ...EQUIPMENT_CONDITIONS] as const;

const idOf = ({ id }: EquipmentListing) => id;

/** The members' exchange of gear. A wide window has the form beside the listings. */
export function ClubEquipmentMarketPanel({ header, ...props }: MarketProps & { header: ReactNode }) {
  const market = useEquipmentMarket(props);
  const isWide = useWindowDimensions().width >= clubChrome.wideBreakpoint;
  const intro = (
    <>
      {header}
      <ClubText variant="h3" accessibilityRole="header">
        Marketplace Équipements
      </ClubText>
      <ClubText variant="caption" muted>
        Membres du club uniquement. Signalement & modération inclus.
      </ClubText>
      <EquipmentForm {...market} />
    </>
  );
  const listings = (
    <ClubList
      refreshInCorner={isWide}
      source={market.source}
      rows={market.shown}
      keyOf={idOf}
      renderRow={listing => <EquipmentCard listing={listing} market={market} />}
      empty={<ClubText muted>Aucune annonce pour ces filtres.</ClubText>}
      header={
        <View style={styles.header}>
          {!isWide && intro}
          <Filters {...market} />
          <ClubText variant="caption" muted>
            {MARKETPLACE_PAYMENT_NOTICE}
          </ClubText>
        </View>
      }
    />
  );
  if (!isWide) return listings;
  return (
    <View style={styles.columns}>
      <View style={styles.form}>
        <ClubChapterScroll>{intro}</ClubChapterScroll>
      </View>
      <View style={styles.list}>{listings}</View>
    </View>
  );
}

function Filters({ filter, setFilter }: Pick<EquipmentMarket, 'filter' | 'setFilter'>) {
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

const styles = StyleSheet.create({
  header: { gap: clubSpace.md },
  columns: { flex: 1, flexDirection: 'row' },
  form: { flex: 2, minWidth: 0 },
  list: { flex: 3, minWidth: 0 },
  toggle: { alignSelf: 'flex-start', minHeight: 44 },
});
