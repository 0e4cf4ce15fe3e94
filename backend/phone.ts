/** How a phone on the same network finds this machine. */
import { createSocket } from 'node:dgram';
import { networkInterfaces } from 'node:os';
import { toQR } from 'toqr';

/** The address from which a packet for the outside world would leave; none is sent. */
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

/** A code to scan, drawn with half blocks: two rows share a line. The white frame is part of it. */
export function drawCode(text: string): string {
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
