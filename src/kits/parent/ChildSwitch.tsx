/*
 * Lets a parent pick which linked child the pages are about, and draws a child's round face. The
 * list and the choice live in the parent's shell: a press sends the child's uid there, and the
 * chips render again from the `selected` child that comes back. The switch therefore has to stand
 * inside that shell, whereas the face needs only a child.
 */
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import { KorvelText } from '@/design/KorvelText';
import { PictureOr } from '@/design/PictureOr';
import { radius, spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { LinkedChild } from '@/services/guardians/linkedChildren';
import { useParentShell } from './ParentShell';

/** The child's photo, or the first letter of the name. */
export function ChildFace({ child, size = 26 }: { child: LinkedChild; size?: number }) {
  const { surfaceMuted } = useThemeColors();
  const ink = useAccentInk();
  // Shared by the photo and the initial, so the layout doesn't shift when one replaces the other.
  // Text scales with it: the default 26 gives a radius of 13 and a font size of 12.48.
  const box = { width: size, height: size, borderRadius: size / 2, backgroundColor: surfaceMuted };
  // Spreading the name splits it by code point, so a first character made of a surrogate pair
  // isn't cut in half. Trimming skips leading spaces, and a blank name leaves an empty disc. The
  // letter is hidden from screen readers, as it would only repeat a part of the name.
  const initial = (
    <View aria-hidden style={[styles.face, box]}>
      <KorvelText style={{ fontSize: size * 0.48, lineHeight: size * 0.62, fontWeight: '800', color: ink }}>
        {[...child.display_name.trim()][0]?.toUpperCase() ?? ''}
      </KorvelText>
    </View>
  );
  return <PictureOr uri={child.profile.avatar_url} style={box} fallback={initial} />;
}

/** Chooses the child whom all the pages are about. Nothing to choose with fewer than two. */
export function ChildSwitch() {
  const { t } = useTranslation();
  const { children, selected, setSelectedUid } = useParentShell();
  const { brandSoft, brand, surfaceMuted, border, accent } = useThemeColors();
  const ink = useAccentInk();
  // Has to follow the hooks above: the number of children can change between renders, the number
  // of hooks can't.
  if (children.length < 2) return null;
  return (
    <View role="radiogroup" aria-label={t('control.supervised')} style={styles.row}>
      {children.map(child => {
        // Compared by uid, so the choice survives a reload that brings new objects. With nothing
        // selected, no chip is chosen.
        const isChosen = child.uid === selected?.uid;
        // The alerts are spoken as part of the chip's label, because sighted users get them only
        // as a coloured dot. Two alerts are read as the name, the first, then the second.
        const { display_name: name, alerts } = child;
        return (
          <Chip
            key={child.uid}
            role="radio"
            selected={isChosen}
            accessibilityLabel={alerts.length > 0 ? `${name}, ${alerts.join(', ')}` : name}
            onPress={() => setSelectedUid(child.uid)}
            pillStyle={[
              styles.pill,
              isChosen
                ? { backgroundColor: brandSoft, borderColor: brand }
                : { backgroundColor: surfaceMuted, borderColor: border },
            ]}
          >
            <ChildFace child={child} />
            <KorvelText variant="caption" numberOfLines={2} style={[styles.name, isChosen && { color: ink }]}>
              {name}
            </KorvelText>
            {alerts.length > 0 && <View style={[styles.dot, { backgroundColor: accent }]} />}
          </Chip>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  pill: { flexDirection: 'row', gap: spacing.sm, minHeight: 40, paddingLeft: spacing.sm },
  name: { flexShrink: 1, fontWeight: '700' },
  face: { alignItems: 'center', justifyContent: 'center' },
  dot: { width: 7, height: 7, borderRadius: radius.pill },
});
