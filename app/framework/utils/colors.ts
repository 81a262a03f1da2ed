const ALPHA_FIRST = /^#([\da-f]{2})([\da-f]{6})$/i;

/** The server writes the transparency first ("#80FF7040"), views expect it last. Other colours stay as they are. */
export const getHexAlphaColorWithColor = (color: string | null | undefined): string =>
  (color || 'transparent').replace(ALPHA_FIRST, '#$2$1');
