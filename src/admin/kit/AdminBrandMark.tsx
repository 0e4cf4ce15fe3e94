/*
 * Sets the symbol beside the brand's text; the compact form shrinks the symbol from 28 to 22 and
 * swaps the text for 'CONTROL'.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { AdminText } from './AdminText';
import { ADMIN_TOKENS, adminChrome } from './adminTokens';

export const AdminBrandMark = ({ compact = false }: { compact?: boolean }) => (
  <View style={[styles.row, compact && styles.compactRow]}>
    <KorvelSymbol variant="admin" tone="white" size={compact ? 22 : 28} />
    <AdminText variant="brand" color={ADMIN_TOKENS.accentHot} style={compact ? styles.compactText : styles.text}>
      {compact ? 'CONTROL' : adminChrome.brandMark}
    </AdminText>
  </View>
);

/**
 * compactRow is laid over row, but compactText replaces text, so a property added to text must be
 * repeated there.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  compactRow: { gap: 8 },
  text: { fontSize: 10, letterSpacing: 2.2 },
  compactText: { fontSize: 9, letterSpacing: 1.6 },
});
