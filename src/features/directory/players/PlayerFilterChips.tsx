/*
 * Draws the strip of filter chips above a player list. It holds no state: the current choice comes
 * in as a prop, and each press sends out a partial change with just the field that moved, for the
 * owner to merge. Chips with several options step to the next one and wrap round, while yes-or-no
 * chips flip. Some chips appear for staff only, and the city and radius chips depend on what the
 * viewer's own record offers.
 */
import type { User } from '@/core/records/user';
import { ChipStrip } from '@/design/Chip';
import { FilterChip } from '../FilterChip';
import {
  cycleFilter,
  nextPlayerBadgeFilter,
  nextPlayerGenderFilter,
  PLAYER_LEVELS_FILTER,
  PLAYER_POSITIONS_FILTER,
  playerBadgeFilterLabel,
  playerGenderFilterLabel,
} from './playerFilters';
import { GOOD_OPPORTUNITY, type PlayerChoice, RADIUS_KM } from './usePlayerSearch';

/**
 * The order is the order in which presses step through the options. `as const` keeps the literal
 * types, so the labels below can be indexed by an availability.
 */
const AVAILABILITIES = ['all', 'available', 'negotiating', 'unavailable'] as const;
const AVAILABILITY_LABELS = {
  all: 'Tous',
  available: 'Libre',
  negotiating: 'Négociation',
  unavailable: 'Sous contrat',
};

/**
 * `onChange` gets only the changed fields, so the owner must merge them into its choice and not
 * replace it.
 */
interface Props {
  viewer?: User;
  isStaff: boolean;
  choice: PlayerChoice;
  onChange: (changed: Partial<PlayerChoice>) => void;
  /** Left out while nothing is filtered. */
  onReset?: () => void;
}

/** One chip for each filter; staff have more of them. */
export function PlayerFilterChips({ viewer, isStaff, choice, onChange, onReset }: Props) {
  const { position, level, gender, playerBadge, availability } = choice;
  // Trimmed so that a city of spaces counts as none. When a city is set, a press clears it;
  // otherwise it fills in the viewer's city. With neither, the chip is left out.
  const city = choice.city.trim();
  // The first entry of the list is the one that filters nothing, so anything else makes the chip
  // active and shows its value.
  const isPosition = position !== PLAYER_POSITIONS_FILTER[0];
  const isLevel = level !== PLAYER_LEVELS_FILTER[0];
  // Wraps with the remainder: from "unavailable" at index 3, (3 + 1) % 4 is 0, which is "all"
  // again. A value not in the list has index -1 and so also leads to "all".
  const nextAvailability = AVAILABILITIES[(AVAILABILITIES.indexOf(availability) + 1) % AVAILABILITIES.length];
  return (
    <ChipStrip>
      <FilterChip
        label="Poste"
        value={isPosition ? position : undefined}
        active={isPosition}
        onPress={() => onChange({ position: cycleFilter(PLAYER_POSITIONS_FILTER, position) })}
      />
      <FilterChip
        label="Niveau"
        value={isLevel ? level : undefined}
        active={isLevel}
        onPress={() => onChange({ level: cycleFilter(PLAYER_LEVELS_FILTER, level) })}
      />
      {isStaff && (
        <>
          <FilterChip
            label="Genre"
            value={gender === 'all' ? undefined : playerGenderFilterLabel(gender)}
            active={gender !== 'all'}
            onPress={() => onChange({ gender: nextPlayerGenderFilter(gender) })}
          />
          <FilterChip
            label="Badge"
            value={playerBadge === 'all' ? undefined : playerBadgeFilterLabel(playerBadge)}
            active={playerBadge !== 'all'}
            onPress={() => onChange({ playerBadge: nextPlayerBadgeFilter(playerBadge) })}
          />
        </>
      )}
      {(city || viewer?.city) && (
        <FilterChip
          label="Ville"
          value={city}
          active={city !== ''}
          onPress={() => onChange({ city: city ? '' : viewer?.city })}
        />
      )}
      {viewer?.location && (
        <FilterChip
          label={`Rayon ${RADIUS_KM} km`}
          value={choice.isNearby ? 'Autour de moi' : undefined}
          active={choice.isNearby}
          onPress={() => onChange({ isNearby: !choice.isNearby })}
        />
      )}
      {isStaff && (
        <>
          <FilterChip
            label="Dispo"
            value={availability === 'all' ? undefined : AVAILABILITY_LABELS[availability]}
            active={availability !== 'all'}
            onPress={() => onChange({ availability: nextAvailability })}
          />
          <FilterChip
            label="Vérifié"
            value={choice.verifiedOnly ? 'Oui' : undefined}
            active={choice.verifiedOnly}
            onPress={() => onChange({ verifiedOnly: !choice.verifiedOnly })}
          />
          <FilterChip
            label={`Opp. ≥${GOOD_OPPORTUNITY}%`}
            value={choice.goodOpportunityOnly ? 'Oui' : undefined}
            active={choice.goodOpportunityOnly}
            onPress={() => onChange({ goodOpportunityOnly: !choice.goodOpportunityOnly })}
          />
        </>
      )}
      {onReset && <FilterChip label="Réinitialiser" active={false} onPress={onReset} />}
    </ChipStrip>
  );
}
