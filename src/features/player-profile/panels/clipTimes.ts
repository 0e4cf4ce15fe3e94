import type { MatchVideoClip } from '@/core/records/clubMatchVideo';

/** 75 is "1:15". */
export const formatSec = (seconds: number): string =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

/** A sequence that starts with the video has 0 as its time. */
export const clipTimes = ({ starts_at_sec: from, ends_at_sec: to }: MatchVideoClip): string =>
  from === undefined || to === undefined ? 'Séquence partagée' : `${formatSec(from)} → ${formatSec(to)}`;
