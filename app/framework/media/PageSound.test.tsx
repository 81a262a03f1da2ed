/*
 * Plays sounds on a real page in the simulator and checks both what the rows show and what the
 * phone's player was told. Each row has two texts: the bare word plays from the start, the word
 * with its status toggles. The open function wraps the phone's createSound, so that every start of
 * a sound lands in played, where a test can end it by hand. Statuses travel from the player's
 * events through PageSound to the rows.
 */
import { render, screen } from '@testing-library/react-native';
import { entryIndexFunc } from '@/framework/entry/entryIndexFunc';
import { Phone } from '~simulator/phone/Phone';
import { changeAppState } from '~simulator/testing/appState';
import { settle, startSimulator, tap } from '~simulator/testing/openScreen';
import { interruptSounds } from '~simulator/testing/testServices';
import { DApplication } from '../application/DApplication';
import type { Sound, SoundPlayer } from '../host';
import { BaseController } from '../screen/BaseController';
import { BasePageView } from '../screen/BasePageView';
import { Text } from '../style/Text';
import { PageSound } from './PageSound';
import { useSoundStatus } from './useSoundStatus';

const WORDS = ['apple', 'bear', 'cat'];
const addressOf = (word: string) => `https://media.velko.example/${word}.mp3`;

/**
 * The word is passed as the item's name, so the status is asked for by word and not by address.
 */
function Row({ sound, word }: { sound: PageSound; word: string }) {
  const status = useSoundStatus(sound, word);
  return (
    <>
      <Text onPress={() => sound.play(addressOf(word), word)}>{word}</Text>
      <Text onPress={() => sound.toggle(addressOf(word), word)}>{`${word} ${status}`}</Text>
    </>
  );
}

class WordsView extends BasePageView<{ sound: PageSound }> {
  override renderChildren() {
    return WORDS.map((word) => <Row key={word} sound={this.props.args.sound} word={word} />);
  }
}

/**
 * Read when the controller is constructed, so a test has to set it before it opens the page.
 */
let areVoices = false;

class WordsController extends BaseController {
  readonly ended: string[] = [];
  readonly sound: PageSound = new PageSound(this, {
    areVoices,
    onEnd: (item) => {
      this.ended.push(item);
      // Only apple has a successor; the chain stops after bear.
      if (item === 'apple') this.sound.play(addressOf('bear'), 'bear');
    },
  });
  override async controllerMount(): Promise<void> {
    await this.initPageView(WordsView, { sound: this.sound });
  }
}

/** The phone's sounds, which a test ends itself. */
let played: { source: string; sound: Sound; end: () => void }[];

async function open() {
  const simulator = startSimulator();
  const { sounds } = simulator.host.phone;
  played = [];
  const create = sounds.createSound.bind(sounds);
  // Has to be in place before the first sound is created, as play is wrapped on each new sound.
  jest.spyOn(sounds, 'createSound').mockImplementation((...args: Parameters<SoundPlayer['createSound']>) => {
    const sound = create(...args);
    const play = sound.play.bind(sound);
    sound.play = (onEnd, onInterrupted) => {
      play(onEnd, onInterrupted);
      played.push({ source: args[0], sound, end: () => onEnd(true) });
    };
    return sound;
  });
  entryIndexFunc({ Words: async () => ({ WordsController }) })('test');
  simulator.phone.openEntry('test', 'Words');
  await render(<Phone simulator={simulator} />);
  await settle();
  return simulator;
}

const topPage = () => [...DApplication.getRouteMap().values()].at(-1) as WordsController;
/**
 * The space in the pattern leaves out the bare word, so only the toggling text matches; its second
 * part is the status.
 */
const statuses = () => WORDS.map((word) => screen.getByText(new RegExp(`^${word} `)).props.children.split(' ')[1]);

/** Downloads take their time on a busy machine. */
const seePlaying = (word: string) => screen.findByText(`${word} playing`);

afterEach(() => {
  areVoices = false;
  jest.restoreAllMocks();
});

test.each([false, true])(
  'one plays at a time, from its start, and the next may follow; voices: %s',
  async (isVoice) => {
    areVoices = isVoice;
    await open();
    await tap('cat');
    // A sound that is loading or playing isn't begun again, so played stays at one entry.
    await tap('cat');
    expect([played.length, statuses()]).toEqual([1, ['idle', 'idle', 'playing']]);
    await tap('apple');
    expect([played.length, statuses()]).toEqual([2, ['playing', 'idle', 'idle']]);
    // Entry 0 is cat and entry 1 is apple. Its end sets the status to idle first and then calls
    // onEnd, which begins bear as entry 2.
    await settle(() => played[1]!.end());
    await seePlaying('bear');
    expect([topPage().ended, statuses()]).toEqual([['apple'], ['idle', 'playing', 'idle']]);
    await settle(() => played[2]!.end());
    expect([played.length, statuses()]).toEqual([3, ['idle', 'idle', 'idle']]);
  },
);

test('pauses and goes on; falls silent under another page and in the background, and ends with its page', async () => {
  await open();
  await tap('apple idle');
  await seePlaying('apple');
  await tap('apple playing');
  expect([played[0]!.sound.isPlaying(), statuses()]).toEqual([false, ['paused', 'idle', 'idle']]);
  await tap('apple paused');
  // Going on calls play on the same sound once more: played grows to 2 without a new sound.
  expect([played.at(-1)!.sound.isPlaying(), played.length, statuses()[0]]).toEqual([true, 2, 'playing']);

  await settle(() => changeAppState('background'));
  expect(played.at(-1)!.sound.isPlaying()).toBe(false);
  // The answer to a question comes during a call.
  await settle(() => topPage().sound.play(addressOf('cat'), 'cat'));
  // The refused cat hasn't taken apple's place: had it been accepted, apple would read idle.
  expect(statuses()).toEqual(['paused', 'idle', 'idle']);
  await settle(() => changeAppState('active'));
  // The bare word starts a paused sound anew, where the toggling text would go on with it.
  await tap('apple');
  await seePlaying('apple');
  const below = played.at(-1)!.sound;
  const first = topPage();
  await settle(() => first.pushPage('Words', {}));
  await settle(() => first.sound.play(addressOf('bear'), 'bear'));
  // Bear was refused because the page is covered; apple is therefore still the chosen item and was
  // paused by the cover.
  expect([below.isPlaying(), first.sound.statusOf('apple')]).toEqual([false, 'paused']);

  // Its earphones were pulled out.
  await settle(() => topPage().sound.play(addressOf('cat'), 'cat'));
  await seePlaying('cat');
  // An interruption ends in paused and not in idle, so that the next tap goes on with the sound.
  await settle(() => interruptSounds());
  expect(topPage().sound.statusOf('cat')).toBe('paused');
  await tap('cat paused');
  expect(topPage().sound.statusOf('cat')).toBe('playing');

  // Still on its way when the page closes.
  const count = played.length;
  // Play waits for the file, and closing the page releases the player in the meantime. The release
  // raises the request number, so the file that arrives later isn't handed on.
  await settle(() => {
    topPage().sound.play(addressOf('bear'));
    topPage().dissmissViewController();
  });
  expect(played).toHaveLength(count);
});

test('says that a sound can not be played, and tries again', async () => {
  const { phone, host } = await open();
  // Only the first sound is broken; the second attempt falls back to the recording createSound
  // from open.
  jest.spyOn(host.phone.sounds, 'createSound').mockImplementationOnce((_source, onLoaded) => {
    // The answer must come after createSound has returned, because the player compares the
    // returned sound with its current one.
    setTimeout(() => onLoaded('broken'), 0);
    // Stop and release are needed because the second attempt clears the broken sound away first.
    return { play: () => {}, stop: () => {}, release: () => {} } as unknown as Sound;
  });
  await tap('apple');
  await screen.findByText('apple failed');
  expect(phone.toasts).toEqual(['音频播放失败']);
  // A failed status doesn't hold back play, unlike loading or playing.
  await tap('apple');
  expect(await seePlaying('apple')).toBeTruthy();
});
