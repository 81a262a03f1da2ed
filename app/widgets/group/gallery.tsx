/*
 * Samples of the group's widgets for the page that shows the kit. `CommentBar` and `Volume` wrap
 * widgets that are steered by method calls: each holds a ref and makes those calls, the one on a
 * press, the other in an effect. The remaining samples need only props.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DApplication } from '@/framework';
import { GroupNetErrorView } from '../basic/GroupNetErrorView';
import { NButton } from '../basic/NButton';
import type { WidgetSample } from '../gallery';
import { CommentInputView } from './CommentInputView';
import { GroupErrorMakView } from './GroupErrorMakView';
import { SoundVolumeView } from './SoundVolumeView';
import { UIGroupViewKit } from './UIGroupViewKit';

function CommentBar() {
  const bar = useRef<CommentInputView>(null);
  return (
    <View>
      <NButton text="写评论" style={styles.button} onPress={() => bar.current?.setDefaultValue('回复 朵朵妈妈')} />
      <CommentInputView
        ref={bar}
        onSendPress={(text) => {
          DApplication.showToast(`评论：${text}`);
          // Hiding also empties the bar, so the next comment starts without the old text.
          bar.current?.hide();
        }}
      />
    </View>
  );
}

function Volume({ level, isOut }: { level: number; isOut?: boolean }) {
  const view = useRef<SoundVolumeView>(null);
  // The level is no prop of the view, so it is set once the ref is there, and again when it
  // changes. Level 1 draws the loudest picture, 6 the quietest.
  useEffect(() => view.current?.refreshVolume(level), [level]);
  return <SoundVolumeView ref={view} isShow isOut={isOut} />;
}

export const gallery: WidgetSample[] = [
  {
    title: '空内容',
    // The style's automatic height replaces the window's, or this sample alone would fill the
    // screen.
    render: () => (
      <GroupErrorMakView
        style={styles.empty}
        title="小组里还没有作品，完成今天的任务，第一个晒出孩子的朗读吧"
        renderButton={() => <NButton text="去完成任务" style={styles.emptyButton} />}
      />
    ),
  },
  {
    title: '加载失败',
    isPage: true,
    render: () => (
      <GroupNetErrorView detail="请检查网络后重试" onReloadPress={() => DApplication.showToast('重新加载')} />
    ),
  },
  { title: '评论输入栏', render: () => <CommentBar /> },
  { title: '列表为空', render: () => <UIGroupViewKit.ListEmptyView info="暂时没有新消息" /> },
  {
    title: '录音音量',
    render: () => (
      <View style={styles.volumes}>
        <Volume level={1} />
        <Volume level={6} isOut />
      </View>
    ),
  },
];

const styles = StyleSheet.create({
  button: { marginHorizontal: 16, marginBottom: 12 },
  empty: { height: 'auto', paddingVertical: 30 },
  emptyButton: { width: 160, height: 40, marginTop: 20 },
  volumes: { flexDirection: 'row', gap: 16, marginHorizontal: 16 },
});
