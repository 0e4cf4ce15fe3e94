/*
 * Lists the parent tools as pressable rows, each with an icon, a label and a hint. The rows come
 * from the same navigation list as the sidebar's tools folder, so a tool added there appears in
 * both. A press only asks the shell for the page by its id; this screen keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ParentSectionCard } from '@/kits/parent/ParentCards';
import { ParentPageFrame } from '@/kits/parent/ParentPageFrame';
import { ParentScroll } from '@/kits/parent/ParentScroll';
import { useParentShellNav } from '@/kits/parent/ParentShell';
import { PARENT_MENU_TOOLS, PARENT_PAGES, parentNavIn } from '@/kits/parent/parentNav';
import { PressableSpring } from '@/motion/PressableSpring';

/** The pages for which the tab bar has no room. */
export function ParentMenuScreen() {
  const { t } = useTranslation();
  // May be missing, hence the optional call in the rows: without a shell navigator a press does
  // nothing instead of throwing.
  const nav = useParentShellNav();
  const colors = useThemeColors();
  return (
    <ParentPageFrame identity={PARENT_PAGES.plus} showHero>
      <ParentScroll>
        <ParentSectionCard title={t('parentNav.menu.title')} subtitle={t('parentNav.menu.card')}>
          {parentNavIn(t, PARENT_MENU_TOOLS).map(({ id, label, hint, icon }) => (
            <PressableSpring
              key={id}
              testID={`menu-row-${id}`}
              accessibilityRole="button"
              accessibilityLabel={label}
              accessibilityHint={hint}
              haptic
              onPress={() => nav?.requestNav(id)}
              style={styles.row}
            >
              <View style={[styles.square, { backgroundColor: colors.brandSoft }]}>
                <Icon name={icon} size={20} color={accentInk(colors.brand, colors)} />
              </View>
              <View style={styles.texts}>
                <KorvelText style={styles.label}>{label}</KorvelText>
                <KorvelText variant="caption" muted>
                  {hint}
                </KorvelText>
              </View>
              <Icon name="chevron-forward" size={16} color={colors.textMuted} />
            </PressableSpring>
          ))}
        </ParentSectionCard>
      </ParentScroll>
    </ParentPageFrame>
  );
}

/**
 * The focus ring is spread first, so the row's own values win where keys coincide. The texts take
 * the remaining width, which pushes the chevron to the far edge. At the minimum height, the 44
 * square leaves (56 - 44) / 2 = 6 above and below it; a hint that wraps makes the row taller.
 */
const styles = StyleSheet.create({
  row: { ...FOCUS_RING_INSIDE, flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 56 },
  square: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: radius.md },
  texts: { flex: 1 },
  label: { fontWeight: '700' },
});
