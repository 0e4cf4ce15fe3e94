import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AdminText } from './AdminText';
import { adminSpace } from './adminTokens';

interface Props {
  /** Above the title, such as a kind and a date. */
  above?: string;
  title?: string;
  text?: string;
  /** Its buttons, which move below in a narrow column. */
  children?: ReactNode;
}

/** One of the few things inside a card, with what can be done to it. */
export const RecordLine = ({ above, title, text, children }: Props) => (
  <View style={styles.line}>
    <View style={styles.texts}>
      {above ? (
        <AdminText variant="caption" muted>
          {above}
        </AdminText>
      ) : null}
      {title ? <AdminText variant="h3">{title}</AdminText> : null}
      {text ? <AdminText variant="caption">{text}</AdminText> : null}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: adminSpace.md },
  texts: { flexGrow: 1, flexBasis: 200, gap: 2, minWidth: 0 },
});
