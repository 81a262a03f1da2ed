/** The server's addresses of families, the user's account and the device home. */
export const accountPaths = {
  DELETE_EXIT_FAMILY: 'users/{userId}/families/{familyId}/exit',
  PATCH_FAMILY_INFO: 'users/{userId}/families/{familyId}',
  DELETE_FAMILY: 'users/{userId}/families/{familyId}',
  PATCH_FAMILY_MEMBER_INFO: 'users/{userId}/families/{familyId}/members/{memberId}',
  DELETE_FAMILY_MEMBER: 'users/{userId}/families/{familyId}/members/{memberId}',
  POST_TRANSFER_PRIVILEGE: 'users/{userId}/families/{familyId}/members/{memberId}/admin',
  POST_EXAMINE_APPLY_FAMILY: 'users/{userId}/families/{familyId}/applications',
  GET_INVITE_LINK: 'users/{userId}/families/{familyId}/invite-link',
  GET_FAMILY_BY_INVITE_CODE: 'users/{userId}/families/invite-code',
  POST_JOIN_FAMILY: 'users/{userId}/families/{familyId}/join',

  POST_CREATE_SMALL_BABY: 'ucenters-app/babies/create',
  POST_DELETE_SMALL_BABY: 'ucenters-app/babies/{babyId}/delete',
  GET_HIDDEN_BABIES: 'ucenters-app/uniform-babies/hidden',
  POST_RECOVER_BABY: 'ucenters-app/uniform-babies/{uniformBabyId}/recover',

  POST_SEND_MSG_CODE: 'ucenters-app/account/cancellation/sms-code',
  POST_CANCEL_ACCOUNT: 'ucenters-app/account/cancellation',

  GET_ACCOUNT_MY_AWARDS: 'operation-app/awards/mine',
  GET_ACCOUNT_AWARD_COMPOSE_CHIP: 'operation-app/awards/chips/compose',

  GET_MINE_NFC: 'users/{userId}/devices/{deviceId}/nfc-cards',
  GET_MINE_NFC_NEW: 'dcenter-app/devices/{deviceId}/nfc-cards/{mapType}',
  POST_UNBIND_NFC: 'dcenter-app/nfc-cards/{nfcId}/unbind',

  POST_DEVICE_SETTING: 'ucenters-app/families/device-settings/weeks',

  GET_DEVICE_LOCATION: 'ucenters-app/babyGuard/cur/coordinate',

  GET_BABY_CEFR_LEVEL: 'learn-app/levelAssessment/baby/level/detail',
  GET_DEVICE_HOME_ENTRANCES: 'ucenters-app/myDeviceEntrance/by-types/list',
  GET_TODAY_SCHEDULES: 'ucenters-app/scheduleAlarm/today/valid-list',
  GET_MONTH_PLAY_DURATIONS: 'resources-app/playlog/monthly/daily-durations',
  GET_TOP_TRACK_PLAY_HISTORY: 'resources-app/playlog/daily/play-details',
  GET_ALBUM_PLAY_HISTORY: 'resources-app/albums/playlogs',
  GET_TRACK_PLAY_HISTORY: 'resources-app/app/tracks/playlogs',
  GET_ALBUM_PLAY_HISTORY_OF_MONTH: 'resources-app/app/albums/playlogs/monthly',
  GET_ALBUM_PLAY_HISTORY_OF_DAY: 'resources-app/app/albums/playlogs/daily',
  GET_TRACK_PLAY_HISTORY_OF_MONTH: 'resources-app/track/play/history/month',
  GET_TRACK_PLAY_HISTORY_OF_DAY: 'resources-app/track/play/history/day',
  GET_AI_INTERACTIONS_ON_DAY: 'ai-bot/ai/interaction/daily/statistic',
  GET_AI_INTERACTIONS_ON_MONTH: 'ai-bot/ai/interaction/month/statistic',
  GET_AI_LATEST_SESSIONS: 'ai-bot/app/interaction/session/latest',
  GET_KOC_LIST: 'resources-app/channel/annourcers/followed/koc/list',
  GET_UPGRADE_PROTOCOL: 'appstore-app/os/upgrade/version/risk/guide',
  POST_AGREE_UPGRADE_PROTOCOL: 'appstore-app/os/upgrade/version/risk/confirm',
} as const;
