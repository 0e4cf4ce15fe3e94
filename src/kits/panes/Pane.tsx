import { type ComponentType, createContext, type ReactNode, useContext } from 'react';
import { StyleSheet } from 'react-native';
import { ROLE_LABELS } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { AppDetailHeader } from '@/design/AppDetailHeader';
import { IconPlate } from '@/design/IconPlate';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { BareFrame } from '@/design/page/BareFrame';
import { PageScroll } from '@/design/page/PageScroll';
import { spacing } from '@/design/tokens';

export interface PaneProps {
  title: string;
  icon: IconName;
  /** One or two sentences on what the pane is for. */
  text: string;
  /** What the person is here, where that says more than the account's role. */
  capacity?: string;
  /** What can be done here. */
  children?: ReactNode;
}

function PlainPane({ title, icon, text, capacity, children }: PaneProps) {
  const profile = useSessionProfile();
  const person = profile ? [profile.display_name, capacity ?? ROLE_LABELS[profile.role]] : ['Visiteur'];
  return (
    <BareFrame>
      <PageScroll contentContainerStyle={styles.content}>
        <AppDetailHeader
          title={title}
          subtitle={person.filter(Boolean).join(' · ')}
          leading={<IconPlate name={icon} />}
          // A line never starts with a colon.
          footer={<KorvelText>{text.replaceAll(' :', '\u00A0:')}</KorvelText>}
        />
        {children}
      </PageScroll>
    </BareFrame>
  );
}

/** A shell whose panes have a header of their own hands in how to draw them. */
export const PaneLookContext = createContext<ComponentType<PaneProps>>(PlainPane);

/** A page that says where the person stands, as whom, and what the place is for. */
export function Pane(props: PaneProps) {
  const Look = useContext(PaneLookContext);
  return <Look {...props} />;
}

const styles = StyleSheet.create({ content: { paddingTop: spacing.xxl } });
