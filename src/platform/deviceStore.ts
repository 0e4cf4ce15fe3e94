import AsyncStorage from '@react-native-async-storage/async-storage';
import { storedTexts } from './deviceStore.shared';

export const { readStored, getStored, getStoredJson, setStored, removeStored } = storedTexts({
  read: key => AsyncStorage.getItem(key),
  write: entries => AsyncStorage.multiSet(Object.entries(entries)),
  remove: keys => AsyncStorage.multiRemove(keys),
});

/**
 * Whether any of these keys may hold a text, answered at once: for a first screen that can't wait for the store. Only a
 * browser knows; a phone always says yes.
 */
export const mayHaveStored = (..._keys: string[]): boolean => true;
