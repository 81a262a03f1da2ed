/*
 * Collects samples of the basic widgets, each with a title and a function that builds its element
 * when it is called. Small helpers lay samples out in a row, label them and answer presses with a
 * toast, so that a press can be seen to arrive. Nearly all samples are fixed pictures of one
 * state; the switch alone keeps state, in a component of its own. Samples that fill a whole screen
 * are marked with `isPage`.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DApplication, Text, ViewProps } from '@/framework';
import type { WidgetSample } from '../gallery';
import { Button } from './Button';
import { ClockShine } from './ClockShine';
import { Empty } from './Empty';
import { GroupNetErrorView } from './GroupNetErrorView';
import { ImageView } from './ImageView';
import { NButton } from './NButton';
import { PriceLine } from './PriceLine';
import { ProgressBar } from './ProgressBar';
import { Switch } from './Switch';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingHorizontal: 16 },
  column: { gap: 12, paddingHorizontal: 16 },
  button: {
    width: 76,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: ViewProps.COLOR_BRAND,
  },
  label: { fontSize: 14, color: ViewProps.COLOR_TITLE },
  narrow: { width: 240 },
  small: { width: 90, height: 30 },
  smallText: { fontSize: 12, fontWeight: 'normal' },
  arrow: { width: 8, height: 8, marginLeft: 4 },
  bar: { width: 150, height: 10, borderRadius: 5 },
  tight: { width: 76 },
  picture: { width: 100, height: 64, borderRadius: 10 },
  round: { width: 64, borderRadius: 32 },
  fill: { height: 'auto', flex: 1 },
  action: { width: 160, marginTop: 24 },
});

/**
 * Takes the text while the sample is drawn and returns the handler; the toast appears only when
 * that handler is called.
 */
const tell = (text: string) => () => DApplication.showToast(text);
/**
 * The children arrive as an array, so each element passed in needs a `key` of its own, unlike
 * children written directly in JSX.
 */
const row = (...children: ReactNode[]) => <View style={styles.row}>{children}</View>;
const label = (text: string) => <Text style={styles.label}>{text}</Text>;
/**
 * Built once, when the module loads, so `G_IMAGE` must be defined before this module is imported.
 * The samples below call it only when they are drawn.
 */
const arrow = <ImageView source={G_IMAGE('arrow_yellow.png')} style={styles.arrow} />;

/**
 * A component and not a part of `render`, since hooks need one. `Switch` shows the value it is
 * given, so without this state a press would change nothing.
 */
function SwitchSample({ disabled }: { disabled?: boolean }) {
  // Starts as on, so that the disabled sample shows the colour of an enabled switch, only paler.
  const [isOn, setOn] = useState(true);
  return <Switch accessibilityLabel="开关" disabled={disabled} value={isOn} onValueChange={setOn} />;
}

export const gallery: WidgetSample[] = [
  {
    title: '开关：可用、不可用',
    render: () => row(<SwitchSample key="enabled" />, <SwitchSample key="disabled" disabled />),
  },
  {
    title: '按钮：普通、不可用、不可用的颜色、没有反馈',
    // The two disabled samples differ only in `disableColor`, to compare the usual look with a
    // chosen colour. In the last one an opacity of 1 while pressed leaves the button as it is, so
    // the toast alone tells of the press.
    render: () =>
      row(
        <Button key="normal" style={styles.button} onPress={tell('按下')}>
          {label('普通')}
        </Button>,
        <Button key="disabled" disabled style={styles.button}>
          {label('不可用')}
        </Button>,
        <Button key="colour" disabled disableColor="#DAE0E6" style={styles.button}>
          {label('不可用')}
        </Button>,
        <Button key="silent" pressInOpacity={1} style={styles.button} onPress={tell('按下')}>
          {label('无反馈')}
        </Button>,
      ),
  },
  {
    title: '主按钮：普通、不可用、不可用但能点、描边、自定颜色、很长的文字',
    // The toast of the disabled button says that it won't appear: seeing it means that a press got
    // through. With `disabledCanClick` the press is meant to arrive, and the toast then tells what
    // has to be filled in first.
    render: () => (
      <View style={styles.column}>
        <NButton text="开始使用" onPress={tell('开始使用')} />
        <NButton disabled text="下一步" onPress={tell('不会出现')} />
        <NButton disabled disabledCanClick text="保存" onPress={tell('请先填写宝宝的名字')} />
        <NButton isBordered text="稍后再说" onPress={tell('稍后再说')} />
        <NButton linearColors={['#59C2FF', '#7FD0FF']} text="蓝色" onPress={tell('蓝色')} />
        <NButton text="把这本绘本和它的全部音频一起推送到宝宝的设备上" style={styles.narrow} onPress={tell('推送')} />
        <NButton
          isBordered
          text="展开"
          rightImage={arrow}
          style={styles.small}
          textStyle={styles.smallText}
          onPress={tell('展开')}
        />
      </View>
    ),
  },
  {
    title: '进度条：没有开始、一半、完成、自定大小和颜色',
    // The fractions serve as keys too, so a value added to the list must differ from the others.
    render: () => (
      <View style={styles.column}>
        {[0, 0.5, 1].map((progress) => (
          <ProgressBar key={progress} progress={progress} label="打卡进度" />
        ))}
        <ProgressBar progress={0.7} color={ViewProps.COLOR_NEGATIVE_TEXT} style={styles.bar} />
      </View>
    ),
  },
  {
    title: '价格：原价、优惠价、免费、放不下一行',
    // Against an original price of 100, the prices 100, 80 and 0 give the full, the reduced and
    // the free case. `format` adds the unit, so the same widget shows coins and yuan.
    render: () => (
      <View style={styles.column}>
        {[100, 80, 0].map((price) => (
          <PriceLine key={price} price={price} originPrice={100} format={(coins) => `${coins}Vel币`} />
        ))}
        <PriceLine price={119.9} originPrice={128} format={(yuan) => `${yuan}元`} style={styles.tight} />
      </View>
    ),
  },
  {
    title: '图片：适应、填满、拉伸、占位、加载失败、可点击',
    // The first three put one picture into equal boxes of 100 by 64, so only the way of fitting
    // differs. The fourth has no source at all and the fifth a path meant to fail, which are two
    // different reasons for a picture to be absent.
    render: () =>
      row(
        <ImageView key="contain" needPlaceholder source={G_IMAGE('net_error.png')} style={styles.picture} />,
        <ImageView key="cover" resizeMode="cover" source={G_IMAGE('net_error.png')} style={styles.picture} />,
        <ImageView key="stretch" resizeMode="stretch" source={G_IMAGE('net_error.png')} style={styles.picture} />,
        <ImageView key="empty" needPlaceholder style={styles.picture} />,
        <ImageView
          key="failed"
          placeholderColor="#DDDDDD"
          source={G_URI_IMAGE('/missing.png')}
          style={styles.picture}
        />,
        <ImageView
          key="press"
          accessibilityLabel="头像"
          source={G_IMAGE('default_head.png')}
          style={[styles.picture, styles.round]}
          onPress={tell('头像')}
        />,
      ),
  },
  {
    title: '没有内容',
    isPage: true,
    // Without props, to show the widget's own defaults.
    render: () => <Empty />,
  },
  {
    title: '没有内容，带按钮和很长的文字',
    isPage: true,
    render: () => (
      <Empty
        text="这里还没有宝宝听过的内容，去内容库里挑几张喜欢的专辑推送给设备吧"
        action="去看看"
        onPress={tell('去看看')}
      />
    ),
  },
  { title: '加载失败', isPage: true, render: () => <GroupNetErrorView onReloadPress={tell('重新加载')} /> },
  {
    title: '加载失败，有说明，没有导航栏',
    isPage: true,
    // `errorImage` takes the name of a picture, not a source made by `G_IMAGE` as `ImageView`
    // does.
    render: () => (
      <GroupNetErrorView
        hiddenNavi
        title="还没有添加设备哦"
        detail="添加设备以后，就可以在这里看到宝宝每天听了什么、学了什么"
        buttonTitle="添加设备"
        errorImage="device_home_no_baby.png"
        onReloadPress={tell('添加设备')}
        onBackPress={tell('返回')}
      />
    ),
  },
  {
    title: '图片：在手机时钟下面变浅',
    // Later siblings are drawn over earlier ones, so `ClockShine` has to follow the picture. The
    // `View` around them holds both as one item of the row.
    render: () =>
      row(
        <View key="shine">
          <ImageView source={G_IMAGE('subject_pic_book_bg_1.png')} resizeMode="cover" style={styles.picture} />
          <ClockShine />
        </View>,
      ),
  },
];
