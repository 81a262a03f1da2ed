/** The server's addresses of ear protection. The rules' pages and the setting pages have their own for the same periods. */
export const earProtectionPaths = {
  GET_EAR_PROTECT_CLIENT_OPTIONS: 'dcenter-app/guard/ear-protect/clients',
  GET_EAR_PROTECT_CLIENT_SETTINGS: 'dcenter-app/guard/ear-protect/settings',
  GET_EAR_PROTECT_RECOMMEND_CLIENT_SETTINGS: 'dcenter-app/guard/ear-protect/settings/recommended',
  POST_EAR_PROTECT_UPDATE_CLIENT_SETTINGS: 'dcenter-app/guard/ear-protect/settings/update',
  GET_EAR_PROTECT_DEVICE_BIND_ACCESSORY_LIST: 'dcenter-app/guard/ear-protect/accessories',
} as const;
