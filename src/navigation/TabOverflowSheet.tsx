import { Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelMotion } from '@/motion/tokens';
import type { MainTabKey, MainTabs } from './mainTabs';
import { TabButton } from './TabButton';
import { useTabFaces } from './useTabFaces';

interface Props {
  visible: boolean;
  onClose: () => void;
  tabs: MainTabs;
  activeTab: MainTabKey;
  productLine: ProductLine;
  role?: UserRole;
  onSelect: (tab: MainTabKey) => void;
  unreadCount?: number;
}

/** The tabs that have no place on the bar. */
export function TabOverflowSheet({ visible, onClose, tabs, onSelect, ...facts }: Props) {
  const colors = useThemeColors();
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const faceOf = useTabFaces(facts);
  return (
    <Modal transparent statusBarTranslucent visible={visible} onRequestClose={onClose} aria-label={t('nav.menuA11y')}>
      <View style={styles.window}>
        <View style={[styles.sheet, { backgroundColor: colors.backgroundAlt, borderColor: colors.border }]}>
          <ScrollView bounces={false} contentContainerStyle={[styles.content, { paddingBottom: spacing.xl + bottom }]}>
            <View style={styles.heading}>
              <KorvelText variant="title" accessibilityRole="header">
                {t('nav.overflow')}
              </KorvelText>
              <Pressable accessibilityRole="button" accessibilityLabel="Fermer" onPress={onClose} style={styles.close}>
                <Icon name="close" color={colors.textMuted} />
              </Pressable>
            </View>
            <KorvelText muted style={styles.hint}>
              {t('nav.overflowHint')}
            </KorvelText>
            <View style={styles.grid}>
              {tabs.map(tab => {
                const face = faceOf(tab);
                const borderColor = face.selected ? colors.accent : colors.border;
                return (
                  <TabButton
                    key={tab}
                    {...face}
                    large
                    haptic
                    accessibilityRole="button"
                    style={[styles.tile, { backgroundColor: colors.surface, borderColor }]}
                    onPress={() => {
                      onSelect(tab);
                      onClose();
                    }}
                  />
                );
              })}
            </View>
          </ScrollView>
        </View>
        {/* After the sheet, so that a browser's focus starts inside it. */}
        <Pressable aria-hidden tabIndex={-1} onPress={onClose} style={styles.backdrop} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  backdrop: { position: 'absolute', inset: 0, backgroundColor: korvelMotion.modalBackdrop },
  sheet: {
    zIndex: 1,
    width: '100%',
    maxWidth: 560,
    maxHeight: '85%',
    borderWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: 0,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
  },
  content: { paddingTop: spacing.md, paddingHorizontal: spacing.lg },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: -spacing.sm,
  },
  hint: { marginBottom: spacing.lg, fontSize: 14, lineHeight: 20 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tile: {
    flexBasis: '30%',
    flexGrow: 1,
    maxWidth: '33%',
    gap: spacing.sm,
    paddingVertical: spacing.lg,
    paddingHorizontal: spacing.xs,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
  },
});
