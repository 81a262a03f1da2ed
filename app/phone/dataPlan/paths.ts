/** The server's addresses of the card in the device. */
export const dataPlanPaths = {
  GET_DATAPLAN_DEVICE_INFO: 'dcenter-app/data-plan/device',
  POST_OPERATORS_REALNAME: 'dcenter-app/data-plan/operators/confirm',
  GET_DEVICEUSAGELIST: 'dcenter-app/data-plan/usage',
  GET_FLOW_ACTIVATE_STATUS: 'dcenter-app/data-plan/activation',
} as const;
