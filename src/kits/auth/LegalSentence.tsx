import { Pressable, StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { LINK_ROLE } from './AuthLink';
import { AUTH_XP, FAINT_INK } from './authLook';

const LINE_HEIGHT = 18;
/** For the browser's style sheet in `public/index.html`. */
const IN_SENTENCE = { dataSet: { inSentence: '' } };

interface Props {
  /** The words before the two links. */
  lead: string;
  /** Between the links, and after them. */
  and: string;
  end: string;
  /** In small print, under a form. */
  centred?: boolean;
  onOpen: (document: 'terms' | 'privacy') => void;
  /** What a tap on the words before the links does, where they name a check box. */
  onLead?: () => void;
}

/**
 * One sentence, laid out word group by word group: a link inside a text can't have a full touch
 * target.
 */
export function LegalSentence({ lead, and, end, centred = false, onOpen, onLead }: Props) {
  const { t } = useTranslation();
  const words = [styles.words, centred ? styles.small : styles.plain];
  const link = (document: 'terms' | 'privacy') => (
    <Pressable {...IN_SENTENCE} accessibilityRole={LINK_ROLE} onPress={() => onOpen(document)} style={styles.target}>
      <KorvelText style={[words, styles.link]}>{t(`auth.${document}`)}</KorvelText>
    </Pressable>
  );
  return (
    <>
      <KorvelText onPress={onLead} style={words}>
        {lead}
      </KorvelText>
      <View style={[styles.line, centred && styles.centredLine]}>
        {link('terms')}
        <KorvelText style={[words, styles.between]}>{and}</KorvelText>
        {link('privacy')}
        <KorvelText style={words}>{end}</KorvelText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    marginVertical: -(TOUCH_TARGET - LINE_HEIGHT) / 2,
  },
  centredLine: { justifyContent: 'center' },
  words: { lineHeight: LINE_HEIGHT },
  small: { color: FAINT_INK, fontSize: 12, textAlign: 'center' },
  plain: { color: AUTH_XP.textMuted, fontSize: 13 },
  between: { marginHorizontal: spacing.xs },
  link: { color: AUTH_XP.goldBright },
  target: { justifyContent: 'center', minHeight: TOUCH_TARGET, marginHorizontal: -10, paddingHorizontal: 10 },
});
