/** Where things stand on the screen: the novice guide points at them. */
export const BAR_HEIGHT = 50;
export const CAROUSEL_TOP = G_PD_WIDTH(244) - 14;
export const CAROUSEL_SIDE = G_PD_WIDTH(141);
export const BUTTONS_TOP = G_PD_WIDTH(385) + 16;
export const BUTTON_WIDTH = 120;
export const BUTTONS_HEIGHT = 45;

/** The categories' pages begin under the tab bar. */
export const PAGE_TOP = G_STATUS_HEIGHT + BAR_HEIGHT;
