import { settings } from '@/platform/settings';
import { storeReview } from '@/platform/storeReview';
import { urls } from '@/platform/urls';

const askInApp = async () => (await storeReview.isAvailable()) && (await storeReview.request());

/** Lets the user review the app without leaving it, or on its store page where that can't be. */
export async function openReview() {
  if (!(await askInApp().catch(() => false))) await urls.open(settings.storePageUrl);
}
