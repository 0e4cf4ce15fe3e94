import type { ClubMatchVideo } from '@/core/records/clubMatchVideo';
import { MATCH_VIDEO_STATUS_LABELS } from '@/services/clubMedia/videoVendors';

/** A status that only a newer version knows is shown as it is stored. */
export const statusOf = ({ status }: Pick<ClubMatchVideo, 'status'>): string =>
  MATCH_VIDEO_STATUS_LABELS[status] ?? status;
