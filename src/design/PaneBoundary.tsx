/**
 * Shows a retry in place of a screen that throws while it renders, so that the bars around it stay usable. Tabs, panes
 * and pushed screens already have one (`CachedLayer`, `ScreenStack`, `ShellFrame`): a screen doesn't add its own.
 */
import { Component, type PropsWithChildren } from 'react';
import { KorvelButton } from './KorvelButton';
import { MessageScreen } from './MessageScreen';

interface Props extends PropsWithChildren {
  /**
   * Identifies the content: when it changes, the boundary resets and renders its children again.
   */
  content?: unknown;
  /** For a pushed screen, whose own back button is gone with it. */
  onBack?: () => void;
}

interface State {
  hasCrashed: boolean;
  content: unknown;
}

export class PaneBoundary extends Component<Props, State> {
  override state: State = { hasCrashed: false, content: this.props.content };

  static getDerivedStateFromError = () => ({ hasCrashed: true });

  static getDerivedStateFromProps = ({ content }: Props, state: State) =>
    content === state.content ? null : { hasCrashed: false, content };

  override render() {
    const { onBack, children } = this.props;
    if (!this.state.hasCrashed) return children;
    return (
      <MessageScreen
        icon="warning"
        title="Cet écran a rencontré un problème"
        message="Réessayez. Si ça continue, revenez un peu plus tard."
      >
        <KorvelButton label="Réessayer" onPress={() => this.setState({ hasCrashed: false })} />
        {onBack && <KorvelButton variant="secondary" label="Retour" onPress={() => onBack()} />}
      </MessageScreen>
    );
  }
}
