/** Android itself moves the focus, shows it and presses with the space bar. */
export function supportBrowser() {}

export function returnFocus(_openPages: readonly string[]) {}
