/** The most values that one `in` or `array-contains-any` filter takes. */
const VALUES_PER_QUERY = 30;

/** What a query finds for any number of values: it is asked for some of them at a time, and for each only once. */
export async function findForAll<Row>(
  values: readonly string[],
  find: (some: string[]) => Promise<Row[]>,
): Promise<Row[]> {
  const wanted = [...new Set(values)].filter(Boolean);
  const parts = Array.from({ length: Math.ceil(wanted.length / VALUES_PER_QUERY) }, (_, part) =>
    find(wanted.slice(part * VALUES_PER_QUERY, (part + 1) * VALUES_PER_QUERY)),
  );
  return (await Promise.all(parts)).flat();
}
