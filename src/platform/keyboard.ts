/** Android itself moves the focus, shows it and presses with the space bar. */
export function supportKeyboard() {}

export function returnFocus(_openPages: readonly string[]) {}
