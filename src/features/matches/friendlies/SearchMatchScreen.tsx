/*
 * Shows the offers of other clubs and lets the user narrow them by level, text, city and the
 * sheet's other filters. `useOfferSearch` holds the level, the filters and the resulting offers,
 * and supplies the action of each card. The search bar and the sheet change the same filters, so
 * what is set in one still counts while the other is used. The screen adds the club behind each
 * offer and whether the sheet is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReferredClubs } from '@/core/clubs/useReferredClubs';
import { Choices, namedAsTheyAre } from '@/design/Choices';
import { List } from '@/design/list/List';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { SearchBar } from '@/design/SearchBar';
import { spacing } from '@/design/tokens';
import { entranceTurn } from '@/kits/match/listEntrance';
import { MatchPage } from '@/kits/match/MatchPage';
import { InteractiveListItem } from '@/motion/InteractiveListItem';
import { ActionBtn } from './page/ActionBtn';
import { EmptyNotice, pageStyles } from './page/PageCard';
import { OfferCard } from './search/OfferCard';
import { OfferFilterSheet } from './search/OfferFilterSheet';
import { FRIENDLY_SEARCH_LEVELS } from './search/offerFilters';
import { PitchPanel } from './search/PitchPanel';
import { useOfferSearch } from './search/useOfferSearch';

/**
 * Built once outside the component, so the options stay the same array from one render to the
 * next.
 */
const LEVELS = namedAsTheyAre(FRIENDLY_SEARCH_LEVELS);

interface Props {
  onBack: () => void;
  /** After each match that is taken; the search stays open. */
  onAccepted: () => void;
}

/** The friendly matches that clubs offer to everyone. */
export function SearchMatchScreen({ onBack, onAccepted }: Props) {
  const { level, setLevel, filters, changeFilters, board, offers, slots, actionOf } = useOfferSearch(onAccepted);
  // An organizer without a club offers under their own uid, so an id may have no club. `clubs.get`
  // then gives undefined, and the card has to do with the offer alone.
  const clubs = useReferredClubs(offers.map(({ requester_club_id }) => requester_club_id));
  // Just the visibility lives here. The filters belong to the hook, so closing the sheet doesn't
  // reset them.
  const [isSheetOpen, setSheetOpen] = useState(false);
  // The filter button is filled while a filter in the closed sheet is active.
  const isFiltered = filters.city.trim() !== '' || filters.opponentKnownOnly;
  return (
    <MatchPage
      title="Rechercher un match"
      onBack={onBack}
      action={<ActionBtn label="Filtres" primary={isFiltered} onPress={() => setSheetOpen(true)} />}
    >
      <View style={[PAGE_COLUMN, styles.search]}>
        <SearchBar
          embedded
          placeholder="Ville, club, niveau…"
          value={filters.search}
          onChangeText={search => changeFilters({ search })}
        />
      </View>
      <List
        source={board}
        rows={offers}
        keyOf={({ id }) => id}
        header={
          <View style={pageStyles.block}>
            <PitchPanel slots={slots} />
            <Choices name="Niveau" delayStep={35} options={LEVELS} chosen={level} onChoose={setLevel} />
          </View>
        }
        empty={<EmptyNotice text="Aucun match ouvert pour ces critères." />}
        renderRow={(offer, index) => (
          <InteractiveListItem index={entranceTurn(index)}>
            <OfferCard offer={offer} club={clubs.get(offer.requester_club_id)} action={actionOf(offer)} />
          </InteractiveListItem>
        )}
      />
      <OfferFilterSheet
        visible={isSheetOpen}
        filters={filters}
        onChange={changeFilters}
        onClose={() => setSheetOpen(false)}
      />
    </MatchPage>
  );
}

const styles = StyleSheet.create({ search: { flexDirection: 'row', paddingBottom: spacing.md } });
