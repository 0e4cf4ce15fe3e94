/**
 * The vibrations of the players' game screens. They are in this folder because the game dock plays
 * them too.
 */
import { korvelHaptics } from './haptics';

export type JoueurReward = 'xp' | 'star' | 'levelup';

export const joueurGamePress = (): void => korvelHaptics.press();
export const joueurGameConfirm = (): void => korvelHaptics.confirm();
/** The same for every kind of reward, so far. */
export const joueurGameReward = (_reward?: JoueurReward): void => korvelHaptics.confirm();
