import { fireEvent, render, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import { BackHandler, Platform } from 'react-native';
import { DJumpManager } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { Image } from '@/widgets/basic/Image';
import type { Simulator } from '~simulator/createSimulator';
import { Phone } from '~simulator/phone/Phone';
import { settle, startSimulator, wait } from '~simulator/testing/openScreen';
import { slowHost } from '~simulator/testing/slowHost';
import { DApplication } from '../application/DApplication';
import type { HostPlatform, JumpRecord } from '../host';
import { BaseController } from '../screen/BaseController';
import { BasePageView } from '../screen/BasePageView';
import { PageShownContext } from '../screen/PageShown';
import { Text } from '../style/Text';
import { entryIndexFunc } from './entryIndexFunc';

const toChat: JumpRecord = { code: 'Chat' };
const toSecond: JumpRecord = { code: 'Second' };

const OTHER = 304;

const Mover = ({ name }: { name: string }) => (
  <Text>{`${name} ${useContext(PageShownContext) ? 'moves' : 'rests'}`}</Text>
);

class PlainView extends BasePageView<{ name: string }> {
  override state = { url: '' };
  override renderChildren() {
    const { url } = this.state;
    return (
      <>
        <Mover name={this.props.args.name} />
        {url !== '' && <Image accessibilityLabel="picture" source={{ uri: url }} />}
      </>
    );
  }
}

class PlainController extends BaseController {
  gotBack: unknown[] = [];
  override async controllerMount(): Promise<void> {
    await this.initPageView(PlainView, { name: this.props.route.name });
  }
  override onJumpBack(data: unknown): void {
    this.gotBack.push(data);
  }
}

class FirstController extends PlainController {}
class SecondController extends PlainController {}
class ChatController extends PlainController {}
class CalendarController extends PlainController {
  override canLeave(): boolean {
    return false;
  }
}

async function open(routeName: string, platform: HostPlatform = 'android', prepare?: (simulator: Simulator) => void) {
  const simulator = startSimulator({ platform, prepare });
  entryIndexFunc({
    First: async () => ({ FirstController }),
    Second: async () => ({ SecondController }),
    Calendar: async () => ({ CalendarController }),
  })('test');
  entryIndexFunc({ Chat: async () => ({ ChatController }) })('other');
  simulator.phone.openEntry('test', routeName);
  await render(<Phone simulator={simulator} />);
  await settle();
  return simulator;
}

const pages = () => [...DApplication.getRouteMap().values()] as PlainController[];
const find = (name: string) => pages().find(({ pageName }) => pageName === `${name}Controller`)!;
const openPages = () => pages().map(({ pageName }) => pageName.replace('Controller', ''));
const isMoving = (name: string) => screen.queryByText(`${name} moves`, { includeHiddenElements: true }) !== null;
const openChat = ({ phone }: Simulator) => settle(() => phone.openEntry('other', 'Chat'));

test('a page rests while the host shows another container over it, and goes on after that', async () => {
  const simulator = await open('First');
  await openChat(simulator);
  const seen = [isMoving('First'), isMoving('Chat')];
  await settle(() => simulator.phone.close());
  expect([...seen, isMoving('First')]).toEqual([false, true, true]);
});

test('the back key is for the page that is seen, also when one below has started anew', async () => {
  const simulator = await open('First');
  const below = find('First');
  await openChat(simulator);
  await settle(() => VLKNativePlugin.setBabyId(OTHER));
  expect(find('First')).not.toBe(below);
  expect(openPages()).toEqual(['First', 'Chat']);
  await settle(() => simulator.backButton.press());
  expect(openPages()).toEqual(['First']);
});

test('pictures that arrive on a covered page are drawn once more, or Android would take them away', async () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  const simulator = await open('First');
  const showPicture = (url: string) => settle(() => (find('First').viewPage as PlainView).setState({ url }));
  const picture = () => screen.getByLabelText('picture', { includeHiddenElements: true });
  await showPicture('https://example.com/1.png');
  const early = picture();
  await openChat(simulator);
  expect(picture()).toBe(early);
  await showPicture('');
  await showPicture('https://example.com/2.png');
  const late = picture();
  await settle(() => simulator.phone.close());
  const redrawn = picture();
  expect(redrawn).not.toBe(late);
  await openChat(simulator);
  await settle(() => simulator.phone.close());
  expect(picture()).toBe(redrawn);
  platform.restore();
});

test("the back key is for the host's tab that is seen, not for the pages of one that was opened later", async () => {
  const simulator = await open('First', 'android', ({ backButton }) => {
    // On Android each navigator listens, too.
    const listen = (_: string, handler: () => boolean) => backButton.addListener(handler);
    jest.spyOn(BackHandler, 'addEventListener').mockImplementation(listen as typeof BackHandler.addEventListener);
  });
  await openChat(simulator);
  await settle(() => simulator.phone.openEntry('test', 'Calendar'));
  await settle(() => find('Calendar').pushPage('Second', {}));
  const asked: unknown[] = [];
  simulator.native.VLKNativePlugin.closeEntry = (name) => void asked.push(name);
  await settle(() =>
    fireEvent(screen.getByText(/First/, { includeHiddenElements: true }), 'startShouldSetResponderCapture'),
  );
  await settle(() => simulator.backButton.press());
  expect([openPages().sort(), asked]).toEqual([['Calendar', 'Chat', 'First', 'Second'], ['FirstController']]);
});

test('a swipe on an iPhone closes what is seen: pages below have no say in it', async () => {
  const simulator = await open('First', 'ios');
  await settle(() => find('First').pushPage('Second', {}));
  await openChat(simulator);
  const flags: number[] = [];
  simulator.native.VLKNativePlugin.switchInteractivePopGestureRecognizer = (flag) => void flags.push(flag);
  await settle(() => find('Second').dissmissViewController());
  expect([openPages(), flags]).toEqual([['First', 'Chat'], []]);
  await settle(() => simulator.phone.close());
  expect(flags.at(-1)).toBe(1);
});

test('a tab of the host goes on after the back key, which asks the host each time', async () => {
  const simulator = await open('First');
  const { phone, native, backButton } = simulator;
  const asked: unknown[] = [];
  native.VLKNativePlugin.closeEntry = (name) => void asked.push(name);
  await settle(() => backButton.press());
  await wait(1000);
  await settle(() => backButton.press());
  expect(asked).toEqual(['FirstController', 'FirstController']);
  await wait(1000);
  await settle(() => fireEvent(screen.getByText(/First/), 'startShouldSetResponderCapture'));
  expect(isMoving('First')).toBe(true);
  await settle(() => DJumpManager.doJump({ code: 'LoginHome' }, find('First')));
  expect(phone.getScreen().layers).toHaveLength(2);
});

test('the back key does nothing until the page stands that was just opened elsewhere', async () => {
  const { native, backButton } = await open('First');
  native.VLKNativePlugin.doOpenEntryController = () => {};
  await settle(() => DJumpManager.doJump(toChat, find('First')));
  await settle(() => backButton.press());
  expect(openPages()).toEqual(['First']);
  await wait(1000);
  await settle(() => backButton.press());
  expect(openPages()).toEqual([]);
});

test('what follows a late answer leaves open what the host has opened meanwhile', async () => {
  const simulator = await open('First');
  await settle(() => simulator.phone.openEntry('test', 'Second'));
  await openChat(simulator);
  await settle(() => find('Second').jumpBack('First', 5));
  expect([openPages(), find('First').gotBack]).toEqual([['First', 'Chat'], [5]]);
  // What a page has opened itself goes with it.
  await settle(() => DJumpManager.doJump(toSecond, find('Chat')));
  await settle(() => find('Chat').jumpBack('First', 6));
  expect([openPages(), find('First').gotBack]).toEqual([['First'], [5, 6]]);
});

test.each([
  ['opens', async () => {}],
  [
    'is uncovered',
    async ({ phone }: Simulator) => {
      await wait(1000);
      await settle(() => phone.openNative({ code: 'Cover' }));
      find('First').disappearTrack();
      phone.close();
    },
  ],
])('a page that %s just as the child changes is for the new one', async (_, appear) => {
  const simulator = startSimulator({ platform: 'android', prepare: slowHost });
  entryIndexFunc({ First: async () => ({ FirstController }) })('test');
  simulator.phone.openEntry('test', 'First');
  await render(<Phone simulator={simulator} />);
  await appear(simulator);
  await wait(20);
  VLKNativePlugin.setBabyId(OTHER);
  // What is drawn anew only then asks for whom it is.
  await wait(100);
  await wait(100);
  expect(JSON.parse(await find('First').openedFor)).toMatchObject({ babyId: OTHER });
});

test('an open calendar is no draft: nothing is said when the page starts anew', async () => {
  const { phone } = await open('Calendar');
  const opened = find('Calendar');
  await settle(() => VLKNativePlugin.setBabyId(OTHER));
  expect([find('Calendar') === opened, phone.toasts]).toEqual([false, []]);
});
