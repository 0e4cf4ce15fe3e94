/*
 * Fills a pane or a card that has nothing to show with an icon, a title, a text and a button, each
 * of the last three left out when it isn't given. The error state is the same box with an alert
 * icon and default wording, so a change to the box's layout shows in both.
 */
import type { IconName } from '@/design/iconNames';
import { KorvelGradient } from '@/design/KorvelGradient';
import { clubRadius, clubSpace, clubSurfaceSoft } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubButton } from './ClubButton';
import { ClubIconWell } from './ClubIconWell';
import { ClubText } from './ClubText';

/**
 * An empty string counts as absent for the three texts. The button needs both `actionLabel` and
 * `onAction`.
 */
interface Props {
  title?: string;
  body?: string;
  actionLabel?: string;
  onAction?: () => void;
  icon?: IconName;
}

export function ClubEmptyState({ title, body, actionLabel, onAction, icon = 'football' }: Props) {
  const tokens = useClubTokens();
  const styles = stylesOf(tokens);
  return (
    <KorvelGradient colors={[tokens.headerWash, tokens.surface]} style={styles.box}>
      <ClubIconWell icon={icon} size="large" />
      {title ? <ClubText variant="h3">{title}</ClubText> : null}
      {body ? (
        <ClubText muted style={styles.body}>
          {body}
        </ClubText>
      ) : null}
      {actionLabel && onAction ? <ClubButton label={actionLabel} onPress={onAction} style={styles.action} /> : null}
    </KorvelGradient>
  );
}

const LOAD_FAILED = 'Réessayez dans un instant. Si le problème continue, vérifiez votre connexion.';

/**
 * The label is always passed, so leaving out `onRetry` is what removes the button. The defaults
 * replace `undefined` alone: an empty `title` draws no title.
 */
export const ClubErrorState = ({
  title = 'Impossible de charger',
  body = LOAD_FAILED,
  onRetry,
}: Pick<Props, 'title' | 'body'> & { onRetry?: () => void }) => (
  <ClubEmptyState icon="alert-circle" title={title} body={body} actionLabel="Réessayer" onAction={onRetry} />
);

const stylesOf = clubStyles(tokens => ({
  box: {
    ...clubSurfaceSoft(tokens),
    alignItems: 'flex-start',
    gap: clubSpace.sm,
    padding: clubSpace.xl,
    overflow: 'hidden',
  },
  body: { lineHeight: 20 },
  action: { marginTop: clubSpace.sm, borderRadius: clubRadius.sm },
}));
