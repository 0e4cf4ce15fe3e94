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
  /** The user's capacity here, when it is more specific than the account's role. */
  capacity?: string;
  /** The pane's actions. */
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
          // A no-break space, so that no line starts with a colon.
          footer={<KorvelText>{text.replaceAll(' :', '\u00A0:')}</KorvelText>}
        />
        {children}
      </PageScroll>
    </BareFrame>
  );
}

/** A shell whose panes have their own header provides the component that renders them. */
export const PaneLookContext = createContext<ComponentType<PaneProps>>(PlainPane);

/** A page that shows its name, the user's role, and what it is for. */
export function Pane(props: PaneProps) {
  const Look = useContext(PaneLookContext);
  return <Look {...props} />;
}

const styles = StyleSheet.create({ content: { paddingTop: spacing.xxl } });
