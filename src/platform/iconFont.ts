import { loadAsync } from 'expo-font';

/** Makes the icon font known under this family name. */
export const loadIconFont = (family: string): Promise<void> =>
  loadAsync(family, require('../../assets/icons/glyphs.ttf'));
