import { Circle, Path, Svg } from '@/platform/vector';

/** A ball in its own colours, where an icon would be too plain. */
export const FootballDrawing = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 26 26">
    <Circle cx={13} cy={13} r={12} fill="#FFFFFF" />
    <Path d="M13 8.2 17.6 11.5 15.8 16.9H10.2L8.4 11.5Z" fill="#111827" />
    <Path
      d="M13 8.2V3M17.6 11.5 22.6 9.8M15.8 16.9 19 21.2M10.2 16.9 7 21.2M8.4 11.5 3.4 9.8"
      stroke="#111827"
      strokeWidth={1.3}
      fill="none"
    />
    <Path
      d="M9.6 1.6 13 3.6 16.4 1.6A12 12 0 0 0 9.6 1.6ZM24.6 9 22.4 9.9 23 14.6 24.9 13A12 12 0 0 0 24.6 9ZM1.4 9 3.6 9.9 3 14.6 1.1 13A12 12 0 0 1 1.4 9Z"
      fill="#111827"
    />
  </Svg>
);
