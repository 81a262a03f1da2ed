/** The maker's addresses of the net disk: saved spaces, what the device hides, and what it has downloaded. */
export const netDiskPaths = {
  GET_SHARE_LINK_LIST: 'ucenters-app/baidupan/sharelink/list',
  POST_SHARE_LINK_CREATE: 'ucenters-app/baidupan/sharelink/create',
  POST_SHARE_LINK_BY_CODE: 'ucenters-app/baidupan/sharelink/by-code/create',
  GET_SHARE_LINK: 'ucenters-app/baidupan/sharelink/{uid}',
  GET_SHARE_LINK_DETAIL: 'ucenters-app/baidupan/sharelink/{uid}/detail',
  POST_BAIDU_DELETE_SHARE_LINKS: 'ucenters-app/baidupan/sharelink/{uid}/delete',
  POST_BAIDU_HIDDEN_SPACE: 'ucenters-app/baidupan/sharelink/{uid}/hide',
  POST_SHARE_LINK_SORT: 'ucenters-app/baidupan/sharelink/orderNum-update',

  GET_CUSTOM_SPACE_CATEGORIES: 'ucenters-app/baidupan/custom-space/{spaceId}/categories',
  GET_CUSTOM_SPACE_TAGS: 'ucenters-app/baidupan/custom-space/tags',
  GET_CUSTOM_SPACE_FOLDERS: 'ucenters-app/baidupan/custom-space/folders',
  GET_CUSTOM_SPACE_FILES: 'ucenters-app/baidupan/custom-space/files',
  GET_CUSTOM_SPACE_SEARCH: 'ucenters-app/baidupan/custom-space/{spaceId}/{type}/search',

  BAIDU_HIDDEN_FOLDERS: 'ucenters-app/baidupan/hidden/folders',
  BAIDU_HIDDEN_GROUPS: 'ucenters-app/baidupan/hidden/groups',
  POST_BAIDU_DOWN_FOLDERS: 'ucenters-app/baidupan/downloads/folders',
  POST_BAIDU_DOWN_FILES: 'ucenters-app/baidupan/downloads/files',
  POST_BAIDU_UNBIND: 'ucenters-app/baidupan/unbind',

  GET_BAIDU_TOKEN: 'baidu-app/token',
} as const;

/** What the net disk's open platform answers itself. */
export const platformPaths = {
  USER: 'rest/2.0/xpan/nas',
  MEMBERSHIP: 'rest/2.0/xpan/device',
  MULTIMEDIA: 'rest/2.0/xpan/multimedia',
  FILES: 'rest/2.0/xpan/file',

  SHARE_VERIFY: 'apaas/1.0/share/verify',
  SHARE_INFO: 'apaas/1.0/share/info',
  SHARE_LIST: 'apaas/1.0/share/list',
  SHARE_TRANSFER: 'apaas/1.0/share/transfer',
  SHARE_TASK: 'apaas/1.0/share/taskquery',

  GROUPS: 'rest/2.0/xpan/mbox/group/list',
  GROUP_LISTING: 'rest/2.0/xpan/mbox/tag/list',
  GROUP_MESSAGE: 'rest/2.0/xpan/mbox/group/listfile',
  GROUP_FOLDER: 'rest/2.0/xpan/mbox/msg/shareinfo',
  GROUP_SEARCH: 'rest/2.0/xpan/basembox/group/search',
  GROUP_TRANSFER: 'rest/2.0/xpan/mbox/msg/transfer',
  GROUP_TASK: 'rest/2.0/xpan/share',
  GROUP_BATCH_TRANSFER: 'rest/2.0/xpan/mbox/batchtransfer/commit',
  GROUP_BATCH_TASK: 'rest/2.0/xpan/mbox/batchtransfer/status',
} as const;
