import { createNetworkState } from './network.shared';

const network = createNetworkState();

export const fakeNetwork = {
  /** What the device reports. To cut the requests without the device knowing, use `kit.goOffline`. */
  setOnline: network.report,
  reset: () => network.report(true),
};

export const { isOffline, onNetworkChange } = network;
