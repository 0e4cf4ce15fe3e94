import { createContext } from 'react';
import { onBackPress } from '@/platform/backButton';

/** Where screens listen for the back button. A window above the others has listeners of its own. */
export const BackPressContext = createContext(onBackPress);
