import { useEffect } from 'react';

/** For the fakes of components: the props of those that are mounted, through which a test reports events. */
export class ShownViews<Props> {
  shown: Props[] = [];

  reset(): void {
    this.shown = [];
  }
}

export function useShown<Props>(views: ShownViews<Props>, props: Props): void {
  useEffect(() => {
    views.shown.push(props);
    return () => {
      views.shown = views.shown.filter(other => other !== props);
    };
  }, [views, props]);
}
