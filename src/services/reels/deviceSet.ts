import { textList } from '@/core/records/read';
import { parsedJson } from '@/core/text';
import { turns } from '@/core/turns';
import { readStored, setStored } from '@/platform/deviceStore';

/** Texts under one key of the device, in the order in which they were added. */
export function deviceSet(key: string) {
  const inTurn = turns();
  /** Rejects when the device can't be read, so that nothing is written over what is there. */
  const load = async (): Promise<Set<string>> => new Set(textList(parsedJson(await readStored(key))));
  const save = (texts: ReadonlySet<string>) => setStored({ [key]: JSON.stringify([...texts]) });
  return {
    load,
    add: (...added: string[]): Promise<void> => inTurn(async () => save(new Set([...(await load()), ...added]))),
    /** Flips the text, or puts it in or out as `wanted`, which a second tap can't undo. Returns whether it is in now. */
    toggle: (text: string, wanted?: boolean): Promise<boolean> =>
      inTurn(async () => {
        const texts = await load();
        const isIn = wanted ?? !texts.has(text);
        if (isIn) texts.add(text);
        else texts.delete(text);
        await save(texts);
        return isIn;
      }),
  };
}
