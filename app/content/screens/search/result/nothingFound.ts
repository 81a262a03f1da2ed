/**
 * The text for a list of results without rows.
 */
export const NOTHING_FOUND = '呀，木有找到内容～';
