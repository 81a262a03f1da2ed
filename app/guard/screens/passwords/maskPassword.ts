/** Tells that there is a password, not even how long it is. */
export const maskPassword = (password?: string): string => (password ? '••••••' : '');
