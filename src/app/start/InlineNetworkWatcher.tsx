import { useEffect } from 'react';
import { useErrorHub } from '@/session/errorHub';
import { goBackRoot, navigateRoot } from '@/session/navigation';

/** Brings the no-connection page when the tabs lose the network, and takes it away when it is back. */
export function InlineNetworkWatcher({ currentRouteName }: { currentRouteName: string | undefined }) {
  const { blockTabs } = useErrorHub().state;
  useEffect(() => {
    const isShown = currentRouteName === 'NoConnectionScreen';
    if (blockTabs && !isShown) navigateRoot('NoConnectionScreen');
    if (!blockTabs && isShown) goBackRoot();
  }, [blockTabs, currentRouteName]);
  return null;
}
