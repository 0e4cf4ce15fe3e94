/*
 * Lets the viewer set the pole and the theme of the reels, and leads on to the saved ones and to
 * publishing. The two choices report straight to the caller and leave the sheet open, so several
 * can be tried. The two ways out work differently: `leaveFor` notes what to open and asks for the
 * sheet to close, and `openNext` opens it when `ReelSheet` reports that it has closed. The ref
 * `next` carries that step from one to the other.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Option } from '@/design/Choices';
import { choiceTraits } from '@/design/choiceTraits';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { reelsTheme } from '../reelsTheme';
import { ReelSheet } from './ReelSheet';

const { color, space, radius, type } = reelsTheme;

interface ChoiceProps<Id extends string> {
  title: string;
  options: readonly Option<Id>[];
  /**
   * Compared with the id of each option; if none is equal, no row is marked.
   */
  chosen: Id;
  onChoose: (id: Id) => void;
}

/**
 * One group of radio rows, generic so that `onChoose` gets exactly the ids that the options have.
 * The mark follows the `chosen` prop, so a row changes only once the caller has taken the new
 * value.
 */
function Choice<Id extends string>({ title, options, chosen, onChoose }: ChoiceProps<Id>) {
  const choose = (id: Id) => {
    korvelHaptics.tabSwitch();
    onChoose(id);
  };
  return (
    <View role="radiogroup" aria-label={title}>
      <KorvelText variant="eyebrow" style={styles.kicker}>
        {title}
      </KorvelText>
      {options.map(({ id, label }) => (
        <PressableSpring
          key={id}
          {...choiceTraits('radio', id === chosen, () => choose(id))}
          scaleTo={0.99}
          style={styles.option}
        >
          <KorvelText variant="section" style={[styles.label, id !== chosen && styles.unchosen]}>
            {label}
          </KorvelText>
          {id === chosen && <View style={styles.diamond} />}
        </PressableSpring>
      ))}
    </View>
  );
}

interface Props<Pole extends string, Theme extends string> {
  visible: boolean;
  onClose: () => void;
  /**
   * With fewer than two poles there is nothing to choose, and the group isn't shown.
   */
  poleOptions: readonly Option<Pole>[];
  pole: Pole;
  onPoleChange: (pole: Pole) => void;
  themeOptions: readonly Option<Theme>[];
  theme: Theme;
  onThemeChange: (theme: Theme) => void;
  favoritesCount: number;
  onOpenFavorites: () => void;
  /**
   * Not enough alone: the publish button also needs `onPublish`.
   */
  canPublish: boolean;
  onPublish?: () => void;
}

/** What the viewer wants to see, with the way to the saved reels and to publishing. */
export function ReelCollectionSheet<Pole extends string, Theme extends string>(props: Props<Pole, Theme>) {
  const { visible, onClose, poleOptions, themeOptions, favoritesCount, canPublish, onPublish } = props;
  const { t } = useTranslation();
  // A ref and not state, because nothing on screen depends on it and the value must be there as
  // soon as `onClose` is called.
  const next = useRef<() => void>(undefined);
  // Returns a press handler. The target is stored before `onClose`, so that it is already in place
  // however soon the closing ends.
  const leaveFor = (open: () => void) => () => {
    next.current = open;
    onClose();
  };
  // Pressing favorites stores `onOpenFavorites`, the sheet closes, and this calls it. After a
  // plain closing `next` is empty and nothing opens. Without the reset, a later plain closing
  // would open the last target again.
  const openNext = () => {
    next.current?.();
    next.current = undefined;
  };
  // `onClosed` and not `onClose` starts the next step, which keeps a second sheet from opening
  // while this one is still there. The publish button is labelled with the title as written, since
  // its visible text is in capitals.
  return (
    <ReelSheet visible={visible} onClose={onClose} onClosed={openNext} title={t('reels.collection.title')}>
      <FieldScroll contentContainerStyle={styles.content}>
        {poleOptions.length > 1 && (
          <Choice
            title={t('reels.collection.focus')}
            options={poleOptions}
            chosen={props.pole}
            onChoose={props.onPoleChange}
          />
        )}
        <Choice
          title={t('reels.collection.theme')}
          options={themeOptions}
          chosen={props.theme}
          onChoose={props.onThemeChange}
        />
        <PressableSpring
          accessibilityRole="button"
          haptic
          onPress={leaveFor(props.onOpenFavorites)}
          style={styles.favorites}
        >
          <Icon name="bookmark" size={18} color={color.amber} />
          <KorvelText style={styles.favoritesLabel}>{t('reels.favorites', { n: favoritesCount })}</KorvelText>
          <Icon name="chevron-forward" size={16} color={color.textFaint} />
        </PressableSpring>
        {canPublish && onPublish && (
          <PressableSpring
            accessibilityRole="button"
            accessibilityLabel={t('reels.upload.title')}
            haptic
            onPress={leaveFor(onPublish)}
            style={styles.publish}
          >
            <Icon name="videocam" size={18} color={color.onAmber} />
            <KorvelText style={styles.publishLabel}>{t('reels.upload.title').toUpperCase()}</KorvelText>
          </PressableSpring>
        )}
      </FieldScroll>
    </ReelSheet>
  );
}

/**
 * The diamond is a square of 8 turned by 45 degrees. Turning doesn't change its place in the
 * layout, yet its corners reach about 11 across, so the right margin gives them room. In the
 * favorites row `flex: 1` on the label pushes the chevron to the far edge.
 */
const styles = StyleSheet.create({
  content: { ...PAGE_COLUMN, gap: space.md, paddingBottom: space.xs },
  kicker: { color: color.amber, letterSpacing: type.kicker.letterSpacing },
  option: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: TOUCH_TARGET },
  label: { fontSize: 19, color: color.text },
  unchosen: { color: color.textDim },
  diamond: {
    width: 8,
    height: 8,
    marginRight: space.xxs,
    borderRadius: 2,
    backgroundColor: color.amber,
    transform: [{ rotate: '45deg' }],
  },
  favorites: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    minHeight: 52,
    paddingHorizontal: space.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: color.hairline,
    borderRadius: radius.md,
    backgroundColor: color.surfaceRaised,
  },
  favoritesLabel: { flex: 1, fontWeight: '700' },
  publish: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minHeight: 52,
    borderRadius: radius.md,
    backgroundColor: color.amber,
  },
  publishLabel: { color: color.onAmber, fontSize: 13, fontWeight: '700', letterSpacing: 1.4 },
});
