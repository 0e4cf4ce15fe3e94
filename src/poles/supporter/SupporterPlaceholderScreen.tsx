/*
 * Renders a centred "coming soon" page under a translated title, and binds it to four titles as
 * ready-made screens. The buttons lead to the home tab through the tab commands, or to the space
 * picker through the launch intro, so the page has to be rendered below the providers of both.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { CentredPage } from '@/design/page/CentredPage';
import { spacing } from '@/design/tokens';
import { useLaunchIntro } from '@/features/onboarding/LaunchIntroProvider';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MessageKey } from '@/i18n/translate';
import { useTabCommands } from '@/navigation/tabNavigation';

interface Props {
  /**
   * A message key, not a text: it is translated at render, so it follows the language.
   */
  title: MessageKey;
}

/** A tab that is announced and has no content yet, with two ways out. */
export function SupporterPlaceholderScreen({ title }: Props) {
  const { t } = useTranslation();
  const { setActiveTab } = useTabCommands();
  // Without spaces the picker button is left out, and the way home is the one that remains.
  const { openSpacePicker, hasSpaces } = useLaunchIntro();
  return (
    <CentredPage gap={spacing.xl}>
      <View style={styles.texts}>
        <KorvelText variant="title" accessibilityRole="header">
          {t(title)}
        </KorvelText>
        <KorvelText muted>{t('supporter.menu.soon')}</KorvelText>
      </View>
      <View style={styles.buttons}>
        <KorvelButton label={t('supporter.menu.home')} onPress={() => setActiveTab('home')} />
        {hasSpaces && <KorvelButton variant="secondary" label={t('auth.changeUniverse')} onPress={openSpacePicker} />}
      </View>
    </CentredPage>
  );
}

/**
 * Binding the title gives a component that needs no props, as SupporterAppShell creates its
 * screens without passing any.
 */
export const SupporterMatchsScreen = () => <SupporterPlaceholderScreen title="tabs.matchs" />;
export const SupporterCompetitionsScreen = () => <SupporterPlaceholderScreen title="matchs.chapter.competitions" />;
export const SupporterClubsScreen = () => <SupporterPlaceholderScreen title="supporter.home.followedClubsTitle" />;
export const SupporterVideosScreen = () => <SupporterPlaceholderScreen title="tabs.videos" />;

const styles = StyleSheet.create({ texts: { gap: spacing.sm }, buttons: { gap: spacing.md } });
