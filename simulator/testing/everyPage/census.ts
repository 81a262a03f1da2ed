/*
 * Counts by name what is held at one moment, from pages and sounds to timers and listeners, so
 * that two counts can be compared key by key. The timers are those of Jest's fake clock, which
 * must be in use.
 */
import { DApplication } from '@/framework/application/DApplication';
import { MqttManager } from '@/framework/mqtt/MqttManager';
import type { Simulator } from '../../createSimulator';
import { countAppStateFollowers } from '../appState';
import { countAwake, countSounds } from '../testServices';

/**
 * The field is reached by a string, which the compiler doesn't check: after a renaming, this fails
 * only when it runs. A name whose set is empty still counts, with 0.
 */
const sizesOf = (kind: string, owner: object): [string, number][] =>
  [...(Reflect.get(owner, 'listeners') as Map<string, Set<unknown>>)].map(([name, { size }]) => [
    `${kind} ${name}`,
    size,
  ]);

/** Everything that an open page may hold, by its name. */
export const takeCensus = ({ events, backButton, phone }: Simulator): Map<string, number> =>
  new Map([
    ['pages', DApplication.getRouteMap().size],
    ['containers', DApplication.getBundles().length],
    ['sounds', countSounds()],
    ['wishes that the screen stays on', countAwake()],
    ['wait indicators', Number(phone.getScreen().wait !== null)],
    ['timers', jest.getTimerCount()],
    ['followers of the phone', countAppStateFollowers()],
    ['back buttons', (Reflect.get(backButton, 'handlers') as unknown[]).length],
    ['listeners to the device', (Reflect.get(MqttManager.getInstance(), 'listeners') as unknown[]).length],
    ...sizesOf('listeners to the host:', events),
    ...sizesOf('listeners to', DApplication),
  ]);
