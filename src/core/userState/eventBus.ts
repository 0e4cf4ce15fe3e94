/** Named events inside the process. Handlers run at once, in the order in which they were added. */
type Handler = (payload?: unknown) => void;

const handlers = new Map<string, Set<Handler>>();

export const eventBus = {
  on(event: string, handler: Handler): void {
    handlers.set(event, (handlers.get(event) ?? new Set<Handler>()).add(handler));
  },
  off(event: string, handler: Handler): void {
    handlers.get(event)?.delete(handler);
  },
  emit(event: string, payload?: unknown): void {
    for (const handler of [...(handlers.get(event) ?? [])]) handler(payload);
  },
};
