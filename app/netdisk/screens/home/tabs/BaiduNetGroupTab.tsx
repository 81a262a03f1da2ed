/*
 * Shows either the circles or, to an account known not to be a member, an offer to become one. The
 * membership decides which, and also whether the list counts as failed or can be searched; presses
 * leave as events.
 */
import { StyleSheet, View } from 'react-native';
import type { BaiduVipEntity } from '@/domain/netDisk/records/BaiduVipEntity';
import type { BaiduGroupEntity } from '@/domain/netDisk/records/groups';
import { type Loaded, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { DiskRow } from '../../../widgets/DiskRow';
import type { HomeEmit } from '../homeEvents';
import { ListTab } from './ListTab';

interface GroupTabProps {
  vipInfo: Loaded<BaiduVipEntity>;
  groupRecords: PagedRows<BaiduGroupEntity>;
  emit: HomeEmit;
}

/**
 * Takes the place of the circles when the membership failed: they may not have been asked for at
 * all, so their own status need not tell of the failure.
 */
const FAILED: PagedRows<never> = { ...NOTHING_LOADED, status: 'failed' };

/** Circles are for members. */
export function BaiduNetGroupTab({ vipInfo, groupRecords, emit }: GroupTabProps) {
  const isVip = vipInfo.value?.isVip();
  // The comparison with false matters: undefined means the membership isn't known, and then the
  // list is rendered instead of the offer.
  if (isVip === false) {
    return (
      <View style={styles.gate}>
        <Empty
          picture="baidu_no_vip.png"
          text="该功能是属于百度网盘极速vip专属功能"
          action="立即激活"
          onPress={() => emit('onClickToVip')}
        />
      </View>
    );
  }
  return (
    <ListTab
      searchHint={isVip ? '搜索网盘群' : undefined}
      paged={vipInfo.status === 'failed' ? FAILED : groupRecords}
      onSearch={() => emit('onSearchGroup')}
      onLoadMore={() => emit('onLoadGroupMore')}
      onPressReload={() => emit('onReloadPress')}
      renderEmptyView={() => (
        <Empty
          picture="baidu_no_group.png"
          text="还没有加入分享圈哦！ 可以在百度网盘官方 APP 加入群后，在这里查看群文件"
        />
      )}
      renderItem={({ item }) => (
        <DiskRow name={item.name} picture={{ uri: item.avatar_url }} onPress={() => emit('onPressGroupItem', item)} />
      )}
    />
  );
}

const styles = StyleSheet.create({
  gate: { flex: 1, paddingTop: ViewProps.NAV_HEIGHT, backgroundColor: ViewProps.BG_COLOR_2 },
});
