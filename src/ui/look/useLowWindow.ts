import { useTheme } from './theme';
import type { WindowLook } from './window';

/** For pages that are laid out differently in a low window. What is only smaller there says so in its styles. */
export const useLowWindow = (): WindowLook => useTheme().window;
