export async function copyText(text: string): Promise<void> {
  // Missing where the page wasn't served over https.
  if (!navigator.clipboard) throw new Error('Ce navigateur ne permet pas de copier.');
  await navigator.clipboard.writeText(text);
}
