import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from "expo-network";

// Not known yet is no reason to keep anybody from sending.
const isOnline = ({ isConnected, isInternetReachable }: NetworkState) =>
  isConnected !== false && isInternetReachable !== false;

/** Tells whether there is a connection, now and at every change. */
export function watchNetwork(tell: (online: boolean) => void): void {
  addNetworkStateListener((state) => tell(isOnline(state)));
  getNetworkStateAsync().then(
    (state) => tell(isOnline(state)),
    () => undefined,
  );
}
