/** The colours of the collectible rating card, and of the dark panels that frame it. */

export type RatingCardTier = 'bronze' | 'silver' | 'gold' | 'elite' | 'legend';

/** From light to dark. */
type Shades = readonly [string, string, string];

/**
 * In every tier inkMuted is the ink at 0.72 or 0.75 opacity: bronze's #FFF4E6 is 255,244,230. A
 * new ink needs the same numbers there.
 */
export interface RatingCardTierColors {
  /**
   * Except in silver, the first shade is also the rim's colour, made translucent: #E8C4A0 is
   * 232,196,160.
   */
  frame: Shades;
  /**
   * Starts darker than the frame does in each tier, which sets off the near-white ink.
   */
  face: Shades;
  /** The name and the statistics. */
  ink: string;
  /** Dividers, and the line under the name. */
  inkMuted: string;
  /**
   * Translucent, from 0.45 to 0.58 opaque, so what lies under it shows through.
   */
  plate: string;
  /** The border of the preview sheet. */
  rim: string;
}

/**
 * The Record type turns a tier without colours into a compile error.
 */
export const RATING_CARD_TIER_THEME: Readonly<Record<RatingCardTier, RatingCardTierColors>> = {
  bronze: {
    frame: ['#E8C4A0', '#A67C52', '#5C3820'],
    face: ['#8B5A2B', '#6B4423', '#3D2814'],
    ink: '#FFF4E6',
    inkMuted: 'rgba(255,244,230,0.72)',
    plate: 'rgba(28,16,8,0.55)',
    rim: 'rgba(232,196,160,0.45)',
  },
  silver: {
    frame: ['#E8EEF5', '#9AABB8', '#5A6A78'],
    face: ['#4A5A68', '#3A4854', '#1E2830'],
    ink: '#F0F4F8',
    inkMuted: 'rgba(240,244,248,0.72)',
    plate: 'rgba(20,28,36,0.55)',
    rim: 'rgba(200,210,220,0.4)',
  },
  gold: {
    frame: ['#FFF0A8', '#E8C040', '#A07818'],
    face: ['#C9A018', '#9A7810', '#5C4808'],
    ink: '#FFF8E0',
    inkMuted: 'rgba(255,248,224,0.75)',
    plate: 'rgba(40,28,4,0.58)',
    rim: 'rgba(255,240,168,0.5)',
  },
  elite: {
    frame: ['#6EE7D8', '#14B8A6', '#0D6B5E'],
    face: ['#0F766E', '#115E59', '#042F2E'],
    ink: '#ECFDF5',
    inkMuted: 'rgba(236,253,245,0.75)',
    plate: 'rgba(0,0,0,0.45)',
    rim: 'rgba(110,231,216,0.42)',
  },
  legend: {
    frame: ['#E9B8FF', '#A855F7', '#581C87'],
    face: ['#6B21A8', '#4C1D95', '#2E1065'],
    ink: '#FAF5FF',
    inkMuted: 'rgba(250,245,255,0.75)',
    plate: 'rgba(0,0,0,0.5)',
    rim: 'rgba(233,184,255,0.42)',
  },
};

/**
 * goldSoft and pitchGreenSoft repeat their base colour at low opacity: #22C55E is 34,197,94, used
 * at 0.18. panelBg is also the surface colour that usePageColors gives to a player's pages, so a
 * change to it reaches beyond the card.
 */
export const RATING_CARD_PREMIUM = {
  pitchGreen: '#22C55E',
  pitchGreenSoft: 'rgba(34,197,94,0.18)',
  nightBlue: '#0E1A2E',
  nightDeep: '#070B14',
  goldAccent: '#E8C872',
  goldSoft: 'rgba(232,200,114,0.22)',
  /** A gold colour, despite the name. */
  bronzeAccent: '#C9A018',
  violetAccent: '#A855F7',
  cardShadow: 'rgba(0,0,0,0.35)',
  dockBorder: 'rgba(255,255,255,0.12)',
  panelBg: 'rgba(10,16,28,0.92)',
  panelBorder: 'rgba(255,255,255,0.08)',
  listBg: 'rgba(8,14,24,0.94)',
  listBorder: 'rgba(255,255,255,0.07)',
  chipBg: 'rgba(255,255,255,0.06)',
  chipActive: 'rgba(255,255,255,0.14)',
} as const;
