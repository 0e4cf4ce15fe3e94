/*
 * Draws its children until one of them throws while drawing, then shows a plain screen with the
 * message and a button to try again. The error in the state alone decides which of the two is
 * drawn.
 */
import { Component, type PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

interface State {
  error?: Error;
}

/** Mounted outside every provider, so it can use no theme, font or translation. */
export class AppErrorBoundary extends Component<PropsWithChildren, State> {
  override state: State = {};

  /**
   * Anything can be thrown in JavaScript, so other values are wrapped: a thrown 'x' becomes an
   * Error whose message is 'x', and the screen can rely on `message`.
   */
  static getDerivedStateFromError(thrown: unknown): State {
    return { error: thrown instanceof Error ? thrown : new Error(String(thrown)) };
  }

  /**
   * An arrow function, so `this` survives being passed as `onPress`. Clearing the error mounts the
   * children afresh, without their earlier state; if the cause remains, they throw again and this
   * screen returns.
   */
  private readonly retry = () => this.setState({ error: undefined });

  override render() {
    const { error } = this.state;
    if (!error) return this.props.children;
    return (
      <View accessibilityRole="alert" style={styles.screen}>
        <Text accessibilityRole="header" style={styles.title}>
          Korvel a rencontré un problème
        </Text>
        <Text style={styles.text}>
          L’app n’a pas pu démarrer correctement. Réessayez. Si ça continue, réinstallez la dernière version.
        </Text>
        <Text numberOfLines={6} style={styles.detail}>
          {error.message}
        </Text>
        <Pressable accessibilityRole="button" onPress={this.retry} style={styles.button}>
          <Text style={styles.label}>Réessayer</Text>
        </Pressable>
      </View>
    );
  }
}

/**
 * Shared by the title, the text and the detail; each adds its own size.
 */
const line = { maxWidth: 420, color: '#FFFFFF', textAlign: 'center' } as const;
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24, backgroundColor: '#0A0A0A' },
  title: { ...line, fontSize: 22, fontWeight: '700' },
  text: { ...line, fontSize: 15, lineHeight: 22 },
  detail: { ...line, fontSize: 13, opacity: 0.7 },
  button: {
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 32,
    borderRadius: 24,
    backgroundColor: '#2563EB',
  },
  label: { color: '#FFFFFF', fontSize: 16, fontWeight: '700' },
});
