/** Android itself handles the focus and the space bar. */
export function supportBrowser() {}

export function returnFocus(_openPages: readonly string[]) {}
