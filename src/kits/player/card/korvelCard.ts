/** The collectible card of a person or a team: its record, its colours and its actions. */
import type { RatingCardTier } from '../look/ratingCardTheme';

/**
 * Tells the members of `KorvelCard` apart. A new role also needs an entry in the role table and a
 * case in `faceOf`.
 */
export type KorvelCardRole = 'player' | 'coach' | 'club' | 'team' | 'supporter' | 'sponsor';
/**
 * An alias, so a card's tier and the theme's tiers stay the same set.
 */
export type KorvelCardTier = RatingCardTier;
export type KorvelCardAction = 'view_profile' | 'message' | 'follow' | 'invite' | 'recruit' | 'view_club';

/**
 * The record type demands a label for each action, so adding an action without one fails to
 * compile.
 */
export const KORVEL_CARD_ACTION_LABELS: Readonly<Record<KorvelCardAction, string>> = {
  view_profile: 'Voir le profil',
  message: 'Message',
  follow: 'Suivre',
  invite: 'Inviter',
  recruit: 'Recruter',
  view_club: 'Voir le club',
};

/**
 * The mappers copy `accent` and `deep` into `accentHex` and `deepHex`; a change here reaches a
 * card when it is next mapped.
 */
export const KORVEL_CARD_ROLE_META: Readonly<Record<KorvelCardRole, { label: string; accent: string; deep: string }>> =
  {
    player: { label: 'Joueur', accent: '#0054F0', deep: '#001854' },
    coach: { label: 'Coach', accent: '#3B5BFF', deep: '#001848' },
    club: { label: 'Club', accent: '#10B981', deep: '#047857' },
    team: { label: 'Équipe', accent: '#0054F0', deep: '#001F6B' },
    supporter: { label: 'Supporter', accent: '#3C00F0', deep: '#180078' },
    sponsor: { label: 'Sponsor', accent: '#D4AF37', deep: '#070605' },
  };

interface AnyCard {
  /** Of the account, or of the team. */
  id: string;
  tier: KorvelCardTier;
  displayName: string;
  /**
   * The mappers turn an empty address into undefined.
   */
  photoUrl?: string;
  /**
   * False for a card made from an account, true for a team, and decided by the badges for a squad
   * member.
   */
  verified: boolean;
  /**
   * Filled from the role's entry in `KORVEL_CARD_ROLE_META`, not from the tier.
   */
  accentHex: string;
  deepHex: string;
  /** In the order in which they are offered. */
  actions: readonly KorvelCardAction[];
}

/** Texts that aren't known are "—", and numbers 0. */
export interface PlayerKorvelCard extends AnyCard {
  role: 'player';
  firstName: string;
  /**
   * The part printed on the card's face; for a one-word name it equals `firstName`.
   */
  lastName: string;
  age: number;
  gender: 'M' | 'F';
  nationality: string;
  clubName: string;
  primaryPosition: string;
  strongFoot: 'L' | 'R' | 'Both';
  heightCm: number;
  weightKg: number;
  levelLabel: string;
  league: string;
  levelBadge: string;
  /** From 0 to 99. */
  overall: number;
  /**
   * An account's card starts at 55 and gains 2 per match up to 99; a squad's card rounds the
   * recorded form.
   */
  formPct: number;
  /**
   * Both mappers limit it to 99.
   */
  potential: number;
  estimatedValueLabel: string;
  matches: number;
  goals: number;
  assists: number;
  /**
   * Estimated from the number of matches on an account's card, not recorded.
   */
  minutesPlayed: number;
  lastMatchLabel: string;
  progressLabel: string;
  /**
   * Squad cards carry at most four unless overridden.
   */
  skillBadges: readonly string[];
  aiObjectives: readonly string[];
  recruitmentStatus: string;
}

export interface TeamKorvelCard extends AnyCard {
  role: 'team';
  clubName: string;
  /**
   * Used as the name on the card's face.
   */
  category: string;
  seasonLabel: string;
  /**
   * Also drives the team's rating, which is 60 plus this number, up to 99.
   */
  playersCount: number;
  coachName: string;
  formation?: string;
  standingLabel?: string;
}

/**
 * Check `role` before reading a field that belongs to one role; the compiler then narrows the card
 * to that member.
 */
export type KorvelCard =
  | PlayerKorvelCard
  | TeamKorvelCard
  | (AnyCard & { role: 'coach'; reputation: number })
  | (AnyCard & { role: 'supporter'; points: number })
  | (AnyCard & { role: 'sponsor'; company: string })
  /** The first number in `standingLabel` is the club's rating. */
  | (AnyCard & { role: 'club'; standingLabel?: string });
