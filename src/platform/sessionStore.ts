import AsyncStorage from '@react-native-async-storage/async-storage';
import { getReactNativePersistence, type Persistence } from 'firebase/auth';

/** Where the auth client keeps the session between starts. */
export const sessionStore = (): Persistence => getReactNativePersistence(AsyncStorage);
