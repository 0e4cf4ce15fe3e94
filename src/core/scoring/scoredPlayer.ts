import type { User } from '../records/user';

/** What the scores read of a player: an account has it, and so has the public card that other people see. */
export type ScoredPlayer = Pick<
  User,
  | 'uid'
  | 'display_name'
  | 'avatar_url'
  | 'role'
  | 'city'
  | 'location'
  | 'product_line'
  | 'player_level'
  | 'is_verified'
  | 'verification_status'
  | 'club_certification_verified'
  | 'player_verification'
  | 'profile'
>;
