/*
 * Takes the place of the letter form for someone without a profile, and leads to signing in or
 * signing up.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useTabCommands } from '@/navigation/tabNavigation';

export function GuestBlock() {
  // One command serves both buttons, told apart by "login" or "signup". The arrow functions pass
  // that word where the press event would otherwise arrive.
  const { openAuth } = useTabCommands();
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <Icon name="football" size={28} />
      <KorvelText variant="section">Postuler à cette annonce</KorvelText>
      <KorvelText muted style={styles.text}>
        Créez un profil joueur pour envoyer votre candidature et suivre vos réponses.
      </KorvelText>
      <KorvelButton label="Se connecter" onPress={() => openAuth('login')} style={styles.button} />
      <KorvelButton variant="ghost" label="Créer un compte" onPress={() => openAuth('signup')} style={styles.button} />
    </KorvelSurface>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: spacing.md, padding: spacing.xl },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
