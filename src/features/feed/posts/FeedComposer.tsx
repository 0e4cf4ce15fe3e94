/*
 * Lets a user write a post of the kinds that their role may publish. `modesOf` filters the kinds
 * by role, `mode` says which form is open, and `useFeedComposer` holds the draft, the picture, the
 * busy state and the publishing. Both forms write into the same draft, and switching between them
 * doesn't reset it, so a title typed for one shows in the other. The callback given to the hook
 * closes the form and tells the parent, and `children` take the place of the fields.
 */
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import type { UserRole } from '@/core/roles';
import { ChoiceChip } from '@/design/Choices';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MessageKey } from '@/i18n/translate';
import { PressableSpring } from '@/motion/PressableSpring';
import type { PickedFile } from '@/platform/pickers';
import { platformFeedService } from '@/services/feed/platformFeedService';
import { type FeedDraft, useFeedComposer } from './useFeedComposer';

/**
 * The order matters: it is the order of the chips, and `startsOpen` takes the first kind left
 * after filtering. `isOpenTo` is called detached from the service, so these two functions must
 * work without `this`.
 */
const MODES = [
  { id: 'news', label: 'feed.compose.news', isOpenTo: platformFeedService.canPublishFeedNews },
  { id: 'poll', label: 'feed.compose.poll', isOpenTo: platformFeedService.canCreateAgentPoll },
] as const;

const modesOf = (role: UserRole) => MODES.filter(({ isOpenTo }) => isOpenTo(role));

/**
 * The same test that decides whether `FeedComposer` renders, so a caller can tell beforehand
 * whether it will be empty.
 */
export const mayPublish = (role: UserRole): boolean => modesOf(role).length > 0;

interface Props {
  profile: User;
  /** On the first thing that the role may write. */
  startsOpen?: boolean;
  onPublished: () => void;
  /** In place of the fields while they are closed, as they are after a post. */
  children?: ReactNode;
}

/** Where staff write news, and agents their polls. The others see nothing. */
export function FeedComposer({ profile, startsOpen = false, onPublished, children }: Props) {
  const { t } = useTranslation();
  const modes = modesOf(profile.role);
  // Read at the first render only: a later change of `startsOpen` or of the role doesn't move the
  // open form. A role with no kinds gives `undefined`.
  const [mode, setMode] = useState(startsOpen ? modes[0]?.id : undefined);
  const composer = useFeedComposer(profile, () => {
    setMode(undefined);
    onPublished();
  });
  const { draft, write, isBusy } = composer;
  // Below the hooks, which have to run in every render.
  if (modes.length === 0) return null;

  // A plain function, not a component: a component defined in here would be a new type at each
  // render, and React would remount the input, which would lose its focus during typing. `write`
  // gets just the part that changed.
  const field = (part: keyof FeedDraft, label: MessageKey, maxLength: number, multiline = false) => (
    <Field
      label={t(label)}
      value={draft[part]}
      onChangeText={text => write({ [part]: text })}
      maxLength={maxLength}
      multiline={multiline}
      editable={!isBusy} // what is typed now would go with the rest
    />
  );
  return (
    <View style={styles.composer}>
      <View style={styles.modes}>
        {modes.map(({ id, label }) => (
          <ChoiceChip
            key={id}
            role="checkbox"
            label={t(label)}
            selected={id === mode}
            onPress={() => setMode(id === mode ? undefined : id)}
          />
        ))}
      </View>
      {mode ? field('title', 'feed.compose.title', 200) : children}
      {mode === 'news' && (
        <>
          <PictureButton picture={composer.picture} disabled={isBusy} onPress={composer.pickPicture} />
          {field('body', 'feed.compose.bodyPlaceholder', 5000, true)}
          <KorvelButton label={t('feed.compose.publish')} loading={isBusy} onPress={composer.publishNews} />
        </>
      )}
      {mode === 'poll' && (
        <>
          {field('event', 'feed.compose.pollEventLink', 150)}
          {field('option1', 'feed.compose.option1', 120)}
          {field('option2', 'feed.compose.option2', 120)}
          {field('option3', 'feed.compose.option3', 120)}
          {field('body', 'feed.compose.contextOptional', 5000, true)}
          <KorvelButton label={t('feed.compose.publish')} loading={isBusy} onPress={composer.publishPoll} />
        </>
      )}
    </View>
  );
}

interface PictureButtonProps {
  picture: PickedFile | undefined;
  disabled: boolean;
  onPress: () => void;
}

/**
 * Once a picture is picked it is previewed, and the same button then offers to change it. The
 * composer locks it along with the fields while it is busy.
 */
function PictureButton({ picture, disabled, onPress }: PictureButtonProps) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const label = t(picture ? 'feed.compose.changePhoto' : 'feed.compose.addPhoto');
  return (
    <View style={styles.picture}>
      <PressableSpring
        accessibilityRole="button"
        disabled={disabled}
        haptic
        onPress={() => onPress()}
        style={[styles.pick, { borderColor: colors.borderStrong }]}
      >
        <KorvelText variant="caption" accent>
          {label}
        </KorvelText>
      </PressableSpring>
      {picture && <Image aria-hidden source={{ uri: picture.uri }} resizeMode="cover" style={styles.preview} />}
    </View>
  );
}

const styles = StyleSheet.create({
  composer: { gap: spacing.lg },
  modes: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  picture: { gap: spacing.sm },
  pick: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: radius.md,
  },
  preview: { width: '100%', height: 160, borderRadius: radius.md },
});
