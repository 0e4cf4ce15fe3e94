import { createContext, type PropsWithChildren, useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN, useIsLowWindow } from '@/design/page/pageLayout';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ParentActionButton } from './ParentCards';
import { useParentShell } from './ParentShell';
import type { ParentPageIdentity } from './parentNav';
import { PARENT_SITE, parentChrome } from './parentSite';

/**
 * Undefined is a valid answer here, unlike in the shell's own context, so a component used on
 * other pages too can read it without failing.
 */
const ParentPageIdentityContext = createContext<ParentPageIdentity | undefined>(undefined);

/** Undefined outside a parent's page. */
export const useParentPageIdentity = (): ParentPageIdentity | undefined => useContext(ParentPageIdentityContext);

interface Props {
  identity: ParentPageIdentity;
  /** Its title also where a tab bar names the page. Beside a sidebar, every page has one. */
  showHero?: boolean;
}

/** Every page of the parent's shell. */
export function ParentPageFrame({ identity, showHero = false, children }: PropsWithChildren<Props>) {
  // A low window keeps only the title of the heading, leaving the height of the other two lines to
  // the page.
  const isLow = useIsLowWindow();
  // A width equal to the breakpoint already counts as wide. The heading then appears whatever
  // `showHero` says.
  const hasSidebar = useWindowDimensions().width >= parentChrome.wideBreakpoint;
  const { t } = useTranslation();
  // `||` makes an empty background fall back to the site's colour as well as a missing one. The
  // colour hook sits outside the conditional heading, so it runs on each render.
  return (
    <ParentPageIdentityContext value={identity}>
      <View style={[styles.page, { backgroundColor: useThemeColors().background || PARENT_SITE.bg }]}>
        {(showHero || hasSidebar) && (
          <View style={styles.hero}>
            {!isLow && <KorvelText style={styles.eyebrow}>{t(identity.eyebrow)}</KorvelText>}
            <KorvelText accessibilityRole="header" style={styles.title}>
              {t(identity.title)}
            </KorvelText>
            {!isLow && <KorvelText style={styles.support}>{t(identity.support)}</KorvelText>}
          </View>
        )}
        {children}
      </View>
    </ParentPageIdentityContext>
  );
}

/** In place of a page about a child. A list that couldn't be read is not an empty one. */
export function NoChildSelected({ text }: { text: string }) {
  const { t } = useTranslation();
  // A failure is tested first: inviting parents to link a child would mislead those whose children
  // merely couldn't be loaded. They get a retry, the others a button to the `reglages` page.
  const { failure, reload, setActiveTab } = useParentShell();
  return (
    <View style={styles.nobody}>
      {failure ? (
        <ReadFailedBanner error={failure} onRetry={reload} />
      ) : (
        <>
          <KorvelText muted style={styles.centred}>
            {text}
          </KorvelText>
          <ParentActionButton label={t('control.linkChild')} icon="add" onPress={() => setActiveTab('reglages')} />
        </>
      )}
    </View>
  );
}

/**
 * `PAGE_COLUMN` is spread first in `nobody` and `hero`, so the values after it win where both set
 * the same property.
 */
const styles = StyleSheet.create({
  nobody: { ...PAGE_COLUMN, flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.lg },
  centred: { textAlign: 'center' },
  page: { flex: 1 },
  hero: { ...PAGE_COLUMN, gap: spacing.xs, paddingTop: spacing.md, paddingBottom: spacing.sm },
  eyebrow: {
    fontSize: 11,
    lineHeight: 16,
    letterSpacing: 1.2,
    fontWeight: '700',
    textTransform: 'uppercase',
    color: PARENT_SITE.accent,
  },
  title: { fontSize: 22, lineHeight: 28, fontWeight: '800', color: PARENT_SITE.ink },
  support: { fontSize: 14, lineHeight: 20, color: PARENT_SITE.muted },
});
