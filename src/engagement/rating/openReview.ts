import { storeReview } from '@/platform/outside/storeReview';
import { urls } from '@/platform/outside/urls';
import { settings } from '@/platform/settings';

const askInApp = async () => (await storeReview.isAvailable()) && (await storeReview.request());

/** Lets the user review the app without leaving it, or on its store page where that can't be. */
export async function openReview() {
  if (!(await askInApp().catch(() => false))) await urls.open(settings.storePageUrl);
}
