import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { getErrorMessage } from '@/core/errors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { LoadingScreen } from '@/design/LoadingScreen';
import { MessageScreen } from '@/design/MessageScreen';
import { ScreenHeader } from '@/design/ScreenHeader';
import { spacing } from '@/design/tokens';
import { useThemedScreen } from '@/design/useThemedScreen';
import { useFloatingClearance } from '@/navigation/floatingClearance';
import { tabBarScrollInset } from '@/navigation/layoutInsets';

interface Heading {
  title: string;
  onBack: () => void;
}

function Frame({ title, onBack, children }: Heading & { children: ReactNode }) {
  return (
    <KeyboardAvoidingView behavior="padding" style={useThemedScreen().rootStyle}>
      <ScreenHeader centered title={title} onBack={onBack} />
      {children}
    </KeyboardAvoidingView>
  );
}

interface PageProps extends Heading {
  /** Stays in sight, however far the page is scrolled. */
  notice?: ReactNode;
  children: ReactNode;
}

/** A screen about one event: its bar, and one column that scrolls clear of the keyboard and the tab bar. */
export const EventPage = ({ notice, children, ...heading }: PageProps) => (
  <Frame {...heading}>
    <View style={styles.column}>{notice}</View>
    <ScrollView
      contentContainerStyle={[styles.column, styles.content, useFloatingClearance()]}
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </ScrollView>
  </Frame>
);

/** Keeps its way back: beside a pitch, the wait can be long. */
export const EventPageLoading = (heading: Heading) => (
  <Frame {...heading}>
    <LoadingScreen />
  </Frame>
);

export const EventPageFailed = ({ error, onRetry, ...heading }: Heading & { error: unknown; onRetry: () => void }) => (
  <Frame {...heading}>
    <MessageScreen icon="warning" title="Erreur" message={getErrorMessage(error)}>
      <KorvelButton label="Réessayer" onPress={onRetry} />
    </MessageScreen>
  </Frame>
);

export const EventSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <KorvelText variant="section" accessibilityRole="header">
      {title}
    </KorvelText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  column: { alignSelf: 'center', width: '100%', maxWidth: 680, paddingHorizontal: spacing.lg },
  content: { gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: tabBarScrollInset() },
  section: { gap: spacing.md },
});
