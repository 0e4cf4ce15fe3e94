/*
 * Lays out the home's module tiles in a wrapping grid and reports presses by module id. With a
 * role, the order and the wide tile come from the dashboard settings for that role and the active
 * product line; without one, all modules appear in their default order. orderModules turns ids
 * into modules, and the grid then builds one tile for each and wraps it in a cell, animated or
 * plain.
 */
import { StyleSheet, View } from 'react-native';
import type { DashboardModuleId } from '@/core/lines/dashboards';
import { getModulesForRoleAndLine } from '@/core/lines/dashboards';
import type { UserRole } from '@/core/roles';
import { useAppTheme } from '@/core/session/useProductLine';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { type AppColors, radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';

export type HomeModuleId = DashboardModuleId;

/**
 * The id is also the key to the tile's colours and to its title and subtitle in the catalogs, so
 * renaming one means changing all of these.
 */
export interface HomeModule {
  id: HomeModuleId;
  icon: IconName;
}

/** Their titles are in the catalogs. */
export const KORVEL_MODULES: readonly HomeModule[] = [
  { id: 'recrutement', icon: 'search' },
  { id: 'matchs', icon: 'calendar' },
  { id: 'gestion', icon: 'people' },
  { id: 'smart_tactics', icon: 'football' },
  { id: 'sponsors', icon: 'star' },
];
/**
 * The order for a grid without a role. It follows the list above, so moving an entry there moves
 * its tile.
 */
const ALL_IN_ORDER = KORVEL_MODULES.map(({ id }) => id);

interface ModuleAccents {
  accent: string;
  background: string;
}

/**
 * As a Record over the ids, this won't compile if a module has no colours. They are worked out
 * from the theme's colours on each call, so they follow a change of theme.
 */
export const getModuleAccents = (colors: AppColors): Record<HomeModuleId, ModuleAccents> => ({
  recrutement: { accent: colors.tone1, background: colors.brandSoft },
  matchs: { accent: colors.tone2, background: colors.backgroundAlt },
  gestion: { accent: colors.brand, background: colors.surfaceMuted },
  smart_tactics: { accent: colors.tone2, background: colors.accentSoft },
  sponsors: { accent: colors.tone4, background: colors.brandSoft },
});

/** The modules in this order, with the one that fills a row at the end, even if the order leaves it out. */
export function orderModules(
  modules: readonly HomeModule[],
  order: readonly HomeModuleId[],
  fullWidthModuleId?: HomeModuleId,
): HomeModule[] {
  // An id with no module gives an empty array, which flatMap drops, so an unknown id leaves no
  // gap. A repeated id is not dropped: its module would appear twice under the same React key, so
  // the order should name each id once.
  const find = (id: HomeModuleId) => modules.find(module => module.id === id) ?? [];
  // Looked up among all modules, not in the order, which is how a module missing from the order
  // still gets in.
  const last = fullWidthModuleId && modules.find(({ id }) => id === fullWidthModuleId);
  const ordered = order.flatMap(find);
  // The wide module is taken out before it is added, so it can't appear twice. With 'gestion' as
  // the wide one, the order matchs, gestion, sponsors becomes matchs, sponsors, gestion. Comparing
  // by identity works because both lookups return the same objects from modules.
  return last ? [...ordered.filter(module => module !== last), last] : ordered;
}

interface TileProps {
  module: HomeModule;
  accents: ModuleAccents;
  isLive: boolean;
  onPress: () => void;
}

function Tile({ module: { id, icon }, accents, isLive, onPress }: TileProps) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  // The stripe has the plain accent. The icon, the dot and the live label use this ink, which is
  // derived from the accent and the theme's colours.
  const ink = accentInk(accents.accent, colors);
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      scaleTo={0.94}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: colors.surface, borderColor: colors.border }]}
    >
      <View style={[styles.stripe, { backgroundColor: accents.accent }]} />
      <View style={styles.head}>
        <View style={[styles.well, { backgroundColor: accents.background }]}>
          <Icon name={icon} color={ink} />
        </View>
        {isLive && (
          <View style={[styles.live, { backgroundColor: accents.background }]}>
            <View style={[styles.dot, { backgroundColor: ink }]} />
            <KorvelText variant="caption" style={{ color: ink }}>
              Live
            </KorvelText>
          </View>
        )}
      </View>
      <View>
        <KorvelText style={[styles.title, { color: colors.text }]}>{t(`modules.${id}.title`)}</KorvelText>
        <KorvelText variant="caption" muted>
          {t(`modules.${id}.subtitle`)}
        </KorvelText>
      </View>
    </PressableSpring>
  );
}

interface Props {
  onModulePress: (id: HomeModuleId) => void;
  /** Marks the recruitment tile. */
  liveRecruitment?: boolean;
  animated?: boolean;
  /** Without a role. */
  fullWidthModuleId?: HomeModuleId;
  /** Picks and orders the modules, together with the active line. */
  role?: UserRole;
}

/** The application's work areas, two by two, the last one over a whole row. */
export function KorvelModuleGrid({ onModulePress, liveRecruitment, animated = true, fullWidthModuleId, role }: Props) {
  const { productLine } = useAppTheme();
  const accents = getModuleAccents(useThemeColors());
  const ofRole = role && getModulesForRoleAndLine(role, productLine);
  // The role's own wide module comes first, then the prop, then 'gestion', so there is an id to
  // compare with in each case.
  const fullWidth = (ofRole ? ofRole.fullWidthModuleId : fullWidthModuleId) ?? fullWidthModuleId ?? 'gestion';
  // With neither a role nor a wide module given, this yields recrutement, matchs, smart_tactics,
  // sponsors and then gestion: two rows of two and a full row below.
  const modules = ofRole
    ? orderModules(KORVEL_MODULES, ofRole.order, ofRole.fullWidthModuleId)
    : orderModules(KORVEL_MODULES, ALL_IN_ORDER, fullWidth);
  // Built in the order of modules, because the grid below picks each cell's tile by the same
  // index. Sorting or filtering one list without the other would put tiles in the wrong cells.
  const cells = modules.map(module => (
    <Tile
      key={module.id}
      module={module}
      accents={accents[module.id]}
      isLive={module.id === 'recrutement' && liveRecruitment === true}
      onPress={() => onModulePress(module.id)}
    />
  ));
  return (
    <View style={styles.grid}>
      {modules.map(({ id }, index) => {
        const style = [styles.cell, id === fullWidth && styles.wideCell];
        return animated ? (
          <AnimatedEntrance key={id} kind="fadeUp" index={index} delayStep={50} style={style}>
            {cells[index]}
          </AnimatedEntrance>
        ) : (
          <View key={id} style={style}>
            {cells[index]}
          </View>
        );
      })}
    </View>
  );
}

/**
 * Two cells at 45% leave 10% for the gap and a third can't fit, so the row wraps and flexGrow
 * shares out the rest. A basis of 100% gives the wide cell its own row. The tile hides its
 * overflow so that the stripe along the top edge follows the rounded corners.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  // Two to a row. One that is left alone on its row fills it.
  cell: { flexGrow: 1, flexBasis: '45%' },
  wideCell: { flexBasis: '100%' },
  tile: {
    flexGrow: 1,
    gap: spacing.md,
    minHeight: 112,
    padding: spacing.md,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  stripe: { position: 'absolute', top: 0, left: 0, right: 0, height: 3 },
  head: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  well: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: radius.md },
  title: { fontWeight: '700' },
  live: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    borderRadius: radius.pill,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
