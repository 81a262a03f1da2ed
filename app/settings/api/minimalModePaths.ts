/** The server's addresses of the simple mode. */
export const minimalModePaths = {
  DELETE_RESOURCE: 'resources-app/minimal-mode/resource/{uid}/delete',
  RESOURCE_TYPES: 'resources-app/minimal-mode/resource/type/entry',
  QUICK_ENTRIES: 'dcenter-app/minimal-mode/quick-entry/list',
  UPDATE_QUICK_ENTRY: 'dcenter-app/minimal-mode/quick-entry/update',
  APPS: 'appstore-app/apks/settings/simple/apks',
  UPDATE_APP: 'appstore-app/apks/settings/simple/modify',
} as const;
