import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { BaiduGroupEntity } from '@/domain/netDisk/records/groups';
import type { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import type { PageEvents } from '@/framework/screen/BasePageView';
import type { Emitter } from '@/framework/screen/EmitterMixin';

/** What the parent does on the home page, whichever tab it is in. */
export interface HomeEvents {
  onChangeTab: [index: number];
  onReloadPress: [];
  onBack: [];
  onDownList: [];

  onSearchFile: [];
  onLoadFileMore: [];
  handleFilePressItem: [file: BaiduFileEntity, index: number];

  onSearchCollect: [];
  onPressCollectSort: [];
  onPressCollectItem: [item: string, index: number];

  onSearchGroup: [];
  onLoadGroupMore: [];
  onPressGroupItem: [circle: BaiduGroupEntity];

  onSearchShare: [];
  onPressSpaceSort: [];
  onGenerateShareSpace: [];
  /** For devices on which a code can be typed. */
  onGenerateCodeSpace: [];
  onSpaceItem: [space: SavedSpace, index: number];
  onDeleteSpace: [space: SavedSpace, index: number];

  onFileSetting: [];
  onGroupSetting: [];
  onSpaceSetting: [];
  onClickToVip: [];
  onExitAccount: [];
}

/** Its tabs report by themselves. */
export type HomeEmit = Emitter<HomeEvents & PageEvents>['emit'];
