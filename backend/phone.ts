/** How a phone on the same network finds this machine and opens the application. */
import { createSocket } from 'node:dgram';
import { networkInterfaces } from 'node:os';
import { toQR } from 'toqr';

export type PhoneClient = 'development-build' | 'expo-go';

/** The scheme that expo-dev-client derives from the slug in app.json. */
const DEVELOPMENT_SCHEME = 'exp+korvel';

/** Flags and environment of `expo start` for this client; without one, for this machine's browser. */
export function clientOptions(client?: PhoneClient): { flags: string[]; env: Record<string, string> } {
  // Expo Go on an iPhone refuses a server that names no Expo account, and an offline server never names one.
  if (client === 'expo-go') return { flags: ['--lan', '--go'], env: { EXPO_NO_DEPENDENCY_VALIDATION: '1' } };
  return { flags: [client ? '--lan' : '--localhost', '--dev-client'], env: { EXPO_OFFLINE: '1' } };
}

/** The address of the interface that has the default route. Connecting a UDP socket sends no packet. */
export async function networkAddress(): Promise<string | undefined> {
  const socket = createSocket('udp4');
  const address = await new Promise<string | undefined>(found =>
    socket.connect(9, '198.51.100.1', (error?: Error) => found(error ? undefined : socket.address().address)),
  );
  socket.close();
  if (address) return address;
  const known = Object.values(networkInterfaces()).flatMap(list => list ?? []);
  return known.find(({ family, internal }) => family === 'IPv4' && !internal)?.address;
}

/** A QR code with its white margin, drawn with half blocks so that two rows share a line. */
function drawCode(text: string): string {
  const cells = toQR(text);
  const size = Math.sqrt(cells.length);
  const range = Array.from({ length: size + 4 }, (_, index) => index - 2);
  const isDark = (row: number, column: number) =>
    column >= 0 && column < size && row >= 0 && row < size && cells[row * size + column] === 1;
  const sign = (row: number, column: number) =>
    isDark(row, column) ? (isDark(row + 1, column) ? '█' : '▀') : isDark(row + 1, column) ? '▄' : ' ';
  const lines = range
    .filter(row => row % 2 === 0)
    .map(row => `\x1b[30;107m${range.map(column => sign(row, column)).join('')}\x1b[0m`);
  return lines.join('\n');
}

const ADVICE: Record<PhoneClient, string[]> = {
  'development-build': ['The phone needs a development build of Korvel; docs/phones.md says how to make one.'],
  'expo-go': [
    'Expo Go must be the one for this project’s SDK. On an iPhone, sign in to the same Expo account in Expo Go and',
    'here (`npx expo login`). It has no calendar sync, pushes, health store or Google sign-in: see docs/phones.md.',
  ],
};

/** What the terminal shows once the development server is ready. */
export function howToOpen(client: PhoneClient, host: string, port: number): string {
  const link =
    client === 'expo-go'
      ? `exp://${host}:${port}`
      : `${DEVELOPMENT_SCHEME}://expo-development-client/?url=${encodeURIComponent(`http://${host}:${port}`)}`;
  return [drawCode(link), `Scan the code with the phone’s camera, or open ${link}`, ...ADVICE[client]].join('\n');
}
