import { type IconAction, IconBar } from '@/widgets/basic/IconBar';

const download = (onPress?: () => void): IconAction => ['下载至设备', 'baidu_down_device.png', onPress];
const collect = (onPress?: () => void): IconAction => ['收藏', 'baidu_collect.png', onPress];
const push = (onPress?: () => void): IconAction => ['推送播放', 'baidu_push_device.png', onPress];
const join = (onPress?: () => void): IconAction => ['加入熏听', 'baidu_add_edify.png', onPress];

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
  <IconBar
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
  <IconBar
    actions={[
      props.isSupportDown && download(props.onDownPress),
      !isCollect && collect(props.onCollectPress),
      isPushDevice && push(props.onPushDevice),
      props.isSupportEdify && join(props.onJoinEdify),
    ]}
  />
);
