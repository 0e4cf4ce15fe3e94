/**
 * The newest answer wins. Each start overtakes the ones before it, and gives the question to ask when the answer is
 * there:
 *
 *   const isNewest = start();
 *   const players = await search(typed);
 *   if (isNewest()) show(players);
 */
export function latest(): () => () => boolean {
  let newest = 0;
  return () => {
    newest += 1;
    const own = newest;
    return () => own === newest;
  };
}
