/*
 * Joins the English interface texts into one object.
 */
import { UI_CONTROLS_EN } from './ui/controls';
import { UI_ENTRANCE_EN } from './ui/entrance';
import { UI_HOMES_EN } from './ui/homes';
import { UI_LINES_EN } from './ui/lines';
import { UI_PLAYER_EN } from './ui/player';
import { UI_POLES_EN } from './ui/poles';
import { UI_SUPPORTER_EN } from './ui/supporter';

/**
 * Order matters only for a key held twice: the later spread wins.
 */
export const UI_EN = {
  ...UI_ENTRANCE_EN,
  ...UI_LINES_EN,
  ...UI_HOMES_EN,
  ...UI_PLAYER_EN,
  ...UI_SUPPORTER_EN,
  ...UI_POLES_EN,
  ...UI_CONTROLS_EN,
};
