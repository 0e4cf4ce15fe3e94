import { Pressable, StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import type { LegalDocumentId } from '@/features/legal/legalMeta';
import { useTranslation } from '@/i18n/LocaleProvider';
import { LINK_ROLE } from '@/kits/auth/AuthLink';
import { AUTH_XP, FAINT_INK } from '@/kits/auth/authLook';

const LINE_HEIGHT = 18;

/**
 * One sentence, laid out word group by word group: a link inside a text can't have a full touch
 * target.
 */
export function LegalFooter({ onOpen }: { onOpen: (document: LegalDocumentId) => void }) {
  const { t } = useTranslation();
  const link = (document: LegalDocumentId) => (
    <Pressable accessibilityRole={LINK_ROLE} onPress={() => onOpen(document)} style={styles.target}>
      <KorvelText style={[styles.words, styles.link]}>{t(`auth.${document}`)}</KorvelText>
    </Pressable>
  );
  return (
    <>
      <KorvelText style={styles.words}>{t('auth.legalPrefix')}</KorvelText>
      <View style={styles.line}>
        {link('terms')}
        <KorvelText style={[styles.words, styles.between]}>{t('auth.and')}</KorvelText>
        {link('privacy')}
        <KorvelText style={styles.words}>.</KorvelText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: -(TOUCH_TARGET - LINE_HEIGHT) / 2,
  },
  words: { color: FAINT_INK, fontSize: 12, lineHeight: LINE_HEIGHT, textAlign: 'center' },
  between: { marginHorizontal: spacing.xs },
  link: { color: AUTH_XP.goldBright },
  target: { justifyContent: 'center', minHeight: TOUCH_TARGET, marginHorizontal: -10, paddingHorizontal: 10 },
});
