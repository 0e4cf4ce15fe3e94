/** The audience inside a product line that a person browses. */
export const APP_SPACE_IDS = ['under_u13', 'boys', 'men', 'girls', 'women'] as const;
export type AppSpace = (typeof APP_SPACE_IDS)[number];

/**
 * Also what normalizeAppSpace falls back on.
 */
export const DEFAULT_APP_SPACE: AppSpace = 'men';
/**
 * Youth cuts across the split by gender: 'boys' is masculine too, and 'girls' feminine.
 */
export const YOUTH_APP_SPACES: readonly AppSpace[] = ['under_u13', 'boys', 'girls'];

export const APP_SPACE_LABELS: Record<AppSpace, string> = {
  under_u13: 'Korvel -13',
  boys: 'Korvel Jeunes',
  men: 'Korvel Masculin',
  girls: 'Jeunes F',
  women: 'Korvel Féminin',
};

export const APP_SPACE_DESCRIPTIONS: Record<AppSpace, string> = {
  under_u13: 'U7 à U13. École de foot, initiation et détections poussins.',
  boys: 'U13 à U19 garçons. Formations et détections dédiées.',
  men: 'Football masculin. Seniors, Régional, National et détections.',
  girls: 'U13 à U19 filles. Formations et détections dédiées.',
  women: 'Football féminin. D1 F, Régional, détections et clubs féminins.',
};

/**
 * Accepts anything, such as a stored value. Only an exact id passes; 'Men', null or a number gives
 * 'men' instead of an error.
 */
export const normalizeAppSpace = (value: unknown): AppSpace =>
  APP_SPACE_IDS.find(id => id === value) ?? DEFAULT_APP_SPACE;

/**
 * 'under_u13' is neither feminine nor masculine, so a false here doesn't imply a true from
 * isMasculineAppSpace. Without a space, these four checks all answer false.
 */
export const isFeminineAppSpace = (space?: AppSpace): boolean => space === 'women' || space === 'girls';
export const isMasculineAppSpace = (space?: AppSpace): boolean => space === 'men' || space === 'boys';
export const isUnderU13AppSpace = (space?: AppSpace): boolean => space === 'under_u13';
export const isYouthAppSpace = (space?: AppSpace): boolean => space !== undefined && YOUTH_APP_SPACES.includes(space);
