/** The one document through which the operators steer every running copy of the application. */
import type { MainTabKey } from '@/navigation/mainTabs';
import {
  looseFlag,
  optionalText,
  type Stored,
  strictFlag,
  timestampOnly,
  toMap,
  toText,
  trueUnlessFalse,
} from '../records/read';

/**
 * The reader chosen for each flag decides what a missing or malformed value means: trueUnlessFalse
 * keeps the feature open, strictFlag keeps it locked. An empty map thus gives shop: true and
 * club_video: false. The keys of this object are also the source of the flag types below.
 */
const featureFlagsOf = (stored: Stored) => ({
  registration_open: trueUnlessFalse(stored.registration_open),
  community_reels: trueUnlessFalse(stored.community_reels),
  mercato: trueUnlessFalse(stored.mercato),
  stages: trueUnlessFalse(stored.stages),
  supporter: trueUnlessFalse(stored.supporter),
  shop: trueUnlessFalse(stored.shop),
  sante_visio: false, // the health pole is closed for good
  club_video: strictFlag(stored.club_video),
  coach_video: strictFlag(stored.coach_video),
});

export type PlatformFeatureFlags = ReturnType<typeof featureFlagsOf>;
/**
 * A flag added to featureFlagsOf joins this union by itself, and CLOSED_TEXTS then doesn't compile
 * until the flag has its texts.
 */
export type PlatformFeatureFlag = keyof PlatformFeatureFlags;

export interface PlatformConfig {
  maintenance_mode: boolean;
  maintenance_message: string;
  feature_flags: PlatformFeatureFlags;
  updated_at?: Date;
  updated_by_uid?: string;
}

/**
 * Takes whatever is stored, even an empty object, and returns a complete configuration. Only the
 * two fields about the last update can be undefined.
 */
export const mapPlatformConfig = (data: Stored): PlatformConfig => ({
  maintenance_mode: looseFlag(data.maintenance_mode),
  maintenance_message: toText(data.maintenance_message, 'Korvel est momentanément indisponible pour maintenance.'),
  feature_flags: featureFlagsOf(toMap(data.feature_flags)),
  updated_at: timestampOnly(data.updated_at),
  updated_by_uid: optionalText(data.updated_by_uid),
});

/**
 * Mapping an empty document keeps the defaults in step with the reading rules. This one object is
 * shared by the service and the React context, so nobody may change it in place.
 */
export const DEFAULT_PLATFORM_CONFIG = mapPlatformConfig({});

const CLOSED_TEXTS: Record<PlatformFeatureFlag, [title: string, message: string]> = {
  registration_open: [
    'Inscriptions fermées',
    'Les créations de compte sont temporairement fermées. Connectez-vous si vous avez déjà un compte, ou réessayez plus tard.',
  ],
  community_reels: ['Reels indisponibles', 'Les Reels communauté sont temporairement désactivés par l’équipe Korvel.'],
  mercato: ['Mercato indisponible', 'Le Mercato et le recrutement sont temporairement désactivés.'],
  stages: ['Stages indisponibles', 'Les offres de stages sont temporairement désactivées.'],
  supporter: [
    'Pôle Supporter temporairement fermé',
    'Le pôle Supporter est temporairement désactivé. Réessayez bientôt.',
  ],
  shop: ['Boutique indisponible', 'La boutique Korvel est temporairement fermée.'],
  sante_visio: [
    'Pôle Santé indisponible',
    'Le pôle Santé n’est plus proposé sur Korvel. Les comptes concernés restent en lecture fermée.',
  ],
  club_video: [
    'Centre Vidéo verrouillé',
    'Le Centre Vidéo du club n’est pas activé. Vous pouvez demander son ouverture à l’équipe Korvel.',
  ],
  coach_video: [
    'Mes vidéos verrouillé',
    'Le module vidéo des coachs n’est pas activé. Vous pouvez demander son ouverture à l’équipe Korvel.',
  ],
};

export interface PlatformFeatureMeta {
  key: PlatformFeatureFlag;
  disabledTitle: string;
  disabledMessage: string;
}

export function getPlatformFeatureMeta(key: PlatformFeatureFlag): PlatformFeatureMeta {
  const [disabledTitle, disabledMessage] = CLOSED_TEXTS[key];
  return { key, disabledTitle, disabledMessage };
}

/**
 * Only tabs named here can be hidden by a flag; the keys are tabs and the values flags, and the
 * two names can differ, as for reels.
 */
export const TAB_FEATURE_FLAG: Partial<Record<MainTabKey, PlatformFeatureFlag>> = {
  shop: 'shop',
  reels: 'community_reels',
};

export const featureFlagForTab = (tab: MainTabKey): PlatformFeatureFlag | undefined => TAB_FEATURE_FLAG[tab];

export const isPlatformFeatureEnabled = (flags: PlatformFeatureFlags, flag: PlatformFeatureFlag): boolean =>
  flags[flag] === true;

export const filterTabsByFeatureFlags = (tabs: readonly MainTabKey[], flags: PlatformFeatureFlags): MainTabKey[] =>
  tabs.filter(tab => {
    // A tab without a flag always stays. With shop: false and community_reels: true, the tabs shop
    // and reels become just reels; the order is kept.
    const flag = featureFlagForTab(tab);
    return !flag || isPlatformFeatureEnabled(flags, flag);
  });
