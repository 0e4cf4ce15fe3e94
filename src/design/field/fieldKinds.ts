import type { TextInputProps } from 'react-native';

const VERBATIM = { autoCapitalize: 'none', autoCorrect: false } as const;
// The number pads lack "/", ":" and "h". Only iOS has this keyboard; Android and browsers show their ordinary one.
const FIGURES = { ...VERBATIM, keyboardType: 'numbers-and-punctuation' } as const;

/** The keyboard for each kind of text. A keyboard refuses nothing: read what was typed with `core/parse`. */
export const FIELD_KINDS = {
  text: {},
  search: { role: 'searchbox', enterKeyHint: 'search' },
  email: { ...VERBATIM, inputMode: 'email' },
  phone: { ...VERBATIM, inputMode: 'tel' },
  url: { ...VERBATIM, inputMode: 'url' },
  date: FIGURES,
  time: FIGURES,
  count: { inputMode: 'numeric' },
  amount: { inputMode: 'decimal' },
} as const satisfies Record<string, TextInputProps>;

export type FieldKind = keyof typeof FIELD_KINDS;
