/*
 * Shows one of the two legal texts as a scrolling page of cards, followed by ways to reach the
 * publisher or to read the text elsewhere. The document arrives fully prepared from
 * getLegalDocument, so the screen only picks colours and lays out strings. The introduction and
 * each section go through the same Card, which also holds the contact link. The contact card and
 * the web links each depend on a build setting and vanish without it. A sponsor sees the same text
 * in another palette.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { isSponsorRole } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { accentInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { TAB_BAR_CONTENT_INSET } from '@/design/page/layoutInsets';
import { PAGE_COLUMN, READING_WIDTH } from '@/design/page/pageLayout';
import { ScreenHeader } from '@/design/ScreenHeader';
import { getSponsorAppColors } from '@/design/sponsorTheme';
import { useHeaderInset } from '@/design/statusBarInset';
import { type AppColors, radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { openLink, openMail } from '@/platform/links';
import { getLegalDocument } from './legalDocuments';
import { LEGAL_CONTACT_EMAIL, LEGAL_META, type LegalDocumentId, legalPdfUrl, legalWebUrl } from './legalMeta';

interface CardProps {
  colors: AppColors;
  title?: string;
  /**
   * Texts must differ within one card, because each paragraph's own text serves as its React key.
   */
  paragraphs?: readonly string[];
  children?: ReactNode;
}

/**
 * Title, paragraphs and children are independent: the introduction comes without a title, the
 * contact card with children alone. A missing title renders no heading at all, so screen readers
 * meet no empty one.
 */
function Card({ colors, title, paragraphs = [], children }: CardProps) {
  // The replacement matches a plain space together with its neighbour, then swaps just that space.
  // In "« Se connecter avec Google »", the pairs "« " and " »" match, so the quotes stay attached
  // to "Se" and "Google" while the spaces between the words can still break. Doing it here lets
  // the legal texts be typed with ordinary spaces.
  return (
    <View style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      {title ? (
        <KorvelText role="heading" aria-level={2} style={[styles.title, { color: colors.text }]}>
          {title}
        </KorvelText>
      ) : null}
      {paragraphs.map(paragraph => (
        <KorvelText key={paragraph} style={[styles.paragraph, { color: colors.textSecondary }]}>
          {/* No line starts with a colon or a closing quote, nor ends with an opening one. */}
          {paragraph.replace(/ [:»]|« /g, pair => pair.replace(' ', '\u00A0'))}
        </KorvelText>
      ))}
      {children}
    </View>
  );
}

/**
 * The minimum height sits on the pressable area and not on the text, so a 13-point label still
 * offers a full touch target. The caller's style reaches the text alone.
 */
function Link({ label, style, onPress }: { label: string; style: StyleProp<TextStyle>; onPress: () => void }) {
  return (
    <Pressable role="link" onPress={onPress} style={styles.link}>
      <KorvelText style={style}>{label}</KorvelText>
    </Pressable>
  );
}

interface Props {
  documentId: LegalDocumentId;
  onBack: () => void;
}

/** The privacy policy or the terms, in French whatever the language: no translation is binding. */
export function LegalDocumentScreen({ documentId, onBack }: Props) {
  // Without a session profile the role is undefined, and the check still runs on it.
  const isSponsor = isSponsorRole(useSessionProfile()?.role);
  // Called for sponsors too, although they don't use the result: a hook must run on every render,
  // so it can't move into the condition below.
  const lineColors = useThemeColors();
  const colors = isSponsor ? getSponsorAppColors() : lineColors;
  const { title, updatedAt, intro, sections } = getLegalDocument(documentId);
  // Palette colours are applied inline, after the static styles, because the style sheet is built
  // once at module load and can't follow a theme or a role.
  const muted = { color: colors.textMuted };
  const accent = { color: accentInk(colors.accent, colors) };
  // Applied to the outer view rather than to the scrolled content, so the pinned header stops
  // below the inset instead of sliding under it.
  const paddingTop = useHeaderInset();
  // Computed even when no site address is set. That does no harm, since both uses, the link and
  // the printed address, sit inside the block that checks the setting.
  const webUrl = legalWebUrl(documentId);

  // Sticky index 0 means the first child of the ScrollView, which is the header. Anything inserted
  // before it would be pinned in its place. Sections are keyed by title, so two sections of one
  // document can't share a title.
  return (
    <View style={[styles.screen, { paddingTop, backgroundColor: colors.background }]}>
      {/* The back button stays visible: the texts are many screens long. */}
      <ScrollView showsVerticalScrollIndicator={false} stickyHeaderIndices={[0]} contentContainerStyle={styles.page}>
        <ScreenHeader title={title} titleLines={2} centered sponsorDark={isSponsor} onBack={onBack} />
        <View style={styles.column}>
          <KorvelText style={[styles.date, muted]}>Mise à jour : {updatedAt}</KorvelText>
          <Card colors={colors} paragraphs={[intro]} />
          {sections.map(section => (
            <Card key={section.title} colors={colors} {...section} />
          ))}
          {/* Without these two settings, the links have no target. */}
          {LEGAL_CONTACT_EMAIL ? (
            <Card colors={colors}>
              <KorvelText style={[styles.contactLabel, muted]}>Question juridique ou données personnelles</KorvelText>
              <Link
                label={LEGAL_CONTACT_EMAIL}
                style={[styles.contact, accent]}
                onPress={() => openMail({ to: LEGAL_CONTACT_EMAIL })}
              />
            </Card>
          ) : null}
          {LEGAL_META.siteUrl ? (
            <View style={styles.elsewhere}>
              <Link
                label="Version complète sur le web"
                style={[styles.site, accent]}
                onPress={() => openLink(webUrl)}
              />
              <Link
                label="Télécharger le PDF"
                style={[styles.site, accent]}
                onPress={() => openLink(legalPdfUrl(documentId))}
              />
              <KorvelText style={[styles.footer, muted]}>{webUrl}</KorvelText>
            </View>
          ) : null}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * The page drops the horizontal padding of PAGE_COLUMN, which works only because its own value
 * comes after the spread. The column then adds padding back for the text, leaving the header at
 * full page width. The contact label's negative margin equals the card's gap, so the two cancel
 * out and the label sits right on top of the link's tall touch area.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { ...PAGE_COLUMN, paddingHorizontal: 0, paddingBottom: TAB_BAR_CONTENT_INSET + spacing.xl },
  column: { gap: spacing.md, paddingTop: spacing.sm, paddingHorizontal: spacing.lg },
  date: { fontSize: 12, fontStyle: 'italic' },
  card: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
  title: { fontSize: 15, fontWeight: '800' },
  paragraph: { maxWidth: READING_WIDTH, fontSize: 14, lineHeight: 22 },
  link: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  contactLabel: { marginBottom: -spacing.sm, fontSize: 12, fontWeight: '700' },
  contact: { fontSize: 14, fontWeight: '700' },
  elsewhere: { alignItems: 'center' },
  site: { fontSize: 13, fontWeight: '700' },
  footer: { fontSize: 11, textAlign: 'center' },
});
