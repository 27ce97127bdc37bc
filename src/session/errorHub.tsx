import { createContext, type ReactNode, useContext, useState } from 'react';

export type ReportScope = 'tab' | 'none';

const tabRouteNames = new Set(['TabNavigator']);
let currentRouteName: string | undefined;
let assumeTabs = false;

export function configureErrorHubTabs(names: string[]) {
  tabRouteNames.clear();
  for (const name of names) tabRouteNames.add(name);
}

export function setCurrentRouteName(name: string | undefined) {
  currentRouteName = name;
}

/** Whether the user counts as inside the tabs while no route name is known. */
export function setAssumeTabsUntilFirstState(flag: boolean) {
  assumeTabs = flag;
}

const isInsideTabsByRouteName = () =>
  currentRouteName === undefined ? assumeTabs : tabRouteNames.has(currentRouteName);

/** Whether a failure looks like a lost connection rather than a refusal. */
export function isNetworkErrorLike(error: unknown): boolean {
  if (!error) return false;
  const { code, message } = error as { code?: unknown; message?: unknown };
  if (code === 'ERR_NETWORK') return true;
  const text = String(message ?? '').toLowerCase();
  return ['network', 'failed to fetch', 'timeout'].some((sign) => text.includes(sign));
}

export interface ErrorHub {
  state: { blockTabs: boolean };
  reportNetworkError(source: string, scope: ReportScope | undefined, error: unknown): void;
  reportNetworkErrorAuto(source: string, error: unknown): void;
  clearSource(source: string): void;
  clearAll(): void;
}

const HubContext = createContext<ErrorHub | undefined>(undefined);

/** Collects the sources whose requests fail for lack of a network while the user is in the tabs. */
export function ErrorHubProvider({ children }: { children: ReactNode }) {
  const [blocking, setBlocking] = useState<ReadonlySet<string>>(new Set());

  const reportNetworkError: ErrorHub['reportNetworkError'] = (source, scope = 'tab') => {
    if (scope === 'tab') setBlocking((now) => (now.has(source) ? now : new Set([...now, source])));
  };

  const hub: ErrorHub = {
    state: { blockTabs: blocking.size > 0 },
    reportNetworkError,
    reportNetworkErrorAuto: (source, error) =>
      reportNetworkError(source, isInsideTabsByRouteName() ? 'tab' : 'none', error),
    clearSource: (source) =>
      setBlocking((now) => (now.has(source) ? new Set([...now].filter((name) => name !== source)) : now)),
    clearAll: () => setBlocking((now) => (now.size > 0 ? new Set() : now)),
  };

  return <HubContext value={hub}>{children}</HubContext>;
}

export function useErrorHub(): ErrorHub {
  const hub = useContext(HubContext);
  if (!hub) throw new Error('useErrorHub must be used within ErrorHubProvider');
  return hub;
}
