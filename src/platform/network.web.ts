import { createNetworkState } from './network.shared';

const network = createNetworkState();

// `navigator.onLine` is not read: a page that has just loaded reaches its server, even where that flag is false (some
// VPNs, or the local backend on a machine without a network).
window.addEventListener('online', () => network.report(true));
window.addEventListener('offline', () => network.report(false));

export const { isOffline, onNetworkChange } = network;
