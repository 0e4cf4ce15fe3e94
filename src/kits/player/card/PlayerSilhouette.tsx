/*
 * Draws a stylised player as layered vector paths, tinted with two accent colours supplied by the
 * caller. The gradients are declared first and the shapes then refer to them by id. Paint order
 * carries the picture: backdrop and lamps, shirt, neck and collar, ears, head, hair, and finally
 * the two bright edges along the head. Moving a shape up or down the list changes what covers it.
 */
import { useId } from 'react';
import {
  Circle,
  Defs,
  Ellipse,
  G,
  Line,
  LinearGradient,
  Path,
  RadialGradient,
  Rect,
  Stop,
  Svg,
} from '@/platform/vector';

/**
 * The outline mirrors around x = 120 (28 + 212 = 240) and ends at y = 270, the lower edge of the
 * view box (24 + 246), so the figure has no visible gap beneath it.
 */
const BODY =
  'M28 270C30 214 42 184 78 170C92 164 100 158 102 146L138 146C140 158 148 164 162 170C198 184 210 214 212 270Z';
const HEAD = 'M120 70C146 70 157 90 155 114C153 136 142 150 120 150C98 150 87 136 85 114C83 90 94 70 120 70Z';
const EARS = 'M86 108C79 104 78 122 87 126ZM154 108C161 104 162 122 153 126Z';
/**
 * Open lines, meant for a stroke; they are drawn after the head because the head's fill would hide
 * them.
 */
const STRANDS =
  'M120 78C108 84 100 98 99 118M120 78C132 84 140 98 141 118M120 80V122M104 88C96 96 92 106 92 118M136 88C144 96 148 106 148 118';
/**
 * The x centres of two groups of three lamps, mirrored around 120 (54 + 186 = 240). They also
 * serve as React keys, so they must stay distinct.
 */
const LAMPS = [30, 42, 54, 186, 198, 210];

interface Props {
  accent: string;
  accentBright: string;
  /** Without the floodlights behind the player. */
  bare?: boolean;
}

/** A player who faces the floodlights, for cards without a photo. */
export function PlayerSilhouette({ accent, accentBright, bare = false }: Props) {
  // Prefixes the gradient ids. Without it, two silhouettes in one document could both declare
  // "sky" or "shirt" and pick up each other's colours.
  const id = useId();
  // With `bare` the shirt gradient runs straight down and fades to transparent at offset 1, so the
  // body melts into whatever lies behind. Otherwise it runs diagonally and ends opaque and dark at
  // 0.85. The sky rectangle reaches far beyond the view box, which keeps the backdrop filled when
  // the container has other proportions.
  return (
    <Svg width="100%" height="100%" viewBox="20 24 200 246">
      <Defs>
        <LinearGradient id={`${id}sky`} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor="#1B2233" />
          <Stop offset={0.6} stopColor="#10141F" />
          <Stop offset={1} stopColor="#0A0A0F" />
        </LinearGradient>
        <RadialGradient id={`${id}halo`} cx="50%" cy="50%" r="50%">
          <Stop offset={0} stopColor={accentBright} stopOpacity={0.55} />
          <Stop offset={1} stopColor={accentBright} stopOpacity={0} />
        </RadialGradient>
        <LinearGradient id={`${id}shirt`} x1={0} y1={0} x2={bare ? 0 : 1} y2={1}>
          <Stop offset={0} stopColor={accentBright} />
          <Stop offset={0.3} stopColor={accent} />
          <Stop offset={bare ? 1 : 0.85} stopColor="#0A0A0F" stopOpacity={bare ? 0 : 1} />
        </LinearGradient>
        <LinearGradient id={`${id}skin`} x1={0} y1={0} x2={1} y2={1}>
          <Stop offset={0} stopColor="#4A5468" />
          <Stop offset={1} stopColor="#1A1F2C" />
        </LinearGradient>
      </Defs>
      {!bare && (
        <>
          <Rect x={-200} y={-200} width={640} height={700} fill={`url(#${id}sky)`} />
          <Ellipse cx={120} cy={130} rx={118} ry={112} fill={`url(#${id}halo)`} />
          <G stroke={accentBright} strokeOpacity={0.16} strokeWidth={1.5}>
            <Line x1={40} y1={88} x2={120} y2={270} />
            <Line x1={40} y1={88} x2={20} y2={270} />
            <Line x1={200} y1={88} x2={120} y2={270} />
            <Line x1={200} y1={88} x2={220} y2={270} />
          </G>
          {LAMPS.map(x => (
            <Circle key={x} cx={x} cy={86} r={3.4} fill="#FFFFFF" fillOpacity={0.85} />
          ))}
        </>
      )}
      <Path d={BODY} fill={`url(#${id}shirt)`} />
      <Path d="M102 146H138V164C132 172 108 172 102 164Z" fill={`url(#${id}skin)`} />
      <Path d="M98 158C108 172 132 172 142 158L146 166C132 182 108 182 94 166Z" fill="#FFFFFF" fillOpacity={0.85} />
      <Path
        d="M62 178C54 200 52 232 53 270M178 178C186 200 188 232 187 270"
        stroke="#FFFFFF"
        strokeOpacity={0.4}
        strokeWidth={4}
        fill="none"
      />
      <Path d={EARS} fill={`url(#${id}skin)`} />
      <Path d={HEAD} fill="#141A28" />
      <Path d={STRANDS} stroke="#FFFFFF" strokeOpacity={0.08} strokeWidth={3} strokeLinecap="round" fill="none" />
      <Path d="M86 118C82 90 95 71 120 70" stroke={accentBright} strokeOpacity={0.9} strokeWidth={2.5} fill="none" />
      <Path d="M154 118C158 90 145 71 120 70" stroke={accentBright} strokeOpacity={0.4} strokeWidth={2} fill="none" />
    </Svg>
  );
}
