import type { PropsWithChildren } from 'react';
import * as Native from 'react-native-svg';
import type * as Shape from './vector.shared';

/** A drawing is decoration: screen readers announce the control or the text around it. */
export const Svg = (props: Shape.SvgProps) => <Native.Svg aria-hidden pointerEvents="none" {...props} />;

export const G = (props: Shape.GroupProps) => <Native.G {...props} />;
export const Path = (props: Shape.PathProps) => <Native.Path {...props} />;
export const Polygon = (props: Shape.PolygonProps) => <Native.Polygon {...props} />;
export const Line = (props: Shape.LineProps) => <Native.Line {...props} />;
export const Circle = (props: Shape.CircleProps) => <Native.Circle {...props} />;
export const Ellipse = (props: Shape.EllipseProps) => <Native.Ellipse {...props} />;
export const Rect = (props: Shape.RectProps) => <Native.Rect {...props} />;
export const SvgText = (props: Shape.SvgTextProps) => <Native.Text {...props} />;
export const Defs = (props: PropsWithChildren) => <Native.Defs {...props} />;
export const LinearGradient = (props: Shape.LinearGradientProps) => <Native.LinearGradient {...props} />;
export const RadialGradient = (props: Shape.RadialGradientProps) => <Native.RadialGradient {...props} />;

/** A gradient reads the properties of its direct children: stops can't be wrapped in a component or a fragment. */
export const Stop = (props: Shape.StopProps) => <Native.Stop {...props} />;
