/*
 * Offers a newcomer a short list of goals and a way to skip them. Each card is drawn from an entry
 * of ONBOARDING_CHOICES, and a press hands that whole entry to the caller, who finds the line and
 * the role in it. The screen saves nothing and goes nowhere itself, so both ways out depend on the
 * callbacks.
 */
import { StyleSheet, View } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { accentInk } from '@/design/colour';
import { FilledIcon } from '@/design/FilledIcon';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { radius, spacing } from '@/design/tokens';
import { useThemedScreen } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * One goal with the account it stands for. The line and the role are both needed, because
 * pro_staff serves coaches as well as organizers.
 */
export interface OnboardingChoice {
  /**
   * Also the card's React key, so it must be unique in the list.
   */
  id: string;
  /**
   * Shown as written, like the description. The page's heading and its skip button go through t
   * instead.
   */
  title: string;
  description: string;
  icon: IconName;
  targetProductLine: ProductLine;
  targetRole: UserRole;
}

/**
 * The cards appear in this order. A press on manage_team, for example, gives pro_staff with the
 * role coach, and organize_tournament gives the same line with the role organizer.
 */
export const ONBOARDING_CHOICES: readonly OnboardingChoice[] = [
  {
    id: 'find_club',
    title: 'Trouver un club / être recruté',
    description: 'Créez votre CV, postulez aux offres et soyez repéré par les recruteurs',
    icon: 'person-running',
    targetProductLine: 'amateur',
    targetRole: 'player',
  },
  {
    id: 'manage_team',
    title: 'Gérer mon équipe et recruter',
    description: 'Organisez vos entraînements, gérez votre effectif et recrutez de nouveaux talents',
    icon: 'people',
    targetProductLine: 'pro_staff',
    targetRole: 'coach',
  },
  {
    id: 'manage_club',
    title: 'Gérer un club',
    description: "Développez l'image de votre club, gérez les annonces et les partenariats",
    icon: 'business',
    targetProductLine: 'pro_club',
    targetRole: 'club',
  },
  {
    id: 'organize_tournament',
    title: 'Organiser un tournoi',
    description: 'Créez et gérez vos événements, trouvez des équipes et des arbitres',
    icon: 'trophy',
    targetProductLine: 'pro_staff',
    targetRole: 'organizer',
  },
];

interface Props {
  onChoice: (choice: OnboardingChoice) => void;
  /**
   * Carries no choice, so the caller learns neither a line nor a role from it.
   */
  onSkip: () => void;
}

/** Asks a newcomer what matters most to them, which leads to the sign-up of that role. */
export function OnboardingPriorityScreen({ onChoice, onSkip }: Props) {
  const { t } = useTranslation();
  const { colors, rootStyle } = useThemedScreen();
  // One ink for the star and the cards' icons, taken from the brand colour and the current theme's
  // colours.
  const ink = accentInk(colors.brand, colors);
  return (
    <View style={rootStyle}>
      <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <View style={styles.head}>
          <Icon name="star-four-points" variant="filled" size={30} color={ink} />
          <KorvelText variant="title" accessibilityRole="header" style={styles.centred}>
            {t('onboarding.priority.title')}
          </KorvelText>
          <KorvelText muted style={styles.centred}>
            {t('onboarding.priority.subtitle')}
          </KorvelText>
        </View>
        {ONBOARDING_CHOICES.map(choice => (
          <PressableSpring
            key={choice.id}
            accessibilityRole="button"
            onPress={() => onChoice(choice)}
            style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}
          >
            <View style={[styles.tile, { backgroundColor: colors.brandSoft }]}>
              <FilledIcon name={choice.icon} size={22} color={ink} />
            </View>
            <View style={styles.texts}>
              <KorvelText variant="section">{choice.title}</KorvelText>
              <KorvelText variant="caption" muted>
                {choice.description}
              </KorvelText>
            </View>
            <Icon name="chevron-forward" size={18} color={colors.textMuted} />
          </PressableSpring>
        ))}
        <KorvelButton variant="ghost" label={t('onboarding.priority.skip')} onPress={onSkip} />
      </PageScroll>
    </View>
  );
}

/**
 * The texts take the width left between the icon tile and the chevron, and minWidth 0 lets them
 * shrink and wrap there rather than push the chevron out of the card.
 */
const styles = StyleSheet.create({
  page: { paddingTop: spacing.xl },
  head: { alignItems: 'center', gap: spacing.sm, marginBottom: spacing.md },
  centred: { textAlign: 'center' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  tile: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: radius.md },
  texts: { flex: 1, minWidth: 0 },
});
