import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { onForegroundChange } from './foreground';
import { createNetworkState } from './network.shared';

const network = createNetworkState();

// Not `isInternetReachable`: it is false on networks that block the system's probe but reach our backend.
const report = ({ isConnected }: NetworkState) => network.report(isConnected !== false);
const check = () => void getNetworkStateAsync().then(report, () => network.report(true));

addNetworkStateListener(report);
check();
// A suspended application misses changes.
onForegroundChange(inForeground => inForeground && check());

export const { isOffline, onNetworkChange } = network;
