/** Swaps the block with its neighbour. At the end of the list nothing happens. */
export function moveBlock<Id>(order: readonly Id[], id: Id, by: 1 | -1): readonly Id[] {
  const from = order.indexOf(id);
  const neighbour = order[from + by];
  if (from < 0 || neighbour === undefined) return order;
  return order.map(other => (other === id ? neighbour : other === neighbour ? id : other));
}
