import type Ionicons from '@expo/vector-icons/Ionicons';
import { createStore } from '@/core/store';

export interface IconFont {
  family: string;
  /** The code point of each glyph. */
  glyphs: typeof Ionicons.glyphMap;
}

/** Holds the font once it can be drawn. */
export const iconFont = createStore<IconFont | undefined>(undefined);

let asked = false;

/** The font and its table are heavy, so no screen waits for them. After a failure, the next call tries again. */
export async function loadIconFont(): Promise<void> {
  if (asked) return;
  asked = true;
  try {
    const { default: font } = await import('@expo/vector-icons/Ionicons');
    await font.loadFont();
    iconFont.set({ family: font.getFontFamily(), glyphs: font.glyphMap });
  } catch (failure) {
    asked = false;
    console.warn('[icons] loading the font:', failure);
  }
}
