class FakePrinter {
  /** The HTML of each document that was offered. */
  documents: string[] = [];
  isPresent = true;

  reset(): void {
    Object.assign(this, new FakePrinter());
  }
}

export const fakePrinter = new FakePrinter();

export async function openPrintable(html: string): Promise<boolean> {
  if (fakePrinter.isPresent) fakePrinter.documents.push(html);
  return fakePrinter.isPresent;
}
