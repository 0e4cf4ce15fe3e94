import { useWindowDimensions } from 'react-native';
import { commandKey } from '@/platform/shortcuts';
import { presidentChrome } from './look/presidentTokens';

/** The keys that open the search of sections, where there is a keyboard: "⌘K". */
export function useSearchKey(): string | undefined {
  const { width } = useWindowDimensions();
  return commandKey && width >= presidentChrome.wideBreakpoint ? `${commandKey}K` : undefined;
}
