/*
 * Draws a card in the theme's warning colours, with an icon, three levels of text and one or two
 * buttons. It holds no state: the caller supplies the texts and the tasks, and a press runs the
 * task's own callback. Colours come from the club's tokens through `stylesOf`, while sizes that
 * don't depend on the theme stay in a plain style sheet.
 */
import { StyleSheet, View } from 'react-native';
import { flatten } from '@/design/colour';
import type { IconName } from '@/design/iconNames';
import { KorvelGradient } from '@/design/KorvelGradient';
import { ClubButton } from '@/kits/club/components/ClubButton';
import { ClubIconWell } from '@/kits/club/components/ClubIconWell';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace, clubSurfaceSoft } from '@/kits/club/look/clubDesignSystem';
import { clubStyles } from '@/kits/club/look/clubStyles';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';

interface Task {
  label: string;
  onPress: () => void;
}

interface Props {
  icon: IconName;
  label: string;
  title: string;
  /**
   * Cut off after two lines, so what matters most belongs at its start.
   */
  text: string;
  /**
   * The main task: drawn last, at the right end of the row, in the button's default look.
   */
  first: Task;
  /**
   * Drawn outlined and before `first`; without it the card has a single button.
   */
  second?: Task;
}

/** Something that waits for the staff, with the buttons that deal with it. */
export function ClubTaskCard({ icon, label, title, text, first, second }: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  return (
    <AnimatedEntrance kind="fadeUp">
      <KorvelGradient colors={[flatten(tokens.warningSoft, tokens.surface), tokens.surface]} style={styles.card}>
        <View style={styles.rail} />
        <View style={styles.row}>
          <ClubIconWell icon={icon} size="medium" color={tokens.warning} fill={tokens.warningSoft} />
          <View style={styles.texts}>
            <ClubText variant="label" style={{ color: tokens.warning }}>
              {label}
            </ClubText>
            <ClubText variant="h3">{title}</ClubText>
            <ClubText variant="caption" muted numberOfLines={2}>
              {text}
            </ClubText>
          </View>
        </View>
        <View style={styles.buttons}>
          {second && <ClubButton variant="outline" {...second} style={buttonStyles.small} />}
          <ClubButton {...first} />
        </View>
      </KorvelGradient>
    </AnimatedEntrance>
  );
}

/**
 * The rail lies over the card's left edge without taking up room in the layout, and `overflow:
 * 'hidden'` keeps it within the card's outline.
 */
const stylesOf = clubStyles(tokens => ({
  card: { ...clubSurfaceSoft(tokens), gap: clubSpace.md, padding: clubSpace.lg, overflow: 'hidden' },
  rail: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3, backgroundColor: tokens.warning },
  row: { flexDirection: 'row', gap: clubSpace.md },
  texts: { flex: 1, gap: clubSpace.xxs },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: clubSpace.sm },
}));

const buttonStyles = StyleSheet.create({ small: { minHeight: 44 } });
