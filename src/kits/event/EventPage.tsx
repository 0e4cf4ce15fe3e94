import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getErrorMessage } from '@/core/errors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { LoadingScreen } from '@/design/LoadingScreen';
import { MessageScreen } from '@/design/MessageScreen';
import { PageFrame } from '@/design/page/Page';
import { spacing } from '@/design/tokens';

interface Heading {
  title: string;
  onBack: () => void;
}

/** Keeps the back button: on a weak network the wait can be long. */
export const EventPageLoading = (heading: Heading) => (
  <PageFrame {...heading}>
    <LoadingScreen />
  </PageFrame>
);

/**
 * `heading` is what remains once `error` and `onRetry` are taken out, so neither reaches
 * `PageFrame`. Whatever was thrown can be passed as `error`.
 */
export const EventPageFailed = ({ error, onRetry, ...heading }: Heading & { error: unknown; onRetry: () => void }) => (
  <PageFrame {...heading}>
    <MessageScreen icon="warning" title="Erreur" message={getErrorMessage(error)}>
      <KorvelButton label="Réessayer" onPress={onRetry} />
    </MessageScreen>
  </PageFrame>
);

/**
 * The header role lets a screen reader jump from section to section.
 */
export const EventSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <KorvelText variant="section" accessibilityRole="header">
      {title}
    </KorvelText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: spacing.md },
});
