/*
 * Drives the dialogs on a simulated phone and checks what is shown, what is called back and what
 * the tracker hears. Most tests open the example page, open a dialog on the newest route and press
 * buttons by their text; the countdown test renders the message view alone. The callbacks write to
 * one shared log, which is emptied when a page opens, so a test that compares the log has to open
 * its page first.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { NButton } from '../basic/NButton';
import { openDialog } from '../facade/overlays';
import { askToLeave } from '../flows/askToLeave';
import { confirm } from '../flows/confirm';
import { UIKit } from '../UIKit';
import { askForText } from './askForText';
import { MessageDialogView } from './MessageDialogView';

const log: string[] = [];
/**
 * Makes a callback that logs its line when it runs. `void` drops the new length that `push`
 * returns.
 */
const write = (line: string) => () => void log.push(line);
/**
 * Looked up at each call, because the newest route changes as pages open. A page has to be open
 * already.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1)!;

async function openPage() {
  log.length = 0;
  const simulator = await openScreen('Example');
  /** What the tracker was told of presses: the button and the dialog. */
  const presses = () =>
    simulator.reports.filter(({ name }) => name === 'trackClick').map(({ args }) => [args[3], args[4]]);
  // `presses` is a function so that it reads the reports at the time of the check. In
  // `trackClick`, arguments 3 and 4 are the button's title and the attributes.
  return { ...simulator, presses };
}

test('a notice has one button, which calls back before the dialog closes', async () => {
  const { presses } = await openPage();
  // Looks for the message while it runs: finding it proves that the dialog is still open. A
  // callback after the closing would log 'too late'.
  const onCancel = () => log.push(screen.queryByText('one') ? 'cancelled' : 'too late');
  await settle(() => UIKit.showConfirmDialog(page(), 'Notice', 'one', write('entered'), undefined, onCancel));
  expect(screen.getAllByRole('button', { name: /知道了|确定|取消/ })).toHaveLength(1);
  await tap('知道了');
  expect(screen.queryByText('one')).toBeNull();
  expect(log).toEqual(['cancelled']);
  expect(presses()).toEqual([['知道了', { title: 'Notice' }]]);
});

test('a confirmed question has closed when it calls back, so that the next one can open', async () => {
  const { presses } = await openPage();
  // Opens the second question from inside the first one's callback, which works only if the first
  // has made room by then.
  const next = () => UIKit.showAlertDialog(page(), 'Next', 'two', write('never'));
  await settle(() => UIKit.showAlertDialog(page(), 'First', 'one', next));
  await tap('确定');
  expect(screen.queryByText('one')).toBeNull();
  await tap('取消');
  expect(screen.queryByText('two')).toBeNull();
  // The second question was cancelled, so its enter callback must not have run.
  expect(log).toEqual([]);
  expect(presses().map(([name]) => name)).toEqual(['确定', '取消']);
});

test('numbers are texts, 0 as well; the page behind is passed over by screen readers', async () => {
  await openPage();
  // Counted before the dialog opens. While it is open only its own button may be found, and
  // afterwards the full count has to be back.
  const buttonsOfPage = screen.getAllByRole('button').length;
  await settle(() => UIKit.showConfirmDialog(page(), 7, 0));
  screen.getByRole('header', { name: '7' });
  screen.getByText('0');
  expect(screen.getAllByRole('button')).toHaveLength(1);
  await tap('知道了');
  expect(screen.getAllByRole('button')).toHaveLength(buttonsOfPage);
});

test('the callbacks of showDialogs run around the closing', async () => {
  await openPage();
  // Runs after the closing, so the notice it opens is still there at the end. `write('dismissed')`
  // is the callback that runs before.
  const onCancel = () => UIKit.showConfirmDialog(page(), '', 'next');
  await settle(() => UIKit.showDialogs(page(), '', 'one', onCancel, null, { enterTitle: '好' }, write('dismissed')));
  await tap('知道了');
  expect(log).toEqual(['dismissed']);
  expect(screen.getByText('next')).toBeOnTheScreen();
});

test('a dialog whose callback fails closes all the same', async () => {
  await openPage();
  const fail = () => {
    throw new Error('broken');
  };
  // `fail` is the cancel callback, which runs before the closing; its error must not stop the
  // steps that follow.
  await settle(() => UIKit.showConfirmDialog(page(), '', 'one', null, {}, fail));
  // Silences the expected error and keeps its calls for the check. It is restored afterwards so
  // that other tests still see real errors.
  const report = jest.spyOn(console, 'error').mockImplementation();
  await tap('知道了');
  expect(String(report.mock.calls)).toContain('broken');
  report.mockRestore();
  expect(screen.queryByText('one')).toBeNull();
});

test('a question asked meanwhile waits for its turn, and is asked once', async () => {
  await openPage();
  const answers: unknown[] = [];
  // Everything is asked in one go, so the later questions arrive while 'one' is still open.
  await settle(() => {
    // The notice opened from the callback of 'one' comes before the questions that were already
    // waiting.
    UIKit.showAlertDialog(page(), '', 'one', () => UIKit.showConfirmDialog(page(), '', 'follows from one'));
    // 'two' is asked twice with the same words but shown once, and only one of its promises has
    // answered by the end.
    for (const message of ['two', 'two', 'three']) {
      void confirm(page(), message).then((answer) => answers.push([message, answer]));
    }
    void askForText(page(), { title: 'four' }).then((answer) => answers.push(['four', answer]));
  });
  const shown = () => ['one', 'follows from one', 'two', 'three', 'four'].filter((text) => screen.queryByText(text));
  // Starts with what is shown before any press, so five presses give six entries, the last one
  // empty.
  const order = [shown()];
  for (const button of ['确定', '知道了', '确定', '取消', '取消']) {
    await tap(button);
    order.push(shown());
  }
  expect(order).toEqual([['one'], ['follows from one'], ['two'], ['three'], ['four'], []]);
  expect(answers).toEqual([
    ['two', true],
    ['three', false],
    ['four', undefined],
  ]);
});

/** What has the touch of a finger on a text. */
function findTouched(text: string) {
  let touched = screen.getByText(text).parent;
  // Climbs from the text to the nearest ancestor that can take a touch; the result is null when
  // there is none.
  while (touched && !touched.props.onStartShouldSetResponder) touched = touched.parent;
  return touched;
}

test('an iPhone can scroll what is long in a dialog, and a tap there is one beside its buttons', async () => {
  await openPage();
  // With `touchAreaEnable` false a tap outside closes the dialog, and a tap on the message counts
  // as one. The payment notice below has no such option and stays open.
  await settle(() => UIKit.showConfirmDialog(page(), '', 'one', null, { touchAreaEnable: false }));
  expect(findTouched('one')?.parent?.parent?.type).toBe('RCTScrollView');
  await tap('one');
  expect(screen.queryByText('one')).toBeNull();
  await settle(() => UIKit.showConfirmPayView(page(), ['two']));
  expect(findTouched('two')?.parent?.parent?.type).toBe('RCTScrollView');
  await tap('two');
  screen.getByText('two');
});

// Each row holds the title, the options, the expected log and the reported buttons. Without an
// enter button, going back counts as pressing cancel, so it calls back and is reported. With two
// buttons it does neither, and a given `onLeave` is called instead.
test.each([
  ['answers a question neither way', { enterTitle: '好' }, [], []],
  ['presses the one button of a notice', {}, ['cancelled'], ['取消']],
  ['does what was asked for', { enterTitle: '好', onLeave: write('stayed') }, ['stayed'], []],
])("the phone's back button %s", async (_title, options, calls, pressed) => {
  const { backButton, presses } = await openPage();
  const buttons = { cancelTitle: '取消', ...options };
  await settle(() => UIKit.showDialog(page(), '', 'one', write('entered'), buttons, write('cancelled')));
  await settle(() => backButton.press());
  expect(screen.queryByText('one')).toBeNull();
  // The page name shows that the press closed the dialog and didn't leave the page as well.
  expect([log, presses().map(([name]) => name), page().pageName]).toEqual([calls, pressed, 'ExampleController']);
});

test('a dialog that wants a choice stays when the back button is pressed; a page is not left by asking twice', async () => {
  const { backButton } = await openPage();
  // No `decline` is given, so the back button has nothing to do, and the button must still be
  // there for the tap that follows.
  await settle(() => openDialog(page(), (closing) => <NButton text="one" onPress={closing()} />));
  await settle(() => backButton.press());
  await tap('one');
  const answers: unknown[] = [];
  await settle(() => void askToLeave(page()).then((mayLeave) => answers.push(mayLeave)));
  await settle(() => backButton.press());
  expect(answers).toEqual([false]);
});

test('the confirm button waits until its countdown has ended', async () => {
  const options = { enterTitle: '删除', timer: true, countDown: 3 };
  await render(<MessageDialogView message="one" options={options} onEnterPress={write('entered')} />);
  const seen: string[] = [];
  // The label is read before the clock moves on, so the first entry has no number yet. The count
  // of 3 then shows 3, 2 and 1, and the button works after four seconds.
  for (let second = 0; second <= 4; second++) {
    const button = screen.getByRole('button', { name: /删除/ });
    seen.push(`${button.props.accessibilityLabel} ${button.props.accessibilityState.disabled ? 'off' : 'on'}`);
    await act(() => jest.advanceTimersByTime(1000));
  }
  expect(seen).toEqual(['删除 off', '删除(3) off', '删除(2) off', '删除(1) off', '删除 on']);
});

test('an input dialog hands over what was typed, and nothing when nothing was', async () => {
  await openPage();
  const entered: unknown[] = [];
  const ask = (placeholder: string) => () =>
    UIKit.showTextInputDialog(page(), '', placeholder, (text) => entered.push(text), { enterTitle: '好' });
  await settle(ask('请输入名称'));
  await tap('好');
  // This exact placeholder is what turns the field into one for a phone number, with digits and at
  // most 11 characters.
  await settle(ask('请输入手机号码'));
  const input = screen.getByPlaceholderText('请输入手机号码');
  expect(input.props.keyboardType).toBe('numeric');
  // Twelve digits go in and the first eleven are handed over.
  await fireEvent.changeText(input, '138000000001');
  await tap('好');
  expect(entered).toEqual([undefined, '13800000000']);
});

test('a text may be empty; a question that was left has no answer', async () => {
  const { backButton } = await openPage();
  const answers: unknown[] = [];
  // Doesn't wait for the answer, since the question stays open until a later step presses
  // something; each answer is added when it comes.
  const ask = (question: () => Promise<unknown>) =>
    settle(() => void question().then((answer) => answers.push(answer)));
  const askForNumber = () => askForText(page(), { title: '', placeholder: 'one', keyboardType: 'numeric' });
  await ask(askForNumber);
  expect(screen.getByPlaceholderText('one').props.keyboardType).toBe('numeric');
  await tap('确定');
  await ask(askForNumber);
  await tap('取消');
  await ask(askForNumber);
  await settle(() => backButton.press());
  await ask(() => confirm(page(), 'two', { touchAreaEnable: false }));
  // The layer marked as modal for screen readers also takes the taps beside the dialog, so
  // pressing it stands for a tap outside.
  const [layer] = screen.container.queryAll(({ props }) => props.accessibilityViewIsModal);
  await settle(() => fireEvent.press(layer!));
  expect(answers).toEqual(['', undefined, undefined, undefined]);
});

test('the payment notice can only be confirmed after there was time to read it', async () => {
  const { phone } = await openPage();
  await settle(() => UIKit.showConfirmPayView(page(), ['line'], write('finished')));
  // The button still counts down from 3, so this tap must do nothing.
  await tap('我已确认 (3)');
  expect(log).toEqual([]);
  await tap('了解更多注意事项');
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ params: { title: '付款注意事项' } });
  // Closes the page with the tips, which lies on top, before the notice itself is closed.
  await settle(() => phone.close());
  await tap('关闭');
  // `noLastTime` starts the count at 0, so the same button confirms at once.
  await settle(() => UIKit.showConfirmPayView(page(), 'text', write('finished'), { noLastTime: true }));
  await tap('我已确认 (0)');
  expect(log).toEqual(['finished']);
});

test('a picture dialog offers at most two buttons, and its picture only acts when it leads somewhere', async () => {
  await openPage();
  // Three buttons are given to go over the limit of two; 'a', the first, is the one checked to be
  // missing.
  const buttons = ['a', 'b', 'c'].map((text) => ({ text, onPress: write(text) }));
  await settle(() => UIKit.showGifDialog(page(), undefined, 'one', { buttons }));
  expect(screen.queryByRole('button', { name: 'a' })).toBeNull();
  // Without `onPressGif` a press on the picture leaves the dialog open. The picture's label is
  // '提示' here and the title 'Done' below.
  await fireEvent.press(screen.getByLabelText('提示'));
  expect(screen.getByText('one')).toBeOnTheScreen();
  await tap('关闭');
  await settle(() => UIKit.showGifDialog(page(), 'Done', 'two', { onPressGif: write('picture') }));
  await tap('Done');
  expect(screen.queryByText('two')).toBeNull();
  expect(log).toEqual(['picture']);
});

test('nothing opens without a screen', () => {
  expect(() => UIKit.showConfirmDialog(null, '', 'one')).not.toThrow();
  expect(() => UIKit.showActionSheet(undefined, [{ title: 'a' }])).not.toThrow();
});
