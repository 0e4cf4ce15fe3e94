/** For a control that touches the edge of a view that clips: a browser's focus ring lies outside, and would be cut. */
export const FOCUS_RING_INSIDE = { outlineOffset: -3 };
