/** The picture at the top of every pairing page. */
export const HEADER_WIDTH = G_WIN_WIDTH - G_DP(30);
export const HEADER_HEIGHT = (HEADER_WIDTH * 200) / 345;
