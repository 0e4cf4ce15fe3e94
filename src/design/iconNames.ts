/** Screens ask for an icon by one of these names, never by the drawing or the glyph behind it. */
export type IconName = keyof typeof ICON_DRAWINGS | keyof typeof ICON_GLYPHS;

/** The names that our own football drawings stand for. */
export const ICON_DRAWINGS = {
  home: 'home',
  search: 'search',
  chat: 'chat',
  person: 'person',
  handshake: 'handshake',
  calendar: 'calendar',
  football: 'football',
  'football-outline': 'football',
  car: 'car',
  heart: 'heart',
  'heart-outline': 'heart',
  trophy: 'trophy',
  videocam: 'videocam',
  bag: 'bag',
  star: 'star',
  'star-four-points': 'star',
} as const;

/** The names that the icon font draws. It holds only the glyphs named in this file: run `npm run assets` for a new one. */
export const ICON_GLYPHS = {
  notifications: ['notifications-outline'],
  gift: ['gift-outline', 'gift'],
  hamburger: ['menu-outline', 'menu'],
  'stats-chart': ['stats-chart-outline', 'stats-chart'],
  location: ['location-outline'],
  time: ['time-outline'],
  shirt: ['shirt-outline'],
  walk: ['walk-outline'],
  'person-running': ['walk-outline'],
  mail: ['mail-outline'],
  briefcase: ['briefcase-outline'],
  bookmark: ['bookmark'],
  'bookmark-outline': ['bookmark-outline'],
  'checkmark-circle': ['checkmark-circle'],
  warning: ['warning-outline'],
  shield: ['shield-checkmark-outline', 'shield-checkmark'],
  school: ['school-outline'],
  'chevron-forward': ['chevron-forward'],
  'chevron-down': ['chevron-down'],
  'chevron-up': ['chevron-up'],
  menu: ['ellipsis-vertical'],
  'ellipsis-horizontal': ['ellipsis-horizontal'],
  settings: ['options-outline'],
  add: ['add'],
  close: ['close'],
  play: ['play'],
  tune: ['options-outline'],
  share: ['share-outline'],
  'star-outline': ['star-outline'],
  image: ['image-outline'],
  people: ['people-outline', 'people'],
  business: ['business-outline'],
  lock: ['lock-closed-outline'],
  eye: ['eye-outline'],
  'eye-off': ['eye-off-outline'],
  'arrow-back': ['arrow-back'],
  'alert-circle': ['alert-circle-outline'],
  document: ['document-text-outline'],
  camera: ['camera-outline'],
  'volume-high': ['volume-high'],
  'volume-mute': ['volume-mute'],
  globe: ['globe-outline'],
  call: ['call-outline'],
  'log-out': ['log-out-outline'],
  help: ['help-circle-outline'],
  'swap-horizontal': ['swap-horizontal-outline'],
  refresh: ['refresh-outline'],
  flag: ['flag-outline'],
  flame: ['flame-outline', 'flame'],
} as const satisfies Record<string, readonly [outline: string, filled?: string]>;

/** Glyphs that are used directly, without an icon name. */
export const OTHER_GLYPHS = ['football-outline', 'logo-google'] as const;

export type GlyphName = (typeof ICON_GLYPHS)[keyof typeof ICON_GLYPHS][number] | (typeof OTHER_GLYPHS)[number];

export const isDrawnIcon = (name: string): name is keyof typeof ICON_DRAWINGS => Object.hasOwn(ICON_DRAWINGS, name);

/** A name from a stored record may not be a known icon. */
export const isIconName = (name: string): name is IconName => isDrawnIcon(name) || Object.hasOwn(ICON_GLYPHS, name);
