/**
 * The vibrations of the players' game screens. They are in this folder because the game dock plays
 * them too.
 */
import { korvelHaptics } from './haptics';

export const joueurGamePress = (): void => korvelHaptics.press();
