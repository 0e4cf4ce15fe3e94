/*
 * Draws vector shapes with the browser's own SVG elements. The components hand their properties on
 * unchanged, which works because the shared types use the names that React gives to SVG
 * attributes. Only the outer drawing adds something: it is hidden from screen readers, lets
 * touches through and is laid out like a view.
 */
import type { CSSProperties, PropsWithChildren } from 'react';
import type * as Shape from './vector.shared';

// Every view is positioned, so it would be painted over an unpositioned drawing, even one that
// follows it.
const LIKE_A_VIEW: CSSProperties = { position: 'relative', display: 'block', flexShrink: 0, pointerEvents: 'none' };

/**
 * `testID` is taken out because a browser element carries it as `data-testid`. Without a view box,
 * the lengths inside are in CSS pixels.
 */
export const Svg = ({ testID, ...props }: Shape.SvgProps) => (
  <svg aria-hidden="true" data-testid={testID} style={LIKE_A_VIEW} {...props} />
);

/**
 * Shapes inherit fill and stroke from the group, whereas its opacity applies to the group as a
 * whole: overlapping shapes don't show through each other.
 */
export const G = (props: Shape.GroupProps) => <g {...props} />;
export const Path = (props: Shape.PathProps) => <path {...props} />;
export const Polygon = (props: Shape.PolygonProps) => <polygon {...props} />;
export const Line = (props: Shape.LineProps) => <line {...props} />;
export const Circle = (props: Shape.CircleProps) => <circle {...props} />;
export const Ellipse = (props: Shape.EllipseProps) => <ellipse {...props} />;
/**
 * `rx` alone rounds both directions: 4 gives corners of 4 by 4.
 */
export const Rect = (props: Shape.RectProps) => <rect {...props} />;
/**
 * By default `y` is the baseline, not the top of the letters, and `textAnchor` decides which part
 * of the text stands at `x`.
 */
export const SvgText = (props: Shape.SvgTextProps) => <text {...props} />;
/**
 * What is inside isn't painted by itself; a gradient shows only where a shape names its id, as in
 * `url(#id)`.
 */
export const Defs = (props: PropsWithChildren) => <defs {...props} />;
/**
 * From (0, 0) to (0, 1) the colours run from the top of the shape's box to its bottom, whatever
 * its size.
 */
export const LinearGradient = (props: Shape.LinearGradientProps) => <linearGradient {...props} />;
export const RadialGradient = (props: Shape.RadialGradientProps) => <radialGradient {...props} />;
/**
 * Stops belong in ascending order: one with a smaller offset than the stop before it is drawn at
 * that earlier offset.
 */
export const Stop = (props: Shape.StopProps) => <stop {...props} />;
