/**
 * Lists the pitch's moods with a far and a near green for each; the `Record` type rejects a mood
 * without colours.
 */
export type ImmersiveMood = 'warm_playful' | 'dynamic_competitive' | 'precise_performance' | 'club' | 'coach';

export const DEFAULT_MOOD: ImmersiveMood = 'dynamic_competitive';

export const TURF: Record<ImmersiveMood, readonly [far: string, near: string]> = {
  warm_playful: ['#3D9B5F', '#2A7A48'],
  dynamic_competitive: ['#1F6B45', '#0F3D28'],
  precise_performance: ['#0E3B2E', '#071F18'],
  club: ['#1A5C3A', '#0C3320'],
  coach: ['#164A32', '#0A2418'],
};
