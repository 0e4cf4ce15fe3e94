/*
 * Shows one line with a coloured dot that tells whether the server answers, kept up to date by
 * `watchConnection` for as long as it is mounted.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, spacing, typography } from '@/design/tokens';
import { type ConnectionState, watchConnection } from './connection';

/**
 * Typed as a full record, so a new `ConnectionState` won't compile until it has a text and a
 * colour.
 */
const LOOKS: Record<ConnectionState, { text: string; colour: string }> = {
  waiting: { text: 'Connexion au serveur…', colour: colors.statusBusy },
  connected: { text: 'Connecté au serveur', colour: colors.statusOk },
  lost: { text: 'Pas de connexion. Nouvel essai automatique.', colour: colors.error },
};

export default function ConnectionStatus() {
  const [state, setState] = useState<ConnectionState>('waiting');
  // `watchConnection` returns its own unsubscribe function, which React calls on unmount; the
  // empty list avoids a new subscription on every render.
  useEffect(() => watchConnection(setState), []);
  const { text, colour } = LOOKS[state];
  return (
    <View accessibilityLiveRegion="polite" style={styles.row}>
      <View style={[styles.dot, { backgroundColor: colour }]} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  dot: { width: 8, height: 8, borderRadius: 4 },
  text: { color: colors.textMuted, fontFamily: typography.fontFamily, fontSize: 14 },
});
