import { StyleSheet, View } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { CentredPage } from '@/design/page/CentredPage';
import { spacing } from '@/design/tokens';
import { useLaunchIntro } from '@/features/onboarding/LaunchIntroProvider';
import { useTabCommands } from '@/navigation/tabNavigation';

interface Props {
  title: string;
  subtitle?: string;
}

/** A tab that is announced and has no content yet, with two ways out. */
export function SupporterPlaceholderScreen({ title, subtitle = 'Espace en préparation. Contenu à venir.' }: Props) {
  const { setActiveTab } = useTabCommands();
  const { openSpacePicker, hasSpaces } = useLaunchIntro();
  return (
    <CentredPage gap={spacing.xl}>
      <View style={styles.texts}>
        <KorvelText variant="title" accessibilityRole="header">
          {title}
        </KorvelText>
        <KorvelText muted>{subtitle}</KorvelText>
      </View>
      <View style={styles.buttons}>
        <KorvelButton label="Retour à l’accueil" onPress={() => setActiveTab('home')} />
        {hasSpaces && <KorvelButton variant="secondary" label="Changer d’univers" onPress={openSpacePicker} />}
      </View>
    </CentredPage>
  );
}

export const SupporterMatchsScreen = () => <SupporterPlaceholderScreen title="Matchs" />;
export const SupporterCompetitionsScreen = () => <SupporterPlaceholderScreen title="Compétitions" />;
export const SupporterClubsScreen = () => <SupporterPlaceholderScreen title="Mes clubs" />;
export const SupporterVideosScreen = () => <SupporterPlaceholderScreen title="Vidéos" />;

const styles = StyleSheet.create({ texts: { gap: spacing.sm }, buttons: { gap: spacing.md } });
