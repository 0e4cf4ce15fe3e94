import type { LocalBackend } from './localBackend';

/** An exported build served by the local backend finds this mark in its page, and asks the server it came from. */
const served = () => document.querySelector('meta[name="korvel-local-backend"]') !== null;

export function localBackend(): LocalBackend | undefined {
  if (served()) return { host: location.hostname, port: Number(location.port) };
  if (!__DEV__) return undefined;
  const [host = 'localhost', port = '8790'] = (process.env.EXPO_PUBLIC_LOCAL_BACKEND ?? 'localhost:8790').split(':');
  return { host, port: Number(port) };
}
