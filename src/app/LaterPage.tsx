import { useRoute } from '@react-navigation/native';
import { type ComponentType, use } from 'react';
import { after, type Cancel } from '@/platform/clock';
import { PlaceholderScreen } from './PlaceholderScreen';

type Pages = Partial<Record<string, ComponentType>>;

let pages: Pages | undefined;
let loading: Promise<Pages> | undefined;

/** Everything behind the first screen. What did not arrive is asked for again by the next call. */
function loadPages(): Promise<Pages> {
  loading ??= import('./pages').then(
    (loaded) => {
      pages = loaded;
      return loaded;
    },
    (error) => {
      // Not at once: a page that waits asks again for the same promise, to learn that it failed.
      after(1000, () => {
        loading = undefined;
      });
      throw error;
    },
  );
  return loading;
}

/** Once the first screen stands there is time to fetch the other ones. */
export const fetchPagesSoon = (): Cancel => after(500, () => void loadPages().catch(() => {}));

/** The page of its route out of the second half of the app. Once that is here every page opens at once. */
export function LaterPage() {
  const { name } = useRoute();
  const Page = (pages ?? use(loadPages()))[name] ?? PlaceholderScreen;
  return <Page />;
}
