/*
 * Checks the shared widgets by rendering them and sending the events that a device would send:
 * layout, scroll, drag, typing and content growth. Most checks look at callbacks, styles or the
 * number of children, and some spy on the animation or timer functions to see whether work was
 * started at all. Layout sizes are sent by hand where a widget has to measure itself first. Spies
 * are restored at the end of their test so that later tests get the real functions.
 */
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { Animated, StyleSheet, Text, type ViewStyle } from 'react-native';
import type { TestInstance } from 'test-renderer';
import { ViewProps } from '@/framework';
import { PageShownContext } from '@/framework/screen/PageShown';
import { watchScrolling } from '~simulator/testing/watchScrolling';
import { AnimateNav } from './AnimateNav';
import { BabyHeaderView } from './BabyHeaderView';
import { Carousel } from './Carousel';
import { Dotted } from './Dotted';
import { HomeBanner } from './HomeBanner';
import { fitSize, SizeImage } from './SizeImage';
import { SnapScroll } from './SnapScroll';
import type { SnapScrollHandle } from './SnapScrollProps';
import { ButtonStatus, SuspendingButton } from './SuspendingButton';
import { TextInputView } from './TextInputView';

// The limit is cut to a whole number before the other side is worked out: 60.9 becomes 60 and
// gives a width of 120, while 60.9 * 2 would have given 121. With no limit the window width
// counts. A picture of 0 by 0 must give 0 by 0, not the NaN of a division by zero.
test.each([
  [{ width: 1000, height: 500 }, 345.5, undefined, { width: 345, height: 172 }],
  [{ width: 1000, height: 500 }, undefined, 60.9, { width: 120, height: 60 }],
  [{ width: 1000, height: 500 }, undefined, undefined, { width: G_WIN_WIDTH, height: Math.trunc(G_WIN_WIDTH / 2) }],
  [{ width: 0, height: 0 }, 100, undefined, { width: 0, height: 0 }],
])('a picture of %j within %s by %s is drawn as %j', (pixels, limitWidth, limitHeight, size) => {
  expect(fitSize(pixels, limitWidth, limitHeight)).toEqual(size);
});

test('a picture takes its height from its own proportions', async () => {
  const onLoad = jest.fn();
  await render(<SizeImage source={{ uri: 'https://img.example/cover.png' }} limitWidth={160} onLoad={onLoad} />);
  // Only a width limit is given, so the 120 has to come from the picture's own 4:3 proportions.
  await waitFor(() => expect(onLoad).toHaveBeenCalledWith(true, { width: 160, height: 120 }));
});

test('slides begin where they are told, and tell once where they come to rest', async () => {
  const onRest = jest.fn();
  const carousel = (slides: string[]) => (
    <Carousel
      data={slides}
      startIndex={1}
      sliderWidth={300}
      itemWidth={100}
      renderItem={({ item }) => <Text>{item}</Text>}
      onRest={onRest}
    />
  );
  // The list is empty at first, so the start index has to hold until the slides arrive. Slide 1 at
  // 100 per slide then gives the offset of 100.
  const { rerender } = await render(carousel([]));
  await rerender(carousel(['春天', '夏天', '秋天']));
  const scroller = screen.root?.children[0] as TestInstance;
  expect(scroller.props.contentOffset).toEqual({ x: 100, y: 0 });
  const moveTo = async (x: number) => {
    await fireEvent.scroll(scroller, { nativeEvent: { contentOffset: { x, y: 0 } } });
    // The pause gives a delayed report time to fire after each scroll event, so a report for every
    // event would show up as extra calls.
    await act(() => jest.advanceTimersByTimeAsync(200));
  };
  // 100 is the starting place and 160 lies between two slides, while 198.6 and 200 both belong to
  // the last slide. Together they may cause one call, with index 2.
  for (const place of [100, 160, 198.6, 200]) await moveTo(place);
  expect(onRest.mock.calls).toEqual([[2]]);
});

// Index 11 at an interval of 40 is the offset 440. The first call comes from scrollTo itself and
// the second from the content growing, which repeats the request. The drag then drops the request,
// so the second growth adds no call.
test('a place asked for together with longer content is taken once that is there, unless a finger came first', async () => {
  const ref = createRef<SnapScrollHandle>();
  await render(<SnapScroll ref={ref} interval={40} count={12} />);
  const scrolled = watchScrolling();
  const grow = () => fireEvent(screen.root!, 'contentSizeChange', 100, 640);
  await act(() => ref.current?.scrollTo(11, false));
  await grow();
  await fireEvent(screen.root!, 'scrollBeginDrag');
  await grow();
  const last = { x: 0, y: 440, animated: false };
  expect(scrolled.calls).toEqual([[last], [last]]);
});

// Both counts fit one dash for every six units, cut to a whole number: 100 / 6 gives 16 and 60 / 6
// gives 10.
test('a dashed line has a dash for every second unit of its length, once that is known', async () => {
  await render(<Dotted style={{ width: 100, height: 1 }} />);
  expect(screen.root?.children).toHaveLength(16);
  await render(<Dotted autoFlex style={{ height: 1 }} />);
  expect(screen.root?.children).toHaveLength(0);
  // The first measured width is kept. If the second one counted, 600 would give 100 dashes.
  for (const width of [60, 600]) {
    await fireEvent(screen.root as never, 'layout', { nativeEvent: { layout: { width, height: 1 } } });
  }
  expect(screen.root?.children).toHaveLength(10);
});

test('a floating button shrinks once, and by what sticks out of its edge', async () => {
  const slide = jest.spyOn(Animated, 'timing');
  const onChangeStatus = jest.fn();
  const button = createRef<SuspendingButton>();
  await render(
    <SuspendingButton ref={button} location={{ right: 0 }} frozeWidth={37} onChangeStatus={onChangeStatus} />,
  );
  // The button counts as stretched from the start, so this call must neither report a status nor
  // start a slide.
  button.current?.toStretchin();
  // Without this event the size would still be 0, and the slide would go to 0 instead of 120 + 0 -
  // 37 = 83.
  await fireEvent(screen.root as never, 'layout', { nativeEvent: { layout: { width: 120, height: 40 } } });
  button.current?.toShrink();
  button.current?.toShrink();
  expect(onChangeStatus.mock.calls).toEqual([[ButtonStatus.shrinking]]);
  expect(slide.mock.calls.map(([, { toValue }]) => toValue)).toEqual([83]);
  slide.mockRestore();
});

// The order of the offsets matters. At exactly the bar's height nothing changes, so the same
// offset expects white on the way down and the title colour on the way back. One unit more or less
// tips it over.
test('the bar over a picture changes only beyond its own height', async () => {
  const scrollY = new Animated.Value(0);
  const height = G_STATUS_HEIGHT + G_NAVBAR_HEIGHT;
  const colorAfter = async (offset: number) => {
    await act(() => scrollY.setValue(offset));
    return StyleSheet.flatten(screen.getByText('绘本').props.style as object);
  };
  await render(<AnimateNav scrollY={scrollY} name="绘本" />);
  expect(await colorAfter(height)).toMatchObject({ color: '#fff' });
  expect(await colorAfter(height + 1)).toMatchObject({ color: ViewProps.COLOR_TITLE });
  expect(await colorAfter(height)).toMatchObject({ color: ViewProps.COLOR_TITLE });
  expect(await colorAfter(height - 1)).toMatchObject({ color: '#fff' });
});

// Uid 0 stands for having no baby. The last row keeps uid 7 to show that being signed out
// outweighs a known baby.
test.each([
  [true, 7, ['小满', '未满月']],
  [true, 0, ['添加宝宝']],
  [false, 7, ['用户未登录']],
])('signed in %s with baby %i the head shows %j', async (isLogin, uid, lines) => {
  // The birthday is the moment of the test run, so the expected age text stays right whenever the
  // test runs.
  const baby = { getUid: () => uid, getName: () => '小满', getAvatar: () => 1, getBirthday: () => `${new Date()}` };
  await render(<BabyHeaderView baby={baby} isLogin={isLogin} />);
  expect(screen.getAllByText(/./).map(({ children }) => children.join(''))).toEqual(lines);
});

test('an input keeps its text for the screen and hands it over when submitted', async () => {
  const onSubmitEnd = jest.fn();
  const input = createRef<TextInputView>();
  await render(<TextInputView ref={input} placeholder="名字" defaultValue="小" onSubmitEnd={onSubmitEnd} />);
  expect(input.current?.text).toBe('小');
  await userEvent.type(screen.getByPlaceholderText('名字'), '满', { submitEditing: true });
  // The callback is compared with the ref's own text, so both must agree. The check after it asks
  // only that the typed character is contained, which leaves open how typing joins the default
  // value.
  expect(onSubmitEnd).toHaveBeenCalledWith(input.current?.text);
  expect(input.current?.text).toContain('满');
  await act(() => input.current?.clear());
  expect(input.current).toMatchObject({ text: '', isEmpty: true });
});

test('a banner turns only while its page is seen', async () => {
  // The spy counts every interval on the global object, so the single call expected later also
  // means that nothing else in the tree starts one.
  const startTimer = jest.spyOn(globalThis, 'setInterval');
  const banner = (isShown: boolean) => (
    <PageShownContext value={isShown}>
      <HomeBanner data={['春天', '夏天']} renderItem={(page) => <Text>{page}</Text>} />
    </PageShownContext>
  );
  await render(banner(false));
  expect(startTimer).not.toHaveBeenCalled();
  await render(banner(true));
  expect(startTimer).toHaveBeenCalledTimes(1);
  startTimer.mockRestore();
});

test('a banner marks its page, goes on with the first after the last, and has no dots for one page', async () => {
  const banner = (pages: string[]) => <HomeBanner data={pages} renderItem={(page) => <Text>{page}</Text>} />;
  // Unmarked dots have an opacity of 0.6, so the marked one is the first with another value. The
  // result is -1 if there is none.
  const markedDot = () =>
    screen
      .queryAllByTestId('dot')
      .findIndex(({ props }) => StyleSheet.flatten(props.style as ViewStyle)?.opacity !== 0.6);
  await render(banner(['春天', '夏天', '秋天']));
  const pager = screen.root?.children[0] as TestInstance;
  // Place 3 is one page beyond the last of three, and 3 % 3 marks the first dot again.
  for (const place of [2, 3]) {
    await fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x: place * G_WIN_WIDTH, y: 0 } } });
    expect(markedDot()).toBe(place % 3);
  }
  await render(banner(['春天']));
  expect(screen.getByText('春天')).toBeOnTheScreen();
  expect(screen.queryAllByTestId('dot')).toHaveLength(0);
});
