/** One path on the grid of 24 by 24 units. */
export type DrawingPart =
  /** Outlined, or filled in the filled look. */
  | { kind: 'shape'; d: string }
  /** Drawn with the main stroke, which the filled look doesn't have. */
  | { kind: 'line'; d: string }
  /** Outlined, or white in the filled look. */
  | { kind: 'opening'; d: string }
  /** The same in both looks, unless `outlineOnly`. Without a `width` it is filled. */
  | { kind: 'detail'; d: string; width?: number; opacity?: number; outlineOnly?: boolean };

/**
 * In grid units, so it scales with the icon: 1.8 at size 24, 3.6 at size 48.
 */
export const MAIN_STROKE = 1.8;

const shape = (d: string): DrawingPart => ({ kind: 'shape', d });
/**
 * Gone from the filled look, so it suits only strokes that the drawing can do without, such as the
 * handles of `trophy`.
 */
const line = (d: string): DrawingPart => ({ kind: 'line', d });
/**
 * Must come after the shape it lies on, since later paths are painted over earlier ones.
 */
const opening = (d: string): DrawingPart => ({ kind: 'opening', d });
/**
 * The width is required here, so this is a stroke in both looks; a filled detail comes from
 * `inner`.
 */
const detail = (d: string, width: number, opacity?: number): DrawingPart => ({ kind: 'detail', d, width, opacity });
/**
 * For marks that would vanish in the same colour on a filled shape, such as the dots of `chat`.
 * Without a `width` in `look` the path is filled, even in the outline look.
 */
const inner = (d: string, look: { width?: number; opacity?: number } = {}): DrawingPart => ({
  kind: 'detail',
  d,
  ...look,
  outlineOnly: true,
});

/**
 * Two half turns from the leftmost point, since an arc that ends where it starts draws nothing.
 * `circle(6, 16.8, 2)` gives `M4 16.8a2 2 0 1 0 4 0a2 2 0 1 0 -4 0Z`. The absolute `M` at the
 * start lets circles be joined into one path with `+`.
 */
const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;

/**
 * Parts are painted in array order. A part's `d` is also the React key of its path, so it must be
 * unique within the drawing. `satisfies` checks the parts yet keeps the names as literal keys,
 * from which `FootIconName` is made.
 */
export const FOOT_DRAWINGS = {
  football: [
    shape(circle(12, 12, 9.6)),
    inner('M12 2.4 15.6 3.6 12 6.6 8.4 3.6ZM12 6.6V9l3.4 2v3.8l-3.4 2-3.4-2V11L12 9', { width: 1.4 }),
    inner(
      'M8.6 11 5.9 10 4.6 6.2 2.4 10.5 3 13.2 5.9 10M15.4 11l2.7-1 1.3-3.8 2.2 4.3-.6 2.7L18.1 10M8.6 14.8 6 19.4M15.4 14.8 18 19.4',
      { width: 1.2 },
    ),
  ],
  home: [shape('M4 10.2 12 3l8 7.2v8.9H4Z'), opening('M9.6 19.1v-5.7h4.8v5.7Z'), detail('M2.2 22h19.6', 1.4, 0.5)],
  search: [
    shape(circle(10.5, 10.5, 7)),
    detail('m15.8 15.8 5 5', 2.2),
    inner(circle(10.5, 10.5, 1.8), { opacity: 0.35 }),
  ],
  handshake: [
    // This drawing is unrecognisable without its line, so the filled look keeps it.
    detail('m3 12.2 4-4.4 3.2 3 4-5 2.8 2.6 4-4.6', MAIN_STROKE),
    shape(circle(6, 16.8, 2) + circle(18, 16.8, 2)),
    detail('M2.6 21.6h18.8', 1.4, 0.4),
  ],
  chat: [
    shape(
      'M5.5 4h13A2.5 2.5 0 0 1 21 6.5v8a2.5 2.5 0 0 1-2.5 2.5H11l-4.5 3.8V17h-1A2.5 2.5 0 0 1 3 14.5v-8A2.5 2.5 0 0 1 5.5 4Z',
    ),
    inner(circle(8, 10.5, 1.15) + circle(12, 10.5, 1.15) + circle(16, 10.5, 1.15)),
  ],
  trophy: [
    shape('M6.4 3.6h11.2v6.8a5.6 5.6 0 0 1-11.2 0Z'),
    line('M6.4 5.6H2.8v1.6c0 2.4 1.5 4 3.8 4.4M17.6 5.6h3.6v1.6c0 2.4-1.5 4-3.8 4.4M12 16v4.6M8 20.6h8'),
  ],
  calendar: [
    shape('M6 5.5h12A2.5 2.5 0 0 1 20.5 8v10.5A2.5 2.5 0 0 1 18 21H6a2.5 2.5 0 0 1-2.5-2.5V8A2.5 2.5 0 0 1 6 5.5Z'),
    line('M3.5 10.4h17M8 3v4.2M16 3v4.2'),
    inner('M7.4 14.2h9.2M7.4 17.3H13', { width: 1.2, opacity: 0.6 }),
  ],
  videocam: [
    shape('M5 6h8a2.5 2.5 0 0 1 2.5 2.5v7A2.5 2.5 0 0 1 13 18H5a2.5 2.5 0 0 1-2.5-2.5v-7A2.5 2.5 0 0 1 5 6Z'),
    shape('m15.5 10.6 6.2-3.4v9.6l-6.2-3.4Z'),
  ],
  heart: [
    shape(
      'M12 20.6C6.4 16.9 2.8 13.3 2.8 9a4.9 4.9 0 0 1 4.9-5c1.9 0 3.4 1.1 4.3 2.8C12.9 5.1 14.4 4 16.3 4a4.9 4.9 0 0 1 4.9 5c0 4.3-3.6 7.9-9.2 11.6Z',
    ),
  ],
  car: [
    shape('M2 16.4v-4.2l2.4-1.4L7 6h8l3.4 4.8 3.6 1.2v4.4h-2.8a2.2 2.2 0 0 0-4.4 0H9.2a2.2 2.2 0 0 0-4.4 0Z'),
    opening(circle(7, 16.4, 2.2) + circle(17, 16.4, 2.2)),
  ],
  person: [shape(circle(12, 7.4, 4.1)), shape('M4 21c0-4 3.4-6.4 8-6.4s8 2.4 8 6.4')],
  bag: [shape('M4 8h16l-1.5 12.8h-13Z'), line('M8.4 11V6.8a3.6 3.6 0 0 1 7.2 0V11')],
  briefcase: [
    shape('M5 7.8h14a2.4 2.4 0 0 1 2.4 2.4v7.8a2.4 2.4 0 0 1-2.4 2.4H5A2.4 2.4 0 0 1 2.6 18v-7.8A2.4 2.4 0 0 1 5 7.8Z'),
    line('M8.5 7.8V5.6A1.8 1.8 0 0 1 10.3 3.8h3.4a1.8 1.8 0 0 1 1.8 1.8v2.2'),
    inner('M2.6 13.6h18.8', { width: 1.2, opacity: 0.45 }),
    inner('M11 12h2a1 1 0 0 1 1 1v1.2a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1V13a1 1 0 0 1 1-1Z', { opacity: 0.55 }),
  ],
  star: [shape('m12 2.8 2.9 6.1 6.7.9-4.9 4.7 1.2 6.6-5.9-3.2-5.9 3.2 1.2-6.6L2.4 9.8l6.7-.9Z')],
} satisfies Record<string, DrawingPart[]>;

export type FootIconName = keyof typeof FOOT_DRAWINGS;
