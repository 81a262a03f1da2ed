/** The ground of reports, which is also the colour of their small texts. */
export const REPORT_COLOR = '#A5866E';
export const REPORT_ACCENT = '#F2B46B';
