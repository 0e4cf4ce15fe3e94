/** The client's end of a channel, without the client SDK: for measurements and for tests of the protocol itself. */
import { isObject, type JsonObject } from '../json.ts';

export interface ChannelClient {
  send(message: object): Promise<void>;
  close(): Promise<void>;
}

/** Splits what has arrived into whole frames, each a length and so many characters, and the beginning of the next one. */
function takeFrames(received: string): { frames: unknown[]; rest: string } {
  const frames: unknown[] = [];
  let rest = received;
  for (;;) {
    const start = rest.indexOf('\n') + 1;
    const end = start + Number(rest.slice(0, start));
    if (!start || rest.length < end) return { frames, rest };
    frames.push(JSON.parse(rest.slice(start, end)));
    rest = rest.slice(end);
  }
}

/** A frame holds numbered lists of messages, and now and then a keep-alive. */
const messagesIn = (frame: unknown): JsonObject[] =>
  Array.isArray(frame) ? frame.flatMap(entry => (Array.isArray(entry) ? [entry[1]].flat() : [])).filter(isObject) : [];

async function listen(answer: Response, onMessage: (message: JsonObject) => void): Promise<void> {
  const decoder = new TextDecoder();
  let received = '';
  for await (const part of answer.body ?? []) {
    const { frames, rest } = takeFrames(received + decoder.decode(part, { stream: true }));
    received = rest;
    for (const message of frames.flatMap(messagesIn)) onMessage(message);
  }
}

export async function openChannel(
  port: number,
  method: 'Listen' | 'Write',
  onMessage: (message: JsonObject) => void,
  authorization = '',
): Promise<ChannelClient> {
  const address = `http://127.0.0.1:${port}/google.firestore.v1.Firestore/${method}/channel`;
  const post = (query: string, form: Record<string, string>) =>
    fetch(`${address}?${query}`, { method: 'POST', body: new URLSearchParams(form) });

  const headers = authorization && `Authorization:${authorization}\r\n`;
  const opened = await post('VER=8&RID=1', { headers, count: '0' });
  const id = opened.headers.get('X-HTTP-Session-Id');
  const stop = new AbortController();
  const stream = await fetch(`${address}?RID=rpc&SID=${id}&AID=0&CI=0`, { signal: stop.signal });
  const ended = listen(stream, onMessage).catch(() => {}); // cut off by close() or by the server's end

  let sent = 0;
  return {
    async send(message) {
      const ofs = sent++;
      await post(`SID=${id}&RID=${ofs + 2}&AID=0`, {
        count: '1',
        ofs: `${ofs}`,
        req0___data__: JSON.stringify(message),
      });
    },
    async close() {
      await fetch(`${address}?SID=${id}&TYPE=terminate`);
      stop.abort();
      await ended;
    },
  };
}
