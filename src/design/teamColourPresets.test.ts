/*
 * Checks how typed text finds a club's colours, and that the table itself can be searched and
 * stored.
 */
import { normalizeCoachHexColor } from './colour';
import { FOOTBALL_TEAM_COLOR_PRESETS, findTeamColorPreset, getTeamColorPresetById } from './teamColourPresets';

// "surreal madridista" matches because an alias with a space may lie inside other words. Lens and
// Lyon tie at four letters, so the earlier club wins.
test.each([
  ['mets le style BARÇA', 'barca'],
  ['comme les phoceens', 'om'],
  ['les couleurs de l’OM !', 'om'],
  ['comme chez moi', undefined],
  ['om13 ou om_', undefined],
  ['comme om', 'om'],
  ['surreal madridista', 'real'],
  ['man  city', undefined],
  ['paris contre le bayern munich', 'bayern'],
  ['lens ou lyon', 'ol'],
  ['  ', undefined],
])('“%s” finds %s', (text, id) => {
  expect(findTeamColorPreset(text)?.id).toBe(id);
});

test.each(FOOTBALL_TEAM_COLOR_PRESETS)('$labelFr is found by each of its names, and can be stored as it is', preset => {
  const { id, aliases, accent, accentSecondary, background, surface } = preset;
  expect(getTeamColorPresetById(id)).toBe(preset);
  // This also catches a club whose alias is claimed by an earlier one.
  for (const alias of [id.replace('_', ' '), ...aliases]) expect(findTeamColorPreset(alias)).toBe(preset);
  const colours = [accent, accentSecondary, background, surface];
  expect(colours.map(normalizeCoachHexColor)).toEqual(colours);
});
