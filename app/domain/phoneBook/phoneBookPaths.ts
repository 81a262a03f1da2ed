/** The device's number and its phone book. */
export const phoneBookPaths = {
  GET_FUNCTION_PHONE_BOOK: 'dcenter-app/phone-book',
  GET_CONTROL_PHONEBOOK_TAGS: 'dcenter-app/phone-book/tags',
  POST_ADD_PHONE_BOOK: 'dcenter-app/phone-book/add',
  POST_UPDATE_PHONE_BOOK: 'dcenter-app/phone-book/{uid}/update',
  POST_DELETE_PHONE_BOOK: 'dcenter-app/phone-book/{uid}/delete',
  POST_CONTACTS_SORT: 'dcenter-app/phone-book/sort',
  POST_ADD_EMERGENCY_CONTACT: 'dcenter-app/phone-book/emergency/add',
  POST_DELETE_EMERGENCY_CONTACT: 'dcenter-app/phone-book/emergency/delete',
  GET_DEVICE_PHONE_INFO: 'dcenter-app/devices/{deviceId}/phone',

  GET_SETTING_PHONE_BOOK: 'dcenter-app/settings/phone-book',
  POST_SETTING_ADD_CONTACTS: 'dcenter-app/settings/phone-book/add',
  POST_SETTING_UPDATE_CONTACTS: 'dcenter-app/settings/phone-book/{uid}/update',
  POST_SETTING_DELETE_CONTACTS: 'dcenter-app/settings/phone-book/{uid}/delete',
  POST_SETTING_CONTACTS_SORT: 'dcenter-app/settings/phone-book/sort',
  POST_ADD_SETTING_EMERGENCY_CONTACT: 'dcenter-app/settings/phone-book/emergency/add',
  POST_SETTING_DELETE_EMERGENCY_CONTACT: 'dcenter-app/settings/phone-book/emergency/delete',
  POST_ADD_SETTING_AUTO_PICK_UP_CONTACT: 'dcenter-app/settings/phone-book/auto-pick-up/add',
  POST_SETTING_DELETE_AUTO_PICK_UP_CONTACT: 'dcenter-app/settings/phone-book/auto-pick-up/delete',
} as const;
