import { useEffect } from 'react';
import { goBackRoot, navigateRoot } from '@/navigation/rootNavigation';
import { preloadPicture } from '@/platform/preload';
import { useErrorHub } from '@/session/errorHub';
import { useTheme } from '@/ui/look/theme';
import { pictures } from '@/ui/pictures/pictures';

/** Brings the no-connection page when the tabs lose the network, and takes it away when it is back. */
export function InlineNetworkWatcher({ currentRouteName }: { currentRouteName: string | undefined }) {
  const { blockTabs } = useErrorHub().state;
  const { isDark } = useTheme();
  useEffect(() => preloadPicture(isDark ? pictures.noConnectionDark : pictures.noConnectionLight), [isDark]);
  useEffect(() => {
    const isShown = currentRouteName === 'NoConnectionScreen';
    if (blockTabs && !isShown) navigateRoot('NoConnectionScreen');
    if (!blockTabs && isShown) goBackRoot();
  }, [blockTabs, currentRouteName]);
  return null;
}
