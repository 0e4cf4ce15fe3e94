import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import { createStore } from '@/core/store';
import type { IconFont } from './iconFont';

export const iconFont = createStore<IconFont | undefined>({ family: 'ionicons', glyphs });
export const loadIconFont = async (): Promise<void> => undefined;
