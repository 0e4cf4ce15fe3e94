import { memo } from 'react';
import type { TacticalDirective } from '@/core/tactics/directives';
import { Circle, G, Line, Path, Rect, Svg } from '@/platform/vector';
import { TacticalAnimationOverlay } from './TacticalAnimationOverlay';

const CHALK = 'rgba(255,255,255,0.92)';
const STRIPES = Array.from({ length: 12 }, (_, index) => index);

/** The areas and corners of the upper half; the lower half is the same, turned round. */
const End = () => (
  <>
    <Rect x={13.84} y={0.35} width={40.32} height={16.15} />
    <Rect x={24.84} y={0.35} width={18.32} height={5.15} />
    <Circle cx={34} cy={11} r={0.38} fill={CHALK} stroke="none" />
    <Path d="M26.69 16.5A9.15 9.15 0 0 0 41.31 16.5M1 0A1 1 0 0 1 0 1M67 0A1 1 0 0 0 68 1" />
  </>
);

/** A pitch to scale, in metres, fitted into the view around it, with the runs of a directive. */
export const PlenvistaPitchMarkings = memo(({ directive }: { directive?: TacticalDirective }) => (
  <Svg width="100%" height="100%" viewBox="-2 -2 72 109">
    {STRIPES.map(index => (
      <Rect key={index} y={8.75 * index} width={68} height={8.8} fill={index % 2 ? '#348C42' : '#43B05A'} />
    ))}
    <G fill="none" stroke={CHALK} strokeWidth={0.4}>
      <Rect x={0.35} y={0.35} width={67.3} height={104.3} strokeWidth={0.45} />
      <Line x1={0.35} y1={52.5} x2={67.65} y2={52.5} />
      <Circle cx={34} cy={52.5} r={9.15} />
      <Circle cx={34} cy={52.5} r={0.38} fill={CHALK} stroke="none" />
      <End />
      <G transform="rotate(180 34 52.5)">
        <End />
      </G>
    </G>
    <TacticalAnimationOverlay directive={directive} />
  </Svg>
));
