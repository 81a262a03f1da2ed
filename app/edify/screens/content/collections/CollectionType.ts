/** Whose albums are shown. */
export const CollectionType = { Collection: 'COLLECTION', Cloud: 'CLOUD' } as const;

/** What an album or a track is picked for. */
export const CollectionAction = {
  SCHEDULE: 'SCHEDULE',
  READALONG_DETAIL: 'ADD_ECHO',
  RING_CALL: 'RING_CALL',
  RING_ALARM: 'RING_ALARM',
} as const;

export const isRing = (action: string): boolean =>
  action === CollectionAction.RING_CALL || action === CollectionAction.RING_ALARM;
