import { type ComponentType, createContext, type ReactNode } from 'react';

export interface TabHeaderProps {
  title: string;
  eyebrow?: string;
  subtitle?: string;
  left?: ReactNode;
  right?: ReactNode;
  /** Below the texts. */
  footer?: ReactNode;
}

/** The header that a pole's shell gives to the shared tab screens inside it, over the shell's own background. */
export const ShellHeaderContext = createContext<ComponentType<TabHeaderProps> | undefined>(undefined);
