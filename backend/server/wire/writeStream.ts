/** Takes a client's own writes, in the order in which it made them. */
import type { Guard } from '../documents/commit.ts';
import type { Documents } from '../documents/store.ts';
import type { JsonObject } from '../json.ts';
import type { Channel, Peer } from './channel.ts';
import { readWrites } from './readWrites.ts';

/** Clients send it back but need nothing of it. */
const streamToken = 'AA==';

export class WriteStream implements Peer {
  private greeted = false;

  constructor(
    private readonly channel: Channel,
    private readonly documents: Documents,
    private readonly guard: Guard,
  ) {}

  onMessage(message: JsonObject): void {
    if (!this.greeted) {
      this.greeted = true;
      this.channel.send({ streamId: this.channel.id, streamToken });
      return;
    }
    const writes = readWrites(message.writes);
    if (!writes.length) return; // an empty write is how the client closes the stream
    this.channel.send({ streamToken, ...this.documents.commit(writes, this.guard) });
  }

  onClose(): void {}
}
