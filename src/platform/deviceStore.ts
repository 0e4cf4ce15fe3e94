import AsyncStorage from '@react-native-async-storage/async-storage';
import { storedTexts } from './deviceStore.shared';

export const { readStored, getStored, getStoredJson, setStored, removeStored } = storedTexts({
  read: key => AsyncStorage.getItem(key),
  write: entries => AsyncStorage.multiSet(Object.entries(entries)),
  remove: keys => AsyncStorage.multiRemove(keys),
});
