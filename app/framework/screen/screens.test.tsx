/*
 * Runs small controllers in a simulated phone and checks how pages open, cover each other, ask
 * before leaving, fail and close. Every test begins with open, which empties the shared log,
 * registers the routes under the entry 'test' and draws the phone. From there push and topPage act
 * on the page that was entered last in DApplication's route map. The controllers write their calls
 * to log, so a test reads order and absence from it; failures is the other shared variable and has
 * to be set before open.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { State } from 'react-native-gesture-handler';
import type { TestInstance } from 'test-renderer';
import { entryIndexFunc } from '@/framework/entry/entryIndexFunc';
import { Phone } from '~simulator/phone/Phone';
import { settle, startSimulator, tap } from '~simulator/testing/openScreen';
import { DApplication } from '../application/DApplication';
import type { HostPlatform } from '../host';
import type { PageCode } from '../jumps/AppRoutes';
import { DJumpManager } from '../jumps/DJumpManager';
import { Text } from '../style/Text';
import { BaseController } from './BaseController';
import { BasePageView } from './BasePageView';
import { PageShownContext } from './PageShown';
import { useSwipeLock } from './useSwipeLock';

/**
 * Most pages pass their route name as the text, so a test can find a drawn page by 'Second' while
 * the log calls it 'SecondController'.
 */
class PlainView extends BasePageView<{ text: string }> {
  override renderChildren() {
    return <Text>{this.props.args.text}</Text>;
  }
}

/**
 * Replaced by open, and emptied again within some tests so that only the calls after that point
 * are compared.
 */
let log: string[] = [];

/** Moves by itself, as a banner does. */
const Mover = () => <Text>{useContext(PageShownContext) ? 'moves' : 'rests'}</Text>;

class PlainController extends BaseController<{ refreshCallback?: (data: object) => void }> {
  override async controllerMount(): Promise<void> {
    // Written before the view is waited for, so a start is in the log even when drawing comes
    // later.
    log.push(`${this.pageName} mounts`);
    await this.initPageView(PlainView, { text: this.props.route.name });
  }
  override controllerUnmount(): void {
    log.push(`${this.pageName} unmounts`);
  }
  override viewDidAppear(): void {
    log.push(`${this.pageName} appears`);
  }
  override onJumpBack(data: unknown): void {
    log.push(`${this.pageName} gets ${JSON.stringify(data)}`);
  }
}

/**
 * These three add nothing but a name, which is what tells pages apart in the log and in openPages.
 */
class FirstController extends PlainController {}
class SecondController extends PlainController {}
class ThirdController extends PlainController {}

/**
 * How many starts are still to fail. The check counts down: with 1 the first start sees 1 > 0 and
 * throws, the second sees 0 > 0 and goes on.
 */
let failures = 0;

class ShakyController extends PlainController {
  override controllerMount(): Promise<void> {
    // The method isn't async, so this error leaves the call itself. HalfController's arrives as a
    // rejected promise, and the page has to cope with both.
    if (failures-- > 0) throw new Error('no luck');
    return super.controllerMount();
  }
}

/** Something goes wrong when the page is drawn already. */
class HalfController extends PlainController {
  override async controllerMount(): Promise<void> {
    await super.controllerMount();
    if (failures-- > 0) throw new Error('no data');
  }
}

/** The user decides whether what was typed may be lost. */
class EditorController extends PlainController {
  /**
   * Settles the latest question of canLeave. It is undefined until the page has been asked, and
   * each new question replaces it.
   */
  answer: ((mayLeave: boolean) => void) | undefined;
  override canLeave(): Promise<boolean> {
    // Stays open until the test calls answer, so whoever wants to close the page has to wait for
    // it.
    return new Promise((resolve) => {
      this.answer = resolve;
    });
  }
  override controllerWillUnmount(): void {
    log.push(`${this.pageName} is left`);
  }
}

/**
 * Fails while drawing, not while starting: controllerMount gets as far as handing over the view,
 * and the error comes out of React's render.
 */
class BrokenView extends PlainView {
  override renderChildren(): never {
    throw new Error('cannot draw');
  }
}

class BrokenController extends PlainController {
  override async controllerMount(): Promise<void> {
    await this.initPageView(BrokenView, { text: '' });
  }
}

/**
 * A function component of its own, because hooks can't be called from the renderChildren of a
 * class.
 */
function Dragged() {
  const lockSwipe = useSwipeLock();
  return (
    <>
      <Text onPress={() => lockSwipe(true)}>drag</Text>
      <Text onPress={() => lockSwipe(false)}>let go</Text>
    </>
  );
}

class DraggedView extends PlainView {
  override renderChildren() {
    return <Dragged />;
  }
}

class DraggedController extends PlainController {
  override async controllerMount(): Promise<void> {
    await this.initPageView(DraggedView, { text: '' });
  }
}

async function open(routeName: string, params: Record<string, unknown> = {}, platform?: HostPlatform) {
  // Emptied before anything opens, so that the 'mounts' and 'appears' of the first page are kept
  // for the test.
  log = [];
  const simulator = startSimulator({ platform });
  // Each loader answers an object with the class under its own name, as a dynamic import would.
  // 'Missing' is left out on purpose of the tests that ask for a route without a page.
  entryIndexFunc({
    First: async () => ({ FirstController }),
    Second: async () => ({ SecondController }),
    Third: async () => ({ ThirdController }),
    Shaky: async () => ({ ShakyController }),
    Half: async () => ({ HalfController }),
    Editor: async () => ({ EditorController }),
    Broken: async () => ({ BrokenController }),
    Dragged: async () => ({ DraggedController }),
  })('test');
  simulator.phone.openEntry('test', routeName, params);
  await render(<Phone simulator={simulator} />);
  await settle();
  return simulator;
}

/**
 * Looks into the map anew at each call, so keep the result in a variable to go on using a page
 * that gets covered or closed. With no page open it is undefined in spite of the cast.
 */
const topPage = () => [...DApplication.getRouteMap().values()].at(-1) as PlainController;

async function push(routeName: string): Promise<void> {
  // The page on top does the pushing and so becomes the pusher of the new one. The cast is needed
  // because the routes of this test are no real page codes.
  await settle(() => topPage().pushViewController(routeName as PageCode));
}

/**
 * Class names in the order of the map, the lowest page first.
 */
const openPages = () => [...DApplication.getRouteMap().values()].map(({ pageName }) => pageName);

test('a page knows who opened it, and the one below appears again when it closes', async () => {
  const { reports } = await open('First', { traceId: 'trace-1' });
  await push('Second');
  // Second was pushed without parameters: the names tell of the page below, and the trace id is
  // handed on from First.
  expect(topPage()).toMatchObject({ pusherName: 'FirstController', fromPage: 'FirstController', traceId: 'trace-1' });
  await tap('Second');
  await settle(() => topPage().dissmissViewController());
  // First has no 'unmounts' here. A covered page stays mounted and merely appears a second time.
  expect(log).toEqual([
    'FirstController mounts',
    'FirstController appears',
    'SecondController mounts',
    'SecondController appears',
    'SecondController unmounts',
    'FirstController appears',
  ]);
  // The first two arguments are the page before and the page now, so going back counts as coming
  // from SecondController.
  const shown = reports.filter(({ name }) => name === 'trackLoad').map(({ args }) => args.slice(0, 2));
  expect(shown).toEqual([
    ['', 'FirstController'],
    ['FirstController', 'SecondController'],
    ['SecondController', 'FirstController'],
  ]);
  // Three loads but two unloads, since First is still being shown.
  expect(reports.filter(({ name }) => name === 'trackUnload')).toHaveLength(2);
});

test('a page of the same route as the first one has only its own parameters', async () => {
  const { phone } = await open('First', { uid: 5 });
  await push('First');
  // The uid of the lower page must not show up here. The pusher is given as a route name, not as a
  // class name.
  expect(topPage().getParams()).toEqual({ pusher: 'First', traceId: '' });
  await settle(() => topPage().dissmissViewController());
  expect(phone.getScreen().layers).toHaveLength(1);
});

test('pages close down to the one that is asked for, also after another container was open', async () => {
  const { phone } = await open('First');
  await push('Second');
  await push('Third');
  await settle(() => phone.openEntry('test', 'Second'));
  await settle(() => phone.close());
  // With the second container closed, the list must hold the three pages of the first one again,
  // not the single Second that lay above.
  expect(DApplication.routes.map(({ routeName }) => routeName)).toEqual(['First', 'Second', 'Third']);
  await settle(() => topPage().popToViewController('First'));
  expect(openPages()).toEqual(['FirstController']);

  await push('Second');
  // Second is itself the page on top, and asking it for its own route closes it.
  await settle(() => topPage().popToViewController('Second'));
  expect(openPages()).toEqual(['FirstController']);

  await push('Editor');
  // Third isn't open, so with true it opens in the place of Editor. Nobody answers Editor's
  // canLeave here, which shows that the page isn't asked.
  await settle(() => topPage().popToViewController('Third', true));
  expect(openPages()).toEqual(['FirstController', 'ThirdController']);
  await settle(() => topPage().popToViewController('First', true));
  // First is the only page by now and is replaced by Third, so a single closing afterwards empties
  // the phone.
  await settle(() => topPage().popToViewController('Third', true));
  await settle(() => topPage().dissmissViewController());
  expect(phone.getScreen().layers).toHaveLength(0);
});

test('a page of another entry that is to be gone back to, and is not open, opens in a container of its own', async () => {
  const { phone } = await open('First');
  await settle(() => topPage().popToViewController('BookWishList', true, { title: '想读' }));
  // The empty object matches any first layer. What counts is the second one, with its other entry
  // name and the parameters under routeParams.
  expect(phone.getScreen().layers).toMatchObject([{}, { entryName: 'vlk', props: { routeParams: { title: '想读' } } }]);
});

test('two quick taps open one page, and later ones open it again', async () => {
  await open('First');
  // Kept, because topPage() would answer Second after the first tap, while all taps have to come
  // from First.
  const first = topPage();
  const tap = (routeName: string) => first.pushViewController(routeName as PageCode);
  await settle(() => Promise.all([tap('Second'), tap('Second')]));
  // Second covers First by now, so a push from First does nothing until Second has closed.
  await settle(() => tap('Third'));
  expect(openPages()).toEqual(['FirstController', 'SecondController']);
  await settle(() => topPage().dissmissViewController());
  await push('Second');
  expect(openPages()).toEqual(['FirstController', 'SecondController']);
});

/**
 * As much of a React fiber as swipeBack reads: the instance, and the way up to the parent.
 */
interface SwipeHandler {
  stateNode?: { handlerTag?: number } | null;
  return?: SwipeHandler | null;
}

/** A finger moves from the left edge of an iPhone to the right. */
async function swipeBack(): Promise<void> {
  const card = screen.container.queryAll(({ props }) => props.handlerType === 'PanGestureHandler').at(-1)!;
  let handler: SwipeHandler | null | undefined = card.unstable_fiber;
  // Climbs from the drawn element to the gesture handler's instance. The handler compares the tag
  // of an event with its own, so the events below must carry the right one.
  while (handler && !handler.stateNode?.handlerTag) handler = handler.return;
  const handlerTag = handler?.stateNode?.handlerTag;
  // A finger can't move a handler that is switched off, but fireEvent might still reach it. Then
  // the list is empty and no event is sent.
  for (const state of card.props.enabled ? [State.ACTIVE, State.END] : []) {
    const nativeEvent = { handlerTag, state, translationX: 300, velocityX: 500 };
    await fireEvent(card, 'gestureHandlerStateChange', { nativeEvent });
  }
}

test('by button, key or swipe: a page with something unsaved is only left when the user agrees', async () => {
  const { backButton } = await open('First');
  const pressBarButton = () => topPage().navLeftButtonPress();
  for (const leave of [() => settle(pressBarButton), () => settle(() => backButton.press()), () => settle(swipeBack)]) {
    await push('Editor');
    const editor = topPage() as EditorController;
    // Emptied after Editor has opened, so a refused attempt to leave must keep the log at [].
    log = [];
    await leave();
    await settle(() => editor.answer?.(false));
    expect([openPages(), log]).toEqual([['FirstController', 'EditorController'], []]);
    // Asks a second time, which puts a new function into answer. The true below settles this
    // question, not the refused one.
    await leave();
    await settle(() => editor.answer?.(true));
    expect(openPages()).toEqual(['FirstController']);
  }
  // The log was emptied in each round, so this is the last one, the swipe: controllerWillUnmount
  // comes before the page unmounts.
  expect(log[0]).toBe('EditorController is left');

  // What the page closes itself is not asked about.
  await push('Editor');
  await settle(() => topPage().dissmissViewController());
  expect(openPages()).toEqual(['FirstController']);
});

test('what moves by itself rests while its page is covered, also by the host', async () => {
  const { phone } = await open('First');
  await settle(() => void topPage().showModalToggle({ children: <Mover /> }));
  // A covered page is still mounted but can count as hidden, and without the option the query
  // would miss a Mover that goes on moving there.
  const isMoving = () => screen.queryByText('moves', { includeHiddenElements: true }) !== null;
  const seen = [isMoving()];
  await push('Second');
  seen.push(isMoving());
  await settle(() => topPage().dissmissViewController());
  seen.push(isMoving());
  await settle(() => DJumpManager.doJump({ code: 'LoginHome' }, topPage()));
  seen.push(isMoving());
  await settle(() => phone.close());
  // In order: alone, covered by Second, free again, covered by the host's login page, free again.
  expect([...seen, isMoving()]).toEqual([true, false, true, false, true]);
});

test("VoiceOver's gesture for going back closes a dialog or a sheet, as the back key does", async () => {
  await open('First');
  for (const show of ['showModalToggle', 'showBottomToggle'] as const) {
    await settle(() => void topPage()[show]({ children: <Text>over it</Text> }));
    // The gesture is sent to the element marked as modal, which is the one VoiceOver keeps to
    // while a dialog or sheet is open.
    const [overlay] = screen.container.queryAll(({ props }) => props.accessibilityViewIsModal === true);
    await settle(() => fireEvent(overlay!, 'accessibilityEscape'));
    expect(screen.queryByText('over it')).toBeNull();
  }
});

test('a swipe closes an open dialog before the page', async () => {
  await open('First');
  await push('Second');
  await settle(() => void topPage().showModalToggle({ children: <Text>dialog</Text> }));
  await settle(swipeBack);
  expect(screen.queryByText('dialog')).toBeNull();
  expect(openPages()).toEqual(['FirstController', 'SecondController']);
  await settle(swipeBack);
  expect(openPages()).toEqual(['FirstController']);
});

test('the host may close a container by swipe unless its only page has a say', async () => {
  const { phone, native } = await open('First');
  let mayHostClose: number | undefined;
  // Catches the latest flag given to the host: 1 lets its swipe close the container, 0 forbids it.
  native.VLKNativePlugin.switchInteractivePopGestureRecognizer = (flag) => {
    mayHostClose = flag;
  };
  await push('Second');
  // The host's swipe would take First away together with Second, so it is off while two pages lie
  // in the container.
  expect(mayHostClose).toBe(0);
  await settle(() => topPage().dissmissViewController());
  expect(mayHostClose).toBe(1);
  // The second time its code is there, and the page begins at once.
  for (let time = 0; time < 2; time++) {
    await settle(() => phone.openEntry('test', 'Editor'));
    // Editor is alone in its container, yet the flag is 0 because it wants to be asked through
    // canLeave. Closing it has to bring back the 1 of First's container.
    expect(mayHostClose).toBe(0);
    await settle(() => phone.close());
    expect(mayHostClose).toBe(1);
  }
});

test('a container takes its keyboard with it', async () => {
  await open('First');
  // Watched only from here on, so calls made while the page opened don't count towards the one
  // expected.
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  await settle(() => topPage().navLeftButtonPress());
  expect([dismiss.mock.calls.length, openPages()]).toEqual([1, []]);
  dismiss.mockRestore();
});

test('what is dragged holds the page while it is, and no longer', async () => {
  await open('First');
  await push('Dragged');
  await tap('drag');
  // The same swipe is made twice, once within the lock and once after it, so the lock alone
  // accounts for the difference.
  await settle(swipeBack);
  expect(openPages()).toEqual(['FirstController', 'DraggedController']);
  await tap('let go');
  await settle(swipeBack);
  expect(openPages()).toEqual(['FirstController']);
});

test('jumpBack closes pages of other containers too and hands over the data', async () => {
  const { phone } = await open('First');
  await settle(() => phone.openEntry('test', 'Second'));
  // Now First lies in the lower container, Second and Third in the upper one. The jump has to
  // close two pages and a whole layer.
  await push('Third');
  await settle(() => topPage().jumpBack('First', { id: 5 }));
  expect(openPages()).toEqual(['FirstController']);
  expect(log).toContain('FirstController gets {"id":5}');
  expect(phone.getScreen().layers).toHaveLength(1);
});

test('a page that has closed closes no others, and still hands over its data', async () => {
  await open('First');
  await push('Second');
  const closed = topPage();
  await settle(() => closed.dissmissViewController());
  await push('Third');
  // First gets its data although the sender is gone. Third, which was opened since, stays,
  // although it lies above the page that is jumped to.
  await settle(() => closed.jumpBack('First', { id: 5 }));
  await settle(() => closed.jumpBack('Missing'));
  await settle(() => closed.popToViewController('First', true));
  expect([openPages(), log.includes('FirstController gets {"id":5}')]).toEqual([
    ['FirstController', 'ThirdController'],
    true,
  ]);
});

test('an Android host tells the size of its container', async () => {
  // Opening with a size on Android overwrites these globals. They outlive the test, so the last
  // line puts the old values back for the tests after it.
  const [width, height] = [G_WIN_WIDTH, G_WIN_HEIGHT];
  const { phone, events } = await open('First', { size: { width: 600, height: 800 } }, 'android');
  expect([G_WIN_WIDTH, G_WIN_HEIGHT]).toEqual([600, 800]);
  await settle(() => events.emit('EVENT_SCREEN_CHANGE', { width: 700, height: 500 }));
  // A later change leaves the globals at 600 by 800. Only the drawn layers follow it, as the
  // dialog's 700 by 500 shows.
  expect([G_WIN_WIDTH, G_WIN_HEIGHT]).toEqual([600, 800]);
  await settle(() => void topPage().showModalToggle({ children: <Text>dialog</Text> }));
  const layers = screen.container.queryAll(({ props }) => StyleSheet.flatten(props.style)?.width === 700);
  expect(layers.map(({ props }) => StyleSheet.flatten(props.style)?.height)).toEqual([500]);
  await settle(() => topPage().removeModalTaggle());
  await settle(() => topPage().dissmissViewController());
  expect(phone.getScreen().layers).toHaveLength(0);
  Object.assign(globalThis, { G_WIN_WIDTH: width, G_WIN_HEIGHT: height });
});

test('a page answers the one that opened it, until that one has closed', async () => {
  await open('First');
  const answers: unknown[] = [];
  const first = topPage();
  // Listens under the class name of a page that doesn't exist yet; the emitting page finds its
  // listener by that name.
  first.addCallbackListener('SecondController', 'refreshCallback', (data) => answers.push(data));
  await push('Second');
  topPage().emitCallbackListener('refreshCallback', { id: 1 });
  // Dropped by hand while First stays open, so the second answer, with id 2, must reach nobody.
  first.removeAllEventListener();
  topPage().emitCallbackListener('refreshCallback', { id: 2 });
  expect(answers).toEqual([{ id: 1 }]);
});

test('a page that has closed hears nothing, also where it begins to listen only then', async () => {
  await open('First');
  await push('Second');
  const closed = topPage();
  await settle(() => closed.dissmissViewController());
  const heard: unknown[] = [];
  // Begins after the closing, so clearing the listeners at that moment wouldn't be enough to keep
  // the page from hearing.
  closed.addEventListener('news', (news) => heard.push(news));
  closed.emitEvent('news', 1);
  expect(heard).toEqual([]);
});

test('only the container that a native page has covered appears again', async () => {
  const { phone } = await open('First');
  await settle(() => phone.openEntry('test', 'Second'));
  await settle(() => phone.openNative({ code: 'LoginHome' }));
  log = [];
  await settle(() => phone.close());
  // First lies under Second and is still covered, so it must not report that it appears.
  expect(log).toEqual(['SecondController appears']);
  expect(topPage().fromPage).toBe('LoginHome');
});

test.each(['Shaky', 'Half'])('a page that fails to start (%s) can be tried again', async (routeName) => {
  // Set before open, because the first start happens in there. The retry then finds the counter at
  // 0.
  failures = 1;
  await open(routeName);
  // For Half the page was drawn before it failed, so the message has to take the place of a
  // visible view.
  expect(screen.getByText('页面打开失败')).toBeOnTheScreen();
  await tap('重新加载');
  expect(screen.getByText(routeName)).toBeOnTheScreen();
});

test.each(['Broken', 'Missing'])('a page that cannot be shown (%s) leaves a way back', async (routeName) => {
  // React reports errors thrown while drawing on the console; muted here because they are
  // expected.
  const silence = jest.spyOn(console, 'error').mockImplementation(() => {});
  const { phone, backButton } = await open('First');
  await settle(() => phone.openEntry('test', routeName));
  expect(screen.getByText('页面打开失败')).toBeOnTheScreen();
  await settle(() => backButton.press());
  // The failed page must leave neither a route nor a bundle behind, or later jumps would count a
  // page nobody sees.
  expect(openPages()).toEqual(['FirstController']);
  expect(DApplication.getBundles()).toHaveLength(1);

  // Once more, this time leaving by the button of the error page instead of the back key.
  await settle(() => phone.openEntry('test', routeName));
  await tap('返回');
  expect(phone.getScreen().layers).toHaveLength(1);
  silence.mockRestore();
});

test('one sheet and one dialog at a time; outside taps and the back button close them', async () => {
  const { backButton, phone } = await open('First');
  const page = topPage();
  // All three are asked for at once, so the second sheet comes before the first has been drawn and
  // still has to be turned down.
  await settle(() => {
    void page.showBottomToggle({ children: <Text>sheet</Text> });
    void page.showBottomToggle({ children: <Text>second sheet</Text> });
    void page.showModalToggle({ children: <Text>dialog</Text>, touchAreaEnable: true });
  });
  expect(screen.queryByText('second sheet')).toBeNull();

  await settle(() => backButton.press());
  // With touchAreaEnable set to true the back button leaves the dialog open, and the page has to
  // remove it itself.
  expect(screen.getByText('dialog')).toBeOnTheScreen();
  await settle(() => page.removeModalTaggle());
  expect(screen.queryByText('dialog')).toBeNull();

  const panel = screen.getByText('sheet').parent as TestInstance;
  // Nothing is measured in a test, so the sheet is told its height by hand.
  await settle(() => fireEvent(panel, 'layout', { nativeEvent: { layout: { height: 200 } } }), 400);
  await tap('关闭');
  expect(screen.queryByText('sheet')).toBeNull();

  await settle(() => backButton.press());
  expect(phone.getScreen().layers).toHaveLength(0);
});

test('the back button closes what lies on top', async () => {
  const { backButton } = await open('First');
  await settle(() => void topPage().showModalToggle({ children: <Text>dialog</Text> }));
  await settle(() => void topPage().showBottomToggle({ children: <Text>sheet</Text> }));
  // The sheet was opened last and lies on top, so the first press takes it and the second the
  // dialog, while the page stays.
  await settle(() => backButton.press(), 300);
  expect(screen.queryByText('sheet')).toBeNull();
  await settle(() => backButton.press());
  expect(screen.queryByText('dialog')).toBeNull();
  expect(openPages()).toEqual(['FirstController']);
});

test('a failed call hides the wait indicator and says why; what a page starts ends with it', async () => {
  const { phone } = await open('First');
  const page = topPage();
  await settle(async () => {
    const call = page.callWithWait(() => Promise.reject({ code: 1, msg: '不行' }), '提交中');
    // Read before the call is awaited, while the indicator must still be there.
    expect(phone.getScreen().wait).toBe('提交中');
    // The rejection doesn't reach the caller: the answer is undefined, and the msg shows up as a
    // toast instead.
    expect(await call).toBeUndefined();
  });
  expect(phone.getScreen().wait).toBeNull();
  expect(phone.toasts).toEqual(['不行']);

  await push('Second');
  const second = topPage();
  // Second is named as the owner of this wait, so closing the page has to end it without a
  // hideWait.
  await settle(() => DApplication.showWait('加载中', second));
  second.addEventListener('something', () => log.push('heard'));
  const late = second.safeCallback(() => log.push('called'));
  await settle(() => second.dissmissViewController());
  // Both come after the closing: the event finds no listener any more, and the wrapped callback
  // does nothing.
  DApplication.emit('something');
  late();
  expect(phone.getScreen().wait).toBeNull();
  // The log also holds the pages' own entries, so only the absence of this one is checked.
  expect(log).not.toEqual(expect.arrayContaining(['heard']));
  expect(log).not.toEqual(expect.arrayContaining(['called']));
});
