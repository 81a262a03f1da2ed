/*
 * Supplies a list of samples that show the shared widgets in their different states, each with a
 * title and a function that renders it. Samples that need state or refs are small components of
 * their own, so no hook runs inside those functions. Colours, a picture and a coloured slide are
 * shared by several samples. Presses mostly answer with a toast, which makes it visible that a
 * handler was reached.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { DApplication, Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { ImageView } from '../basic/ImageView';
import { NButton } from '../basic/NButton';
import type { WidgetSample } from '../gallery';
import { AnimateNav } from './AnimateNav';
import { BabyHeaderView } from './BabyHeaderView';
import { BottomButton } from './BottomButton';
import { Carousel, type CarouselHandle } from './Carousel';
import { Dotted } from './Dotted';
import { GroupHeader } from './GroupHeader';
import { HomeBanner } from './HomeBanner';
import { NShadow } from './NShadow';
import { NShadowFlex } from './NShadowFlex';
import { Shadow } from './Shadow';
import { SizeImage } from './SizeImage';
import { SuspendingButton } from './SuspendingButton';
import { TextInputView } from './TextInputView';
import { VSComponent } from './VSComponent';
import { VSProgress } from './VSProgress';

/**
 * Returns a handler instead of showing the toast at once, so it can be passed straight to onPress
 * without firing during render.
 */
const tell = (text: string) => () => DApplication.showToast(text);
const COLORS = ['#FFC614', '#59C2FF', '#74D95F', '#FF875E'];
/**
 * The picture is embedded, so the sample needs no network. The # of the colour is written as %23,
 * since a bare # would begin the fragment of the URI. Its size of 1000 by 500 makes the results
 * easy to check: a height limit of 50 gives a width of 100.
 */
const PICTURE =
  'data:image/svg+xml;utf8,<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="500"><rect width="1000" height="500" fill="%2359C2FF"/></svg>';

/**
 * Takes the colour and index as two arguments, the form in which HomeBanner can use it directly.
 * Carousel passes one object, so its samples unpack that first.
 */
const slide = (color: string, index: number) => (
  <View style={[styles.slide, { backgroundColor: color }]}>
    <Text style={styles.slideText}>{`第${index + 1}页`}</Text>
  </View>
);

/**
 * Builds an object with just the getters that the baby header is given here. A uid of 0 makes it
 * show the state without a baby.
 */
const baby = (uid: number, name: string, birthday: string) => ({
  getUid: () => uid,
  getName: () => name,
  getAvatar: () => G_IMAGE('default_head.png'),
  getBirthday: () => birthday,
});

/**
 * The stage is the parent whose edges the button's location refers to, and it clips what leaves
 * it. The button is 120 wide and keeps 37 visible, so shrinking moves it 83 to the right and the
 * stage hides that part.
 */
function SuspendingSample() {
  const button = useRef<SuspendingButton>(null);
  return (
    <View style={styles.stage}>
      <View style={styles.controls}>
        <NButton isBordered text="收起" style={styles.small} onPress={() => button.current?.toShrink()} />
        <NButton isBordered text="展开" style={styles.small} onPress={() => button.current?.toStretchin()} />
      </View>
      <SuspendingButton ref={button} location={{ right: 0, bottom: 10 }} frozeWidth={37} onPress={tell('开始读书')}>
        <View style={styles.floating}>
          <Text style={styles.slideText}>开始读书</Text>
        </View>
      </SuspendingButton>
    </View>
  );
}

/** Slides that come late, begin with the third, and move to the middle when they are pressed. */
function ChosenSlide() {
  const carousel = useRef<CarouselHandle>(null);
  const [colors, setColors] = useState<string[]>([]);
  // Starts with the same index as the carousel's startIndex. The carousel does not report the
  // place where it begins, so another value here would show the wrong page until the first move.
  const [resting, setResting] = useState(2);
  // The delay imitates data that arrives after the first render, which tests that the start index
  // survives an empty list. Clearing the timer keeps it from setting state after the sample is
  // gone.
  useEffect(() => {
    const timer = setTimeout(() => setColors(COLORS), 300);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View>
      <Carousel
        ref={carousel}
        data={colors}
        startIndex={2}
        renderItem={({ item, index }) => (
          <Button
            accessibilityLabel={`到第${index + 1}页`}
            style={{ height: 120 }}
            onPress={() => carousel.current?.scrollTo(index)}
          >
            {slide(item, index)}
          </Button>
        )}
        sliderWidth={G_WIN_WIDTH}
        itemWidth={155}
        itemHeight={120}
        inactiveSlideScale={0.64}
        inactiveSlideOpacity={0.7}
        onRest={setResting}
      />
      <Text>{`停在第${resting + 1}页`}</Text>
    </View>
  );
}

function AnimateNavPage() {
  // The initialiser function creates the value once, so the scroll view and the bar share the same
  // one through every render. Each scroll event writes the vertical offset into it, and the bar
  // takes its look from there.
  const [scrollY] = useState(() => new Animated.Value(0));
  return (
    <View style={styles.navPage}>
      <ScrollView
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => scrollY.setValue(nativeEvent.contentOffset.y)}
      >
        <LinearGradient colors={['#FFB604', '#FFD321']} style={styles.header} />
        {Array.from({ length: 20 }, (_, line) => (
          <GroupHeader key={line} title={`第${line + 1}节`} />
        ))}
      </ScrollView>
      <AnimateNav
        scrollY={scrollY}
        name="和宝宝一起读的一百本睡前故事：从春天到冬天的森林"
        preRightView={<Text style={styles.slideText}>设置</Text>}
        delayRightView={<Text style={styles.darkText}>设置</Text>}
        onLeftPress={tell('返回')}
        onRightPress={tell('设置')}
      />
    </View>
  );
}

/**
 * The fields hold their own text, and the buttons reach it through the ref only when pressed, so
 * typing does not render this sample again. An undefined text counts as empty too, and the toast
 * then shows the message for no text.
 */
function InputSample() {
  const input = useRef<TextInputView>(null);
  return (
    <View style={styles.column}>
      <TextInputView ref={input} placeholder="宝宝的名字" maxLength={10} style={styles.input} />
      <TextInputView multiline defaultValue="可以写很多行的文字" style={[styles.input, styles.manyLines]} />
      <View style={styles.controls}>
        <NButton isBordered text="清空" style={styles.small} onPress={() => input.current?.clear()} />
        <NButton
          isBordered
          text="读取"
          style={styles.small}
          onPress={() => DApplication.showToast(input.current?.isEmpty ? '没有文字' : (input.current?.text ?? ''))}
        />
      </View>
    </View>
  );
}

/**
 * Each entry holds a function, not a finished element, so building this list renders nothing. Only
 * the navigation bar sample sets isPage: its root uses flex: 1 and scrolls by itself, so it needs
 * a bounded height.
 */
export const gallery: WidgetSample[] = [
  {
    title: '页面底部的按钮：普通、不可用',
    render: () => (
      <View style={styles.wide}>
        <BottomButton text="保存" onPress={tell('保存')} />
        <BottomButton disabled text="保存" />
      </View>
    ),
  },
  { title: '悬浮按钮', render: () => <SuspendingSample /> },
  {
    title: '阴影：固定大小、随内容、四周',
    // The first card has a fixed height of 60, while the second gets its height from its text. The
    // third passes its corner radius as a prop as well as through the card style, and both are 14,
    // so change them together.
    render: () => (
      <View style={styles.column}>
        <NShadow style={[styles.card, { height: 60, shadowOpacity: 0.15, shadowRadius: 8 }]}>
          <Text>NShadow</Text>
        </NShadow>
        <NShadowFlex style={styles.card}>
          <Text>一张白色的卡片，它的高度由里面的文字决定；文字越多，卡片就越高，阴影也跟着它变大。</Text>
        </NShadowFlex>
        <Shadow borderRadius={14} elevation={5} style={styles.card}>
          <Text>Shadow</Text>
        </Shadow>
      </View>
    ),
  },
  {
    title: '自适应大小的图片',
    // The two limits cover both directions. The width of 200.5 is cut to 200 and gives a height of
    // 100, and the height of 50 gives a width of 100.
    render: () => (
      <View style={styles.column}>
        <SizeImage source={{ uri: PICTURE }} limitWidth={200.5} />
        <SizeImage source={{ uri: PICTURE }} limitHeight={50} imageStyle={{ borderRadius: 10 }} />
      </View>
    ),
  },
  {
    title: '虚线：横、竖、随位置',
    // The last line has no width of its own, as autoFlex makes it count its dashes from the
    // measured layout.
    render: () => (
      <View style={styles.column}>
        <Dotted style={{ width: 100, height: 1 }} />
        <Dotted horizontal={false} color="#FFB604" style={{ width: 2, height: 40 }} />
        <Dotted autoFlex unitWidth={5} color="#FF7040" style={{ height: 2 }} />
      </View>
    ),
  },
  {
    title: '投票：0、30%、100%，两个选项',
    // The shares 0 and 1 show the lower limit of each side. At a height of 12 the slant is 12 /
    // tan 60° = 6.9, so the least share is 6 + 3.5 + 5, about 14.5 units, and neither colour
    // disappears. In the pair below, the negative margin pulls the blue half 16 units into the
    // room beside the orange slant, which is about 25 wide at a height of 44.
    render: () => (
      <View style={styles.column}>
        {[0, 0.3, 1].map((progress) => (
          <VSProgress key={progress} progress={progress} width={G_WIN_WIDTH - 32} height={12} />
        ))}
        <View style={styles.vote}>
          <VSComponent mWidth={(G_WIN_WIDTH - 32) / 2} mHeight={44} text="应该每天都听" />
          <VSComponent
            invert
            mWidth={(G_WIN_WIDTH - 32) / 2}
            mHeight={44}
            text="周末可以好好休息一下再继续听"
            style={styles.voteRight}
          />
        </View>
      </View>
    ),
  },
  {
    title: '小标题：普通、右侧按钮、很长的文字',
    // The last header combines a long title with something at the right, the case in which the two
    // compete for the width.
    render: () => (
      <View>
        <GroupHeader title="时间日期" style={styles.inset} />
        <GroupHeader
          title="课程计划"
          style={styles.inset}
          component={
            <Button onPress={tell('更多')}>
              <Text style={styles.more}>更多</Text>
            </Button>
          }
        />
        <GroupHeader
          title="宝宝最近一个月里反复听了三遍以上的故事和儿歌"
          style={styles.inset}
          component={<Text style={styles.more}>全部</Text>}
        />
      </View>
    ),
  },
  {
    title: '横幅：多页、一页、没有',
    // Covers the three lengths that behave differently: several pages with dots, a single page
    // without them, and an empty list.
    render: () => (
      <View style={{ gap: 12 }}>
        <HomeBanner data={COLORS} renderItem={slide} />
        <HomeBanner data={COLORS.slice(0, 1)} bannerHeight={60} renderItem={slide} />
        <HomeBanner data={[]} renderItem={slide} />
      </View>
    ),
  },
  {
    title: '滑动卡片：靠左、居中并缩小',
    // The first carousel aligns its active slide to the start. The second keeps the default
    // alignment and makes the inactive slides smaller and paler.
    render: () => (
      <View style={{ gap: 12 }}>
        <Carousel
          data={COLORS}
          renderItem={({ item, index }) => slide(item, index)}
          sliderWidth={G_WIN_WIDTH}
          itemWidth={280}
          itemHeight={120}
          activeSlideAlignment="start"
        />
        <Carousel
          data={COLORS}
          renderItem={({ item, index }) => slide(item, index)}
          sliderWidth={G_WIN_WIDTH}
          itemWidth={280}
          itemHeight={120}
          inactiveSlideScale={0.85}
          inactiveSlideOpacity={0.6}
        />
      </View>
    ),
  },
  { title: '滑动卡片：停在哪一页', render: () => <ChosenSlide /> },
  { title: '随滚动出现的导航栏', isPage: true, render: () => <AnimateNavPage /> },
  {
    title: '宝宝：已登录、没有宝宝、未登录',
    // The third header leaves out isLogin but still gets a baby with a valid uid, so it shows that
    // the signed-out state wins.
    render: () => (
      <View style={styles.babies}>
        <BabyHeaderView isLogin baby={baby(7, '一个名字特别特别长的小宝宝也要在一行里显示', '2021-03-05')} />
        <BabyHeaderView isLogin baby={baby(0, '', '')} />
        <BabyHeaderView baby={baby(7, '小满', '2021-03-05')} />
      </View>
    ),
  },
  { title: '输入框', render: () => <InputSample /> },
  {
    title: '图片按钮在阴影里',
    render: () => (
      <Shadow shadowColor="#EAEAEA" shadowOpacity={1} shadowRadius={8} style={[styles.card, styles.inset]}>
        <ImageView source={G_IMAGE('default_head.png')} style={{ width: 40, height: 40 }} onPress={tell('头像')} />
      </Shadow>
    ),
  },
];

/**
 * Some of these sizes belong together. The floating label is rounded only at the left because it
 * sits against the right edge, and its width of 120 decides how far the button slides. The slides'
 * side margins of 6 leave a gap of 12 between neighbours.
 */
const styles = StyleSheet.create({
  column: { gap: 16, paddingHorizontal: 16 },
  wide: { gap: 24 },
  inset: { paddingHorizontal: 16 },
  card: { padding: 16, borderRadius: 14, backgroundColor: '#fff' },
  controls: { flexDirection: 'row', gap: 12 },
  small: { width: 90, height: 36 },
  stage: { height: 100, paddingHorizontal: 16, overflow: 'hidden' },
  floating: {
    width: 120,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 20,
    borderBottomLeftRadius: 20,
    backgroundColor: ViewProps.COLOR_MAIN,
  },
  slide: { flex: 1, marginHorizontal: 6, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  slideText: { fontSize: 15, fontWeight: '600', color: '#fff' },
  darkText: { fontSize: 15, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  vote: { flexDirection: 'row' },
  voteRight: { marginLeft: -16 },
  more: { fontSize: 14, color: ViewProps.COLOR_SUBTITLE },
  navPage: { flex: 1, backgroundColor: '#fff' },
  header: { height: 220 },
  babies: { gap: 12, padding: 16, backgroundColor: ViewProps.COLOR_MAIN },
  input: {
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 10,
    fontSize: 15,
    backgroundColor: '#fff',
  },
  manyLines: { height: 88, paddingVertical: 10 },
});
