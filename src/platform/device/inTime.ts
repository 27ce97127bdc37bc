import { wait } from '../clock';

/** What takes longer than anybody would wait counts as not there. */
export const inTime = (loading: Promise<boolean>) => Promise.race([loading, wait(10_000).then(() => false)]);
