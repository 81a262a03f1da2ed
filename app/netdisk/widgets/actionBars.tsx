import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

type Action = [label: string, picture: ImageName, onPress?: () => void];

/** What can be done with the folder shown. The buttons share the width. */
const ActionBar = ({ actions }: { actions: (Action | false | undefined)[] }) => (
  <View style={styles.bar}>
    {actions.map(
      (action) =>
        action && (
          <Button key={action[0]} accessibilityLabel={action[0]} style={styles.action} onPress={action[2]}>
            <ImageView source={G_IMAGE(action[1])} style={styles.picture} />
            <Text noFit numberOfLines={1} style={styles.label}>
              {action[0]}
            </Text>
          </Button>
        ),
    )}
  </View>
);

const download = (onPress?: () => void): Action => ['下载至设备', 'baidu_down_device.png', onPress];
const collect = (onPress?: () => void): Action => ['收藏', 'baidu_collect.png', onPress];
const push = (onPress?: () => void): Action => ['推送播放', 'baidu_push_device.png', onPress];
const join = (onPress?: () => void): Action => ['加入熏听', 'baidu_add_edify.png', onPress];

interface BarProps {
  isSupportDown?: boolean;
  isSupportEdify?: boolean;
  onDownPress?: () => void;
  onCollectPress?: () => void;
  onPushDevice?: () => void;
  onJoinEdify?: () => void;
}

interface FileActionBarProps extends BarProps {
  isSupportDump?: boolean;
  onDump?: () => void;
}

/** For what others share. */
export const BaiduFileActionBar = ({ isSupportDown, isSupportDump, isSupportEdify, ...on }: FileActionBarProps) => (
  <ActionBar
    actions={[
      isSupportDown && download(on.onDownPress),
      collect(on.onCollectPress),
      push(on.onPushDevice),
      isSupportDump && ['转存', 'baidu_transfer.png', on.onDump],
      isSupportEdify && join(on.onJoinEdify),
    ]}
  />
);

interface FolderActionBarProps extends BarProps {
  /** It is collected already. */
  isCollect?: boolean;
  isPushDevice?: boolean;
}

/** For the parent's own folders. */
export const BaiduFolderActionBar = ({ isCollect, isPushDevice, ...props }: FolderActionBarProps) => (
  <ActionBar
    actions={[
      props.isSupportDown && download(props.onDownPress),
      !isCollect && collect(props.onCollectPress),
      isPushDevice && push(props.onPushDevice),
      props.isSupportEdify && join(props.onJoinEdify),
    ]}
  />
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM,
    backgroundColor: ViewProps.BG_COLOR_2,
    boxShadow: '0 -3px 6px #4D63801A',
  },
  action: { flex: 1, height: 68, alignItems: 'center', justifyContent: 'center', gap: 5 },
  picture: { width: 22, height: 22 },
  label: { fontSize: 11, fontWeight: '600', color: ViewProps.COLOR_BODY },
});
