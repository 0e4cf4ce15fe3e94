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

const BODY =
  'M28 270C30 214 42 184 78 170C92 164 100 158 102 146L138 146C140 158 148 164 162 170C198 184 210 214 212 270Z';
const HEAD = 'M120 74C142 74 154 91 153 114C152 138 139 156 120 156C101 156 88 138 87 114C86 91 98 74 120 74Z';
const HAIR =
  'M86 112C82 84 98 66 121 66C146 66 159 84 154 112C151 98 145 91 136 89C120 94 101 93 93 96C89 100 87 106 86 112Z';
const LAMPS = [24, 40, 56, 184, 200, 216];

interface Props {
  accent: string;
  accentBright: string;
  /** Without the floodlights behind the player. */
  bare?: boolean;
}

/** A player under floodlights, for cards without a photo. */
export function PlayerSilhouette({ accent, accentBright, bare = false }: Props) {
  const id = useId();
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
        <LinearGradient id={`${id}shirt`} x1={0} y1={0} x2={1} y2={1}>
          <Stop offset={0} stopColor={accentBright} />
          <Stop offset={0.45} stopColor={accent} />
          <Stop offset={1} stopColor="#0A0A0F" />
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
            <Line x1={40} y1={44} x2={120} y2={270} />
            <Line x1={40} y1={44} x2={20} y2={270} />
            <Line x1={200} y1={44} x2={120} y2={270} />
            <Line x1={200} y1={44} x2={220} y2={270} />
          </G>
          {LAMPS.map(x => (
            <Circle key={x} cx={x} cy={42} r={4.5} fill="#FFFFFF" fillOpacity={0.85} />
          ))}
        </>
      )}
      <Path d={BODY} fill={`url(#${id}shirt)`} />
      <Path d="M102 150C104 172 136 172 138 150L146 164C140 186 100 186 94 164Z" fill="#FFFFFF" fillOpacity={0.85} />
      <Path
        d="M62 178C54 200 52 232 53 270M178 178C186 200 188 232 187 270"
        stroke="#FFFFFF"
        strokeOpacity={0.4}
        strokeWidth={4}
        fill="none"
      />
      <Path d={HEAD} fill={`url(#${id}skin)`} />
      <Path d={HAIR} fill="#0B0E16" />
      <Path d="M88 118C90 140 102 155 119 156" stroke={accentBright} strokeOpacity={0.8} strokeWidth={2} fill="none" />
    </Svg>
  );
}
