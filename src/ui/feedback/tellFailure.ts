import { i18n, t } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/keys';
import { isClosedSession, isNetworkErrorLike } from '@/lib/failures';
import { showToast } from './toast';

/** The title of a failure, whose description stands beside it in the tables. */
export type FailureKey = { [Key in TextKey]: `${Key}Description` extends TextKey ? Key : never }[TextKey];

/**
 * A lost connection is named as such; every other failure by what did not work. A closed session needs no words: the
 * app starts over.
 */
export function tellFailure(error: unknown, key: FailureKey) {
  if (isClosedSession(error)) return;
  const title: FailureKey = isNetworkErrorLike(error) ? 'errors.networkError' : key;
  showToast('error', { title: t(title), description: i18n.textAt(`${title}Description`) });
}
