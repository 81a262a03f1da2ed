/*
 * Chooses what is told about a seen list item: a fixed set of fields for each tab of one route, a
 * shallow copy of the whole item for the others.
 */
import type { TrackAttributes } from '../host';

const EDIFY_ADD_LIST_FIELDS: Record<string, readonly string[]> = {
  EDIFY_ADDLIST_COURSE: ['uid', 'name', 'userName', 'cover'],
  EDIFY_ADDLIST_ALBUM: ['uid', 'albumId', 'name', 'authorName', 'status', 'algorithm'],
  EDIFY_ADDLIST_MY: ['uid', 'name', 'albumType', 'coverUrl'],
};

export const TrackUtil = {
  /** What is reported of a list item that the user has seen. */
  getSlideTrackParamsListView(routeName: string, item: object, moduleCode: string): TrackAttributes {
    if (routeName !== 'EdifyAddList') return { ...item };
    const fields = EDIFY_ADD_LIST_FIELDS[moduleCode] ?? [];
    // Every listed field is present in the result; missing and falsy values, 0 included, become
    // `''`.
    return Object.fromEntries(fields.map((name) => [name, (item as TrackAttributes)[name] || '']));
  },
};
