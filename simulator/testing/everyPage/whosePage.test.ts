/*
 * Opens each overlay that a page's buttons lead to, changes the child behind it and then presses
 * an answer, to see whether that answer reaches the second child or its device. findProblems works
 * through a growing list of ways into the page and hands each overlay button to answerAfterSwitch,
 * which gathers the requests and commands that follow. Both use one visitor, so the way is opened
 * again before each answer.
 */
import type { Simulator } from '../../createSimulator';
import type { SentRequest } from '../../server/SimulatedServer';
import { wait } from '../openScreen';
import { switchChild } from '../switchChild';
import { eachPage } from './eachPage';
import type { Visitor } from './Visitor';

/** Another child with another device, in another family. */
const OTHER_BABY = 304;
/**
 * The lookarounds keep longer numbers and decimals out: 304 matches in {"babyId":304}, but not in
 * 1304 or 304.5.
 */
const OTHER_IDS = /(?<![\d.])(304|704|203|502)(?![\d.])/;
/** A question, and one that follows it. */
const DEEPEST = 2;
/** Dangerous answers can be given after a while only. */
const COUNTDOWN_MS = 11_000;
const AFTERWARDS_MS = 1500;

/** What the host passes on to the current device, or does in its name. */
const HOST_COMMANDS = [
  'sendChildlock',
  'sendUpgradeToDevice',
  'sendAppUpgradeToDevice',
  'sendUnInstallToDevice',
  'sendUpgradeBaiduCloudToken',
  'sendAddDownloadTask',
  'sendDeleteDownloadTask',
  'pushTracksToDevice',
  'pushCompilationsToDevice',
  'sendLetterCardToDevice',
  'sendExecuteSchedule',
  'doDevicePlanSlice',
  'doEdifyContinue',
] as const;
/** Asks the device for something and changes nothing. */
const QUESTION =
  /^(get|query|vlkAlbum(ListQuery|DetailTrick)|cacheManageHeart|enterCacheManage|exitCacheManage|globalRemainTime)/;

const describeRequest = ({ method, path, query, body }: SentRequest) =>
  `${method} ${path} ${JSON.stringify({ ...query, ...(body as object) }).slice(0, 160)}`;

/** Notes what is sent to the device that is in use. */
function listenToCommands({ native, device }: Simulator): () => string[] {
  const heard: string[] = [];
  const host = native.VLKNativePlugin as Record<string, (...args: unknown[]) => unknown>;
  for (const name of HOST_COMMANDS) {
    const run = host[name]!;
    host[name] = (...args) => {
      heard.push(`${name} ${JSON.stringify(args).slice(0, 160)}`);
      return run(...args);
    };
  }
  const before = device.commands.length;
  // Handed back as a function, so that the commands are read after the press and not when
  // listening begins.
  return () => [
    ...heard,
    ...device.commands
      .slice(before)
      .filter(({ cmd }) => !QUESTION.test(cmd))
      .map(({ cmd, data }) => `command ${cmd} ${JSON.stringify(data).slice(0, 160)}`),
  ];
}

async function answerAfterSwitch(visitor: Visitor, answer: string): Promise<string[]> {
  const { simulator } = visitor;
  const { server } = simulator;
  await switchChild(simulator, OTHER_BABY);
  if (!visitor.hasOverlay || !visitor.find(answer)) return [];
  if (!visitor.find(answer)?.isEnabled) await wait(COUNTDOWN_MS);
  // Counted only after the switch, so that what the switch itself writes isn't blamed on the
  // answer.
  const before = server.written.length;
  const heard = listenToCommands(simulator);
  await visitor.press(answer, AFTERWARDS_MS);
  const written = server.written.slice(before).map(describeRequest);
  // A request counts only if it names one of the other ids; a command counts in any case, as the
  // device in use is by now the other one.
  return [...written.filter((request) => OTHER_IDS.test(request)), ...heard()];
}

async function findProblems(visitor: Visitor): Promise<string[]> {
  const problems: string[] = [];
  await visitor.open();
  const ways = visitor.buttons.filter(({ isEnabled }) => isEnabled).map(({ name }) => [name]);
  // The list grows while it is walked: if A opens an overlay whose button B opens another, [A, B]
  // is added and visited later. At two names the way ends.
  for (const way of ways) {
    await visitor.open(way);
    if (!visitor.hasOverlay) continue;
    for (const { name } of visitor.buttons) {
      await visitor.open(way);
      const reached = await answerAfterSwitch(visitor, name);
      if (reached.length > 0) problems.push(`${[...way, '(switch)', name].join(' > ')}: ${reached.join(', ')}`);
      if (way.length === DEEPEST) continue;
      await visitor.open([...way, name]);
      if (visitor.hasOverlay) ways.push([...way, name]);
    }
  }
  return problems;
}

eachPage(findProblems);
