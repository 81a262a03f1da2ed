/*
 * Draws the account page: a header with picture and name, the membership card over it, and a card
 * of setting rows. Both inputs arrive as Loaded values, and textsFor turns the membership's value
 * and status into one set of texts that header, membership card and rows share. The component
 * keeps no state of its own; presses leave through emit as event names, so loading and navigation
 * lie with whoever handles them.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { BaiduUser } from '@/domain/netDisk/platformCalls';
import type { BaiduVipEntity } from '@/domain/netDisk/records/BaiduVipEntity';
import { type Loaded, Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Row } from '@/widgets/basic/Row';
import type { HomeEmit } from '../homeEvents';
import { MembershipCard } from './MembershipCard';

interface MineTabProps {
  baiduUserInfo: Loaded<BaiduUser>;
  vipInfo: Loaded<BaiduVipEntity>;
  emit: HomeEmit;
}

const MEMBER = { status: '极速会员', action: '去续费', visibility: '可设置设备端可见权限' };
const OTHER = { status: '非会员', action: '立即开通', visibility: '开通vip后可使用该功能' };
const FAILED = { status: '未获取到会员信息', action: '重新加载', visibility: '未获取到' };
/**
 * Stands for "no answer yet". The empty action makes MembershipCard leave out its button, so
 * nothing can be pressed until there is either a record or a failure.
 */
const UNKNOWN = { status: '', action: '', visibility: '' };

function textsFor({ value: vip, status }: Loaded<BaiduVipEntity>): typeof MEMBER {
  // A record wins over the status: while one is held its texts stay, even if the status says
  // failed.
  if (vip) return vip.isVip() ? MEMBER : OTHER;
  return status === 'failed' ? FAILED : UNKNOWN;
}

/** The parent's account of the net disk, what a membership brings, and what the device shows of all this. */
export function BaiduNetMineTab({ baiduUserInfo, vipInfo, emit }: MineTabProps) {
  // The empty object keeps the destructuring from throwing before the user is there; the name is
  // then blank and the picture's source null.
  const { avatar_url, baidu_name } = baiduUserInfo.value ?? {};
  // Also decides what the card's button does: with a record it emits onClickToVip, without one
  // onReloadPress, which fits the 重新加载 of FAILED.
  const vip = vipInfo.value;
  // Read apart from isVip(): the dark header and the tag need is_svip to be exactly 1, while the
  // texts go by isVip().
  const isSuper = vip?.is_svip === 1;
  const { status, action, visibility } = textsFor(vipInfo);
  return (
    <ScrollView style={styles.tab} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      <View style={[styles.header, isSuper && styles.superHeader]}>
        <ImageView
          source={avatar_url ? { uri: avatar_url } : null}
          resizeMode="cover"
          needPlaceholder
          placeholderColor={ViewProps.COLOR_SPLIT}
          style={styles.avatar}
        />
        <View style={styles.names}>
          <View style={styles.nameLine}>
            <Text numberOfLines={1} style={[styles.name, isSuper && styles.superName]}>
              {baidu_name}
            </Text>
            {isSuper && (
              <ImageView
                source={G_IMAGE('baidu_account_svip_tag.png')}
                accessibilityLabel="超级会员"
                style={styles.tag}
              />
            )}
          </View>
          <Text style={ViewProps.TEXT_NOTE}>{status}</Text>
        </View>
      </View>
      <MembershipCard vip={vip} action={action} onPress={() => emit(vip ? 'onClickToVip' : 'onReloadPress')} />
      <Card style={styles.settings}>
        <Row title="我的网盘设置" value="可设置设备端可见权限" onPress={() => emit('onFileSetting')} />
        <Row title="网盘群设置" value={visibility} onPress={() => emit('onGroupSetting')} />
        <Row title="提取码空间设置" value={visibility} onPress={() => emit('onSpaceSetting')} />
        <Row title="退出账号" onPress={() => emit('onExitAccount')} />
      </Card>
    </ScrollView>
  );
}

/**
 * Below the bar the header has 160 of height. The picture takes 52 and the card is pulled up by
 * 75, which leaves 160 - 52 - 75 = 33 between them; change one of these and the gap moves too.
 */
const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: ViewProps.BG_COLOR_3 },
  content: { paddingBottom: 20 },
  header: {
    flexDirection: 'row',
    gap: 12,
    height: ViewProps.NAV_HEIGHT + 160,
    // The card lies over the rest.
    marginBottom: -75,
    paddingTop: ViewProps.NAV_HEIGHT,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_3,
  },
  superHeader: { backgroundColor: ViewProps.COLOR_BLACK },
  avatar: { width: 52, height: 52, borderRadius: 26 },
  names: { flex: 1, height: 52, justifyContent: 'center' },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...ViewProps.TEXT_HEADING, flexShrink: 1 },
  superName: { color: '#fff' },
  tag: { width: 36, height: 16 },
  settings: { marginTop: 20 },
});
