/** The device's number and its phone book. */
export const phoneBookPaths = {
  GET_FUNCTION_PHONE_BOOK: 'dcenter-app/phone-book',
  POST_ADD_PHONE_BOOK: 'dcenter-app/phone-book/add',
  POST_UPDATE_PHONE_BOOK: 'dcenter-app/phone-book/{uid}/update',
  POST_DELETE_PHONE_BOOK: 'dcenter-app/phone-book/{uid}/delete',
  POST_CONTACTS_SORT: 'dcenter-app/phone-book/sort',
  POST_ADD_EMERGENCY_CONTACT: 'dcenter-app/phone-book/emergency/add',
  POST_DELETE_EMERGENCY_CONTACT: 'dcenter-app/phone-book/emergency/delete',
  GET_DEVICE_PHONE_INFO: 'dcenter-app/devices/{deviceId}/phone',
} as const;
