import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** Where contents come from. */
export const ResourceType = { Album: 'ALBUM', BaiduPan: 'BAIDU_PAN', BaiduPanShare: 'BAIDU_PAN_SHARE' } as const;

/** What the page of the contents is doing; those who open it may name the first step. */
export const ActionType = { Normal: 0, HandSorting: 1, OtherSorting: 2, DeleteSeleting: 3 } as const;
export type ActionType = (typeof ActionType)[keyof typeof ActionType];

export const SortType = { Hand: 1, ResourceOrder: 2, ResourceMix: 3, Name: 4 } as const;
export type SortType = (typeof SortType)[keyof typeof SortType];

/** An album or a folder that a course has contents of. */
export class EdifyResourceModel extends Entity {
  uid: Id = '';
  type = '';
  name = '';
  coverUrl = '';
}

export class EdifyContentModel extends Entity {
  uid: Id = '';
  name = '';
  resourceId: Id = '';
  resourceType = '';
}

/** Two sources can have the same track. */
export const keyOfContent = ({ resourceId, uid }: EdifyContentModel): string => `${resourceId} ${uid}`;
