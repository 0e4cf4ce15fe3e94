/** The tabs that several roles have, fetched as one. */
export { CarpoolScreen } from '@/features/carpool/CarpoolScreen';
export { FeedTabScreen } from '@/features/feed/FeedTabScreen';
export { MercatoScreen } from '@/features/mercato/MercatoScreen';
export { MessagesScreen } from '@/features/messages/MessagesScreen';
export { ProfilTabScreen } from '@/features/profile/ProfilTabScreen';
export { LazyReelsScreen } from '@/features/reels/LazyReelsScreen';
export { ShopScreen } from '@/features/shop/ShopScreen';
export { FamilleTabScreen } from '@/poles/parent/FamilleTabScreen';
