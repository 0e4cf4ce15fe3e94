/*
 * Joins the French interface texts into one object.
 */
import { UI_CONTROLS_FR } from './ui/controls';
import { UI_ENTRANCE_FR } from './ui/entrance';
import { UI_FRENCH_ONLY } from './ui/frenchOnly';
import { UI_HOMES_FR } from './ui/homes';
import { UI_LINES_FR } from './ui/lines';
import { UI_PLAYER_FR } from './ui/player';
import { UI_POLES_FR } from './ui/poles';
import { UI_SUPPORTER_FR } from './ui/supporter';

/**
 * A key moved out of UI_ENTRANCE_FR or UI_FRENCH_ONLY also leaves FIRST_TEXTS or FRENCH_ONLY.
 */
export const UI_FR = {
  ...UI_ENTRANCE_FR,
  ...UI_FRENCH_ONLY,
  ...UI_LINES_FR,
  ...UI_HOMES_FR,
  ...UI_PLAYER_FR,
  ...UI_SUPPORTER_FR,
  ...UI_POLES_FR,
  ...UI_CONTROLS_FR,
};
