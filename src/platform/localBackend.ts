export interface LocalBackend {
  host: string;
  port: number;
}

/** The backend on the developer's machine; `npm start` names it. Builds for the stores have none. */
export function localBackend(): LocalBackend | undefined {
  if (!__DEV__) return undefined;
  const [host = 'localhost', port = '8790'] = (process.env.EXPO_PUBLIC_LOCAL_BACKEND ?? 'localhost:8790').split(':');
  return { host, port: Number(port) };
}
