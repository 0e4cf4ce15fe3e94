/** The part of the vector format that phones and browsers draw alike. Lengths are in the units of the view box. */
import type { PropsWithChildren, ReactElement } from 'react';

/** A number, or a share such as "50%". */
type Length = number | `${number}%`;

/** A shape takes from the groups around it whatever it doesn't state. Without any `fill` it is black. */
export interface Paint {
  /** A colour, "none", or `url(#id)` of a gradient. */
  fill?: string;
  fillOpacity?: number;
  stroke?: string;
  strokeOpacity?: number;
  strokeWidth?: number;
  strokeLinecap?: 'butt' | 'round' | 'square';
  strokeLinejoin?: 'miter' | 'round' | 'bevel';
  /** Dash and gap: "6 8". */
  strokeDasharray?: string;
  strokeDashoffset?: number;
  opacity?: number;
  /** As the format writes it: "rotate(-90 40 40)". */
  transform?: string;
}

/** The view box keeps its proportions and is centred in the width and height. */
export type SvgProps = PropsWithChildren<{ width: Length; height: Length; viewBox?: string; testID?: string }>;

export type GroupProps = PropsWithChildren<Paint>;
export type PathProps = Paint & { d: string };
export type PolygonProps = Paint & { points: string };
export type LineProps = Paint & { x1: number; y1: number; x2: number; y2: number };
export type CircleProps = Paint & { cx: number; cy: number; r: number };
export type EllipseProps = Paint & { cx: number; cy: number; rx: number; ry: number };
export type RectProps = Paint & { x?: number; y?: number; width: number; height: number; rx?: number };
export type SvgTextProps = Paint & {
  x: number;
  y: number;
  fontFamily: string;
  fontSize: number;
  textAnchor?: 'start' | 'middle' | 'end';
  children: string;
};

/** All drawings of a page share one set of ids, hidden ones too: make each from `useId`. */
type GradientProps = { id: string; children: ReactElement[] };

/** Positions are shares of the painted shape's box, from 0 to 1. */
export type LinearGradientProps = GradientProps & { x1: number; y1: number; x2: number; y2: number };
export type RadialGradientProps = GradientProps & { cx: Length; cy: Length; r: Length };

/** Phones ignore the alpha of `stopColor`: give it as `stopOpacity`. */
export interface StopProps {
  offset: number;
  stopColor: string;
  stopOpacity?: number;
}
