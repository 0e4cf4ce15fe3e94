/*
 * Shows the current app space as a coloured banner and, when asked, buttons that lead to the two
 * other groups. The space from `useAppSpace` is reduced to one of three groups, and that group
 * picks the icon, the filter text and the colours from a single table. The same group decides
 * which link is left out. Pressing a link only calls the callback that was passed in; nothing here
 * changes the space itself.
 */
import { StyleSheet, View } from 'react-native';
import { type AppSpace, isFeminineAppSpace, isUnderU13AppSpace } from '@/core/lines/appSpaces';
import { useAppSpace } from '@/core/spaces/AppSpaceProvider';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

type Group = 'masculine' | 'feminine' | 'underU13';

/**
 * Being a `Record` over `Group`, the table doesn't compile until a new group has its entry. `card`
 * fills the banner, while `tone` edges the group's link and, for `underU13`, the banner too.
 */
const GROUPS: Record<Group, { icon: IconName; filter: string; card: string; tone: string }> = {
  masculine: { icon: 'football', filter: 'Mercato filtré. Football masculin', card: '#0f2847', tone: '#3d6cb9' },
  feminine: { icon: 'people', filter: 'Mercato filtré. Football féminin', card: '#4a1942', tone: '#be185d' },
  underU13: { icon: 'school', filter: 'Mercato filtré. U7 à U13', card: '#1a5c3a', tone: '#4ade80' },
};

function groupOf(space: AppSpace): Group {
  // The order matters for a space that passes both tests: it counts as under 13, not as feminine.
  // A space that passes neither falls to `masculine`, as "Korvel Jeunes" does, so a new space
  // lands there without any compile error.
  if (isUnderU13AppSpace(space)) return 'underU13';
  return isFeminineAppSpace(space) ? 'feminine' : 'masculine';
}

interface HubLinkProps {
  group: Group;
  title: string;
  detail: string;
  /**
   * The link is drawn whether or not the caller gives a callback.
   */
  onPress?: () => void;
}

function HubLink({ group, title, detail, onPress }: HubLinkProps) {
  const colors = useThemeColors();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`${title}, ${detail}`}
      onPress={onPress}
      style={[styles.card, styles.link, { backgroundColor: colors.surface, borderLeftColor: GROUPS[group].tone }]}
    >
      <View style={styles.texts}>
        <KorvelText style={styles.linkTitle}>{title}</KorvelText>
        <KorvelText variant="caption" muted>
          {detail}
        </KorvelText>
      </View>
      <Icon name="chevron-forward" size={18} color={colors.textMuted} />
    </PressableSpring>
  );
}

interface Props {
  showHubLinks?: boolean;
  onOpenMenHub?: () => void;
  onOpenWomenHub?: () => void;
  onOpenUnderU13Hub?: () => void;
}

/** Says by which space the mercato is filtered, and leads to the other ones. */
export function AppSpaceBanner({ showHubLinks = false, onOpenMenHub, onOpenWomenHub, onOpenUnderU13Hub }: Props) {
  const colors = useThemeColors();
  const { appSpace, label } = useAppSpace();
  const current = groupOf(appSpace);
  const { icon, filter, card, tone } = GROUPS[current];
  // All three links are built, and the one of the current group is filtered out below, so two
  // remain. Seen from a feminine space, the under-13 link reads `U7 F · U9 F · U11 F`; from a
  // masculine one it reads `U7 · U9 · U11`.
  const links: HubLinkProps[] = [
    { group: 'masculine', title: 'Changer. Masculin', detail: 'Joueurs · clubs M', onPress: onOpenMenHub },
    { group: 'feminine', title: 'Changer. Féminin', detail: 'Seniors F · jeunes F · -13 F', onPress: onOpenWomenHub },
    {
      group: 'underU13',
      title: 'Changer. -13 ans',
      detail: current === 'feminine' ? 'U7 F · U9 F · U11 F' : 'U7 · U9 · U11',
      onPress: onOpenUnderU13Hub,
    },
  ];
  return (
    <View style={styles.stack}>
      <View
        style={[
          styles.card,
          styles.banner,
          { backgroundColor: card, borderColor: current === 'underU13' ? tone : colors.brand },
        ]}
      >
        <Icon name={icon} size={24} color={colors.text} />
        <View style={styles.texts}>
          <KorvelText variant="section">{label}</KorvelText>
          <KorvelText variant="caption" style={{ color: colors.textSecondary }}>
            {filter}
          </KorvelText>
        </View>
      </View>
      {showHubLinks && links.filter(link => link.group !== current).map(link => <HubLink key={link.group} {...link} />)}
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { gap: spacing.sm },
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingHorizontal: spacing.lg },
  banner: { paddingVertical: spacing.lg, borderRadius: radius.lg, borderWidth: 1 },
  link: { paddingVertical: spacing.md, borderRadius: radius.md, borderLeftWidth: 4 },
  linkTitle: { fontWeight: '600' },
  texts: { flex: 1, gap: 2 },
});
