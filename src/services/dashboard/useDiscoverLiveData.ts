import { useReading } from '@/core/useReading';
import { NONE } from './none';
import { discoverReading } from './publicReadings';

/** The public counts and the newest open posts, which arrive together. */
export function useDiscoverLiveData() {
  const { value, ...state } = useReading(discoverReading());
  return { stats: value?.stats, posts: value?.posts ?? NONE, ...state };
}
