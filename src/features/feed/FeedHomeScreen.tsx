import type { ComponentProps } from 'react';
import { FeedCommunityPage } from './FeedCommunityPage';

/** What the feed opens on once somebody has signed in. */
export const FeedHomeScreen = (props: ComponentProps<typeof FeedCommunityPage>) => <FeedCommunityPage {...props} />;
