import { type ReactNode, useState } from 'react';
import { AdminButton } from './AdminButton';
import { AdminCard } from './AdminCard';

interface Props {
  title: string;
  /** Of the button that shows the rest. */
  label: string;
  children: ReactNode;
}

/** Mounts what it holds, and so reads it, only when somebody asks: most records are opened for something else. */
export function RevealCard({ title, label, children }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <AdminCard title={title}>
      {isOpen ? children : <AdminButton variant="soft" label={label} onPress={() => setOpen(true)} />}
    </AdminCard>
  );
}
