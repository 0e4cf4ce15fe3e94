import { type ComponentType, cloneElement, createContext, isValidElement, type ReactNode, useContext } from 'react';
import { Text } from 'react-native';

/** Draws bare text among animated children. `App` provides the design's own text, which motion can't import. */
export const BareTextContext = createContext<ComponentType<{ children?: ReactNode }>>(Text);

export function BareText({ children }: { children: string }) {
  const Written = useContext(BareTextContext);
  return <Written>{children}</Written>;
}

/** Prepares children for a `View`, which can't contain bare text and needs keys on lists. */
export function sanitizeHostChildren(content: ReactNode): ReactNode {
  if (content === null || typeof content === 'boolean') return undefined;
  if (typeof content === 'string' || typeof content === 'number') {
    const text = String(content).trim();
    return text ? <BareText>{text}</BareText> : undefined;
  }
  if (!Array.isArray(content)) return content;

  const kept = content
    .map(sanitizeHostChildren)
    .map((item, place) =>
      // biome-ignore lint/suspicious/noArrayIndexKey: its place among its siblings is all that tells such an element
      isValidElement(item) && item.key === null ? cloneElement(item, { key: `host-${place}` }) : item,
    )
    .filter(item => item !== undefined);
  return kept.length > 1 ? kept : kept[0];
}
