import type { SimpleModeResource } from '@/domain/deviceSettings/SimpleModeResource';
import { DJumpManager } from '@/framework';
import type { PageJump } from '@/framework/jumps/AppRoutes';

interface Source {
  /** Where the parent has it from. */
  label?: string;
  open: (resource: SimpleModeResource) => PageJump;
}

const openAlbum = ({ sourceId }: SimpleModeResource): PageJump => ({
  code: DJumpManager.NATIVE_ALBUM_DETAIL_CODE,
  params: { uid: sourceId },
});

/** A folder of a saved space; who opens it sees the space as its owner does. */
const folderOf = ({ sourceId, name, attr: { shareUid, uk, path } }: SimpleModeResource) => ({
  uid: shareUid,
  fsid: sourceId,
  uk,
  dir: path,
  isCreated: true,
  name,
});

const SOURCES: Record<string, Source> = {
  MY_FAV: { label: '我的收藏', open: openAlbum },
  OFFICIAL: { open: openAlbum },
  MY_CLOUD: { label: '我的云盘', open: openAlbum },
  BAIDU_PAN: {
    label: '百度网盘',
    open: ({ sourceId, name, attr }) => ({
      code: 'BaiduFileDetailList',
      params: { parent_path: attr.path, name, fs_id: sourceId },
    }),
  },
  BAIDU_SHARE_SPACE: {
    label: '提取码空间',
    open: (resource) => ({ code: 'BaiduSpaceList', params: folderOf(resource) }),
  },
  BAIDU_SHARE_SPACE_CUSTOM: {
    label: '提取码空间',
    open: (resource) => {
      const { sourceId: folderId, attr } = resource;
      const params = { ...folderOf(resource), shareid: attr.shareUid, folderId, spaceId: attr.spaceId };
      return { code: 'BaiduSpaceCategoryFiles', params };
    },
  },
};

/** Content of a kind that this version doesn't know is listed, but can't be opened. */
export const sourceOf = ({ sourceType }: SimpleModeResource): Partial<Source> => SOURCES[sourceType] ?? {};
