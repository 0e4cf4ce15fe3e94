import { textList } from '@/core/records/read';
import { parsedJson } from '@/core/text';
import { turns } from '@/core/turns';
import { readStored, setStored } from '@/platform/deviceStore';
import { ownKey } from './ownKey';

/** Texts that the device keeps for each user, in the order in which they were added. */
export function deviceSet(key: string) {
  const inTurn = turns();
  const read = async (own: string) => new Set(textList(parsedJson(await readStored(own))));
  const change = <Result>(update: (texts: Set<string>) => Result): Promise<Result> =>
    inTurn(async () => {
      const own = await ownKey(key);
      const texts = await read(own);
      const result = update(texts);
      await setStored({ [own]: JSON.stringify([...texts]) });
      return result;
    });
  return {
    /** Rejects when the device can't be read, so that nothing is written over what is there. */
    load: async (): Promise<Set<string>> => read(await ownKey(key)),
    add: (...added: string[]): Promise<void> =>
      change(texts => {
        for (const text of added) texts.add(text);
      }),
    /** Flips the text, or puts it in or out as `wanted`, which a second tap can't undo. Returns whether it is in now. */
    toggle: (text: string, wanted?: boolean): Promise<boolean> =>
      change(texts => {
        const isIn = wanted ?? !texts.has(text);
        if (isIn) texts.add(text);
        else texts.delete(text);
        return isIn;
      }),
  };
}
