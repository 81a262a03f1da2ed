/** The server's addresses of the parents' rules. The record is read and its eye part written under `accountPaths`. */
export const guardPaths = {
  POST_MODIFY_PARENT_GUARD: 'dcenter-app/parent-guard/config',
  POST_MODIFY_PARENT_USE_GUARD: 'dcenter-app/parent-guard/use/{type}',
  GET_DEVICE_SYSTEM_PASSWORD: 'dcenter-app/device/password',
} as const;
